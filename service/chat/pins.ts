/*
 * Pins and unpins messages, and folds previews. The pin belongs to the conversation and is the
 * same for everybody, while the hidden pin and the folded messages are kept in the view of one
 * user. Changes to a pin are therefore reported for the conversation, and folding for the one
 * message concerned.
 */
import {MessageType} from '@/constants/protocol/chat1/enums'
import {TeamRole} from '@/constants/protocol/zarnith1/enums'
import {refusal} from '../error'
import type {Handlers} from '../handlers'
import {isAtLeast} from '../teams/state'
import {post, reportConversation, reportUpdated} from './activity'
import {conversationOf, messageOf, viewOf} from './state'

export const pins: Handlers = {
  'chat.1.local.ignorePinnedMessage': ({convID}, world, {me}) => {
    const conversation = conversationOf(world, convID, me)
    // Remembers which pin was hidden, not merely that one was, so it can be compared with the
    // current pin.
    viewOf(conversation, me).ignoredPin = conversation.pin?.id
    reportConversation(world, conversation)
  },
  'chat.1.local.pinMessage': ({convID, msgID}, world, {me}) => {
    const conversation = conversationOf(world, convID, me)
    // Looked up before anything changes, so the pin takes its ID from a message found in this
    // conversation.
    const {id} = messageOf(conversation, msgID)
    if (conversation.team && !isAtLeast(conversation.team, me, TeamRole.writer))
      throw refusal('scteamreaderror', 'Readers can’t pin messages.')
    conversation.pin = {by: me, id}
    // Whoever has hidden this message is shown it once more.
    for (const view of conversation.views.values()) view.ignoredPin = undefined
    post(world, conversation, me, {messageType: MessageType.pin}, {pins: id})
    reportConversation(world, conversation)
  },
  'chat.1.local.toggleMessageCollapse': ({collapse, convID, msgID}, world, {me}) => {
    const conversation = conversationOf(world, convID, me)
    // A preview has a message ID of its own. If `msgID` is such an ID, the message that carries
    // the preview is the one to report; else it is the message itself.
    const preview = conversation.messages.find(({unfurls}) =>
      unfurls?.some(({unfurlMessageID}) => unfurlMessageID === msgID)
    )
    const view = viewOf(conversation, me)
    view.collapsed ??= new Set()
    // The set holds the ID as it was given, so a preview is folded apart from its message.
    if (collapse) view.collapsed.add(msgID)
    else view.collapsed.delete(msgID)
    reportUpdated(world, conversation, [preview ?? messageOf(conversation, msgID)])
  },
  'chat.1.local.unpinMessage': ({convID}, world, {me}) => {
    const conversation = conversationOf(world, convID, me)
    conversation.pin = undefined
    reportConversation(world, conversation)
  },
}
