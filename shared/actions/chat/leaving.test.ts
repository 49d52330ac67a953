/*
 * Runs the app's client against a simulated service to check that what a user sends arrives
 * exactly once, and that what they take back doesn't stay sent, through lost connections and ended
 * apps. The service outlives the client: line.switchOff ends one run, and openChat with the same
 * service starts the next, which has only what the phone and the service have kept. Between them,
 * service.rules slows, holds or fails single methods, and service.drop cuts the connection. The
 * messages array belongs to the service, so it tells what really arrived, while chat() and the
 * stores tell what the user sees.
 */
import {getItemAsync, setItemAsync} from 'expo-secure-store'
import {openChat, openTalk, wait} from '@/actions/chat/testing'
import {signIn} from '@/app/testing'
import {createUpdateReachable} from '@/constants/actions/brenik'
import {
  createAttachmentsUpload,
  createKeepRecording,
  createMessageDelete,
  createMessageSend,
  createMessageSendByUsernames,
  createNavigateToInbox,
  createSendAudioRecording,
} from '@/constants/actions/chat'
import {getConversationExplodingMode, getMeta, getUnsent, shouldShowPopup} from '@/constants/chat'
import {keyToConversationID, outboxIDToRpcOutboxID} from '@/constants/chat/ids'
import {inputTextByConversation} from '@/constants/chat/input-texts'
import {Reachable} from '@/constants/protocol/zarnith1'
import {getRouteParamsFromRoute, getVisibleScreen} from '@/router-v2/navigation'
import {HiddenString} from '@/util/hidden-string'
import {timeoutPromise} from '@/util/promises'
import {createConversation} from '../../../service/chat/conversations'
import {textOf} from '../../../service/chat/messages'
import {type Message, viewOf} from '../../../service/chat/state'
import {deviceFiles} from '../../../service/device-files'

/**
 * These names serve both to set rules for a method and to find its calls in service.rules.calls.
 */
const postText = 'chat.1.local.postTextNonblock'
const postFile = 'chat.1.local.postFileAttachmentLocalNonblock'

const path = '/zarnith/picked/pier.png'
const recording = {amps: [0.1, 0.5], duration: 1500, path: '/zarnith/picked/recording.m4a'}

// With fake timers, waits of minutes cost no real time, but time also stands still unless a test
// moves it on.
beforeEach(() => {
  jest.useFakeTimers()
  deviceFiles.set(path, {content: new Uint8Array([1]), type: 'image/png'})
  deviceFiles.set(recording.path, {content: new Uint8Array([1]), type: 'audio/mp4'})
})

type Talk = Awaited<ReturnType<typeof openTalk>>

/** Also what has no place of its own in a thread, but for the deletions themselves. */
const isLeft = ({body, isDeleted}: Message) => !isDeleted && !('delete' in body)

/**
 * Gives the parameters of the screen that asks for attachment titles, or undefined if another
 * screen is on view, so undefined means that the user isn't asked anything.
 */
const asked = () => getRouteParamsFromRoute(getVisibleScreen(), 'chatAttachmentGetTitles')

/**
 * Each row holds a name, the service method behind it and a function that sends. Files and voice
 * messages share a method, and later tests take the file's sender as kinds[1][2], so the order of
 * the rows matters.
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
  // The count is taken here, before anything is sent, so each test has to open its talk first and
  // send afterwards.
  const openSlowTalk = async () => {
    const talk = await openTalk('bob')
    const {conversationIDKey, go, messages, service, store} = talk
    const count = messages.length
    // A voice message starts from a kept recording, as it does for a user, so there is something
    // that could wrongly remain after sending.
    if (kind === 'voice message') await go(createKeepRecording({...recording, conversationIDKey}))
    return {
      ...talk,
      // By default this looks at the store of the first run. A test that has started the app again
      // must pass the store of the latest run, as the first one no longer changes.
      expectArrival: ({getState} = store) => {
        // A lost message would leave count, and one sent twice would make count + 2.
        expect(messages.length).toBe(count + 1)
        // The text must not have slipped back into the draft at the service or into the input on
        // the phone.
        expect([talk.draft(), inputTextByConversation.get(conversationIDKey) ?? '']).toEqual(['', ''])
        expect([getUnsent(getState(), conversationIDKey), asked()]).toEqual(['', undefined])
        expect(getState().chat2.commandStatusMap.size).toBe(0)
        expect(service.world.chat.outbox.size).toBe(0)
      },
    }
  }

  test.each([
    ['before the service has acted', 'delays'],
    ['before its answer is there', 'holds'],
  ])('when the connection is lost %s', async (_when, rule) => {
    const talk = await openSlowTalk()
    const {rules} = talk.service
    // A delay puts off the moment when the service acts, whereas a hold lets it act at once and
    // keeps back only the answer, here for 500 ms.
    if (rule === 'delays') rules.delays.set(method, 500)
    else rules.hold(method, 500, 1)
    await send(talk)
    // Cleared before the cut, so that the second attempt isn't slowed like the first.
    rules.delays.clear()
    talk.service.drop()
    await wait(3000)
    talk.expectArrival()
  })

  test('when it is sent without a connection, however long that lasts', async () => {
    const talk = await openSlowTalk()
    const {go, last, service} = talk
    // Holding back the bootstrap status keeps the client from being ready again for 25 s. The
    // check for 'pending' comes about 22 s after the drop, the check for arrival some 10 s later.
    service.rules.hold('zarnith.1.config.getBootstrapStatus', 25_000, 1)
    service.drop()
    await wait(2000)
    await send(talk)
    await wait(20_000)
    // A voice message shows up as an attachment too, hence the choice by method; id 0 means that
    // the service has not given it an ID yet.
    expect(last(method === postText ? 'text' : 'attachment')).toMatchObject({id: 0, submitState: 'pending'})
    await wait(10_000)
    await go()
    talk.expectArrival()
  })

  test.each([
    ['goes on', 'alice'],
    ['comes back after bob', 'bob'],
  ])('when the app ends twice before it could go out, and alice %s', async (_when, username) => {
    const talk = await openSlowTalk()
    const {line, messages, service} = talk
    const count = messages.length
    service.rules.hold('zarnith.1.config.getBootstrapStatus', 25_000, 1)
    service.drop()
    await wait(2000)
    await send(talk)
    // The first run ends while the message exists only on the phone.
    line.switchOff()
    // It ends once more before it could get anywhere.
    service.rules.delays.set(method, 60_000)
    const second = await openChat({service})
    second.line.switchOff()
    // From here on posts act at once, so the third run is the first that can get the message out.
    service.rules.delays.clear()
    if (username !== 'alice') await signIn(service, username)
    const next = await openChat({service})
    await wait(5000)
    if (username !== 'alice') {
      // While bob is signed in, alice's message must not go out under his name, nor may her
      // recording or her text turn up on his side.
      expect([messages.length, next.chat().recordingMap.size, inputTextByConversation.size]).toEqual([
        count,
        0,
        0,
      ])
      await signIn(service, 'alice')
      await wait(5000)
    }
    talk.expectArrival(next.store)
  })

  test.each([
    ['has acted', 0],
    ['acts only after the next start', 10_000],
  ])('when the app ends while the service %s', async (_when, ms) => {
    const talk = await openSlowTalk()
    const {line, service} = talk
    // With 0 the service acts at once and only the answer is late. With 10,000 the first post acts
    // after the restart, so it meets the second attempt of the next run, and the two must make one
    // message.
    if (ms) service.rules.delays.set(method, ms)
    else service.rules.hold(method, 1000, 1)
    await send(talk)
    line.switchOff()
    const next = await openChat({service})
    // Lifted only after the start, so a post that the new run makes while starting is slowed as
    // well.
    service.rules.delays.clear()
    await wait(ms)
    talk.expectArrival(next.store)
  })
})

test('what is sent in a row goes out in that order, and so again after the connection was lost', async () => {
  const talk = await openTalk('bob')
  const {chat, conversationIDKey, go, messages, send, service} = talk
  const count = messages.length
  // Both methods take 2 s, so the connection is lost while the service still has all four posts
  // ahead of it.
  for (const method of [postText, postFile]) service.rules.delays.set(method, 2000)
  await send('Listen')
  await go(createSendAudioRecording({...recording, conversationIDKey}))
  await send('And look')
  await kinds[1][2](talk)
  const posts = () =>
    service.rules.calls.filter(({method}) => [postText, postFile].includes(method)).map(({method}) => method)
  const inOrder = [postText, postFile, postText, postFile]
  expect(posts()).toEqual(inOrder)
  // Reads the types of the last four messages in the order of the thread on the phone, not in that
  // of the service.
  const shown = () => {
    const {messageMap, messageOrdinals} = chat()
    const ordinals = messageOrdinals.get(conversationIDKey)?.slice(-4) ?? []
    return ordinals.map(ordinal => messageMap.get(conversationIDKey)?.get(ordinal)?.type)
  }
  await wait(1000)
  expect(shown()).toEqual(['text', 'attachment', 'text', 'attachment'])
  service.drop()
  await wait(3000)
  // All four calls are made again in the same order, eight in total, yet the next check allows
  // only four new messages: a repeated post must not add a second one.
  expect(posts()).toEqual([...inOrder, ...inOrder])
  expect(messages.length).toBe(count + 4)
})

test.each([
  ['the connection is lost', false],
  ['the app ends', true],
])('what the user has deleted before the answer came is not sent again when %s', async (_when, isOver) => {
  const {conversationIDKey, draft, go, last, line, messages, send, service} = await openTalk('bob')
  const count = messages.length
  // The one failure towards the remote side leaves the text in the service's outbox, from where it
  // could still go out after the deletion.
  service.rules.fail('chat.1.remote.postRemote', 'scapinetworkerror', 'No network', 1)
  // The client has no answer for 5 s, so it deletes a message whose fate it doesn't know.
  service.rules.hold(postText, 5000, 1)
  await send('Never mind')
  await go(createMessageDelete({conversationIDKey, ordinal: last('text').ordinal}))
  if (isOver) {
    line.switchOff()
    await openChat({service})
  } else service.drop()
  await wait(10_000)
  expect([messages.length, service.world.chat.outbox.size, draft()]).toEqual([count, 0, ''])
})

test('what the user deletes without a connection is not sent again once there is one', async () => {
  const {conversationIDKey, go, last, messages, send, service} = await openTalk('bob')
  const count = messages.length
  service.rules.fail('chat.1.remote.postRemote', 'scapinetworkerror', 'No network', 1)
  service.rules.hold(postText, 60_000, 1)
  await send('Never mind')
  // Reconnecting takes at least 5 s, and the deletion comes 2 s after the drop, so it is made
  // offline and has to be carried out later.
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
    // Counts what the thread on the phone shows; the value from before the send is what the thread
    // must return to.
    const shown = () => chat().messageOrdinals.get(conversationIDKey)?.length
    const before = shown()
    // A message that arrived and was then deleted counts as gone, and the deletion itself is left
    // out, so an empty list covers both ways of taking something back.
    const sent = () => messages.slice(count).filter(isLeft)
    return {
      ...talk,
      expectNothing: () => {
        expect(sent()).toEqual([])
        expect([shown(), service.world.chat.outbox.size, talk.draft()]).toEqual([before, 0, ''])
        expect([chat().commandStatusMap.size, asked()]).toEqual([0, undefined])
      },
      // Looks the message up at the moment of removal, because its ordinal isn't known before it
      // has been sent.
      remove: () => {
        const {ordinal} = talk.last(kind === 'text' ? 'text' : 'attachment')
        return talk.go(createMessageDelete({conversationIDKey, ordinal}))
      },
      sent,
      shown: () => [before, shown()],
    }
  }

  test('without a connection goes at once, and is never sent', async () => {
    const talk = await openQuietTalk()
    const {conversationIDKey, go, line, remove, service, shown, store} = talk
    // The message is written and removed about 4 s after the drop, well within these 25 s, so the
    // service has no chance to hear of it.
    service.rules.hold('zarnith.1.config.getBootstrapStatus', 25_000, 1)
    service.drop()
    await wait(2000)
    await send(talk)
    await wait(2000)
    expect(shouldShowPopup(store.getState(), talk.last(kind === 'text' ? 'text' : 'attachment'))).toBe(true)
    await remove()
    // Leaving and opening the conversation again shows that the message is gone from the thread
    // itself and not just hidden on the screen.
    await go(createNavigateToInbox())
    await talk.open(conversationIDKey)
    const [before, after] = shown()
    expect(after).toBe(before)
    await wait(30_000)
    talk.expectNothing()
    // It isn't enough that nothing is left: the post must not have been attempted at all.
    expect(service.rules.calls.filter(call => call.method === method)).toEqual([])
    line.switchOff()
    await openChat({service})
    await wait(5000)
    talk.expectNothing()
  })

  test.each([
    ['stays there', false],
    ['has left the conversation', true],
  ])(
    'without a connection does not stay sent if only the answer was lost, and alice %s',
    async (_who, isAway) => {
      const talk = await openQuietTalk()
      const {go, line, remove, service} = talk
      // A deaf line lets calls through but loses what comes back, so the message arrives while the
      // phone still takes it for unsent.
      line.isDeaf = true
      await send(talk)
      await wait(1200)
      service.rules.hold('zarnith.1.config.getBootstrapStatus', 5000, 1)
      service.drop()
      line.isDeaf = false
      // She leaves while the client doesn't reach the service at all.
      await wait(isAway ? 0 : 1000)
      await remove()
      if (isAway) await go(createNavigateToInbox())
      // Long enough for the 5 s hold to pass, after which the client has to find out that the
      // message did arrive and delete it.
      await wait(20_000)
      talk.expectNothing()
    }
  )

  test.each([
    ['is yet to reach the service', 'delay', false],
    ['is yet to reach the service, and the connection is lost', 'delay', true],
    ['has been sent, and the connection is lost', 'deaf', true],
  ])('while it %s does not stay sent', async (_when, rule, isCut) => {
    const talk = await openQuietTalk()
    const {line, remove, service} = talk
    // The removal comes after 1.2 s, so with this delay of 2 s the service has not acted on the
    // post yet.
    service.rules.delays.set(method, 2000)
    // In this case the service must have acted already, so the delay gives way to a hold on the
    // answer.
    if (rule === 'deaf') {
      service.rules.delays.clear()
      service.rules.hold(method, 2000, 1)
      line.isDeaf = true
    }
    await send(talk)
    await wait(1200)
    await remove()
    service.rules.delays.clear()
    if (isCut) service.drop()
    line.isDeaf = false
    await wait(10_000)
    talk.expectNothing()
  })

  test.each([
    ['has been sent', 0, false],
    ['reaches the service only after the next start', 10_000, false],
    ['has been sent, but the connection was lost', 0, true],
  ])('does not stay sent if it %s and the app ends at once', async (_when, ms, isCut) => {
    const talk = await openQuietTalk()
    const {line, remove, service} = talk
    // With 0 the fallback of 1000 applies: 1.2 s later the message has arrived, which the check
    // for length 1 confirms. With 10,000 nothing has arrived by then.
    service.rules.delays.set(method, ms || 1000)
    await send(talk)
    // The post is already on its way; from now on the client doesn't learn what became of it.
    line.isDeaf = true
    await wait(1200)
    // Here the client also knows that it is offline when the user removes the message, and stays
    // so until the app ends.
    if (isCut) {
      service.rules.hold('zarnith.1.config.getBootstrapStatus', 60_000, 1)
      service.drop()
      line.isDeaf = false
      await wait(2000)
    }
    expect(talk.sent()).toHaveLength(ms ? 0 : 1)
    // The service doesn't hear of it any more.
    service.rules.delays.set('chat.1.local.CancelPost', 60_000)
    await remove()
    line.switchOff()
    service.rules.delays.clear()
    const next = await openChat({service})
    // Covers the 10 s after which the slowed post arrives in the new run, with time left to delete
    // it.
    await wait(15_000)
    expect([talk.sent(), service.world.chat.outbox.size]).toEqual([[], 0])
    // The clean-up is the app's own affair and must not bother the user with an error.
    expect(next.store.getState().config.globalError).toBeUndefined()
    next.line.switchOff()
    // Nothing is left to look for.
    const loads = () => service.rules.calls.filter(call => call.method === 'chat.1.local.getThreadNonblock')
    // The second run had to load threads to find the message. Counted after it has ended, the
    // number must not grow in a third run, or the app would go on searching at every start.
    const {length} = loads()
    await openChat({service})
    await wait(5000)
    expect(loads()).toHaveLength(length)
  })
})

test.each([
  ['the connection is lost', false, 30],
  ['the app ends', true, 150],
])('what alice takes back goes though %s and bob writes a lot meanwhile', async (_when, isOver, many) => {
  const {conversationIDKey, go, last, line, messages, send, service} = await openTalk('bob')
  const count = messages.length
  const {delays} = service.rules
  delays.set(postText, 1000)
  await send('Never mind')
  // The text arrives after 1 s, but the phone doesn't hear of it.
  line.isDeaf = true
  await wait(1200)
  delays.clear()
  // Set only around the deletion, so this one attempt to cancel gets stuck while later ones go
  // through.
  delays.set('chat.1.local.CancelPost', 60_000)
  await go(createMessageDelete({conversationIDKey, ordinal: last('text').ordinal}))
  delays.clear()
  if (isOver) line.switchOff()
  const conversationID = keyToConversationID(conversationIDKey)
  // Bob's messages push the text further and further back, so it can't be expected among the
  // latest ones when the client looks for it.
  for (let index = 0; index < many; index++)
    await service.act('bob', postText, {body: `${index}`, conversationID})
  if (isOver) await openChat({service})
  else service.drop()
  line.isDeaf = false
  await wait(20_000)
  const left = messages.slice(count).filter(isLeft)
  // Exactly bob's texts from 0 up must remain, in order: this fails if alice's text is still
  // there, and also if the wrong message was deleted.
  expect(left.map(({body}) => textOf(body))).toEqual(Array.from({length: many}, (_, index) => `${index}`))
})

test.each([
  ['has arrived', 100, 0],
  ['arrives only after the next start', 20_000, 2000],
])(
  'what alice deletes as the connection is lost goes though the app ends, if it %s',
  async (_when, ms, left) => {
    const {conversationIDKey, go, last, line, messages, send, service} = await openTalk('bob')
    const count = messages.length
    // With 100 ms the text is there before the cut at 1 s. With 20 s it arrives long after the app
    // has ended, which the final wait of 30 s covers.
    service.rules.delays.set(postText, ms)
    await send('Never mind')
    await wait(1000)
    service.drop()
    await go(createMessageDelete({conversationIDKey, ordinal: last('text').ordinal}))
    // With 0 the app ends right after the deletion, so the phone must have kept the wish by then.
    await wait(left)
    line.switchOff()
    service.rules.delays.clear()
    await openChat({service})
    await wait(30_000)
    expect(messages.slice(count).filter(isLeft)).toEqual([])
  }
)

test('what has arrived and is deleted before its answer came is not sent again in the next run of the app', async () => {
  const {conversationIDKey, go, last, line, send, service} = await openTalk('bob')
  // The answer is held for 60 s, longer than this run lasts.
  service.rules.hold(postText, 60_000, 1)
  await send('Never mind')
  await wait(1000)
  const {id, ordinal} = last('text')
  // An ID above 0 shows that the client knows of the arrival although the post itself is still
  // unanswered.
  expect(id).toBeGreaterThan(0)
  await go(createMessageDelete({conversationIDKey, ordinal}))
  line.switchOff()
  await openChat({service})
  await wait(5000)
  // The calls of both runs are in this list, so a length of 1 means that the new run posted
  // nothing.
  expect(service.rules.calls.filter(({method}) => method === postText)).toHaveLength(1)
})

describe('while the connection is lost, what waits in the outbox', () => {
  const cancelPost = 'chat.1.local.CancelPost'
  const getThread = 'chat.1.local.getThreadNonblock'

  const openWaiting = async () => {
    const talk = await openTalk('bob')
    const {chat, conversationIDKey, error, go, last, messages, send, service} = talk
    const {rules, world} = service
    const count = () => chat().messageOrdinals.get(conversationIDKey)?.length ?? 0
    // The service may hold messages that the thread doesn't show. Their number is noted at the
    // start: with 10 messages of which 8 are shown it is 2, and once an eleventh stays, 9 must be
    // shown.
    const unseen = messages.length - count()
    const failures = new Set<string | undefined>()
    // Collects the error after every change of the store, so one that appears only briefly is
    // caught as well.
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
      // Slows just the named method, which lets a test choose whether the thread or the answer to
      // the cancelling comes last after the reconnect.
      reconnect: async (slowest: string) => {
        rules.delays.clear()
        rules.delays.set(slowest, 1000)
        service.drop()
        talk.line.isDeaf = false
        await wait(10_000)
      },
      // The service accepts the text but fails to pass it on, so it waits in the outbox.
      sendInVain: () => {
        rules.fail('chat.1.remote.postRemote', 'scapinetworkerror', 'No network', 1)
        return send('Never mind')
      },
    }
  }

  test('is taken back without a word if only the answer is missing', async () => {
    const {expectNothing, reconnect, remove, sendInVain, service} = await openWaiting()
    await sendInVain()
    // The service does cancel the post; only its answer is lost with the connection, so a second
    // attempt finds nothing left to cancel.
    service.rules.hold(cancelPost, 500, 1)
    await remove()
    await reconnect(getThread)
    expectNothing()
  })

  test('is deleted if it was sent before it could be taken back', async () => {
    const {expectNothing, last, line, messages, reconnect, remove, sendInVain, service} = await openWaiting()
    const count = messages.length
    await sendInVain()
    const {outboxID = ''} = last('text')
    // Cancelling takes 500 ms, which leaves room for the retry below to send the text first.
    service.rules.delays.set(cancelPost, 500)
    await remove()
    line.isDeaf = true
    // Called straight at the service, past the client, which is deaf and still believes that the
    // text is waiting.
    await service.act('alice', 'chat.1.local.RetryPost', {outboxID: outboxIDToRpcOutboxID(outboxID)})
    await wait()
    expect(messages.length).toBe(count + 1)
    await reconnect(getThread)
    expectNothing()
    // With the outbox empty, cancelling alone can't undo it; the message that went out has to be
    // deleted.
    expect(messages[count]?.isDeleted).toBe(true)
  })

  test('goes also from where a new page of the thread has put it', async () => {
    const {conversationIDKey, expectNothing, line, reconnect, remove, sendInVain, service} =
      await openWaiting()
    // Bob's text stays unknown to the phone, so the waiting one takes its place in the thread
    // without regard to it, and a fresh page puts it elsewhere.
    line.isDeaf = true
    await service.act('bob', 'chat.1.local.postTextNonblock', {
      body: 'Hello',
      conversationID: keyToConversationID(conversationIDKey),
    })
    await wait()
    await sendInVain()
    service.rules.delays.set(cancelPost, 500)
    await remove()
    // Cancelling is the slowest here, so the new page arrives while the text still waits in the
    // outbox.
    await reconnect(cancelPost)
    expectNothing()
  })
})

test('texts that are written one by one without a connection arrive in their order', async () => {
  const {messages, send, service} = await openTalk('bob')
  const texts = ['one', 'two', 'three', 'four']
  // The texts are written 3, 6, 9 and 12 s after the drop, all before the 14 s are over, so the
  // four of them wait together.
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
  // The draft is set at the service only, as if it had been written on another device.
  viewOf(conversation, 'alice').draft = 'Half written'
  // The inbox lists just one conversation, so the new run sends without knowing of this one or its
  // draft.
  chat.listed = 1
  line.switchOff()
  const {go} = await openChat({service})
  await go(createMessageSendByUsernames({text: new HiddenString('Hello'), usernames: 'uma,bob'}))
  await wait(1000)
  expect([conversation.messages.length, viewOf(conversation, 'alice').draft]).toEqual([1, 'Half written'])
})

test('a text that explodes does so in whichever run of the app it arrives, and stays out of the draft', async () => {
  const {conversationIDKey, draft, go, line, messages, service, write} = await openTalk('bob')
  service.rules.delays.set(postText, 10_000)
  // The lifetime comes with the message itself, so it must survive the restart along with the
  // text.
  const tried = {lifetime: 300, outboxID: '0102030405060708'}
  await go(createMessageSend({conversationIDKey, text: new HiddenString('secret'), tried}))
  await write('And')
  line.switchOff()
  const next = await openChat({service})
  // Only the text written afterwards is the draft; the sent one waits separately.
  expect(getUnsent(next.store.getState(), conversationIDKey)).toBe('And')
  await next.open(conversationIDKey)
  const shown = [...(next.chat().messageMap.get(conversationIDKey)?.values() ?? [])]
  expect(shown.at(-1)).toMatchObject({exploding: true, id: 0, text: new HiddenString('secret')})
  await wait(10_000)
  const {explodes, time = 0} = messages.at(-1) ?? {}
  // The lifetime of 300 s gives 300,000 ms between sending and exploding, counted from the arrival
  // and not from the first attempt.
  expect([explodes && explodes.at - time, draft()]).toEqual([300_000, 'And'])
  // Sending one text again with its lifetime must not switch the whole conversation to exploding
  // messages.
  expect(getConversationExplodingMode(next.store.getState(), conversationIDKey)).toBe(0)
})

test('the same text written again after it was sent stays a draft in the next run of the app', async () => {
  const {conversationIDKey, draft, line, messages, send, service, write} = await openTalk('bob')
  const count = messages.length
  service.rules.delays.set(postText, 10_000)
  await send('ok')
  // Equal to the text still on its way, so the next run can't tell the two apart by comparing
  // them.
  await write('ok')
  line.switchOff()
  const {store} = await openChat({service})
  await wait(10_000)
  expect([messages.length, draft(), getUnsent(store.getState(), conversationIDKey)]).toEqual([
    count + 1,
    'ok',
    'ok',
  ])
})

test('a refused file waits with its title for the next run of the app, until it is sent or given up', async () => {
  const talk = await openTalk('bob')
  const {conversationIDKey, draft, fail, line, messages, service} = talk
  const count = messages.length
  fail(postFile)
  await kinds[1][2](talk)
  expect(asked()?.titles).toEqual(['The pier'])
  line.switchOff()

  const next = await openChat({service})
  // Going back to the inbox and in again makes the app ask as it would a user who opens the
  // conversation.
  await next.go(createNavigateToInbox())
  await next.open(conversationIDKey)
  const {error, pathAndOutboxIDs = [], titles = []} = asked() ?? {}
  expect([error, titles]).toEqual(['Failed to send pier.png. You are offline.', ['The pier']])
  // The paths are passed on as the screen got them, with their outbox IDs, so this continues the
  // first attempt.
  await next.go(createAttachmentsUpload({conversationIDKey, paths: pathAndOutboxIDs, titles}))
  expect([messages.length, draft()]).toEqual([count + 1, ''])
})

test('what the user sends at the start follows what the last run has left', async () => {
  const {conversationIDKey, line, messages, send, service} = await openTalk('bob')
  service.drop()
  await send('one')
  line.switchOff()
  // Inbox data comes 5 s late in the new run, so the user can write the second text while the
  // first is still waiting for its conversation.
  const {delays} = service.rules
  for (const method of ['requestInboxLayout', 'requestInboxUnbox'] as const)
    delays.set(`chat.1.local.${method}`, 5000)
  const next = await openChat({service})
  await next.open(conversationIDKey)
  await next.go(createMessageSend({conversationIDKey, text: new HiddenString('two')}))
  await wait(10_000)
  expect(messages.slice(-2).map(({body}) => textOf(body))).toEqual(['one', 'two'])
})

test('what is written without a connection stands in the input in the next run of the app', async () => {
  const {conversationIDKey, draft, line, service, write} = await openTalk('bob')
  await write('On')
  // The service has only heard of the first word, so the longer text can come from nowhere but the
  // phone.
  service.rules.hold('zarnith.1.config.getBootstrapStatus', 25_000, 1)
  service.drop()
  await write('On my way')
  await wait(1000)
  line.switchOff()
  const next = await openChat({service})
  await next.open(conversationIDKey)
  expect([draft(), inputTextByConversation.get(conversationIDKey)]).toEqual(['On my way', 'On my way'])
})

test('what alice has left is not mixed with what bob does while the phone still looks for it', async () => {
  const {conversationIDKey, line, messages, send, service} = await openTalk('bob')
  const count = messages.length
  service.rules.hold('zarnith.1.config.getBootstrapStatus', 25_000, 1)
  service.drop()
  await wait(2000)
  await send('Mine')
  line.switchOff()
  const left = await getItemAsync('unsent')
  // Only the first read is replaced: it gives the real value, but after 4 s, so bob signs in while
  // alice's texts are still being looked for.
  const look = jest.mocked(getItemAsync).mockImplementationOnce(() => timeoutPromise(4000).then(() => left))
  const next = await openChat({service})
  expect(look).toHaveBeenCalled()
  await signIn(service, 'bob')
  await next.go(createMessageSend({conversationIDKey, text: new HiddenString('His')}))
  await signIn(service, 'alice')
  // Each text must go out under the name of its writer, and alice's only after she is back.
  expect(messages.slice(count).map(({body, sender}) => [sender, textOf(body)])).toEqual([
    ['bob', 'His'],
    ['alice', 'Mine'],
  ])
})

test.each([
  ['at first', 2],
  ['for minutes', 8],
])('what was left unsent goes out though the phone could not read it %s', async (_when, times) => {
  const {conversationIDKey, line, messages, send, service} = await openTalk('bob')
  const count = messages.length
  service.drop()
  await send('On my way')
  line.switchOff()
  // Each round queues one refusal, so the first reads fail as often as the row says and the next
  // one succeeds.
  for (let refusals = 0; refusals < times; refusals++)
    jest.mocked(getItemAsync).mockRejectedValueOnce(new Error('locked'))
  const next = await openChat({service})
  await next.go(createMessageSend({conversationIDKey, text: new HiddenString('Wait for me')}))
  await wait(200_000)
  // The new text doesn't wait for the phone to become readable, so it goes out before the older
  // one.
  expect(messages.slice(count).map(({body}) => textOf(body))).toEqual(['Wait for me', 'On my way'])
})

test('what is sent before the phone can be read is kept for the next run of the app', async () => {
  const {conversationIDKey, line, messages, service} = await openTalk('bob')
  const count = messages.length
  line.switchOff()
  for (let refusals = 0; refusals < 3; refusals++)
    jest.mocked(getItemAsync).mockRejectedValueOnce(new Error('locked'))
  // No post gets through during this run, so the text depends on being stored once the three
  // refusals are over.
  service.rules.delays.set(postText, 60_000)
  const next = await openChat({service})
  await next.go(createMessageSend({conversationIDKey, text: new HiddenString('On my way')}))
  await wait(10_000)
  expect(await getItemAsync('unsent')).toMatch('On my way')
  next.line.switchOff()
  await openChat({service})
  // The delay is still set, so the posts of both runs act only after a minute, and together they
  // must make one message.
  await wait(60_000)
  expect(messages.slice(count).map(({body}) => textOf(body))).toEqual(['On my way'])
})

test('what is left unsent is kept though the phone refuses it at first', async () => {
  const {line, messages, send, service} = await openTalk('bob')
  const count = messages.length
  service.rules.hold('zarnith.1.config.getBootstrapStatus', 25_000, 1)
  service.drop()
  await wait(2000)
  // The first two attempts to store the text fail, so it is kept only if the app tries again
  // within the 5 s before it ends.
  jest
    .mocked(setItemAsync)
    .mockRejectedValueOnce(new Error('locked'))
    .mockRejectedValueOnce(new Error('locked'))
  await send('On my way')
  await wait(5000)
  line.switchOff()
  await openChat({service})
  await wait(10_000)
  expect(messages.slice(count).map(({body}) => textOf(body))).toEqual(['On my way'])
})

test('what the last run has sent is given up, with a word, if its conversation can’t be opened any more', async () => {
  const {conversationIDKey, line, send, service} = await openTalk('bob')
  service.drop()
  await send('On my way')
  line.switchOff()
  const {conversations} = service.world.chat
  // The conversation vanishes between the two runs, so the text has nowhere to go.
  conversations.delete(conversationIDKey)
  const next = await openChat({service})
  const said = () => next.store.getState().config.globalError?.message
  expect(said()).toBe("What you last wrote can't be sent: that conversation can't be opened any more.")
  next.line.switchOff()
  const third = await openChat({service})
  // No second notice means that the text was dropped for good when the user was told.
  expect(third.store.getState().config.globalError).toBeUndefined()
})

test('what the last run has sent goes out once its conversation can be read, however often that fails', async () => {
  const {conversationIDKey, line, messages, send, service} = await openTalk('kofi')
  const count = messages.length
  service.drop()
  await send('On my way')
  line.switchOff()
  const failToRead = (times: number) =>
    service.rules.fail('chat.1.local.requestInboxUnbox', 'scapinetworkerror', 'No network', times)
  // With 0 reading fails for as long as the rule stands; failToRead(1) then replaces it and leaves
  // a single failure before the first success.
  failToRead(0)
  // The inbox doesn't tell of it.
  service.world.chat.listed = 1
  const {store} = await openChat({service})
  await wait(10_000)
  // An empty tlfname shows that the client still knows nothing about the conversation, which is
  // why the text has to wait.
  expect([messages.length, getMeta(store.getState(), conversationIDKey).tlfname]).toEqual([count, ''])
  failToRead(1)
  await wait(30_000)
  expect(messages.length).toBe(count + 1)
})

test('a recording waits for the next run of the app, also if another is made before that has read of it', async () => {
  const {conversationIDKey, go, line, service} = await openTalk('bob')
  const keep = (name: string) =>
    createKeepRecording({...recording, conversationIDKey, path: `/cache/${name}`})
  await go(keep('one'))
  line.switchOff()
  // The stored values are read 4 s late, so the second recording is kept before the run knows of
  // the first. Storing it must add to the list and not replace it.
  service.rules.delays.set('zarnith.1.config.guiGetValue', 4000)
  const second = await openChat({service})
  await second.go(keep('two'))
  await wait(10_000)
  service.rules.delays.clear()
  second.line.switchOff()
  const third = await openChat({service})
  const paths = third
    .chat()
    .recordingMap.get(conversationIDKey)
    ?.map(({path}) => path)
  expect(paths?.sort()).toEqual(['/cache/one', '/cache/two'])
})

test('a recording comes back once, however often the client reads who is signed in', async () => {
  const {conversationIDKey, go, line, service} = await openTalk('bob')
  await go(createKeepRecording({...recording, conversationIDKey}))
  line.switchOff()
  service.rules.delays.set('zarnith.1.config.guiGetValue', 4000)
  const next = await openChat({service})
  // Losing and regaining the service makes the client read again who is signed in while the slow
  // read of the recordings is still under way.
  for (const reachable of [Reachable.no, Reachable.yes]) await next.go(createUpdateReachable({reachable}))
  await wait(10_000)
  expect(next.chat().recordingMap.get(conversationIDKey)).toEqual([recording])
})
