import {Text} from '@/common-adapters'
import {createResetAccount} from '@/constants/actions/autoreset'
import {createRestartRecovery, createSubmitResetPassword} from '@/constants/actions/recover-password'
import {enterPipelineWaitingKey} from '@/constants/autoreset'
import {ResetPromptResponse} from '@/constants/protocol/zarnith1'
import {waitingKey} from '@/constants/recover-password'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {ResetScreen} from '../reset/screen'

export const PromptResetPassword = () => {
  const dispatch = useDispatch()
  const {close} = useNavigate()
  const send = () => dispatch(createSubmitResetPassword({action: ResetPromptResponse.confirmReset}))
  return (
    <ResetScreen
      buttons={[{label: 'Send a link', onClick: send, waitingKey}]}
      icon="iconfont-skull"
      title="Reset password"
      onBack={close}
    >
      <Text center type="Body">
        If you have forgotten your password you can reset it here. You will keep your username, but{' '}
        <Text type="BodyBold">
          lose all your encrypted data, including all of your uploaded private PGP keys
        </Text>
        .
      </Text>
    </ResetScreen>
  )
}

export const PromptResetAccount = () => {
  const dispatch = useDispatch()
  const {close, replace} = useNavigate()
  const skipPassword = useSelector(({autoreset}) => autoreset.skipPassword)
  const isOfRecovery = useSelector(
    ({autoreset, recoverPassword}) => autoreset.username === recoverPassword.username
  )
  const start = () => (skipPassword ? dispatch(createResetAccount()) : replace('resetKnowPassword'))
  return (
    <ResetScreen
      buttons={[{label: 'Start account reset', onClick: start, waitingKey: enterPipelineWaitingKey}]}
      icon="iconfont-skull"
      isLocked={useAnyWaiting(enterPipelineWaitingKey)}
      title={skipPassword ? 'Recover password' : 'Account reset'}
      onBack={skipPassword && isOfRecovery ? () => dispatch(createRestartRecovery()) : close}
    >
      <Text center type="Body">
        If you have lost all of your devices, or if you logged out or uninstalled Zarnith from all of them and
        forgot your password, you can reset your account.
      </Text>
      <Text center type="Body">
        You will keep your username but{' '}
        <Text type="BodyBold">lose all your data (chat, files, git repos) and be removed from teams.</Text>{' '}
        Teams for which you were the last admin or owner will be lost forever.
      </Text>
    </ResetScreen>
  )
}
