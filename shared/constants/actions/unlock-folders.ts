import type {IncomingCalls} from '@/constants/protocol/wire'
import {action} from '@/util/action'

type Refresh = IncomingCalls['zarnith.1.rekeyUI.refresh']['params']

export const createNewRekeyPopup = action('unlock-folders:newRekeyPopup').with<{
  devices: NonNullable<Refresh['problemSetDevices']['devices']>
  sessionID: number
}>()
