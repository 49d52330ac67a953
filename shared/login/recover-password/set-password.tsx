import {createSubmitPassword} from '@/constants/actions/recover-password'
import {waitingKey} from '@/constants/recover-password'
import {UpdatePassword} from '@/settings/password/form'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {HiddenString} from '@/util/hidden-string'

export const SetPassword = () => {
  const dispatch = useDispatch()
  const error = useSelector(({recoverPassword}) => recoverPassword.passwordError.stringValue())
  return (
    <UpdatePassword
      error={error ? new Error(error) : undefined}
      hasRandomPW={false}
      waitingForResponse={useAnyWaiting(waitingKey)}
      onSave={password => dispatch(createSubmitPassword({password: new HiddenString(password)}))}
    />
  )
}
