import {createRestartRecovery, createSubmitPaperKey} from '@/constants/actions/recover-password'
import {waitingKey} from '@/constants/recover-password'
import {PaperKey} from '@/provision/paper-key'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {HiddenString} from '@/util/hidden-string'

export const RecoverWithPaperKey = () => {
  const dispatch = useDispatch()
  const error = useSelector(({recoverPassword}) => recoverPassword.paperKeyError.stringValue())
  return (
    <PaperKey
      passwordRecovery
      error={error}
      hint="Ex: garage blue three..."
      waiting={useAnyWaiting(waitingKey)}
      onBack={() => dispatch(createRestartRecovery())}
      onSubmit={text => dispatch(createSubmitPaperKey({paperKey: new HiddenString(text)}))}
    />
  )
}
