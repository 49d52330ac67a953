import {createMessagesExploded} from '@/constants/actions/chat'
import {isTextOrAttachment, type Message} from '@/constants/chat'
import {conversationIDToKey} from '@/constants/chat/ids'
import {ChatActivityType, MessageUnboxedState} from '@/constants/protocol/chat1'
import {type ListenerApi, listenAction} from '@/util/listener'
import {day} from '@/util/time-units'
import {tellThread} from './thread-news'

interface Explosion extends Pick<Message, 'conversationIDKey' | 'id'> {
  at: number
}

/** Whether and when the message explodes, and the one that it quotes. */
const explosionsIn = (message: Message): Explosion[] => {
  if (!isTextOrAttachment(message)) return []
  const {conversationIDKey, exploded, exploding, explodingTime: at, id} = message
  const quoted = message.type === 'text' && message.replyTo ? explosionsIn(message.replyTo) : []
  return exploding && !exploded && id ? [{at, conversationIDKey, id}, ...quoted] : quoted
}

/** Messages explode on time by the client's own clock, too, whether or not anybody is there to tell. */
export const initExplosions = () => {
  /** By message, what explodes it once it is due. */
  const awaited = new Map<string, () => void>()
  listenAction('common:resetStore', () => awaited.clear())
  // No timer goes on while the phone sleeps.
  listenAction('config:changedFocus', () => {
    for (const explodeIfDue of awaited.values()) explodeIfDue()
  })

  const explodeInTime = ({fork}: ListenerApi, explosions: ReadonlyArray<Explosion>) => {
    for (const {at, conversationIDKey, id} of explosions) {
      const key = `${conversationIDKey} ${id}`
      if (awaited.has(key)) continue
      fork(async ({delay, dispatch, getState}) => {
        const explodeIfDue = () => {
          if (Date.now() < at || !awaited.delete(key)) return
          const explode = createMessagesExploded({conversationIDKey, messageIDs: [id]})
          dispatch(tellThread(getState(), conversationIDKey, () => explode))
        }
        awaited.set(key, explodeIfDue)
        // A timer takes no more than some weeks.
        for (explodeIfDue(); awaited.has(key); explodeIfDue()) await delay(Math.min(at - Date.now(), day))
      })
    }
  }

  listenAction(['chat2:messagesAdd', 'chat2:threadSearchResults'], (_state, {payload}, api) =>
    explodeInTime(api, payload.messages.flatMap(explosionsIn))
  )
  listenAction('chat2:addAttachmentViewMessage', (_state, {payload}, api) =>
    explodeInTime(api, explosionsIn(payload.message))
  )
  listenAction('chat2:metasReceived', (_state, {payload}, api) =>
    explodeInTime(
      api,
      payload.metas.flatMap(({pinnedMsg}) => (pinnedMsg ? explosionsIn(pinnedMsg.message) : []))
    )
  )
  // The inbox shows a message also where its thread isn't loaded.
  listenAction('engine-gen:chat1NotifyChatNewChatActivity', (_state, {payload: {params}}, api) => {
    const {activity} = params
    if (activity.activityType !== ChatActivityType.incomingMessage) return
    const {convID, message} = activity.incomingMessage
    if (message?.state !== MessageUnboxedState.valid) return
    const {etime: at, isEphemeral, isEphemeralExpired, messageID: id} = message.valid
    if (isEphemeral && !isEphemeralExpired)
      explodeInTime(api, [{at, conversationIDKey: conversationIDToKey(convID), id}])
  })
}
