import equal from 'fast-deep-equal'
import {useRef, useState} from 'react'
import {convertToError} from '@/engine/errors'
import {carryOut, type Wish} from './carry-out'
import {useDispatch} from './container'
import {globalFailure} from './global-failure'
import {useEvent} from './hooks'
import {useMounted} from './use-timers'

interface Choice<Value> {
  value: Value
  /** Once it is saved: what the store held then. The service's notice of the change may still be on its way. */
  savedOver?: {stored: Value}
}

/**
 * A setting that shows the user's choice at once. One save runs at a time and the last choice wins; after a
 * failure the stored value shows again. `save` makes the call, or an action whose listener lets its errors pass.
 *
 *     const {error, saving, set, value} = useSetting(meta.isMuted, muted => createMute({muted}))
 */
export const useSetting = <Value>(stored: Value, save: (value: Value) => Wish) => {
  const dispatch = useDispatch()
  const isMounted = useMounted()
  const [choice, setChoice] = useState<Choice<Value>>()
  const [error, setError] = useState<Error>()
  const wanted = useRef<Choice<Value>>(undefined)
  const getStored = useEvent(() => stored)
  if (choice?.savedOver && !equal(choice.savedOver.stored, stored)) setChoice(undefined)

  const saveLatest = useEvent((value: Value) => carryOut(dispatch, () => save(value)))
  const work = async ({value}: Choice<Value>): Promise<void> => {
    const failure = await saveLatest(value).then(() => undefined, convertToError)
    if (wanted.current && !equal(wanted.current.value, value)) return work(wanted.current)
    wanted.current = undefined
    setChoice(failure ? undefined : {savedOver: {stored: getStored()}, value})
    setError(failure)
    if (failure && !isMounted()) dispatch(globalFailure(failure))
  }
  const set = (value: Value) => {
    const isSaving = Boolean(wanted.current)
    wanted.current = {value}
    setChoice({value})
    setError(undefined)
    if (!isSaving) work({value})
  }
  return {error, saving: Boolean(choice && !choice.savedOver), set, value: choice ? choice.value : stored}
}
