import type {DevicesModals, DevicesScreens} from '@/constants/routes/devices'
import type {Samples} from './samples'

export const devices: Samples<DevicesModals & DevicesScreens> = ({world}) => ({
  devicePage: {deviceID: world.device.id},
  deviceRevoke: {deviceID: world.device.id},
})
