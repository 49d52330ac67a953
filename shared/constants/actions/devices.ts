import {action} from '@/util/action'

export const createRevoked = action('devices:revoked').with<{
  deviceID: string
  deviceName: string
  wasCurrentDevice: boolean
}>()

export const createLoad = action('devices:load')
