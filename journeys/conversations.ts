import {ConversationMembersType, TopicType} from '@/constants/protocol/chat1/enums'
import {TLFIdentifyBehavior, TLFVisibility} from '@/constants/protocol/zarnith1/enums'
import type {Control} from './control'

const identifyBehavior = TLFIdentifyBehavior.chatGui

/** The id of alice's conversation with somebody. */
export const conversationWith = async (control: Control, person: string) => {
  const {uiConversations} = await control.act('alice', 'chat.1.local.findConversationsLocal', {
    identifyBehavior,
    membersType: ConversationMembersType.impteamnative,
    oneChatPerTLF: true,
    tlfName: `alice,${person}`,
    topicName: '',
    topicType: TopicType.chat,
    visibility: TLFVisibility.private,
  })
  const id = uiConversations?.[0]?.convID
  if (!id) throw new Error(`Alice doesn't talk with ${person}.`)
  return id
}

/** Somebody writes to alice. */
export const say = async (control: Control, person: string, body: string) =>
  control.act(person, 'chat.1.local.postTextNonblock', {
    body,
    clientPrev: 0,
    conversationID: await conversationWith(control, person),
    identifyBehavior,
    outboxID: null,
    tlfName: '',
    tlfPublic: false,
  })
