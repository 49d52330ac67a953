import {FeedbackForm} from '@/settings/feedback'
import {SignupScreen} from './frame'
import {useGoBack} from './use-go-back'

export const FeedbackPage = ({onBack}: {onBack: () => void}) => (
  <SignupScreen noBackground contentContainerStyle={flush} title="Send feedback" onBack={onBack}>
    <FeedbackForm />
  </SignupScreen>
)

/** For those who don't get as far as the settings. */
export const SendFeedback = () => <FeedbackPage onBack={useGoBack()} />

const flush = {padding: 0}
