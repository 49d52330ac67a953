import equal from 'fast-deep-equal/es6'
import {useRef, useState} from 'react'
import {convertToError} from '@/engine/errors'
import {carryOut, type Wish} from './carry-out'
import {useDispatch} from './container'
import {globalFailure} from './global-failure'
import {useEvent} from './hooks'
import type {useLoad} from './use-load'
import {useMounted} from './use-timers'

interface Choice<Value> {
  isSaved: boolean
  value: Value
}

/**
 * A setting that shows the user's choice at once. One save runs at a time and the last choice wins; after a
 * failure the stored value shows again. `save` makes the call, or an action whose listener lets its errors pass.
 *
 *     const {error, saving, set, value} = useSetting(settings.isOn, isOn => setIsOn({isOn}), load)
 *
 * After a success, what is stored shows as soon as it has been loaded anew, since it may have been changed
 * elsewhere meanwhile. Without a `load`, the save has to bring it along.
 */
export const useSetting = <Value>(
  stored: Value,
  save: (value: Value) => Wish,
  load?: Pick<ReturnType<typeof useLoad>, 'error' | 'loading' | 'reload'>
) => {
  const dispatch = useDispatch()
  const isMounted = useMounted()
  const [choice, setChoice] = useState<Choice<Value>>()
  const [error, setError] = useState<Error>()
  const wanted = useRef<{value: Value}>(undefined)
  if (choice?.isSaved && !load?.loading && !load?.error) setChoice(undefined)

  const saveLatest = useEvent((value: Value) => carryOut(dispatch, () => save(value)))
  const reload = useEvent(() => load?.reload())
  const work = async ({value}: {value: Value}): Promise<void> => {
    const failure = await saveLatest(value).then(() => undefined, convertToError)
    if (wanted.current && !equal(wanted.current.value, value)) return work(wanted.current)
    wanted.current = undefined
    setChoice(failure ? undefined : {isSaved: true, value})
    setError(failure)
    if (!failure) reload()
    else if (!isMounted()) dispatch(globalFailure(failure))
  }
  const set = (value: Value) => {
    const isSaving = Boolean(wanted.current)
    wanted.current = {value}
    setChoice({isSaved: false, value})
    setError(undefined)
    if (!isSaving) work({value})
  }
  return {error, saving: !!choice && !choice.isSaved, set, value: choice ? choice.value : stored}
}
