import {useRef, useState} from 'react'
import {convertToError} from '@/engine/errors'
import type {Action} from './action'
import {useDispatch} from './container'
import {finished} from './listener'
import {useMounted} from './use-timers'

/**
 * A dialog around a call: submit, wait, then close, or show the error and let the user try again.
 *
 *     const {error, submit, waiting} = useDialogCall(() => createDeleteTeam({teamID}), close)
 *
 * `call` makes the call itself, or an action whose listener makes it and lets its errors pass. Only this very
 * call counts, whatever else runs under the same waiting key.
 */
export const useDialogCall = <Args extends ReadonlyArray<unknown>>(
  call: (...args: Args) => Action | Promise<unknown>,
  onSuccess: () => void
) => {
  const dispatch = useDispatch()
  const isMounted = useMounted()
  const isBusy = useRef(false)
  const [{error, waiting}, setState] = useState<{error?: Error; waiting: boolean}>({waiting: false})

  const run = async (...args: Args) => {
    const made = call(...args)
    if (!('type' in made)) return made
    dispatch(made)
    return finished(made)
  }
  const fail = (problem: unknown) => {
    isBusy.current = false
    setState({error: convertToError(problem), waiting: false})
  }
  // After a success the dialog is on its way out, and takes no second submit.
  const submit = (...args: Args) => {
    if (isBusy.current) return
    isBusy.current = true
    setState({waiting: true})
    run(...args).then(() => isMounted() && onSuccess(), fail)
  }
  return {error, submit, waiting}
}
