import type {Page} from '@playwright/test'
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

/** Their row in the inbox. */
export const rowOf = (page: Page, person: string) => page.getByText(person, {exact: true}).first()

/** Opens alice's conversation with somebody and returns what she writes in. */
export const openConversation = async (page: Page, person: string) => {
  await page.goto('/')
  await page.getByRole('tab', {name: 'Chat'}).click()
  await rowOf(page, person).click()
  return page.getByPlaceholder(`Message @${person}`)
}

export const send = (page: Page) => page.getByRole('button', {name: 'Send'}).click()
export const goBack = (page: Page) => page.getByRole('button', {name: 'Back'}).click()

/** The inbox stays below the thread, and its rows repeat the last message. */
export const inThread = (page: Page, text: string) => page.getByText(text, {exact: true}).last()
