import {createCheckDevicename, createGoBackAndClearErrors} from '@/constants/actions/signup'
import {waitingKey} from '@/constants/signup'
import {SetPublicName} from '@/provision/set-public-name'
import {useAnyWaiting, useDispatch, useSafeCallback, useSelector} from '@/util/container'

export const EnterDevicename = () => {
  const dispatch = useDispatch()
  const {devicename, devicenameError} = useSelector(({signup}) => signup)
  const waiting = useAnyWaiting(waitingKey)
  return (
    <SetPublicName
      deviceNumberOfType={0}
      error={devicenameError}
      initialName={devicename}
      placeholder="Phone 1"
      waiting={waiting}
      onBack={useSafeCallback(() => dispatch(createGoBackAndClearErrors()), {onlyOnce: true})}
      onSubmit={name => dispatch(createCheckDevicename({devicename: name}))}
    />
  )
}
