import {useState} from 'react'
import {errorBanner, SignupScreen} from '@/login/frame'
import {EnterEmailBody, EnterPhoneNumberBody} from '@/settings/account/bodies'

interface StepProps {
  error: string
  onSkip: () => void
  waiting: boolean
}

interface EnterEmailProps extends StepProps {
  onCreate: (email: string, searchable: boolean) => void
}

export const EnterEmail = ({error, onCreate, onSkip, waiting}: EnterEmailProps) => {
  const [typed, setTyped] = useState('')
  const [searchable, setSearchable] = useState(true)
  const email = typed.trim()
  const submit = () => email && !waiting && onCreate(email, searchable)
  return (
    <SignupScreen
      banners={errorBanner(error)}
      buttons={[{disabled: !email, label: 'Finish', onClick: submit, type: 'Success', waiting}]}
      rightActionLabel="Skip"
      title="Your email address"
      onRightAction={onSkip}
    >
      <EnterEmailBody
        email={typed}
        searchable={searchable}
        onChangeEmail={setTyped}
        onChangeSearchable={setSearchable}
        onContinue={submit}
      />
    </SignupScreen>
  )
}

interface EnterPhoneNumberProps extends StepProps {
  onContinue: (phoneNumber: string, searchable: boolean) => void
}

export const EnterPhoneNumber = ({error, onContinue, onSkip, waiting}: EnterPhoneNumberProps) => {
  const [phoneNumber, setPhoneNumber] = useState('')
  const submit = () => phoneNumber && !waiting && onContinue(phoneNumber, true)
  return (
    <SignupScreen
      banners={errorBanner(error)}
      buttons={[{disabled: !phoneNumber, label: 'Continue', onClick: submit, type: 'Success', waiting}]}
      rightActionLabel="Skip"
      title="Your phone number"
      onRightAction={onSkip}
    >
      <EnterPhoneNumberBody autoFocus={false} onChangeNumber={setPhoneNumber} onContinue={submit} />
    </SignupScreen>
  )
}
