import {useEffect, useState} from 'react'
import type {Action} from '@/util/action'
import {useDispatch} from '@/util/container'

/** For what a form keeps in the store: it finds nothing of an earlier one, and leaves nothing behind. */
export const useCleanSlate = (createClear: () => Action) => {
  const dispatch = useDispatch()
  useEffect(() => {
    dispatch(createClear())
    return () => {
      dispatch(createClear())
    }
  }, [createClear, dispatch])
}

const neededTaps = 7

/** Switches on, at the seventh tap, what nobody is to find by chance. The console counts along. */
export const useSecretTaps = (what: string) => {
  const [count, setCount] = useState(0)
  const tap = () => {
    const left = neededTaps - count - 1
    if (left > 0) console.log(`clickCount = ${count + 1} (${left} away from ${what})`)
    setCount(count + 1)
  }
  return {isOn: count >= neededTaps, reset: () => setCount(0), tap}
}
