import {useState} from 'react'
import {Icon, LabeledInput, Text} from '@/common-adapters'
import {createRestartRecovery, createSubmitPaperKey} from '@/constants/actions/recover-password'
import {waitingKey} from '@/constants/recover-password'
import {globalStyles} from '@/styles'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {HiddenString} from '@/util/hidden-string'
import {SignupScreen} from '../frame'

export const RecoverWithPaperKey = () => {
  const dispatch = useDispatch()
  const error = useSelector(({recoverPassword}) => recoverPassword.paperKeyError.stringValue())
  const waiting = useAnyWaiting(waitingKey)
  const [text, setText] = useState('')
  const submit = () => text && dispatch(createSubmitPaperKey({paperKey: new HiddenString(text)}))
  return (
    <SignupScreen
      buttons={[{disabled: !text, label: 'Continue', onClick: submit, waiting}]}
      title="Recover password"
      onBack={() => dispatch(createRestartRecovery())}
    >
      <Icon type="icon-paper-key-96" />
      <LabeledInput
        autoFocus
        multiline
        error={error !== ''}
        hoverPlaceholder="Ex: garage blue three..."
        placeholder="Type your paper key"
        rowsMax={3}
        rowsMin={3}
        style={globalStyles.fontTerminal}
        textType="Header"
        value={text}
        onChangeText={setText}
        onEnterKeyDown={submit}
      />
      {error !== '' && (
        <Text center type="BodySmallError">
          {error}
        </Text>
      )}
    </SignupScreen>
  )
}
