import type {ReactNode} from 'react'
import {ErrorBanner} from '@/common-adapters'
import {createClearModals, createNavigateAppend} from '@/constants/actions/route-tree'
import {createSetJustSignedUpEmail} from '@/constants/actions/signup'
import {noEmail} from '@/constants/signup'
import {SignupScreen} from '@/login/frame'
import {VerifyPendingNumber} from '@/settings/account/add-address'
import {type AddressForm, useEmailForm, usePhoneForm} from '@/settings/account/address-forms'
import {EnterEmailBody, EnterPhoneNumberBody} from '@/settings/account/bodies'
import {useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'

interface StepProps extends AddressForm {
  children: ReactNode
  label: string
  onSkip: () => void
  title: string
}

const Step = ({canContinue, children, error, label, onContinue, onSkip, title, waiting}: StepProps) => (
  <SignupScreen
    showHeaderInfoicon
    banners={<ErrorBanner error={error} />}
    buttons={[{disabled: !canContinue, label, onClick: onContinue, type: 'Success', waiting}]}
    rightActionLabel="Skip"
    title={title}
    onRightAction={onSkip}
  >
    {children}
  </SignupScreen>
)

export const EnterPhoneNumber = () => {
  const {replace} = useNavigate()
  const {fields, form} = usePhoneForm('signupVerifyPhoneNumber', true)
  const skip = () => replace('signupEnterEmail')
  return (
    <Step {...form} label="Continue" title="Your phone number" onSkip={skip}>
      <EnterPhoneNumberBody {...fields} autoFocus={false} />
    </Step>
  )
}

export const SignupVerifyPhoneNumber = () => {
  const {close} = useNavigate()
  return <VerifyPendingNumber onBack={close} />
}

export const EnterEmail = () => {
  const dispatch = useDispatch()
  const wantsPushPrompt = useSelector(({push}) => push.showPushPrompt && !push.hasPermissions)
  const finish = (email: string) => {
    dispatch(createSetJustSignedUpEmail({email}))
    dispatch(
      wantsPushPrompt
        ? createNavigateAppend({path: ['settingsPushPrompt'], replace: true})
        : createClearModals()
    )
  }
  const {fields, form} = useEmailForm(finish)
  return (
    <Step {...form} label="Finish" title="Your email address" onSkip={() => finish(noEmail)}>
      <EnterEmailBody {...fields} />
    </Step>
  )
}
