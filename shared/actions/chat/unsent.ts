import type {ConversationIDKey} from '@/constants/chat'
import type {Unsent} from '@/constants/chat/unsent'
import type {ConfigState} from '@/constants/config'
import logger from '@/engine/logger'
import {readSafe, writeSafe} from '@/platform/safe'
import {growingPause} from '@/util/growing-pause'
import {type ListenerApi, listenAction} from '@/util/listener'
import {timeoutPromise} from '@/util/promises'
import {deleteRecordingsIn} from './recording-files'

type Conversations = ReadonlyArray<readonly [ConversationIDKey, Unsent]>

type User = Pick<ConfigState, 'uid' | 'username'>

/** Of the user who is signed in. */
const unsent = new Map<ConversationIDKey, Unsent>()
let user: User | undefined
/** Who has signed out last. */
let former: User | undefined
/** The user has removed their account from the phone, and is signed out with that. */
let isRemoved = false

/** What each user has left on this phone, by uid, once it has been read. */
let users: Record<string, Conversations> | undefined
let saved = ''
let saving = Promise.resolve()

export const allUnsent = (): Conversations => [...unsent]

/** Whether the phone has something of the conversation, which may be outdated. */
export const isKept = (conversationIDKey: ConversationIDKey) => saved.includes(conversationIDKey)

export const unsentOf = (conversationIDKey: ConversationIDKey): Unsent => unsent.get(conversationIDKey) ?? {}

/** For `saveUnsent` to save. */
export const changeUnsent = (conversationIDKey: ConversationIDKey, change: Unsent) => {
  const next = {...unsentOf(conversationIDKey), ...change}
  const {lifetime, parcels, recordings, takenBack, text} = next
  const isEmpty =
    !lifetime && ![parcels, recordings, takenBack].some(items => items?.length) && text === undefined
  if (isEmpty) unsent.delete(conversationIDKey)
  else unsent.set(conversationIDKey, next)
}

/** Until it has been read, this would wipe out what the user has left before. */
const note = () => {
  if (users && user) users[user.uid] = allUnsent()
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

const save = async () => {
  note()
  if (!users) return
  const text = JSON.stringify(users)
  if (text === saved) return
  await writeSafe(text)
  saved = text
}

/** On the phone itself, since the service may be out of reach when the app ends. */
export const saveUnsent = () => {
  saving = saving.then(() => insist(save))
}

const parse = (text: string): NonNullable<typeof users> => {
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
  return parse(saved)
}
/** Only once: it would clear away the pieces that are being written. */
let reading: ReturnType<typeof read> | undefined

/** Gives what the user has left unsent before, the first time that it is asked for. */
export const takeUpUnsent = async ({isLive}: ListenerApi, {uid, username}: User): Promise<Conversations> => {
  reading ??= read()
  const found = await reading
  users ??= found
  // Another user may have signed in meanwhile.
  if (!isLive() || user?.uid === uid) return []
  user = {uid, username}
  isRemoved = false
  if (former?.uid === uid) former = undefined
  const left = users[uid] ?? []
  for (const [conversationIDKey, {parcels = [], recordings = [], takenBack = [], ...earlier}] of left) {
    const now = unsentOf(conversationIDKey)
    changeUnsent(conversationIDKey, {
      ...earlier,
      ...now,
      parcels: [...parcels, ...(now.parcels ?? [])],
      recordings: [...recordings, ...(now.recordings ?? [])],
      takenBack: [...takenBack, ...(now.takenBack ?? [])],
    })
  }
  // What was written meanwhile could not be saved yet.
  saveUnsent()
  return left
}

/** Nobody comes back for it. */
const forgetFormer = async () => {
  if (!users || !former) return
  const {[former.uid]: left = [], ...others} = users
  users = others
  saveUnsent()
  for (const [, {parcels}] of left) await deleteRecordingsIn(parcels)
}

/** What is unsent waits for its user, and is never taken up for another. */
export const initUnsent = () => {
  const forget = () => {
    unsent.clear()
    user = undefined
  }
  forget()
  users = undefined
  reading = undefined
  former = undefined
  isRemoved = false
  listenAction('common:resetStore', () => {
    note()
    former = user ?? former
    forget()
    saveUnsent()
  })
  listenAction(
    ['config:setAccounts', 'config:setDeletedSelf', 'devices:revoked'],
    async ({config: {configuredAccounts}}, {payload, type}) => {
      if (type === 'config:setDeletedSelf' || (type === 'devices:revoked' && payload.wasCurrentDevice))
        isRemoved = true
      // The service also tells of no accounts while it doesn't know them.
      const isKnown = isRemoved || configuredAccounts.length > 0
      const isGone = !configuredAccounts.some(({username}) => username === former?.username)
      if (isKnown && isGone) await forgetFormer()
    }
  )
}
