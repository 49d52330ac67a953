/*
 * Drives the chat service through a connected client and checks both what the client is told and
 * what the world holds. Each test creates its own service, so no conversations or settings pass
 * from one to the next. Most pick a conversation of alice, the signed-in user, by its members,
 * then act through the client's calls or, for other people, through the service directly. What the
 * client is told piles up in order, so tests wait for it to settle and then read by position or
 * take the last entry.
 */
import {keyToConversationID} from '@/constants/chat/ids'
import type {UIInboxLayout, UIMessage, UIMessages} from '@/constants/protocol/calls/chat-records'
import type {Pagination} from '@/constants/protocol/calls/chat-threads'
import {
  ChatActivityType,
  ConversationMembersType,
  ConversationStatus,
  MessageIDControlMode,
  MessageType,
  MessageUnboxedState,
  OutboxErrorType,
  TopicType,
  UnfurlMode,
} from '@/constants/protocol/chat1/enums'
import {createService, type Service} from '../service'
import {smsCode} from '../settings/phones'
import {connect} from '../testing'
import {between} from './conversations'

/**
 * Finds the conversation that alice shares with exactly these people, which has to exist already.
 * Returns the stored object for looking inside and the id in the form that calls take.
 */
const place = (service: Service, ...people: string[]) => {
  const conversation = between(service.world, ['alice', ...people])
  if (!conversation) throw new Error(`No talk with ${people}`)
  return {conversation, id: keyToConversationID(conversation.id)}
}

const start = () => {
  const service = createService()
  const client = connect(service)
  // Read anew on each call, because the list grows while a test runs.
  const activities = () => client.told('chat.1.NotifyChat.newChatActivity').map(({activity}) => activity)
  return {
    ...client,
    activities,
    // Keeps the order of arrival, which lets tests pick messages by position.
    incoming: () =>
      activities().flatMap(activity =>
        activity.activityType === ChatActivityType.incomingMessage ? [activity.incomingMessage] : []
      ),
    service,
    /** Answered after everything that was told before it. */
    settle: () => client.call('chat.1.local.getStaticConfig', undefined),
  }
}

const post = {clientPrev: 0, identifyBehavior: 0, tlfName: '', tlfPublic: false} as const

const idOf = (message: UIMessage) => {
  if (message.state === MessageUnboxedState.valid) return message.valid.messageID
  // A message that is neither valid nor a placeholder has no id yet and yields 0.
  return message.state === MessageUnboxedState.placeholder ? message.placeholder.messageID : 0
}

test('a text comes back from the outbox, then sent, and leads the inbox', async () => {
  const {call, incoming, service, settle, told} = start()
  const {conversation, id} = place(service, 'viktor')
  // Taken before posting, because both the pending ordinal and the final id are counted from it.
  const before = conversation.messages.length
  await call('chat.1.local.requestInboxLayout', {reselectMode: 0})
  await call('chat.1.local.postTextNonblock', {...post, body: 'hi', conversationID: id})
  await settle()
  // One text is told twice, first as an outbox entry and then as a valid message.
  const [pending, sent] = incoming()
  const outboxID = conversation.messages.at(-1)?.outboxID
  // The pending ordinal lies between the last id and the next: after 10 messages it is 10.001, and
  // the sent message gets id 11. The shared outboxID ties the two notices to the stored message.
  expect(pending?.message).toMatchObject({outbox: {body: 'hi', ordinal: before + 0.001, outboxID}})
  expect(sent?.message).toMatchObject({valid: {messageID: before + 1, outboxID}})
  expect(sent?.conv?.version).toBeGreaterThan(pending?.conv?.version ?? 0)
  // The layout travels as a JSON string, and only the last one shows the inbox after the post.
  const layout: UIInboxLayout = JSON.parse(told('chat.1.chatUi.chatInboxLayout').at(-1)?.layout ?? '')
  expect(layout.smallTeams?.[0]).toMatchObject({convID: conversation.id, name: 'viktor', snippet: 'hi'})
})

test('a text that the servers refuse waits, and can be changed, sent again or taken back', async () => {
  const {activities, call, service, settle} = start()
  const {conversation, id} = place(service, 'bob')
  const failures = () =>
    activities().flatMap(activity =>
      activity.activityType === ChatActivityType.failedMessage
        ? (activity.failedMessage.outboxRecords ?? [])
        : []
    )
  // The refusal strikes one post only: the second text fails for its own length, and the retry
  // further down goes through.
  service.rules.fail('chat.1.remote.postRemote', 'sctimeout', 'Too slow', 1)
  await call('chat.1.local.postTextNonblock', {...post, body: 'one', conversationID: id})
  await call('chat.1.local.postTextNonblock', {...post, body: 'x'.repeat(20_001), conversationID: id})
  await settle()
  // A record without an error would yield false here and fail the comparison.
  expect(failures().map(({state}) => 'error' in state && state.error.typ)).toEqual([
    OutboxErrorType.offline,
    OutboxErrorType.toolong,
  ])
  const [first, second] = failures().map(({outboxID}) => outboxID)
  if (!first || !second) throw new Error('unreachable')
  await call('chat.1.local.RetryPost', {outboxID: first})
  // A refused text has no message id, so the target names it by its outbox id and leaves messageID
  // at 0.
  const target = {messageID: 0, outboxID: second}
  // Changing a refused text also sends it, which is why no RetryPost follows for the second one.
  await call('chat.1.local.postEditNonblock', {...post, body: 'two', conversationID: id, target})
  await settle()
  expect(conversation.messages.slice(-2).map(({body}) => body)).toMatchObject([
    {text: {body: 'one'}},
    {text: {body: 'two'}},
  ])
  // Once the retry has gone through there is nothing left in the outbox to take back, and the call
  // has to say so.
  await expect(call('chat.1.local.CancelPost', {outboxID: first})).rejects.toThrow('sent already')
})

test('what others do reaches the client', async () => {
  const {activities, incoming, service, settle, told} = start()
  const {conversation, id} = place(service, 'bob')
  // Ids follow the number of messages, so bob's first text becomes last + 1, and the edit,
  // reaction and deletion all aim at that id.
  const last = conversation.messages.length
  // Acts as bob on the service, while alice's client only listens.
  const bob = (method: string, params: object) => service.act('bob', `chat.1.local.${method}`, params)
  await bob('updateTyping', {conversationID: id, typing: true})
  await bob('postTextNonblock', {...post, body: 'Hello @alice', conversationID: id})
  await settle()
  await bob('postEditNonblock', {...post, body: 'Hey', conversationID: id, target: {messageID: last + 1}})
  await bob('postReactionNonblock', {...post, body: ':tada:', conversationID: id, supersedes: last + 1})
  await settle()
  await bob('postDeleteNonblock', {...post, conversationID: id, supersedes: last + 1})
  await settle()
  expect(told('chat.1.NotifyChat.chatTypingUpdate')[0]?.typingUpdates?.[0]?.typers).toEqual([
    {username: 'bob'},
  ])
  // The messages arrive in the order of bob's posts. The third, his reaction, is skipped here and
  // looked for as a reactionUpdate below.
  const [text, edit, , deletion] = incoming()
  expect(text).toMatchObject({conv: {convID: conversation.id}, message: {valid: {atMentions: ['alice']}}})
  // The notice of an edit brings the changed message along, already with its new text.
  expect(edit?.modifiedMessage).toMatchObject({valid: {messageBody: {text: {body: 'Hey'}}, superseded: true}})
  expect(deletion?.message).toMatchObject({valid: {messageBody: {delete: {messageIDs: [last + 1]}}}})
  // Matched anywhere in the list, so the test doesn't depend on how many other activities surround
  // the reaction.
  expect(activities()).toContainEqual(
    expect.objectContaining({
      reactionUpdate: expect.objectContaining({
        reactionUpdates: [
          {
            reactions: {reactions: {':tada:': expect.objectContaining({users: {bob: expect.anything()}})}},
            targetMsgID: last + 1,
          },
        ],
      }),
    })
  )
  // Carol is no member of this conversation, so the call has to be refused whatever the message id
  // is.
  await expect(service.act('carol', 'chat.1.local.pinMessage', {convID: id, msgID: 1})).rejects.toThrow(
    'not in'
  )
})

test('a conversation that is hidden until the next message comes back with it', async () => {
  const {call, service, settle, told} = start()
  const {conversation, id} = place(service, 'viktor')
  const status = ConversationStatus.ignored
  await call('chat.1.local.SetConversationStatusLocal', {...post, conversationID: id, status})
  // Parses the latest layout on each call, so the same function serves before and after the new
  // message.
  const listed = () =>
    JSON.parse(told('chat.1.chatUi.chatInboxLayout').at(-1)?.layout ?? '').smallTeams.map(
      ({convID}: {convID: string}) => convID
    )
  await settle()
  // Checked before viktor writes, because otherwise the last check would also pass if hiding had
  // done nothing.
  expect(listed()).not.toContain(conversation.id)
  await service.act('viktor', 'chat.1.local.postTextNonblock', {...post, body: 'Hello', conversationID: id})
  await settle()
  expect(listed()[0]).toBe(conversation.id)
})

test('a blocked conversation stays blocked when it is to be muted', async () => {
  const {call, service} = start()
  const {conversation, id: conversationID} = place(service, 'viktor')
  const set = (status: ConversationStatus) =>
    call('chat.1.local.SetConversationStatusLocal', {...post, conversationID, status})
  // Muting would replace the status and so lift the block.
  await set(ConversationStatus.blocked)
  await expect(set(ConversationStatus.muted)).rejects.toThrow('blocked')
  // The refusal alone isn't enough: the stored status must be unchanged as well.
  expect(conversation.views.get('alice')?.status).toBe(ConversationStatus.blocked)
})

test('a new chat is in the inbox of whoever opens it, and of the others once something is written', async () => {
  const {call, service, settle, told} = start()
  await call('chat.1.local.requestInboxLayout', {reselectMode: 0})
  // Settles before it reads, then gives the name at the top of the latest layout.
  const first = async () => {
    await settle()
    return JSON.parse(told('chat.1.chatUi.chatInboxLayout').at(-1)?.layout ?? '').smallTeams[0].name
  }
  const open = (who: string, tlfName: string) =>
    service.act(who, 'chat.1.local.newConversationLocal', {
      membersType: ConversationMembersType.impteamnative,
      tlfName,
    })
  await open('alice', 'alice,bob,wanda')
  expect(await first()).toBe('bob,wanda')
  // Bob opens two chats and writes nothing, so the top of alice's inbox has to stay as it was.
  await open('bob', 'alice,bob,grace')
  await open('bob', 'alice,bob,kofi')
  expect(await first()).toBe('bob,wanda')
  // This finds the chat that bob made. As alice is not the one who opened it, its openedBy is
  // cleared and it shows up for her too.
  await open('alice', 'alice,bob,grace')
  expect(await first()).toBe('bob,grace')
  const {id: conversationID} = place(service, 'bob', 'kofi')
  // The other chat of bob's comes up without alice opening it, because now there is a text in it.
  await service.act('bob', 'chat.1.local.postTextNonblock', {...post, body: 'Hello', conversationID})
  expect(await first()).toBe('bob,kofi')
})

test('whoever is written to by a stranger is offered to block them', async () => {
  const {service, settle, told} = start()
  // Counts the items in the last state that was pushed; before any push the count is 0.
  const offers = () => told('zarnith.1.brenikUI.pushState').at(-1)?.state.items?.length ?? 0
  await settle()
  // The signed-in user may have items from the start, so the test compares with this count and not
  // with zero.
  const before = offers()
  // Both rounds expect the same total: zoe's chat adds one offer and bob's adds none, since a
  // sender whom the recipient follows is passed over.
  for (const stranger of ['zoe', 'bob']) {
    await service.act(stranger, 'chat.1.local.newConversationLocal', {
      membersType: ConversationMembersType.impteamnative,
      tlfName: `alice,${stranger},wanda`,
    })
    await settle()
    expect(offers()).toBe(before + 1)
  }
})

test('an edit takes away the previews of the links that it takes out', async () => {
  const {service} = start()
  const {conversation, id} = place(service, 'bob')
  const bob = (method: string, params: object) => service.act('bob', `chat.1.local.${method}`, params)
  const [stays, goes] = ['https://a.example/', 'https://b.example/']
  // The setting belongs to bob, who writes the message, and lets previews appear without a
  // question to him.
  await bob('saveUnfurlSettings', {mode: UnfurlMode.always, whitelist: []})
  await bob('postTextNonblock', {...post, body: `${stays} ${goes}`, conversationID: id})
  // Finds bob's text by its previews, since posting may add other messages after it.
  const message = conversation.messages.findLast(({unfurls}) => unfurls)
  expect(message?.unfurls).toMatchObject([{url: stays}, {url: goes}])
  const target = {messageID: message?.id}
  await bob('postEditNonblock', {...post, body: `${stays} https://bank.example`, conversationID: id, target})
  // The first link keeps its preview, the second loses it with the edit, and the bank's link that
  // came in gets none.
  expect(message?.unfurls).toMatchObject([{url: stays}])
})

test('a client that comes back learns where it has missed something', async () => {
  const {isClosed, service} = start()
  const {conversation, id} = place(service, 'bob')
  service.drop()
  // Gives the closing a turn to reach the client before it is checked.
  await Promise.resolve()
  expect(isClosed()).toBe(true)
  // Written while no client is connected, so nothing but the stale notice can tell alice about it.
  await service.act('bob', 'chat.1.local.postTextNonblock', {...post, body: 'Hello?', conversationID: id})
  await Promise.resolve()
  const back = connect(service)
  // The stale threads have been told by the time this call is answered, so they can be read
  // without settling.
  await back.call('zarnith.1.delegateUiCtl.registerChatUI', undefined)
  const [stale] = back.told('chat.1.NotifyChat.chatThreadsStale')
  // Ids arrive as bytes, while the stored id is their hex text.
  expect(stale?.updates?.map(({convID}) => Buffer.from(convID).toString('hex'))).toEqual([conversation.id])
})

test('an exploding message leaves nothing behind', async () => {
  // Has to come before the post, or the message's timer would run on real time and the advance
  // below would not reach it.
  jest.useFakeTimers()
  try {
    const {activities, call, service, settle} = start()
    const {conversation, id} = place(service, 'farid')
    await call('chat.1.local.postTextNonblock', {
      ...post,
      body: 'The key is under the mat',
      conversationID: id,
      ephemeralLifetime: 30,
    })
    await settle()
    // Exactly the lifetime of 30 seconds, in milliseconds.
    jest.advanceTimersByTime(30_000)
    await settle()
    expect(activities().at(-1)).toMatchObject({
      ephemeralPurge: {msgs: [{valid: {bodySummary: '', isEphemeralExpired: true}}]},
    })
    // Searches the stored history as a whole, so the text must not survive in any field, such as a
    // summary or an earlier version.
    expect(JSON.stringify(conversation.messages)).not.toContain('mat')
  } finally {
    // Runs after a failed check too, since fake timers left in place would hold up the tests that
    // follow.
    jest.useRealTimers()
  }
})

test('a picture that is forwarded explodes where the sender’s messages do', async () => {
  const {service, settle} = start()
  const {conversation, id: dstConvID} = place(service, 'carol')
  // The category carries the id of the conversation that the picture goes to, not of the one it
  // comes from.
  const category = `exploding:${conversation.id}`
  await service.act('alice', 'zarnith.1.brenik.updateCategory', {body: '30', category})
  // Any conversation of alice's with a file in it will do as the source.
  const source = [...service.world.chat.conversations.values()].find(
    ({members, messages}) => members.has('alice') && messages.some(({file}) => file)
  )
  const picture = source?.messages.find(({file}) => file)
  const names = {dstConvID, srcConvID: keyToConversationID(source?.id ?? ''), title: ''}
  await service.act('alice', 'chat.1.local.forwardMessageNonblock', {...names, msgID: picture?.id})
  await settle()
  const {explodes, file, time = 0} = conversation.messages.at(-1) ?? {}
  // Compares by identity: the forwarded message has to refer to the very file of the original.
  expect(file).toBe(picture?.file)
  // A precision of -3 allows a difference of less than 500 ms, so 30,400 passes and 30,600
  // doesn't.
  expect((explodes?.at ?? 0) - time).toBeCloseTo(30_000, -3)
})

test('a thread comes page by page in both directions, from its end or from any message', async () => {
  const {call, service, told} = start()
  const {conversation, id} = place(service, 'kofi')
  // Loads one page and boils it down to its first id, its last id and whether it is the last page.
  // With a pivot the page is centered on that message, and pagination can be null.
  const load = async (pagination: Partial<Pagination> | null, pivot?: number) => {
    await call('chat.1.local.getThreadNonblock', {
      cbMode: 1,
      conversationID: id,
      identifyBehavior: 0,
      knownRemotes: [],
      pagination: pagination && {last: false, next: '', num: 100, previous: '', ...pagination},
      pgmode: 1,
      query: {
        disablePostProcessThread: false,
        disableResolveSupersedes: false,
        enableDeletePlaceholders: true,
        markAsRead: false,
        messageIDControl: pivot ? {mode: MessageIDControlMode.centered, num: 20, pivot} : null,
        messageTypes: [MessageType.text],
      },
      reason: 0,
    })
    const {messages, pagination: page}: UIMessages = JSON.parse(
      told('chat.1.chatUi.chatThreadFull').at(-1)?.thread ?? ''
    )
    // Messages come newest first, so the first id is the highest.
    const ids = (messages ?? []).map(idOf)
    return [ids[0], ids.at(-1), page?.last]
  }
  // The ranges below are worked out from this number, so they change with the seeded history.
  expect(conversation.messages).toHaveLength(340)
  expect(await load({num: 20})).toEqual([340, 321, false])
  // Continues below 321 with the default of 100. The same cursor text gives another page further
  // down, so the service goes by what it has shown, not by the text.
  expect(await load({next: 'deadbeef'})).toEqual([320, 221, false])
  // Twenty messages around 50 run from 60 down to 41, and this starts a new position for the next
  // two loads.
  expect(await load(null, 50)).toEqual([60, 41, false])
  // The 100 messages above 60 are 160 down to 61.
  expect(await load({previous: 'deadbeef'})).toEqual([160, 61, false])
  // Going on downwards starts from 41, not from the page just loaded. Only 40 messages remain,
  // fewer than the 100 asked for, so this page is the last.
  expect(await load({next: 'deadbeef'})).toEqual([40, 1, true])
})

test('the same people always get the same conversation, and nobody can write to a stranger', async () => {
  const {call, service} = start()
  const create = (tlfName: string) =>
    call('chat.1.local.newConversationLocal', {
      identifyBehavior: 0,
      membersType: ConversationMembersType.impteamnative,
      tlfName,
      tlfVisibility: 0,
      topicType: TopicType.chat,
    })
  const first = await create('alice,grace,jun')
  // The names are sorted before the id is derived from them, so their order makes no difference.
  expect((await create('jun,alice,grace')).uiConv.convID).toBe(first.uiConv.convID)
  expect((await create('alice,bob')).uiConv.convID).toBe(place(service, 'bob').conversation.id)
  // Only the name that can't be found is reported, not those beside it.
  await expect(create('alice,nobody,bob')).rejects.toMatchObject({
    wire: {fields: [{key: 'usernames', value: 'nobody'}]},
  })

  const components = [{label: 'mobile', phoneNumber: '+12125550199'}]
  await call('zarnith.1.contacts.saveContactList', {contacts: [{components, name: 'Dana'}]})
  const {participants} = (await create('alice,12125550199@phone')).uiConv
  // Alice has no contact name, while the number takes the one it was saved under.
  expect(participants?.map(({contactName}) => contactName)).toEqual([null, 'Dana'])
})

test('whoever proves a number gets the chat and the place in a team that waited under it', async () => {
  const {service} = start()
  const phoneNumber = '+12125550199'
  const who = '12125550199@phone'
  const name = {membersType: ConversationMembersType.impteamnative, topicName: '', topicType: TopicType.chat}
  // At this point the number stands in the chat as a member under its own name.
  await service.act('alice', 'chat.1.local.newConversationLocal', {...name, tlfName: `alice,${who}`})
  const team = [...service.world.teams.values()].find(one => one.name === 'lantern')
  await service.act('alice', 'zarnith.1.teams.teamAddMember', {role: 1, teamID: team?.id, username: who})
  await service.act('dave', 'zarnith.1.phoneNumbers.addPhoneNumber', {phoneNumber, visibility: 0})
  // Fetched while the number is unproven and kept across the next call, so the check below sees
  // this same conversation change its members.
  const {conversation} = place(service, who)
  await service.act('dave', 'zarnith.1.phoneNumbers.verifyPhoneNumber', {code: smsCode, phoneNumber})
  // Dave has taken the place of the number and is not listed beside it.
  expect([...conversation.members]).toEqual(['alice', 'dave'])
  expect(team?.members.has('dave')).toBe(true)
})

test('reading or hiding takes the badge away, and marking as unread brings it back', async () => {
  const {call, service, settle, told} = start()
  const {conversation, id} = place(service, 'carol')
  const badge = async () => {
    await settle()
    const {badgeState} = told('zarnith.1.NotifyBadges.badgeState').at(-1) ?? {}
    // A conversation that has nothing to show may be absent from the list, which counts as 0
    // below.
    const own = badgeState?.conversations?.find(
      ({convID}) => Buffer.from(convID).toString('hex') === conversation.id
    )
    return own?.badgeCount ?? 0
  }
  const mark = (msgID: number | null, forceUnread: boolean) =>
    call('chat.1.local.markAsReadLocal', {conversationID: id, forceUnread, msgID})
  expect(await badge()).toBe(2)
  await mark(null, false)
  expect(await badge()).toBe(0)
  // Ids start at 1, so in a conversation of 10 messages this passes 9, the last but one, and one
  // unread message is expected.
  await mark(conversation.messages.length - 1, true)
  expect(await badge()).toBe(1)
  const status = ConversationStatus.ignored
  await call('chat.1.local.SetConversationStatusLocal', {...post, conversationID: id, status})
  // The message is still unread, but a hidden conversation must not count.
  expect(await badge()).toBe(0)
})

test('the large world lists all its conversations when it is asked to', async () => {
  const service = createService({world: 'large'})
  const {call, told} = connect(service)
  await call('chat.1.local.requestInboxSmallIncrease', undefined)
  const layout: UIInboxLayout = JSON.parse(told('chat.1.chatUi.chatInboxLayout')[0]?.layout ?? '')
  expect(layout.smallTeams?.length).toBeGreaterThan(9900)
})

// These texts trip up careless lookups: constructor is a property that plain objects inherit,
// tried as a command and as a mention, and a lone percent sign is no valid escape in a URL.
test.each(['/constructor of boats', 'ask @constructor', 'see https://example.org/100%'])(
  'the text %j arrives as it was written',
  async body => {
    const {call, incoming, service, settle} = start()
    // Takes a team's channel, where a mention can be checked against more than the two people of a
    // chat.
    const channel = [...service.world.chat.conversations.values()].find(
      ({members, team}) => team && members.has('alice')
    )
    if (!channel) throw new Error('Alice is in no team')
    // Set up before anything is posted, so that an error that is merely logged fails the test as
    // well.
    const failures = jest.spyOn(console, 'error')
    await call('chat.1.local.saveUnfurlSettings', {mode: UnfurlMode.always, whitelist: []})
    await call('chat.1.local.postTextNonblock', {
      ...post,
      body,
      conversationID: keyToConversationID(channel.id),
    })
    await settle()
    // Position 0 holds the outbox entry, position 1 the message as it was sent.
    expect(incoming()[1]?.message).toMatchObject({valid: {messageBody: {text: {body}}}})
    expect(failures).not.toHaveBeenCalled()
    failures.mockRestore()
  }
)
