import {useEffect, useState} from 'react'
import type {Action} from '@/util/action'
import {carryOut} from '@/util/carry-out'
import {useDispatch} from '@/util/container'
import {useLoad} from '@/util/use-load'

/** Has the store filled for a screen, and tells how that goes. */
export const useStoreLoad = (...creators: ReadonlyArray<() => Action>) => {
  const dispatch = useDispatch()
  return useLoad(() => Promise.all(creators.map(create => carryOut(dispatch, create))))
}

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
