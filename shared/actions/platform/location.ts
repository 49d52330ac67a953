import {createSetCommandStatusInfo, createUpdateLastCoord} from '@/constants/actions/chat'
import {conversationIDToKey} from '@/constants/chat/ids'
import {UICommandStatusActionTyp, UICommandStatusDisplayTyp} from '@/constants/protocol/chat1'
import {getEngine} from '@/engine/accessors'
import {convertToError} from '@/engine/errors'
import logger from '@/engine/logger'
import {requestLocationPermission} from '@/platform/location'
import {defineLocationTask, startLocationTask, stopLocationTask} from '@/platform/location-task'
import {listenAction} from '@/util/listener'

const task = 'background-location-task'

/** While someone shares where they are, the service is told of every step. */
export const initLocation = () => {
  let watches = 0

  // These arrive outside any listener.
  defineLocationTask(task, positions => {
    const last = positions.at(-1)
    if (!last) return
    const {accuracy, latitude: lat, longitude: lon} = last
    getEngine()?._dispatch(createUpdateLastCoord({coord: {accuracy: Math.floor(accuracy ?? 0), lat, lon}}))
  })

  getEngine()?.registerCustomResponse('chat.1.chatUi.chatWatchPosition')
  listenAction('engine-gen:chat1ChatUiChatWatchPosition', async (_state, {payload: {params, response}}) => {
    // The service writes the message meanwhile, with or without a place.
    response?.result(0)
    try {
      if (!(await requestLocationPermission())) throw new Error('Unable to acquire location permissions')
    } catch (error) {
      const {message} = convertToError(error)
      logger.info(`failed to get location perms: ${message}`)
      return createSetCommandStatusInfo({
        conversationIDKey: conversationIDToKey(params.convID),
        info: {
          actions: [UICommandStatusActionTyp.appsettings],
          displayText: `Failed to access location. ${message}`,
          displayType: UICommandStatusDisplayTyp.error,
        },
      })
    }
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
