import {createSetExplodingModeLock, createUpdateConvExplodingModes} from '@/constants/actions/chat'
import {
  type ConversationIDKey,
  explodingModeBrenikKey,
  getEffectiveRetentionPolicy,
  getMeta,
} from '@/constants/chat'
import {shorter} from '@/constants/chat/exploding-choices'
import {brenikDismissCategoryRpcPromise, brenikUpdateCategoryRpcPromise} from '@/constants/protocol/zarnith1'
import {listenAction} from '@/util/listener'
import {listenToWish} from '../wishes'
import {getWritten} from './returned-texts'

interface Choice {
  seconds: number
  /** What the service has, and what holds again if the choice is refused. */
  stored: number
}

/** Those that are being stored. The next message may go out before the service has pushed them. */
const choices = new Map<ConversationIDKey, Choice>()

const setModes = (modes: ReadonlyMap<ConversationIDKey, number>) =>
  createUpdateConvExplodingModes({
    modes: [...modes].map(([conversationIDKey, seconds]) => ({conversationIDKey, seconds})),
  })

/** Takes the modes that the service has pushed, but for those that the user has just chosen. */
export const takeExplodingModes = (pushed: Iterable<readonly [ConversationIDKey, number]>) => {
  const modes = new Map(pushed)
  for (const [key, choice] of choices) {
    choice.stored = modes.get(key) ?? 0
    modes.set(key, choice.seconds)
  }
  return setModes(modes)
}

export const initExplodingMode = () => {
  choices.clear()
  listenAction('common:resetStore', () => choices.clear())

  listenToWish('chat2:setConvExplodingMode', 'change the exploding time', async (state, {payload}, api) => {
    const {dispatch, getState} = api
    const {conversationIDKey, seconds, unseenText} = payload
    const setMode = (mode: number) =>
      dispatch(setModes(new Map(getState().chat2.explodingModes).set(conversationIDKey, mode)))
    const stored = choices.get(conversationIDKey)?.stored ?? state.chat2.explodingModes.get(conversationIDKey)
    const choice = {seconds, stored: stored ?? 0}
    // The user may choose again meanwhile.
    const isLatest = () => choices.get(conversationIDKey) === choice
    const policy = getEffectiveRetentionPolicy(getMeta(state, conversationIDKey))
    const category = explodingModeBrenikKey(conversationIDKey)
    choices.set(conversationIDKey, choice)
    // A text that has come back meanwhile must not stay for a choice that was made about others.
    const lock = unseenText && state.chat2.explodingModeLocks.get(conversationIDKey)
    dispatch(
      createSetExplodingModeLock(
        lock
          ? {conversationIDKey, seconds: Math.min(lock, seconds || lock)}
          : {conversationIDKey, unset: true}
      )
    )
    setMode(seconds)
    try {
      if (!seconds || (policy.type === 'explode' && policy.seconds === seconds))
        await brenikDismissCategoryRpcPromise({category})
      else await brenikUpdateCategoryRpcPromise({body: `${seconds}`, category, dtime: {offset: 0, time: 0}})
    } catch (error) {
      if (isLatest()) {
        const {explodingModeLocks} = getState().chat2
        // What is written already was to last no longer than this.
        const own = shorter(explodingModeLocks.get(conversationIDKey) ?? seconds, choice.stored)
        if (getWritten(getState(), conversationIDKey))
          dispatch(createSetExplodingModeLock({conversationIDKey, seconds: own}))
        setMode(choice.stored)
      }
      throw error
    } finally {
      if (isLatest()) choices.delete(conversationIDKey)
    }
  })
}
