import {conversationIDToKey} from '@/constants/chat/ids'
import {askForPermission, positionAction} from '@/constants/chat/location'
import {getEngine} from '@/engine/accessors'
import logger from '@/engine/logger'
import {defineLocationTask, startLocationTask, stopLocationTask} from '@/platform/location-task'
import {listenAction} from '@/util/listener'

const task = 'background-location-task'

/** While someone shares where they are, the service is told of every step. */
export const initLocation = () => {
  let watches = 0

  // These arrive outside any listener.
  defineLocationTask(task, positions => {
    const last = positions.at(-1)
    if (last) getEngine()?._dispatch(positionAction(last))
  })

  getEngine()?.registerCustomResponse('chat.1.chatUi.chatWatchPosition')
  listenAction('engine-gen:chat1ChatUiChatWatchPosition', async (_state, {payload: {params, response}}) => {
    // The service writes the message meanwhile, with or without a place.
    response?.result(0)
    const refusal = await askForPermission(conversationIDToKey(params.convID))
    if (refusal) return refusal
    watches++
    if (watches > 1) return
    try {
      logger.info('location start')
      await startLocationTask(task)
      logger.info('location start success')
    } catch {
      logger.info('location start failed')
      watches--
    }
  })
  listenAction('engine-gen:chat1ChatUiChatClearWatch', async () => {
    // A watch without the permission was never counted.
    if (!watches) return
    watches--
    if (watches) return
    try {
      logger.info('location end start')
      await stopLocationTask(task)
      logger.info('location end success')
    } catch {
      logger.info('location end failed')
    }
  })
}
