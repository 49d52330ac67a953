import {
  createClearCommandStatusInfo,
  createSetCommandStatusInfo,
  createUpdateLastCoord,
} from '@/constants/actions/chat'
import {UICommandStatusActionTyp, UICommandStatusDisplayTyp} from '@/constants/protocol/chat1/enums'
import {convertToError} from '@/engine/errors'
import logger from '@/engine/logger'
import {requestLocationPermission, watchPosition} from '@/platform/location'
import type {Position} from '@/platform/types'
import type {RootState} from '@/reducers'
import type {Action} from '@/util/action'
import type {ConversationIDKey} from './ids'

export const positionAction = ({accuracy, latitude: lat, longitude: lon}: Position) =>
  createUpdateLastCoord({coord: {accuracy: Math.floor(accuracy ?? 0), lat, lon}})

/** Tells the conversation that the phone does not say where it is. */
export const locationFailure = (conversationIDKey: ConversationIDKey, what: string, error: unknown) => {
  const {message} = convertToError(error)
  logger.info(`failed to get ${what}: ${message}`)
  return createSetCommandStatusInfo({
    conversationIDKey,
    info: {
      actions: [UICommandStatusActionTyp.appsettings],
      displayText: `Failed to access location. ${message}`,
      displayType: UICommandStatusDisplayTyp.error,
    },
  })
}

/** Other failures stand in the same place, but the phone's settings are no help with them. */
export const isLocationDenied = ({chat2}: RootState, conversationIDKey: ConversationIDKey) => {
  const status = chat2.commandStatusMap.get(conversationIDKey)
  return (
    status?.displayType === UICommandStatusDisplayTyp.error &&
    !!status.actions?.includes(UICommandStatusActionTyp.appsettings)
  )
}

/** Yields what tells the conversation of a refusal, or nothing when the phone may say where it is. */
export const askForPermission = async (conversationIDKey: ConversationIDKey) => {
  try {
    if (!(await requestLocationPermission())) throw new Error('Unable to acquire location permissions')
    return undefined
  } catch (error) {
    return locationFailure(conversationIDKey, 'location perms', error)
  }
}

/**
 * Follows the phone for as long as a map shows it. It does not fail, and yields what ends the watch. Who `hasAsked`
 * looks whether the phone has meanwhile been allowed to say where it is.
 */
export const watchPositionForMap = async (
  dispatch: (action: Action) => void,
  conversationIDKey: ConversationIDKey,
  hasAsked: boolean
) => {
  logger.info('location perms check')
  const refusal = !hasAsked && (await askForPermission(conversationIDKey))
  if (refusal) {
    dispatch(refusal)
    return () => {}
  }
  let isFirst = true
  try {
    return await watchPosition(position => {
      // An earlier refusal no longer holds.
      if (isFirst) dispatch(createClearCommandStatusInfo({conversationIDKey}))
      isFirst = false
      dispatch(positionAction(position))
    }, !hasAsked)
  } catch (error) {
    dispatch(locationFailure(conversationIDKey, 'location', error))
    return () => {}
  }
}
