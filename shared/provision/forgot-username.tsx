import {useEffect, useState} from 'react'
import {Banner, ErrorBanner, LabeledInput, PhoneInput, RadioButton} from '@/common-adapters'
import {createForgotUsername, createForgotUsernameResult} from '@/constants/actions/provision'
import {forgotUsernameWaitingKey} from '@/constants/provision'
import {SignupScreen} from '@/login/frame'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'

export const ForgotUsername = () => {
  const dispatch = useDispatch()
  const {close} = useNavigate()
  const result = useSelector(({provision}) => provision.forgotUsernameResult)
  const waiting = useAnyWaiting(forgotUsernameWaitingKey)
  const [isByEmail, setIsByEmail] = useState(true)
  const [email, setEmail] = useState('')
  const [phone, setPhone] = useState('')
  useEffect(() => {
    dispatch(createForgotUsernameResult({result: ''}))
  }, [dispatch])

  const isReady = (isByEmail ? email.trim() : phone) !== ''
  const submit = () => {
    if (isReady && !waiting) dispatch(createForgotUsername(isByEmail ? {email: email.trim()} : {phone}))
  }
  const choose = (byEmail: boolean) => {
    if (byEmail === isByEmail) return
    setIsByEmail(byEmail)
    // Its field begins empty when it is shown again.
    setPhone('')
    // What was said of the one doesn't hold for the other.
    dispatch(createForgotUsernameResult({result: ''}))
  }
  return (
    <SignupScreen
      banners={
        result === 'success' ? (
          <Banner color="blue">We just sent you your username.</Banner>
        ) : (
          <ErrorBanner error={result} />
        )
      }
      buttons={[{disabled: !isReady, label: 'Recover username', onClick: submit, waiting}]}
      contentContainerStyle={stretched}
      title="Recover username"
      onBack={close}
    >
      <RadioButton label="Recover with email" selected={isByEmail} onSelect={() => choose(true)} />
      {isByEmail && (
        <LabeledInput
          autoFocus
          keyboardType="email-address"
          placeholder="Email address"
          value={email}
          onChangeText={setEmail}
          onEnterKeyDown={submit}
        />
      )}
      <RadioButton label="Recover with phone number" selected={!isByEmail} onSelect={() => choose(false)} />
      {!isByEmail && (
        <PhoneInput
          autoFocus
          onChangeNumber={(number, isValid) => setPhone(isValid ? number : '')}
          onEnterKeyDown={submit}
        />
      )}
    </SignupScreen>
  )
}

const stretched = {alignItems: 'stretch'} as const
