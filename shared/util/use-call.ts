import {useRef, useState} from 'react'
import {useStore} from 'react-redux'
import {convertToError} from '@/engine/errors'
import type {RootState} from '@/reducers'
import {isAwaitedElsewhere} from '@/router-v2/navigation'
import {carryOut, type Wish} from './carry-out'
import {useDispatch} from './container'
import {globalFailure} from './global-failure'
import {getPlace} from './place'
import {useMounted} from './use-timers'

interface Options {
  /** After a success it goes on waiting. */
  onlyOnce?: boolean
  /** What it dispatches navigates only where the user has asked. */
  onSuccess?: () => void
}

/**
 * What the user asks for on a screen that stays: one call at a time, and its error until the next.
 *
 *     const {error, submit, waiting} = useCall(() => createEditEmail({email, verify: true}))
 *
 * `call` makes the call itself, or an action whose listener makes it and lets its errors pass. Only this very
 * call counts, whatever else runs under the same waiting key. A failure that comes when the screen has been left,
 * or is left for a link that had to wait, is shown above every screen.
 */
export const useCall = <Args extends ReadonlyArray<unknown>>(
  call: (...args: Args) => Wish,
  {onlyOnce, onSuccess}: Options = {}
) => {
  const dispatch = useDispatch()
  const {getState} = useStore<RootState>()
  const isMounted = useMounted()
  const isBusy = useRef(false)
  const [{error, waiting}, setState] = useState<{error?: Error; waiting: boolean}>({waiting: false})

  const fail = (error: Error, askedBy: string) => {
    isBusy.current = false
    const isRead = isMounted() && !isAwaitedElsewhere()
    if (isMounted()) setState({error, waiting: false})
    if (!isRead && getState().config.uid === askedBy) dispatch(globalFailure(error))
  }
  const succeed = () => {
    if (!isMounted()) return
    if (!onlyOnce) {
      isBusy.current = false
      setState({waiting: false})
    }
    onSuccess?.()
  }
  const submit = (...args: Args) => {
    if (isBusy.current) return
    isBusy.current = true
    setState({waiting: true})
    const {uid} = getState().config
    const {run} = getPlace()
    run(() => carryOut(dispatch, () => call(...args))).then(
      () => run(succeed),
      problem => fail(convertToError(problem), uid)
    )
  }
  return {error, submit, waiting}
}
