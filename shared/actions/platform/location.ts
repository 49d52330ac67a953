import {createMessageSend} from '@/constants/actions/chat'
import {type ConversationIDKey, conversationIDToKey} from '@/constants/chat/ids'
import {askForPermission, locationFailure, positionAction} from '@/constants/chat/location'
import {UIWatchPositionPerm} from '@/constants/protocol/chat1/enums'
import {getEngine} from '@/engine/accessors'
import logger from '@/engine/logger'
import {startLocationTask, stopLocationTask} from '@/platform/location-task'
import type {Position} from '@/platform/types'
import {HiddenString} from '@/util/hidden-string'
import {listenAction} from '@/util/listener'

/** What the service has asked for and not cleared. Refused ones count, too: it can't tell them apart. */
let watches = 0
/** The messages of those among them that have ended here already. */
const ended = new Set<string>()
let isRunning = false

const isWatched = () => watches > ended.size

// The phone takes a while to start and to stop, and neither may overtake the other.
let queue: Promise<unknown> = Promise.resolve()
const inTurn = <Result>(step: () => Promise<Result>) => {
  const result = queue.then(step)
  queue = result
  return result
}

// These arrive outside any listener.
const report = (positions: ReadonlyArray<Position>) => {
  const last = positions.at(-1)
  if (last && isWatched()) getEngine()?._dispatch(positionAction(last))
}

const start = async (conversationIDKey?: ConversationIDKey) => {
  if (!isWatched() || isRunning) return undefined
  try {
    logger.info('location start')
    await startLocationTask(report)
    isRunning = true
    logger.info('location start success')
    return undefined
  } catch (error) {
    logger.info('location start failed')
    return conversationIDKey && locationFailure(conversationIDKey, 'location', error)
  }
}

const stop = async () => {
  if (isWatched() || !isRunning) return
  isRunning = false
  try {
    logger.info('location end start')
    await stopLocationTask()
    logger.info('location end success')
  } catch {
    logger.info('location end failed')
  }
}

/** Ends the sharing of a message without waiting for the service to clear it. */
export const endSharing = (message: string) => {
  // A second wish must not end that of another message.
  const endsNow = isWatched() && !ended.has(message)
  if (endsNow) {
    ended.add(message)
    inTurn(stop)
  }
  const isPending = () => endsNow && ended.has(message)
  return {
    /** If the service has not cleared it by now, that was lost on its way. */
    forget: () => {
      if (!isPending()) return
      ended.delete(message)
      watches--
    },
    resume: () => {
      if (!isPending()) return
      ended.delete(message)
      inTurn(() => start())
    },
  }
}

/** While someone shares where they are, the service is told of every step. */
export const initLocation = () => {
  watches = 0
  ended.clear()
  isRunning = false

  getEngine()?.registerCustomResponse('chat.1.chatUi.chatWatchPosition')
  listenAction('engine-gen:chat1ChatUiChatWatchPosition', async (_state, {payload: {params, response}}) => {
    // The service writes the message meanwhile, with or without a place.
    response?.result(0)
    watches++
    const conversationIDKey = conversationIDToKey(params.convID)
    const failure =
      (await askForPermission(conversationIDKey)) ?? (await inTurn(() => start(conversationIDKey)))
    const isLive = params.perm === UIWatchPositionPerm.always
    // Otherwise the place that is later shared with somebody else would be followed here, too.
    const withdrawal = createMessageSend({conversationIDKey, text: new HiddenString('/location stop')})
    return failure && [isLive && withdrawal, failure]
  })
  // Nobody clears the watches of a user who has left.
  listenAction(['common:resetStore', 'engine-gen:chat1ChatUiChatClearWatch'], async (_state, {type}) => {
    watches = type === 'common:resetStore' ? 0 : Math.max(0, watches - 1)
    const [first = ''] = ended
    if (type === 'common:resetStore') ended.clear()
    else ended.delete(first)
    await inTurn(stop)
  })
}
