import {createSendFeedback} from '@/constants/actions/settings'
import {useSendByPhone} from '@/settings/feedback'
import {Feedback} from '@/settings/feedback/form'
import {useSelector} from '@/util/container'
import {SignupScreen} from './frame'
import {useGoBack} from './use-go-back'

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
export const SendFeedback = () => <FeedbackPage onBack={useGoBack()} />

const flush = {padding: 0}
