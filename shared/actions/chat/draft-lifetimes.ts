import {createSetExplodingModeLock} from '@/constants/actions/chat'
import type {ConversationIDKey} from '@/constants/chat'
import {
  configGuiGetValueRpcPromise,
  configGuiSetValueRpcPromise,
  StatusCode,
} from '@/constants/protocol/zarnith1'
import {toRPCError} from '@/engine/errors'
import logger from '@/engine/logger'
import type {RootState} from '@/reducers'
import {listenAction} from '@/util/listener'
import {neverThrowPromiseFunc} from '@/util/promises'

type Lifetimes = ReadonlyArray<readonly [ConversationIDKey, number]>

const pathFor = ({config}: RootState) => `ui.draftLifetimes.${config.uid}`

/** Of texts that are to explode sooner than the next message in their conversation would. */
const findShorter = ({chat2: {explodingModeLocks, explodingModes}}: RootState): Lifetimes =>
  [...explodingModeLocks].filter(([key, seconds]) => {
    const mode = explodingModes.get(key) || Number.POSITIVE_INFINITY
    return seconds > 0 && seconds < mode
  })

const parse = (text: string): Lifetimes => {
  try {
    return JSON.parse(text)
  } catch {
    logger.warn('The lifetimes of the drafts are unreadable')
    return []
  }
}

/** Fails unless it is certain what has been saved. */
const read = async (path: string) => {
  try {
    return (await configGuiGetValueRpcPromise({path})).s
  } catch (error) {
    if (toRPCError(error).code === StatusCode.scnotfound) return undefined
    throw error
  }
}

/** The service keeps a draft without its lifetime. In the next run of the app it must not go out for good. */
export const initDraftLifetimes = () => {
  /** Unknown until it has been read. */
  let saved: string | undefined
  listenAction('common:resetStore', () => {
    saved = undefined
  })
  listenAction('config:bootstrapStatusLoaded', async state => {
    if (!state.config.loggedIn || saved !== undefined) return
    saved = (await read(pathFor(state))) || '[]'
    return parse(saved).map(([conversationIDKey, seconds]) =>
      createSetExplodingModeLock({conversationIDKey, seconds})
    )
  })
  listenAction(['chat2:setExplodingModeLock', 'chat2:updateConvExplodingModes'], async state => {
    const text = JSON.stringify(findShorter(state))
    if (!state.config.loggedIn || saved === undefined || text === saved) return
    saved = text
    const value = {isNull: false, s: text}
    await neverThrowPromiseFunc(() => configGuiSetValueRpcPromise({path: pathFor(state), value}))
  })
}
