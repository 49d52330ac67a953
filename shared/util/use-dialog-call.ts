import {useRef, useState} from 'react'
import {useStore} from 'react-redux'
import {createGlobalError} from '@/constants/actions/config'
import {convertToError} from '@/engine/errors'
import type {RootState} from '@/reducers'
import {carryOut, type Wish} from './carry-out'
import {useDispatch} from './container'
import {useMounted} from './use-timers'

/**
 * A dialog around a call: submit, wait, then close, or show the error and let the user try again.
 *
 *     const {error, submit, waiting} = useDialogCall(() => createDeleteTeam({teamID}), close)
 *
 * `call` makes the call itself, or an action whose listener makes it and lets its errors pass. Only this very
 * call counts, whatever else runs under the same waiting key. A failure that comes when the dialog has been left
 * is shown above every screen.
 */
export const useDialogCall = <Args extends ReadonlyArray<unknown>>(
  call: (...args: Args) => Wish,
  onSuccess: () => void
) => {
  const dispatch = useDispatch()
  const {getState} = useStore<RootState>()
  const isMounted = useMounted()
  const isBusy = useRef(false)
  const [{error, waiting}, setState] = useState<{error?: Error; waiting: boolean}>({waiting: false})

  const fail = (error: Error, askedBy: string) => {
    isBusy.current = false
    if (isMounted()) setState({error, waiting: false})
    else if (getState().config.uid === askedBy) dispatch(createGlobalError({globalError: error}))
  }
  // After a success the dialog is on its way out, and takes no second submit.
  const submit = (...args: Args) => {
    if (isBusy.current) return
    isBusy.current = true
    setState({waiting: true})
    const {uid} = getState().config
    carryOut(dispatch, () => call(...args)).then(
      () => isMounted() && onSuccess(),
      problem => fail(convertToError(problem), uid)
    )
  }
  return {error, submit, waiting}
}
