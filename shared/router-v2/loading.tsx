import {createStartHandshake} from '@/constants/actions/config'
import {type ConfigState, maxHandshakeTries} from '@/constants/config'
import {useDispatch, useSelector} from '@/util/container'
import {Splash} from './splash'

/** Why the service can't be used, once it is no longer being tried. */
const failure = ({daemonError, daemonHandshakeFailedReason, daemonHandshakeRetriesLeft}: ConfigState) =>
  daemonError?.message ?? (daemonHandshakeRetriesLeft === 0 ? daemonHandshakeFailedReason : '')

const progress = ({daemonHandshakeFailedReason: reason, daemonHandshakeRetriesLeft}: ConfigState) => {
  if (daemonHandshakeRetriesLeft === maxHandshakeTries) return 'Loading...'
  return `Loading...  (still trying${reason && `: ${reason}`})`
}

/** Says how far the start has come, and lets the user try again when it has failed. */
export const SimpleLoading = () => {
  const dispatch = useDispatch()
  const failed = useSelector(({config}) => failure(config))
  const status = useSelector(({config}) => progress(config))
  return failed ? (
    <Splash allowFeedback={false} failed={failed} onRetry={() => dispatch(createStartHandshake())} />
  ) : (
    <Splash allowFeedback={false} status={status} />
  )
}
