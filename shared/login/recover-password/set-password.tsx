import {BackLock, useLock} from '@/common-adapters'
import {createSubmitPassword} from '@/constants/actions/recover-password'
import {waitingKey} from '@/constants/recover-password'
import {UpdatePassword} from '@/settings/password/form'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {HiddenString} from '@/util/hidden-string'

export const SetPassword = () => {
  const dispatch = useDispatch()
  const error = useSelector(({recoverPassword}) => recoverPassword.passwordError.stringValue())
  const waiting = useAnyWaiting(waitingKey)
  const isShut = useLock(waiting)
  return (
    <>
      <UpdatePassword
        error={error ? new Error(error) : undefined}
        hasRandomPW={false}
        waitingForResponse={waiting}
        onSave={password => dispatch(createSubmitPassword({password: new HiddenString(password)}))}
      />
      {isShut && <BackLock />}
    </>
  )
}
