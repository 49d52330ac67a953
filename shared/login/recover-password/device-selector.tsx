import {createSubmitDeviceSelect} from '@/constants/actions/recover-password'
import {waitingKey} from '@/constants/recover-password'
import {SelectOtherDevice} from '@/provision/select-other-device'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'

export const DeviceSelector = () => {
  const dispatch = useDispatch()
  const devices = useSelector(({recoverPassword}) => recoverPassword.devices)
  const select = (id: string) => dispatch(createSubmitDeviceSelect({id}))
  return (
    <SelectOtherDevice
      passwordRecovery
      devices={devices}
      waiting={useAnyWaiting(waitingKey)}
      onResetAccount={() => select('')}
      onSelect={select}
    />
  )
}
