/*
 * Shares a sender's position as a map under a /location message. `sharePlace` reads the command
 * and adds an entry to `world.chat.sharings`; position updates go through `move`, which redraws
 * live maps and finishes single ones. `end` is the one way out of that set, whether by timer, stop
 * command, a first position or `endLostSharings`. The last position of each user is kept in
 * `world.chat.positions` and shared by all their maps.
 */
import {keyToConversationID} from '@/constants/chat/ids'
import type {Coordinate, UIMessageUnfurlInfo, UnfurlMapInfo} from '@/constants/protocol/calls/chat-records'
import {MessageType, UIWatchPositionPerm, UnfurlType} from '@/constants/protocol/chat1/enums'
import {minute} from '@/util/time-units'
import {hasBlocked} from '../blocks'
import type {Handlers} from '../handlers'
import type {World} from '../world'
import {post, reportUpdated} from './activity'
import {textOf} from './messages'
import {type Conversation, isBlocked, type Message, peopleIn, type Sharing} from './state'

/**
 * The whole text must match: "/location live 15m" gives "15" and "m", "/location stop" gives
 * "stop", and plain "/location" gives none of them.
 */
const command = /^\/location(?: (stop)| live (\d+)([mh]))?$/

/** The preview of a place. Its picture lies on the service's own web server. */
export const mapPreview = (
  unfurlMessageID: number,
  username: string,
  mapInfo: UnfurlMapInfo
): UIMessageUnfurlInfo => {
  const {lat, lon} = mapInfo.coord
  const url = `https://maps.example/?q=${lat},${lon}`
  const media = {
    height: 400,
    isVideo: false,
    url: `/map?lat=${lat}&lon=${lon}&width=640&height=400&username=${username}&zoom=2`,
    width: 640,
  }
  return {
    isCollapsed: false,
    unfurl: {
      generic: {mapInfo, media, siteName: 'Location', title: 'Location', url},
      unfurlType: UnfurlType.generic,
    },
    unfurlMessageID,
    url,
  }
}

/** The sender is out of the conversation, or one of the two wants nothing more of the other. */
const isOver = (world: World, {conversation, message: {sender}}: Sharing) => {
  // With three or more people, or in a team, a block between two of them ends nothing.
  const {members, team} = conversation
  const [other = '', ...more] = peopleIn(conversation).filter(username => username !== sender)
  const isBetweenTwo = !team && !more.length
  return (
    !members.has(sender) ||
    isBlocked(conversation, sender) ||
    (isBetweenTwo && (hasBlocked(world, sender, other) || hasBlocked(world, other, sender)))
  )
}

/** Puts the sender's last position under the message, once there is one. */
const show = (world: World, sharing: Sharing) => {
  const {conversation, message, until} = sharing
  const position = world.chat.positions.get(message.sender)
  if (!position || message.isDeleted || !textOf(message.body)) return
  // A map that is already there may still be redrawn after the sender is out, since `end` has to
  // mark it as done.
  if (!message.unfurls && isOver(world, sharing)) return
  // The first drawing posts a message to get an ID for the preview. Later ones keep that ID, so
  // the map is replaced and not added again.
  const id =
    message.unfurls?.[0]?.unfurlMessageID ??
    post(world, conversation, message.sender, {messageType: MessageType.unfurl}).id
  // Done means live and no longer in the set, so `end` must delete the sharing before it calls
  // `show`.
  const isLiveLocationDone = !!until && !world.chat.sharings.has(sharing)
  message.unfurls = [
    mapPreview(id, message.sender, {...position, isLiveLocationDone, liveLocationEndTime: until}),
  ]
  reportUpdated(world, conversation, [message])
}

const end = (world: World, sharing: Sharing) => {
  // Timer, stop command and lost sharing can all end the same one. Only the first finds it in the
  // set, so the client is told to stop watching once.
  if (!world.chat.sharings.delete(sharing)) return
  show(world, sharing)
  if (sharing.message.sender === world.username && !world.push('chat.1.chatUi.chatClearWatch', {}))
    world.chat.missedClears++
}

/** Where the message is gone, or out of its sender's sight, there is no map on which to end its sharing. */
export const endLostSharings = (world: World) => {
  // Deleting the current entry while going through a Set is allowed in JavaScript; the others are
  // still visited.
  for (const sharing of world.chat.sharings) {
    const {explodes, isDeleted} = sharing.message
    if (isDeleted || (explodes && explodes.at <= Date.now()) || isOver(world, sharing)) end(world, sharing)
  }
}

const sharingsOf = ({chat}: World, username: string) =>
  [...chat.sharings].filter(({message}) => message.sender === username)

/** Does what a text such as "/location", "/location live 15m" or "/location stop" asks for. */
export const sharePlace = (world: World, conversation: Conversation, message: Message) => {
  const [isCommand, stop, amount, unit] = textOf(message.body).match(command) ?? []
  if (!isCommand || message.body.messageType !== MessageType.text) return
  const {sender} = message
  if (stop) {
    for (const sharing of sharingsOf(world, sender))
      if (sharing.conversation === conversation) end(world, sharing)
    return
  }
  // "live 8h" is 8 × 60 minutes, "live 15m" is 15. Without an amount it is 0, which stands for a
  // single position here and in `until`.
  const duration = Number(amount ?? 0) * (unit === 'h' ? 60 : 1) * minute
  const sharing = {conversation, message, until: duration && Date.now() + duration}
  if (isOver(world, sharing)) return
  // A position younger than a minute is good enough to show at once. Without one the time counts
  // as 0, so it is not known.
  const isKnown = Date.now() - (world.chat.positions.get(sender)?.time ?? 0) < minute
  if (duration || !isKnown) {
    world.chat.sharings.add(sharing)
    // A single position waits at most a minute for the client to answer.
    world.later(duration || minute, () => end(world, sharing))
    if (sender === world.username)
      world.push('chat.1.chatUi.chatWatchPosition', {
        convID: keyToConversationID(conversation.id),
        perm: duration ? UIWatchPositionPerm.always : UIWatchPositionPerm.base,
      })
  }
  if (isKnown) show(world, sharing)
}

const move = (world: World, username: string, coord: Coordinate) => {
  // Stored first, because `show` reads the position from here.
  world.chat.positions.set(username, {coord, time: Date.now()})
  for (const sharing of sharingsOf(world, username))
    if (sharing.until) show(world, sharing)
    else end(world, sharing)
}

export const places: Handlers = {
  'chat.1.local.locationUpdate': ({coord}, world, {me}) => move(world, me, coord),
}
