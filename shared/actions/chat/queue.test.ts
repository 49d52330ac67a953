/*
 * Checks that a sent text, file or voice message arrives exactly once, or leaves nothing behind
 * once it is taken back, whatever happens to the connection, the service or the app meanwhile. The
 * tests open a conversation, set rules that delay, hold or fail calls by name, act through the
 * store's actions, and compare the service's messages and outbox with what the client shows. Time
 * is faked, so the lengths of the waits decide what has happened by each check. A rule has to be
 * set before the call it is meant for goes out.
 */
import {openChat, openTalk, wait} from '@/actions/chat/testing'
import {
  createAttachmentsUpload,
  createKeepRecording,
  createMessageDelete,
  createMessageSend,
  createMessageSendByUsernames,
  createNavigateToInbox,
  createSendAudioRecording,
} from '@/constants/actions/chat'
import {getUnsent, shouldShowPopup} from '@/constants/chat'
import {keyToConversationID, outboxIDToRpcOutboxID} from '@/constants/chat/ids'
import {inputTextByConversation} from '@/constants/chat/input-texts'
import {getRouteParamsFromRoute, getVisibleScreen} from '@/router-v2/navigation'
import {HiddenString} from '@/util/hidden-string'
import {createConversation} from '../../../service/chat/conversations'
import {textOf} from '../../../service/chat/messages'
import {type Message, viewOf} from '../../../service/chat/state'
import {deviceFiles} from '../../../service/device-files'

const postText = 'chat.1.local.postTextNonblock'
const postFile = 'chat.1.local.postFileAttachmentLocalNonblock'

const path = '/zarnith/picked/pier.png'
const recording = {amps: [0.1, 0.5], duration: 1500, path: '/zarnith/picked/recording.m4a'}

beforeEach(() => {
  jest.useFakeTimers()
  deviceFiles.set(path, {content: new Uint8Array([1]), type: 'image/png'})
  deviceFiles.set(recording.path, {content: new Uint8Array([1]), type: 'audio/mp4'})
})

/**
 * Follows what the helper returns, so the senders in `kinds` can take from it what they need.
 */
type Talk = Awaited<ReturnType<typeof openTalk>>

/** Also what has no place of its own in a thread, but for the deletions themselves. */
const isLeft = ({body, isDeleted}: Message) => !isDeleted && !('delete' in body)

/**
 * Gives undefined unless the visible screen is the one that asks for attachment titles. The checks
 * use that to show that a file hasn't come back to the user to be sent again.
 */
const asked = () => getRouteParamsFromRoute(getVisibleScreen(), 'chatAttachmentGetTitles')

/**
 * Each row holds a name, the call that the service gets, and the way to send. A later test takes
 * the file's row by its index, 1, so a new row belongs at the end. `as const` keeps the rows
 * tuples, which gives that sender its type.
 */
const kinds = [
  [
    'text',
    postText,
    ({conversationIDKey, go}: Talk) =>
      go(createMessageSend({conversationIDKey, text: new HiddenString('On my way')})),
  ],
  [
    'file',
    postFile,
    ({conversationIDKey, go}: Talk) =>
      go(createAttachmentsUpload({conversationIDKey, paths: [{outboxID: null, path}], titles: ['The pier']})),
  ],
  [
    'voice message',
    postFile,
    ({conversationIDKey, go}: Talk) => go(createSendAudioRecording({...recording, conversationIDKey})),
  ],
] as const

describe.each(kinds)('a %s arrives once, and nothing is left to be sent,', (kind, method, send) => {
  const openSlowTalk = async () => {
    const talk = await openTalk('bob')
    const {conversationIDKey, go, messages, service, store} = talk
    // Counted after opening, so the checks don't depend on how many messages the conversation
    // starts with.
    const count = messages.length
    if (kind === 'voice message') await go(createKeepRecording({...recording, conversationIDKey}))
    return {
      ...talk,
      // Takes another store for the case where a second client has started. The messages and the
      // outbox belong to the service and outlive the first one.
      expectArrival: ({getState} = store) => {
        // One more than before rules out a lost message as well as one that was posted twice.
        expect(messages.length).toBe(count + 1)
        expect([talk.draft(), inputTextByConversation.get(conversationIDKey) ?? '']).toEqual(['', ''])
        expect([getUnsent(getState(), conversationIDKey), asked()]).toEqual(['', undefined])
        expect(getState().chat2.commandStatusMap.size).toBe(0)
        expect(service.world.chat.outbox.size).toBe(0)
      },
    }
  }

  // A delay passes before the service acts, a hold after it has acted but before it answers. In
  // the second row the message therefore exists already when the client posts it again, and its
  // outbox id has to keep it from being doubled.
  test.each([
    ['before the service has acted', 'delays'],
    ['before its answer is there', 'holds'],
  ])('when the connection is lost %s', async (_when, rule) => {
    const talk = await openSlowTalk()
    const {rules} = talk.service
    if (rule === 'delays') rules.delays.set(method, 500)
    else rules.hold(method, 500, 1)
    await send(talk)
    // A delay goes on for later calls until it is cleared, and would slow the second post too. The
    // hold was set for one call.
    rules.delays.clear()
    talk.service.drop()
    await wait(3000)
    talk.expectArrival()
  })

  test('when it is sent without a connection, however long that lasts', async () => {
    const talk = await openSlowTalk()
    const {go, last, service} = talk
    // The queue posts nothing until the bootstrap status has loaded, so holding that answer
    // prolongs the time without a connection.
    service.rules.hold('zarnith.1.config.getBootstrapStatus', 25_000, 1)
    service.drop()
    await wait(2000)
    await send(talk)
    await wait(20_000)
    // About 22 of the 25 seconds have passed since the drop, so the message must still be pending,
    // with no id. The next 10 seconds go beyond the hold.
    expect(last(method === postText ? 'text' : 'attachment')).toMatchObject({id: 0, submitState: 'pending'})
    await wait(10_000)
    await go()
    talk.expectArrival()
  })

  test.each([
    ['has acted', 0],
    ['acts only after the next start', 10_000],
  ])('when the app ends while the service %s', async (_when, ms) => {
    const talk = await openSlowTalk()
    const {line, service} = talk
    // With 0 ms the service acts at once and merely its answer is held. With 10,000 ms the call is
    // still on its way when the first client is switched off.
    if (ms) service.rules.delays.set(method, ms)
    else service.rules.hold(method, 1000, 1)
    await send(talk)
    line.switchOff()
    const next = await openChat({service})
    service.rules.delays.clear()
    // As long as the delay was, so the first client's call gets its time to act even though that
    // client is gone. The new client must then show one message and give nothing back as unsent.
    await wait(ms)
    talk.expectArrival(next.store)
  })
})

test('a message of whose arrival nothing was heard stays in the thread while that is loaded anew', async () => {
  const {last, line, send, service} = await openTalk('bob')
  // A deaf line still carries the post to the service, but neither the answer nor the news of the
  // message gets back.
  line.isDeaf = true
  await send('On my way')
  service.rules.delays.set('chat.1.local.getThreadNonblock', 2000)
  service.drop()
  // Hearing returns after the drop, so the client can learn of the message just through its new
  // connection, not from the old one.
  line.isDeaf = false
  await wait(1500)
  // The thread takes 2000 ms to load and 1500 have passed. The pending message has to survive this
  // gap, or the user would see it vanish and come back.
  expect(last('text')).toMatchObject({outboxID: expect.any(String), submitState: 'pending'})
  await wait(5000)
  expect(last('text')).toMatchObject({id: expect.any(Number), submitState: undefined})
  expect(last('text').text.stringValue()).toBe('On my way')
})

test('what is sent in a row goes out one by one, also after the connection was lost', async () => {
  const talk = await openTalk('bob')
  const {chat, conversationIDKey, go, messages, send, service} = talk
  const count = messages.length
  // Two seconds per post keep the queue filled long enough to look at it, and to cut it off in the
  // middle.
  for (const method of [postText, postFile]) service.rules.delays.set(method, 2000)
  await send('Listen')
  await go(createSendAudioRecording({...recording, conversationIDKey}))
  await send('And look')
  await kinds[1][2](talk)
  const posts = () => service.rules.calls.filter(({method}) => [postText, postFile].includes(method)).length
  // The types of the last four messages in the thread, in the order they stand there.
  const shown = () => {
    const {messageMap, messageOrdinals} = chat()
    const ordinals = messageOrdinals.get(conversationIDKey)?.slice(-4) ?? []
    return ordinals.map(ordinal => messageMap.get(conversationIDKey)?.get(ordinal)?.type)
  }
  const inOrder = ['text', 'attachment', 'text', 'attachment']
  // A file sent without a text gets its message after 1000 ms, unless a text sent later brings it
  // in sooner. The voice message is shown at once by the text below it, whereas the last file
  // needs this wait.
  await wait(1000)
  // One post is out, since the next ones wait for its answer at 2000 ms, yet the four messages are
  // on view already.
  expect([posts(), shown()]).toEqual([1, inOrder])
  await wait(2000)
  // At 3000 ms the second post has gone out and would be answered at 4000.
  service.drop()
  await wait(20_000)
  // Four messages and one repeat: the second post was cut off and goes out again, and the two
  // behind it start after it has been answered.
  expect(posts()).toBe(5)
  const kindOf = ({body}: Message) => ('attachment' in body ? 'attachment' : 'text')
  expect(messages.slice(count).map(kindOf)).toEqual(inOrder)
})

test('what the user has deleted before the answer came is not sent again when the connection is lost', async () => {
  const {conversationIDKey, draft, go, last, messages, send, service} = await openTalk('bob')
  const count = messages.length
  // The failure keeps the text in the service's outbox, and the hold keeps the client from hearing
  // of it. Deleting must therefore empty the outbox as well as stop the client's own queue.
  service.rules.fail('chat.1.remote.postRemote', 'scapinetworkerror', 'No network', 1)
  service.rules.hold(postText, 5000, 1)
  await send('Never mind')
  await go(createMessageDelete({conversationIDKey, ordinal: last('text').ordinal}))
  service.drop()
  await wait(10_000)
  expect([messages.length, service.world.chat.outbox.size, draft()]).toEqual([count, 0, ''])
})

test('what the user deletes without a connection is not sent again once there is one', async () => {
  const {conversationIDKey, go, last, messages, send, service} = await openTalk('bob')
  const count = messages.length
  service.rules.fail('chat.1.remote.postRemote', 'scapinetworkerror', 'No network', 1)
  service.rules.hold(postText, 60_000, 1)
  await send('Never mind')
  // The connection is still missing when the text is deleted 2000 ms after the drop. The service
  // has had the text since before that, so taking it out of the client's queue isn't enough: the
  // outbox has to be emptied once the service can be reached.
  service.rules.hold('zarnith.1.config.getBootstrapStatus', 5000, 1)
  service.drop()
  await wait(2000)
  await go(createMessageDelete({conversationIDKey, ordinal: last('text').ordinal}))
  await wait(10_000)
  expect([messages.length, service.world.chat.outbox.size]).toEqual([count, 0])
})

describe.each(kinds)('a %s that alice takes back', (kind, method, send) => {
  const openQuietTalk = async () => {
    const talk = await openTalk('bob')
    const {chat, conversationIDKey, messages, service} = talk
    const count = messages.length
    const shown = () => chat().messageOrdinals.get(conversationIDKey)?.length
    const before = shown()
    // A deletion leaves the old message in the list, marked, and adds one of its own. Without the
    // filter, a message that was properly deleted would look as if it were still there.
    const sent = () => messages.slice(count).filter(isLeft)
    return {
      ...talk,
      expectNothing: () => {
        expect(sent()).toEqual([])
        expect([shown(), service.world.chat.outbox.size, talk.draft()]).toEqual([before, 0, ''])
        expect([chat().commandStatusMap.size, asked()]).toEqual([0, undefined])
      },
      remove: () => {
        // Voice messages are attachments too, so two types cover the three kinds.
        const {ordinal} = talk.last(kind === 'text' ? 'text' : 'attachment')
        return talk.go(createMessageDelete({conversationIDKey, ordinal}))
      },
      sent,
      // Gives the length at the start along with the one at the time of the call.
      shown: () => [before, shown()],
    }
  }

  test('without a connection goes at once, and is never sent', async () => {
    const talk = await openQuietTalk()
    const {conversationIDKey, go, line, remove, service, shown, store} = talk
    service.rules.hold('zarnith.1.config.getBootstrapStatus', 25_000, 1)
    service.drop()
    await wait(2000)
    await send(talk)
    // Longer than the 1000 ms after which a file gets its message, because there has to be one to
    // remove.
    await wait(2000)
    expect(shouldShowPopup(store.getState(), talk.last(kind === 'text' ? 'text' : 'attachment'))).toBe(true)
    await remove()
    // Opening the conversation again shows whether anything brings the message back from the
    // queue.
    await go(createNavigateToInbox())
    await talk.open(conversationIDKey)
    const [before, after] = shown()
    expect(after).toBe(before)
    // The hold of 25 seconds ends within this wait. A post that was merely put off would go out
    // now, and the list of calls would show it.
    await wait(30_000)
    talk.expectNothing()
    expect(service.rules.calls.filter(call => call.method === method)).toEqual([])
    // A new client has no memory of the queue, so it would bring back whatever had been stored as
    // unsent.
    line.switchOff()
    await openChat({service})
    await wait(5000)
    expect([talk.sent(), service.world.chat.outbox.size, talk.draft()]).toEqual([[], 0, ''])
  })

  test.each([
    ['stays there', false],
    ['has left the conversation', true],
  ])(
    'without a connection does not stay sent if only the answer was lost, and alice %s',
    async (_who, isAway) => {
      const talk = await openQuietTalk()
      const {go, line, remove, service} = talk
      line.isDeaf = true
      await send(talk)
      // The service has the message by now, and 1200 ms are enough for a file to be shown, so that
      // `remove` finds it.
      await wait(1200)
      // Set before the drop, since the client asks for the status as soon as it connects again.
      service.rules.hold('zarnith.1.config.getBootstrapStatus', 5000, 1)
      service.drop()
      line.isDeaf = false
      // She leaves while the client doesn't reach the service at all.
      await wait(isAway ? 0 : 1000)
      await remove()
      if (isAway) await go(createNavigateToInbox())
      await wait(20_000)
      talk.expectNothing()
    }
  )

  // The rows differ in how far the post has come: in the first two the service acts 2000 ms after
  // the sending, in the last at once. The message is removed at 1200 ms, so in the first two it
  // may still come into being afterwards and has to be deleted then.
  test.each([
    ['is yet to reach the service', 'delay', false],
    ['is yet to reach the service, and the connection is lost', 'delay', true],
    ['has been sent, and the connection is lost', 'deaf', true],
  ])('while it %s does not stay sent', async (_when, rule, isCut) => {
    const talk = await openQuietTalk()
    const {line, remove, service} = talk
    service.rules.delays.set(method, 2000)
    if (rule === 'deaf') {
      service.rules.delays.clear()
      service.rules.hold(method, 2000, 1)
      line.isDeaf = true
    }
    await send(talk)
    await wait(1200)
    await remove()
    // This spares the calls still to come. The post already under way keeps its delay.
    service.rules.delays.clear()
    if (isCut) service.drop()
    line.isDeaf = false
    await wait(10_000)
    talk.expectNothing()
  })
})

test.each([
  ['is yet to reach the service', 'delays'],
  ['has arrived, but is not answered', 'holds'],
])('a text that is taken back while it %s neither stops the next ones nor returns', async (_when, rule) => {
  const {chat, conversationIDKey, go, last, messages, send, service} = await openTalk('bob')
  const shown = () => chat().messageOrdinals.get(conversationIDKey)?.length ?? 0
  const before = shown()
  if (rule === 'delays') service.rules.delays.set(postText, 60_000)
  else service.rules.hold(postText, 60_000, 1)
  await send('Never mind')
  const {ordinal} = last('text')
  await send('Lunch?')
  // 'Lunch?' waits behind the text that gets no answer. With the delay gone first, it can go out
  // promptly when the deletion frees the queue.
  service.rules.delays.clear()
  await go(createMessageDelete({conversationIDKey, ordinal}))
  await send('At noon')
  await wait(1000)
  // After one second of the sixty, both later texts are there, so neither can have waited for the
  // first one's answer.
  expect(shown()).toBe(before + 2)
  // In the second row 'Never mind' did arrive and was deleted, hence the filter.
  const sent = messages.filter(isLeft).map(({body}) => textOf(body))
  expect(sent.slice(-2)).toEqual(['Lunch?', 'At noon'])
})

describe('while the connection is lost, what waits in the outbox', () => {
  const cancelPost = 'chat.1.local.CancelPost'
  const getThread = 'chat.1.local.getThreadNonblock'

  const openWaiting = async () => {
    const talk = await openTalk('bob')
    const {chat, conversationIDKey, error, go, last, messages, send, service} = talk
    const {rules, world} = service
    const count = () => chat().messageOrdinals.get(conversationIDKey)?.length ?? 0
    // How many messages the service has that the thread doesn't show. With 5 there and 3 shown it
    // is 2; if one more arrives and stays, 6 must be left and 4 shown.
    const unseen = messages.length - count()
    const failures = new Set<string | undefined>()
    // Collects the error after each change of the store, so one that shows briefly and goes again
    // is still found.
    talk.store.subscribe(() => failures.add(error()))
    return {
      ...talk,
      expectNothing: () => {
        expect([...failures].filter(Boolean)).toEqual([])
        expect(world.chat.outbox.size).toBe(0)
        const left = messages.filter(isLeft)
        expect(count()).toBe(left.length - unseen)
      },
      remove: () => go(createMessageDelete({conversationIDKey, ordinal: last('text').ordinal})),
      // Slows one call by a second and lets the others go at once. That decides whether the thread
      // or the cancelling comes last after the connection returns.
      reconnect: async (slowest: string) => {
        rules.delays.clear()
        rules.delays.set(slowest, 1000)
        service.drop()
        talk.line.isDeaf = false
        await wait(10_000)
      },
      // The network error applies to one try, which leaves the text waiting in the outbox. A later
      // retry can succeed.
      sendInVain: () => {
        rules.fail('chat.1.remote.postRemote', 'scapinetworkerror', 'No network', 1)
        return send('Never mind')
      },
    }
  }

  test('is taken back without a word if only the answer is missing', async () => {
    const {expectNothing, reconnect, remove, sendInVain, service} = await openWaiting()
    await sendInVain()
    // The service takes the text back but its answer gets lost, so the client can't know that it
    // worked. No error may be shown for that.
    service.rules.hold(cancelPost, 500, 1)
    await remove()
    await reconnect(getThread)
    expectNothing()
  })

  test('is deleted if it was sent before it could be taken back', async () => {
    const {expectNothing, last, line, messages, reconnect, remove, sendInVain, service} = await openWaiting()
    const count = messages.length
    await sendInVain()
    // Read before the removal, after which the last text in the thread may be a different one.
    const {outboxID = ''} = last('text')
    service.rules.delays.set(cancelPost, 500)
    await remove()
    line.isDeaf = true
    // The retry overtakes the cancelling, which is delayed by 500 ms. The text is then a message,
    // and there is nothing left in the outbox to cancel.
    await service.act('alice', 'chat.1.local.RetryPost', {outboxID: outboxIDToRpcOutboxID(outboxID)})
    await wait()
    expect(messages.length).toBe(count + 1)
    await reconnect(getThread)
    expectNothing()
    expect(messages[count]?.isDeleted).toBe(true)
  })

  test('goes also from where a new page of the thread has put it', async () => {
    const {conversationIDKey, expectNothing, line, reconnect, remove, sendInVain, service} =
      await openWaiting()
    // The client doesn't hear of bob's message and puts its own right after what it knows. When
    // the thread is loaded again, bob's comes in between, so the waiting text can stand elsewhere
    // than where it was removed.
    line.isDeaf = true
    await service.act('bob', 'chat.1.local.postTextNonblock', {
      body: 'Hello',
      conversationID: keyToConversationID(conversationIDKey),
    })
    await wait()
    await sendInVain()
    service.rules.delays.set(cancelPost, 500)
    await remove()
    await reconnect(cancelPost)
    expectNothing()
  })
})

test('texts that are written one by one without a connection arrive in their order', async () => {
  const {messages, send, service} = await openTalk('bob')
  const texts = ['one', 'two', 'three', 'four']
  // The four texts are written within 12 seconds of the drop, two before the hold ends, so they
  // leave together once the connection is back.
  service.rules.hold('zarnith.1.config.getBootstrapStatus', 14_000, 1)
  service.drop()
  for (const text of texts) {
    await wait(3000)
    await send(text)
  }
  await wait(10_000)
  expect(messages.slice(-texts.length).map(({body}) => textOf(body))).toEqual(texts)
})

test('what is sent from elsewhere leaves a draft alone that the inbox has not told of', async () => {
  const {line, service} = await openChat()
  const {chat} = service.world
  const conversation = createConversation(service.world, ['alice', 'uma', 'bob'], {created: 1})
  // Written straight into the service's data, and the client that sends is started afterwards. It
  // has to learn of the draft from the service, or at least not overwrite it with an empty one.
  viewOf(conversation, 'alice').draft = 'Half written'
  chat.listed = 1
  line.switchOff()
  const {go} = await openChat({service})
  await go(createMessageSendByUsernames({text: new HiddenString('Hello'), usernames: 'uma,bob'}))
  await wait(1000)
  expect([conversation.messages.length, viewOf(conversation, 'alice').draft]).toEqual([1, 'Half written'])
})
