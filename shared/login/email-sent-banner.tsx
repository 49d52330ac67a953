import {Banner} from '@/common-adapters'
import {useSelector} from '@/util/container'

/** On the page from which the user has set out to recover the password. */
export const EmailSentBanner = () =>
  useSelector(({recoverPassword}) => recoverPassword.resetEmailSent) && (
    <Banner color="green">We've sent you an email with password reset instructions.</Banner>
  )
