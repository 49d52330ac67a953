import {createReconnect, createStartHandshake} from '@/constants/actions/config'
import {type ConfigState, maxHandshakeTries} from '@/constants/config'
import {useDispatch, useSelector} from '@/util/container'
import {Splash} from './splash'

/** Why the service can't be used, once it is no longer being tried. */
export const whyUnusable = ({
  daemonError,
  daemonHandshakeFailedReason,
  daemonHandshakeRetriesLeft,
}: ConfigState) =>
  daemonError?.message ?? (daemonHandshakeRetriesLeft === 0 ? daemonHandshakeFailedReason : '')

const progress = ({daemonHandshakeFailedReason: reason, daemonHandshakeRetriesLeft}: ConfigState) => {
  if (daemonHandshakeRetriesLeft === maxHandshakeTries) return 'Loading...'
  return `Loading...  (still trying${reason && `: ${reason}`})`
}

/** Says how far the start has come, and lets the user try again when it has failed or takes too long. */
export const LoadingSplash = ({onFeedback}: {onFeedback: () => void}) => {
  const dispatch = useDispatch()
  const failed = useSelector(({config}) => whyUnusable(config))
  const status = useSelector(({config}) => progress(config))
  return (
    <Splash
      failed={failed}
      status={status}
      onFeedback={onFeedback}
      onRetry={() => dispatch(failed ? createStartHandshake() : createReconnect())}
    />
  )
}
