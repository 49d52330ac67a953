import type {UIMessage} from '@/constants/protocol/calls/chat-records'
import {MessageUnboxedState} from '@/constants/protocol/chat1/enums'
import type {Handlers} from '../handlers'
import {type Conversation, conversationOf, type Message, viewOf} from './state'

/** The hints for this member that stand behind a message, newest first. */
export const cardsAfter = (conversation: Conversation, {id}: Message, viewer: string): UIMessage[] =>
  [...(viewOf(conversation, viewer).cards ?? [])]
    .filter(([, after]) => after === id)
    .map(([cardType]) => ({
      // Before the places of what the member is about to send.
      journeycard: {cardType, highlightMsgID: 0, openTeam: !!conversation.team?.isOpen, ordinal: id + 0.0001},
      state: MessageUnboxedState.journeycard,
    }))

export const journeyCards: Handlers = {
  'chat.1.local.dismissJourneycard': ({cardType, convID}, world, {me}) => {
    viewOf(conversationOf(world, convID, me), me).cards?.delete(cardType)
  },
}
