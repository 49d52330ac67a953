/*
 * Runs random sequences of deeds, taps and mishaps, then checks that the client which lived
 * through them shows the same inbox and thread as one started afresh on the same service. Two
 * watchers wrap service handlers during the run: one looks for messages marked as read unseen, the
 * other for texts lost, doubled or out of order. They must be in place before the first step, and
 * their findings are checked before the comparison, which switches the first client off.
 */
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
  // The watchers spy on handlers that the runs share. Left in place, they would pile up from run
  // to run.
  jest.restoreAllMocks()
})

/** What a message shows. */
const lookOf = (message: Message) => {
  const {id, type} = message
  // Other types are compared by id and type alone.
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

/**
 * Asks for the details of the rows on view and reads the rows a second time after the wait, since
 * the answers can change them. Both clients go through this, so neither has an advantage.
 */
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
  // Taken before the spy replaces it, or the wrapper would end up calling itself.
  const {'chat.1.local.markAsReadLocal': mark} = handlers
  jest.spyOn(handlers, 'chat.1.local.markAsReadLocal').mockImplementation((params, world, caller) => {
    const key = conversationIDToKey(params.conversationID)
    const talk = service.world.chat.conversations.get(key)
    // What the client has in its thread at the moment of marking. Messages not sent yet have no id
    // and drop out.
    const seen = threadOf(scene.store.getState(), key).flatMap(({id}) => id || [])
    // Looks at what this mark newly covers, so it has to run before the real handler moves the
    // read position. With `read` at 3 and `msgID` at 6, the slice takes the indexes 3, 4 and 5.
    // Messages older than the first one in the thread don't count, and with an empty thread
    // `Math.min` gives infinity, so nothing does.
    if (talk?.members.has('alice'))
      for (const message of talk.messages.slice(viewOf(talk, 'alice').read, params.msgID ?? undefined))
        if (isVisible(message) && message.id > Math.min(...seen) && !seen.includes(message.id))
          unseen.add(message.id)
    return mark?.(params, world, caller)
  })
  return unseen
}

/** Tells which texts of alice are lost, doubled, out of order or somebody else's: each is sent, on its way or in the input. */
const watchTexts = ({sent, service, talks, withdrawn}: Scene) => {
  const ids = new Map<string, OutboxID>()
  const misplaced: Array<string> = []
  const last = new Map<ConversationIDKey, number>()
  const {'chat.1.local.postTextNonblock': post} = handlers
  jest.spyOn(handlers, 'chat.1.local.postTextNonblock').mockImplementation((params, world, caller) => {
    const {body, conversationID, outboxID} = params
    // The place of a text among those alice sent. Texts are told apart by their words, so this
    // relies on their being distinct.
    const index = sent.indexOf(body)
    if (index >= 0 && outboxID) {
      const key = conversationIDToKey(conversationID)
      // Late is a text that is posted for the first time after a later one in the same
      // conversation. If text 2 went out and then text 1 follows, 1 is late; 2 posted again is a
      // repeat and is fine.
      const isLate = !ids.has(body) && index < (last.get(key) ?? 0)
      if (isLate || caller.me !== 'alice') misplaced.push(body)
      // The maximum keeps a repeated older text from lowering the mark.
      last.set(key, Math.max(index, last.get(key) ?? 0))
      ids.set(body, rpcOutboxIDToOutboxID(outboxID))
    }
    return post?.(params, world, caller)
  })
  return () => {
    const posted = talks.flatMap(({conversation}) => conversation.messages.map(({outboxID}) => outboxID))
    const unsent = talks.flatMap(({conversation}) => viewOf(conversation, 'alice').draft.split('\n'))
    // Counts the messages with the text's outbox id, the outbox, and the lines of the drafts.
    const placesOf = (text: string) => {
      const id = ids.get(text) ?? ''
      const isWaiting = service.world.chat.outbox.has(id)
      return (
        [...posted, isWaiting && id].filter(outboxID => outboxID === id).length +
        unsent.filter(line => line === text).length
      )
    }
    // One place is right. None is accepted too if the user withdrew the text, but two never are.
    const isWrong = (text: string) => placesOf(text) !== 1 && !(withdrawn.has(text) && placesOf(text) === 0)
    return [...misplaced, ...sent.filter(isWrong).map(text => `${text} in ${placesOf(text)} places`)]
  }
}

/**
 * Of ten entries, five are deeds of others, three taps and two mishaps.
 */
const happens: ReadonlyArray<Step> = [
  ...Array.from({length: 5}, () => someoneActs),
  ...Array.from({length: 3}, () => userTaps),
  ...Array.from({length: 2}, () => somethingFails),
]

const live = async (scene: Scene) => {
  const {note, pick, service} = scene
  for (let count = 0; count < 60; count++) {
    await pick(happens)?.(scene)
    // Half of the entries are 0, so steps often overlap with calls still under way.
    const pause = pick([0, 0, 0, 50, 500, 2000])
    await wait(pause)
    note(`   ${pause} ms`)
  }
  // Delays would otherwise last into the comparison. The 30 seconds let held calls and the queue
  // finish.
  service.rules.delays.clear()
  await wait(30_000)
}

const compare = async ({line, service, store, ...scene}: Scene) => {
  // Both are read before `inboxOf`, which navigates away from the thread.
  const open = getOpenThread()
  const lived = store.getState()
  const inbox = await inboxOf({...scene, store})
  line.switchOff()
  const fresh = await openChat({service})
  expect(inbox).toEqual(await inboxOf(fresh))
  if (!open) return

  await fresh.open(open)
  await wait(5000)
  // The new client starts with the latest page, while the old one may have scrolled far back.
  for (let pages = 0; pages < 5; pages++)
    await fresh.go(createLoadOlderMessagesDueToScroll({conversationIDKey: open}))
  const now = fresh.store.getState()
  expect(rulesOf(lived, open)).toEqual(rulesOf(now, open))
  if (getMeta(now, open).membershipType !== 'active') return
  const thread = threadOf(lived, open)
  const sent = thread.filter(({id}) => id)
  // The old client may hold just a part of the thread, so the new one's is cut to the same range.
  // If the old one shows 12 to 40 without the latest messages, 41 and later are left out; if it
  // has the latest, there is no upper end and a missing new message fails the check.
  const first = sent[0]?.id ?? 0
  const last = sent.at(-1)
  const end = last && !lived.chat2.containsLatestMessageMap.get(open) ? last.id : Number.POSITIVE_INFINITY
  // What isn't sent yet follows any part of the thread.
  expect(thread).toEqual(threadOf(now, open).filter(({id}) => !id || (id >= first && id <= end)))
}

/** `RUNS=500 npx jest random-use` looks further. */
const runs = Array.from({length: Number(process.env['RUNS'] ?? 10)}, (_, index) => index + 1)

// The run's number is the seed of its scene, and the failing one is named in the test's title.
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
    // Prints the steps that led here, then throws again so that the test still fails.
    console.log(scene.steps.join('\n'))
    throw error
  }
})
