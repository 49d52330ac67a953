import {Icon, useMenu} from '@/common-adapters'
import {docsHost} from '@/constants/web-links'
import {useSelector} from '@/util/container'
import openURL from '@/util/open-url'
import {useNavigate} from '@/util/use-navigate'

/** Help for those who are stuck on their way in. */
export const InfoIcon = ({padding}: {padding: 'small' | 'xtiny'}) => {
  const {open} = useNavigate()
  const loggedIn = useSelector(({config}) => config.loggedIn)
  const feedback = loggedIn ? 'signupSendFeedbackLoggedIn' : 'signupSendFeedbackLoggedOut'
  const {popup, toggleShowingPopup} = useMenu(() => ({
    items: [
      {onClick: () => open(feedback), title: 'Send feedback'},
      {onClick: () => openURL(`https://${docsHost}/docs`), title: 'Documentation'},
    ],
  }))
  return (
    <>
      <Icon hint="Help" padding={padding} type="iconfont-question-mark" onClick={toggleShowingPopup} />
      {popup}
    </>
  )
}
