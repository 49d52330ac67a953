import type {IncomingCalls} from '@/constants/protocol/wire'
import {action} from '@/util/action'

type Refresh = IncomingCalls['zarnith.1.rekeyUI.refresh']['params']

export const createNewRekeyPopup = action('unlock-folders:newRekeyPopup').with<{
  devices: NonNullable<Refresh['problemSetDevices']['devices']>
  sessionID: number
}>()

/** The key is plain text, so this action must never be logged. */
export const createCheckPaperKey = action('unlock-folders:checkPaperKey').with<{paperKey: string}>()
