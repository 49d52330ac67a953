import {openChat, wait} from '@/actions/chat/testing'
import {getLook} from '@/chat/inbox/row/small-team/look'
import {getInboxRows, isSmall} from '@/chat/inbox/rows'
import {
  createLoadOlderMessagesDueToScroll,
  createMetaNeedsUpdating,
  createNavigateToInbox,
} from '@/constants/actions/chat'
import {type ConversationIDKey, getMeta, getOpenThread, type Message, type MessageID} from '@/constants/chat'
import {conversationIDToKey, type OutboxID, rpcOutboxIDToOutboxID} from '@/constants/chat/ids'
import {isGone} from '@/constants/chat/message-queries'
import type {RootState} from '@/reducers'
import {handlers} from '../../../../service/areas'
import {isVisible, viewOf} from '../../../../service/chat/state'
import {somethingFails} from './faults'
import {someoneActs} from './others'
import {type Scene, type Step, setScene} from './scene'
import {userTaps} from './taps'

beforeEach(() => {
  jest.useFakeTimers()
})
afterEach(() => {
  jest.restoreAllMocks()
})

/** What a message shows. */
const lookOf = (message: Message) => {
  const {id, type} = message
  if (type !== 'text') return {id, type}
  const {errorReason, exploded, explodedBy, hasBeenEdited, reactions, replyTo, submitState, text} = message
  return {
    errorReason,
    exploded,
    explodedBy,
    hasBeenEdited: hasBeenEdited && !exploded,
    id,
    quotes: replyTo && !isGone(replyTo),
    reactions: [...reactions].map(([emoji, {users}]) => [emoji, ...[...users].map(({username}) => username)]),
    submitState,
    text: text.stringValue(),
    type,
  }
}

/** What isn't sent yet comes last. */
const placeOf = ({id}: Pick<Message, 'id'>) => id || Number.MAX_SAFE_INTEGER

/** The messages of a thread. Those from this phone stand where they were written, so the order may differ. */
const threadOf = ({chat2}: RootState, conversationIDKey: ConversationIDKey) =>
  (chat2.messageOrdinals.get(conversationIDKey) ?? [])
    .flatMap(ordinal => chat2.messageMap.get(conversationIDKey)?.get(ordinal) ?? [])
    .map(lookOf)
    .sort((a, b) => placeOf(a) - placeOf(b))

/** What a conversation's record says of it. Nobody tells of changes where the user is no member. */
const rulesOf = (state: RootState, conversationIDKey: ConversationIDKey) => {
  const {cannotWrite, membershipType, minWriterRole, pinnedMsg, teamname} = getMeta(state, conversationIDKey)
  const pinned = pinnedMsg && lookOf(pinnedMsg.message)
  return membershipType === 'active'
    ? {cannotWrite, membershipType, minWriterRole, pinned, teamname}
    : {membershipType, teamname}
}

const inboxOf = async ({go, store}: Pick<Scene, 'go' | 'store'>) => {
  await go(createNavigateToInbox())
  const rows = () => getInboxRows(store.getState()).filter(isSmall)
  const conversationIDKeys = rows().map(({convID}) => convID)
  await go(createMetaNeedsUpdating({conversationIDKeys, reason: 'untrusted inbox visible'}))
  await wait(5000)
  return rows().map(row => getLook(store.getState(), row))
}

/** The messages that were marked as read without having been there to read, between others that were. */
const watchReadMarks = (scene: Scene) => {
  const {service} = scene
  const unseen = new Set<MessageID>()
  const {'chat.1.local.markAsReadLocal': mark} = handlers
  jest.spyOn(handlers, 'chat.1.local.markAsReadLocal').mockImplementation((params, world, caller) => {
    const key = conversationIDToKey(params.conversationID)
    const talk = service.world.chat.conversations.get(key)
    const seen = threadOf(scene.store.getState(), key).flatMap(({id}) => id || [])
    if (talk?.members.has('alice'))
      for (const message of talk.messages.slice(viewOf(talk, 'alice').read, params.msgID ?? undefined))
        if (isVisible(message) && message.id > Math.min(...seen) && !seen.includes(message.id))
          unseen.add(message.id)
    return mark?.(params, world, caller)
  })
  return unseen
}

/** Tells which texts of alice are lost or doubled: each is sent, on its way, taken back or in the input. */
const watchTexts = ({sent, service, talks}: Scene) => {
  const ids = new Map<string, OutboxID>()
  const canceled = new Set<OutboxID>()
  const {'chat.1.local.CancelPost': cancel, 'chat.1.local.postTextNonblock': post} = handlers
  jest.spyOn(handlers, 'chat.1.local.postTextNonblock').mockImplementation((params, world, caller) => {
    if (params.outboxID) ids.set(params.body, rpcOutboxIDToOutboxID(params.outboxID))
    return post?.(params, world, caller)
  })
  jest.spyOn(handlers, 'chat.1.local.CancelPost').mockImplementation((params, world, caller) => {
    const result = cancel?.(params, world, caller)
    // It throws if that comes too late.
    canceled.add(rpcOutboxIDToOutboxID(params.outboxID))
    return result
  })
  return () => {
    const posted = talks.flatMap(({conversation}) => conversation.messages.map(({outboxID}) => outboxID))
    const unsent = talks.flatMap(({conversation}) => viewOf(conversation, 'alice').draft.split('\n'))
    return sent.flatMap(text => {
      const id = ids.get(text) ?? ''
      const places = [
        ...posted.filter(outboxID => outboxID === id),
        ...unsent.filter(line => line === text),
        ...[service.world.chat.outbox, canceled].filter(others => others.has(id)),
      ]
      return places.length === 1 ? [] : {places: places.length, text}
    })
  }
}

const happens: ReadonlyArray<Step> = [
  ...Array.from({length: 5}, () => someoneActs),
  ...Array.from({length: 3}, () => userTaps),
  ...Array.from({length: 2}, () => somethingFails),
]

const live = async (scene: Scene) => {
  const {note, pick, service} = scene
  for (let count = 0; count < 60; count++) {
    await pick(happens)?.(scene)
    const pause = pick([0, 0, 0, 50, 500, 2000])
    await wait(pause)
    note(`   ${pause} ms`)
  }
  service.rules.delays.clear()
  await wait(30_000)
}

const compare = async ({line, service, store, ...scene}: Scene) => {
  const open = getOpenThread()
  const lived = store.getState()
  const inbox = await inboxOf({...scene, store})
  line.switchOff()
  const fresh = await openChat({service})
  expect(inbox).toEqual(await inboxOf(fresh))
  if (!open) return

  await fresh.open(open)
  await wait(5000)
  for (let pages = 0; pages < 5; pages++)
    await fresh.go(createLoadOlderMessagesDueToScroll({conversationIDKey: open}))
  const now = fresh.store.getState()
  expect(rulesOf(lived, open)).toEqual(rulesOf(now, open))
  if (getMeta(now, open).membershipType !== 'active') return
  const thread = threadOf(lived, open)
  const sent = thread.filter(({id}) => id)
  const first = sent[0]?.id ?? 0
  const last = sent.at(-1)
  const end = last && !lived.chat2.containsLatestMessageMap.get(open) ? last.id : Number.POSITIVE_INFINITY
  // What isn't sent yet follows any part of the thread.
  expect(thread).toEqual(threadOf(now, open).filter(({id}) => !id || (id >= first && id <= end)))
}

/** `RUNS=500 npx jest random-use` looks further. */
const runs = Array.from({length: Number(process.env['RUNS'] ?? 10)}, (_, index) => index + 1)

test.each(runs)('after run %i a client shows what a new one does', async seed => {
  const scene = await setScene(seed)
  const unseen = watchReadMarks(scene)
  const findMisplaced = watchTexts(scene)
  try {
    await live(scene)
    expect([...unseen]).toEqual([])
    expect(findMisplaced()).toEqual([])
    await compare(scene)
  } catch (error) {
    console.log(scene.steps.join('\n'))
    throw error
  }
})
