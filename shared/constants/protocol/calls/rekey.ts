import type {Call, Incoming} from '../wire'

export interface RekeyCalls {
  'zarnith.1.rekey.rekeyStatusFinish': Call
  'zarnith.1.rekey.showPendingRekeyStatus': Call
}

export interface RekeyIncoming {
  /** The answer is the id of the session that takes the other two. */
  'zarnith.1.rekeyUI.delegateRekeyUI': Incoming<undefined, number>
  'zarnith.1.rekeyUI.refresh': Incoming<{
    problemSetDevices: {
      /** Any of these devices can unlock the folders. */
      devices?: Array<{deviceID: string; name: string; type: string}>
      problemSet: unknown
    }
    sessionID: number
  }>
  'zarnith.1.rekeyUI.rekeySendEvent': Incoming<{event?: unknown; sessionID: number}>
}
