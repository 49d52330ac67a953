import {useEffect, useState} from 'react'
import {ErrorBanner, PasswordInput, Text} from '@/common-adapters'
import {createSubmitPassword} from '@/constants/actions/provision'
import {createResetResetPasswordState, createStartRecoverPassword} from '@/constants/actions/recover-password'
import {EmailSentBanner} from '@/login/email-sent-banner'
import {SignupScreen} from '@/login/frame'
import {UserCard} from '@/login/user-card'
import {useDispatch, useSelector} from '@/util/container'
import {HiddenString} from '@/util/hidden-string'
import {useNavigate} from '@/util/use-navigate'
import {useIsKnownHere} from './use-is-known-here'
import {useQuestion} from './use-question'

export const Password = () => {
  const dispatch = useDispatch()
  const {close} = useNavigate()
  const username = useSelector(({provision}) => provision.username)
  const isKnownHere = useIsKnownHere(username)
  const {answer, error, waiting} = useQuestion()
  const [password, setPassword] = useState('')
  useEffect(() => () => void dispatch(createResetResetPasswordState()), [dispatch])
  const submit = () => password && answer(createSubmitPassword({password: new HiddenString(password)}))
  return (
    <SignupScreen
      banners={
        <>
          <EmailSentBanner />
          <ErrorBanner error={error} />
        </>
      }
      buttons={[{disabled: !password, label: 'Continue', onClick: submit, waiting}]}
      isLocked={waiting && isKnownHere}
      title="Enter password"
      onBack={close}
    >
      <UserCard username={username}>
        <PasswordInput
          autoFocus
          placeholder="Password"
          value={password}
          onChangeText={setPassword}
          onEnterKeyDown={submit}
        />
        <Text
          standsAlone
          style={right}
          type="BodySmallSecondaryLink"
          onClick={() => dispatch(createStartRecoverPassword({abortProvisioning: true, username}))}
        >
          Forgot password?
        </Text>
      </UserCard>
    </SignupScreen>
  )
}

const right = {alignSelf: 'flex-end'} as const
