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

/** Switches on, at the seventh tap, what nobody is to find by chance. */
export const useSecretTaps = () => {
  const [count, setCount] = useState(0)
  return {isOn: count >= 7, reset: () => setCount(0), tap: () => setCount(before => before + 1)}
}
