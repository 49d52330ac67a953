/*
 * Connects the service's rekey requests to the popup that lists devices. Each time the engine
 * connects, the app registers itself as the rekey UI. When the service then asks it to delegate, a
 * session is opened here, and refreshes become popup actions through showDevices, whether they
 * come by that session or as an engine action. A submitted paper key goes the other way, to the
 * service.
 */
import {createNewRekeyPopup} from '@/constants/actions/unlock-folders'
import type {IncomingCalls} from '@/constants/protocol/wire'
import {
  delegateUiCtlRegisterRekeyUIRpcPromise,
  loginPaperKeySubmitRpcPromise,
} from '@/constants/protocol/zarnith1'
import {getEngine} from '@/engine/accessors'
import logger from '@/engine/logger'
import {listenAction} from '@/util/listener'

const showDevices = ({problemSetDevices, sessionID}: IncomingCalls['zarnith.1.rekeyUI.refresh']['params']) =>
  createNewRekeyPopup({devices: problemSetDevices.devices ?? [], sessionID})

/** The service tells which folders are locked here, and which devices can unlock them. */
export const initUnlockFolders = () => {
  listenAction('unlock-folders:checkPaperKey', async (_state, {payload: {paperKey}}) => {
    await loginPaperKeySubmitRpcPromise({paperPhrase: paperKey}, 'unlock-folders:waiting')
  })

  listenAction('engine-gen:zarnith1RekeyUIRefresh', (_state, {payload: {params}}) => {
    logger.info('Asked for rekey')
    return showDevices(params)
  })

  getEngine()?.registerCustomResponse('zarnith.1.rekeyUI.delegateRekeyUI')
  listenAction('engine-gen:zarnith1RekeyUIDelegateRekeyUI', (_state, {payload: {response}}) => {
    const session = getEngine()?.createSession({
      dangling: true,
      incomingCallMap: {
        'zarnith.1.rekeyUI.refresh': showDevices,
        'zarnith.1.rekeyUI.rekeySendEvent': () => {},
      },
    })
    // The id is the whole answer: the service sends its refreshes under this session, which is how
    // they reach the incomingCallMap above.
    response?.result(session?.id)
  })

  listenAction('engine-gen:connected', async () => {
    try {
      await delegateUiCtlRegisterRekeyUIRpcPromise()
      logger.info('Registered rekey ui')
    } catch (error) {
      // A failed registration is only logged, and the next connection tries again.
      logger.warn('error in registering rekey ui: ', error)
    }
  })
}
