import {useOnceTrue, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {Intro} from './intro'
import {LoadingSplash} from './loading'
import {Relogin} from './relogin'

/** What somebody who isn't signed in sees first. */
export const LoginRoot = () => {
  const {open} = useNavigate()
  const loggedIn = useSelector(({config}) => config.loggedIn)
  const isSwitching = useSelector(({config}) => config.userSwitching)
  // A connection that comes back must not take away what the user has typed.
  const isStarted = useOnceTrue(useSelector(({config}) => config.daemonHandshakeState === 'done'))
  const hasAccounts = useSelector(({config}) => config.configuredAccounts.length > 0)
  if (loggedIn) return null
  if (!isStarted || isSwitching) return <LoadingSplash onFeedback={() => open('feedback')} />
  return hasAccounts ? <Relogin /> : <Intro />
}
