import {useState} from 'react'

/** What is ticked in a list, in the order of ticking. */
export const useTicks = (atFirst: ReadonlyArray<string> = []) => {
  const [ticked, setTicked] = useState(atFirst)
  const toggle = (item: string) =>
    setTicked(old => (old.includes(item) ? old.filter(other => other !== item) : [...old, item]))
  return {setTicked, ticked, toggle}
}
