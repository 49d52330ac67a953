import {Icon, ProgressIndicator, Text} from '@/common-adapters'
import {createRequestAutoInvite} from '@/constants/actions/signup'
import {niceError} from '@/engine/errors'
import {centered, SignupScreen} from '@/login/frame'
import {useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'

const Failure = ({reason}: {reason: string}) => (
  <>
    <Icon type="icon-illustration-zen-240-180" />
    <Text center type="Header">
      We couldn't create your account.
    </Text>
    <Text center selectable type="Body">
      {reason}
    </Text>
  </>
)

/** On view until the service has invited the user. */
export const InviteCode = () => {
  const dispatch = useDispatch()
  const {close} = useNavigate()
  const error = useSelector(({signup}) => signup.inviteCodeError)
  return (
    <SignupScreen
      buttons={error ? [{label: 'Retry', onClick: () => dispatch(createRequestAutoInvite())}] : undefined}
      contentContainerStyle={centered}
      title="Create account"
      onBack={close}
    >
      {error ? <Failure reason={error} /> : <ProgressIndicator type="Large" />}
    </SignupScreen>
  )
}

export const SignupError = () => {
  const {close} = useNavigate()
  const error = useSelector(({signup}) => signup.signupError)
  return (
    <SignupScreen contentContainerStyle={centered} title="Create account" onBack={close}>
      {error && <Failure reason={niceError(error)} />}
    </SignupScreen>
  )
}
