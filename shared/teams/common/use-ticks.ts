import {useState} from 'react'

/** What is ticked in a list, in the order of ticking. */
export const useTicks = () => {
  const [ticked, setTicked] = useState<ReadonlyArray<string>>([])
  const toggle = (item: string) =>
    setTicked(old => (old.includes(item) ? old.filter(other => other !== item) : [...old, item]))
  return {setTicked, ticked, toggle}
}
