import {expect, type Locator, type Page} from '@playwright/test'
import {keyToConversationID} from '@/constants/chat/ids'
import {ConversationMembersType, TopicType} from '@/constants/protocol/chat1/enums'
import {TLFIdentifyBehavior, TLFVisibility} from '@/constants/protocol/zarnith1/enums'
import type {Control} from './control'
import {openTab} from './finders'

const identifyBehavior = TLFIdentifyBehavior.chatGui

const findConversation = async (control: Control, person: string) => {
  const {uiConversations} = await control.act('alice', 'chat.1.local.findConversationsLocal', {
    identifyBehavior,
    membersType: ConversationMembersType.impteamnative,
    oneChatPerTLF: true,
    tlfName: `alice,${person}`,
    topicName: '',
    topicType: TopicType.chat,
    visibility: TLFVisibility.private,
  })
  const found = uiConversations?.[0]
  if (!found) throw new Error(`Alice doesn't talk with ${person}.`)
  return found
}

/** The id of alice's conversation with somebody. */
export const conversationWith = async (control: Control, person: string) =>
  (await findConversation(control, person)).convID

/** The id of a channel of lantern, a team of alice's. */
export const idOfChannel = async (control: Control, name: string) => {
  const {convs} = await control.act('alice', 'chat.1.local.getTLFConversationsLocal', {
    membersType: ConversationMembersType.team,
    tlfName: 'lantern',
    topicType: TopicType.chat,
  })
  const found = convs?.find(({channel}) => channel === name)
  if (!found) throw new Error(`The team has no channel ${name}.`)
  return keyToConversationID(found.convID)
}

/** What somebody does to the last message between them and alice. */
const onLastMessage = async (control: Control, person: string) => {
  const {convID, maxVisibleMsgID} = await findConversation(control, person)
  return {
    clientPrev: 0,
    conversationID: keyToConversationID(convID),
    identifyBehavior,
    outboxID: null,
    supersedes: maxVisibleMsgID,
    tlfName: '',
    tlfPublic: false,
  }
}

/** Somebody deletes what they have last written to alice. */
export const takeBack = async (control: Control, person: string) =>
  control.act(person, 'chat.1.local.postDeleteNonblock', await onLastMessage(control, person))

/** Somebody reacts to the last message between them and alice. */
export const react = async (control: Control, person: string, body: string) =>
  control.act(person, 'chat.1.local.postReactionNonblock', {...(await onLastMessage(control, person)), body})

/** Somebody pins the last message between them and alice. */
export const pin = async (control: Control, person: string) => {
  const {conversationID: convID, supersedes: msgID} = await onLastMessage(control, person)
  return control.act(person, 'chat.1.local.pinMessage', {convID, msgID})
}

/** Somebody writes to alice. */
export const say = async (
  control: Control,
  person: string,
  body: string,
  more?: {ephemeralLifetime: number}
) =>
  control.act(person, 'chat.1.local.postTextNonblock', {
    ...more,
    body,
    clientPrev: 0,
    conversationID: keyToConversationID(await conversationWith(control, person)),
    identifyBehavior,
    outboxID: null,
    tlfName: '',
    tlfPublic: false,
  })

/** Their row in the inbox. The People tab, hidden beside it, may name them too. */
export const rowOf = (page: Page, person: string) =>
  page.getByText(person, {exact: true}).and(page.locator(':not([aria-hidden=true] *)')).first()

/** Opens alice's conversation with somebody and returns what she writes in. */
export const openConversation = async (page: Page, person: string) => {
  await openTab(page, 'Chat')
  await rowOf(page, person).click()
  return page.getByPlaceholder(`Message @${person}`)
}

export const send = (page: Page) => page.getByRole('button', {name: 'Send'}).click()
export const goBack = (page: Page) => page.getByRole('button', {name: 'Back'}).click()

/** The inbox stays below the thread, and its rows repeat the last message. */
export const inThread = (page: Page, text: string) => page.getByText(text, {exact: true}).last()

/** Opens a conversation from far down in the inbox: by its people, or by the name of a channel. */
export const openFromInbox = async (page: Page, name: string) => {
  await openTab(page, 'Chat')
  await page.getByRole('button', {name: /^\+\d+ more/}).click()
  const row = page.getByText(new RegExp(`^#?\\s*${name.replace(', ', ', ?')}$`)).last()
  await expect(async () => {
    await page.mouse.wheel(0, 500)
    await expect(row).toBeVisible({timeout: 200})
  }).toPass({intervals: [0]})
  await row.click()
}

/** Answers the question that names the message. */
export const confirmDelete = async (page: Page, text: string) => {
  const question = page.getByRole('alertdialog').filter({hasText: text})
  await question.getByText('Delete', {exact: true}).click()
}

export const hold = (target: Locator) => target.click({delay: 700})
