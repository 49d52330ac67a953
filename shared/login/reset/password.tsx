import {useState} from 'react'
import {ErrorBanner, PasswordInput, Text} from '@/common-adapters'
import {createResetAccount} from '@/constants/actions/autoreset'
import {enterPipelineWaitingKey} from '@/constants/autoreset'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {HiddenString} from '@/util/hidden-string'
import {useNavigate} from '@/util/use-navigate'
import {SignupScreen} from '../frame'
import {ResetScreen} from './screen'

export const KnowPassword = () => {
  const dispatch = useDispatch()
  const {close, open} = useNavigate()
  const waiting = useAnyWaiting(enterPipelineWaitingKey)
  const yes = () => open('resetEnterPassword')
  return (
    <ResetScreen
      buttons={[
        {disabled: waiting, label: 'Yes', onClick: yes, type: 'Success'},
        {label: 'No', onClick: () => dispatch(createResetAccount()), type: 'Dim', waiting},
      ]}
      icon="iconfont-password"
      isLocked={waiting}
      onBack={close}
    >
      <Text center type="Header">
        {'Do you know your\npassword?'}
      </Text>
    </ResetScreen>
  )
}

export const EnterPassword = () => {
  const dispatch = useDispatch()
  const {close} = useNavigate()
  const error = useSelector(({autoreset}) => autoreset.error)
  const isTimeOver = useSelector(({autoreset: {endTime}}) => endTime > 0 && endTime < Date.now())
  const waiting = useAnyWaiting(enterPipelineWaitingKey)
  const [password, setPassword] = useState('')
  const submit = () => {
    if (!waiting) dispatch(createResetAccount({password: new HiddenString(password)}))
  }
  return (
    <SignupScreen
      banners={<ErrorBanner error={error} />}
      buttons={[{label: 'Continue', onClick: submit, waiting}]}
      isLocked={waiting}
      title={isTimeOver ? 'Almost done' : 'Your password'}
      onBack={close}
    >
      <PasswordInput
        autoFocus
        placeholder="Enter your password"
        value={password}
        onChangeText={setPassword}
        onEnterKeyDown={submit}
      />
      {isTimeOver && (
        <Text center type="BodySmall">
          If you have forgotten it, leave this empty.
        </Text>
      )}
    </SignupScreen>
  )
}
