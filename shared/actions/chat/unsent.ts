import type {ConversationIDKey} from '@/constants/chat'
import type {Unsent} from '@/constants/chat/unsent'
import {configGetBootstrapStatusRpcPromise} from '@/constants/protocol/zarnith1'
import logger from '@/engine/logger'
import {readSafe, writeSafe} from '@/platform/safe'
import {growingPause} from '@/util/growing-pause'
import {listenAction} from '@/util/listener'
import {timeoutPromise} from '@/util/promises'
import {deleteRecordings, deleteRecordingsIn} from './recording-files'

type Conversations = ReadonlyArray<readonly [ConversationIDKey, Unsent]>

/** Of the user who is signed in. */
const unsent = new Map<ConversationIDKey, Unsent>()
/** `isTakenUp`: what they have left before is among it. */
let user: {isTakenUp: boolean; username: string} | undefined

/** What each user has left on this phone, by username. */
let users: Promise<Map<string, Conversations>> | undefined
let saved = ''
let saving = Promise.resolve()

export const allUnsent = (): Conversations => [...unsent]

/** Whether the phone has something of the conversation, which may be outdated. */
export const isKept = (conversationIDKey: ConversationIDKey) => saved.includes(conversationIDKey)

export const unsentOf = (conversationIDKey: ConversationIDKey): Unsent => unsent.get(conversationIDKey) ?? {}

/** For `saveUnsent` to save. */
export const changeUnsent = (conversationIDKey: ConversationIDKey, change: Unsent) => {
  const next = {...unsentOf(conversationIDKey), ...change}
  const {edits, lifetime, parcels, recordings, takenBack, text} = next
  const isEmpty =
    !lifetime && ![edits, parcels, recordings, takenBack].some(items => items?.length) && text === undefined
  if (isEmpty) unsent.delete(conversationIDKey)
  else unsent.set(conversationIDKey, next)
}

/** The later text stands in place of the earlier one, and all else behind it. */
const join = (earlier: Conversations, later: Conversations): Conversations => {
  const all = new Map(earlier)
  for (const [conversationIDKey, now] of later) {
    const {
      edits = [],
      parcels = [],
      recordings = [],
      takenBack = [],
      ...before
    } = all.get(conversationIDKey) ?? {}
    all.set(conversationIDKey, {
      ...before,
      ...now,
      edits: [...edits, ...(now.edits ?? [])],
      parcels: [...parcels, ...(now.parcels ?? [])],
      recordings: [...recordings, ...(now.recordings ?? [])],
      takenBack: [...takenBack, ...(now.takenBack ?? [])],
    })
  }
  return [...all]
}

/** The phone may refuse for as long as it is locked. */
const insist = async <Result>(attempt: () => Promise<Result>, failures = 0): Promise<Result> => {
  try {
    return await attempt()
  } catch (error) {
    logger.error('The phone refuses what is unsent:', error)
    await timeoutPromise(growingPause(failures))
    return insist(attempt, failures + 1)
  }
}

const parse = (text: string): Record<string, Conversations> => {
  try {
    return text ? JSON.parse(text) : {}
  } catch (error) {
    logger.error('What was unsent is broken:', error)
    return {}
  }
}

/** Taken for empty too soon, the safe would lose all that is in it at the next save. */
const read = async () => {
  saved = await insist(readSafe)
  return new Map(Object.entries(parse(saved)))
}

/** Reads only once: again, it would clear away the pieces that are being written. */
const getUsers = () => {
  users ??= read()
  return users
}

const save = async () => {
  const all = await getUsers()
  if (user?.isTakenUp) all.set(user.username, allUnsent())
  const text = JSON.stringify(Object.fromEntries(all))
  if (text === saved) return
  await writeSafe(text)
  saved = text
}

/** On the phone itself, since the service may be out of reach when the app ends. */
export const saveUnsent = () => {
  saving = saving.then(() => insist(save))
}

/** Gives what the user has left unsent before, the first time that it is asked for. */
export const takeUpUnsent = async (username: string): Promise<Conversations> => {
  user ??= {isTakenUp: false, username}
  const asking = user
  const left = (await getUsers()).get(username) ?? []
  // Another user may have signed in meanwhile.
  if (user !== asking || asking.isTakenUp) return []
  asking.isTakenUp = true
  for (const [conversationIDKey, all] of join(left, allUnsent())) changeUnsent(conversationIDKey, all)
  // What was written meanwhile could not be saved yet.
  saveUnsent()
  return left
}

/** Nobody comes back for what the others have left. */
const keepOnly = async (usernames: ReadonlyArray<string>) => {
  const all = await getUsers()
  const gone = [...all].filter(([name]) => name !== user?.username && !usernames.includes(name))
  for (const [name] of gone) all.delete(name)
  saveUnsent()
  for (const [, {parcels, recordings = []}] of gone.flatMap(([, left]) => left)) {
    await deleteRecordingsIn(parcels)
    await deleteRecordings(recordings)
  }
}

/** What is unsent waits for its user, and is never taken up for another. */
export const initUnsent = () => {
  const forget = () => {
    unsent.clear()
    user = undefined
  }
  forget()
  users = undefined
  saving = Promise.resolve()
  listenAction('common:resetStore', async () => {
    const former = user
    const written = allUnsent()
    forget()
    if (!former) return
    const {isTakenUp, username} = former
    // Whoever signs in next has to wait for it, too, and comes after this.
    const all = await getUsers()
    all.set(username, isTakenUp ? written : join(all.get(username) ?? [], written))
    saveUnsent()
  })
  listenAction('config:setAccounts', async (_state, {payload: {configuredAccounts}}) => {
    // The service also tells of no accounts while it doesn't know them.
    const isKnown = configuredAccounts.length > 0 || !(await configGetBootstrapStatusRpcPromise()).registered
    if (isKnown) await keepOnly(configuredAccounts.map(({username}) => username))
  })
}
