import {createSendFeedback} from '@/constants/actions/settings'
import {useSendByPhone} from '@/settings/feedback'
import {Feedback} from '@/settings/feedback/form'
import {useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {SignupScreen} from './frame'

export const FeedbackPage = ({onBack}: {onBack: () => void}) => {
  const loggedIn = useSelector(({config}) => config.loggedIn)
  const hasStarted = useSelector(({config}) => config.daemonHandshakeState === 'done')
  const sendByPhone = useSendByPhone()
  return (
    <SignupScreen noBackground contentContainerStyle={flush} title="Send feedback" onBack={onBack}>
      <Feedback loggedOut={!loggedIn} onSendFeedback={hasStarted ? createSendFeedback : sendByPhone} />
    </SignupScreen>
  )
}

/** For those who don't get as far as the settings. */
export const SendFeedback = () => {
  const {close} = useNavigate()
  return <FeedbackPage onBack={close} />
}

const flush = {padding: 0}
