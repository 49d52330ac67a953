/*
 * Does one random thing that a user might do next. userTaps first looks for the open thread:
 * without one it navigates to one of the scene's talks, and with one it draws an entry of taps and
 * hands it the scene and the key of that thread. The entries act through the scene's tap, which
 * notes the actions in the steps before it runs them. Whatever is random here comes from the
 * scene's seeded chance, so the order and number of draws belong to what a seed stands for.
 */
import {wait} from '@/actions/chat/testing'
import {
  createJoinConversation,
  createJumpToRecent,
  createLeaveConversation,
  createLoadMessagesCentered,
  createLoadOlderMessagesDueToScroll,
  createMessageDelete,
  createMessageEdit,
  createMessageRetry,
  createMessageSend,
  createNavigateToThread,
  createToggleMessageReaction,
  createUnsentTextChanged,
} from '@/constants/actions/chat'
import {createChangedFocus} from '@/constants/actions/config'
import {createNavigateUp} from '@/constants/actions/route-tree'
import {getDraft, getOpenThread} from '@/constants/chat'
import {inputTextByConversation, joinTexts} from '@/constants/chat/input-texts'
import {HiddenString} from '@/util/hidden-string'
import type {Scene, Step} from './scene'

type Tap = (scene: Scene, conversationIDKey: string) => unknown

/**
 * The text is noted in sent before the action runs, so it counts even if the sending fails or is
 * cut short. The running number from words() keeps the texts apart, as in 'tide 1' and 'soup 2'.
 */
const send: Tap = ({sent, tap, words}, conversationIDKey) => {
  const text = words()
  sent.push(text)
  return tap(createMessageSend({conversationIDKey, text: new HiddenString(text)}))
}

const write: Tap = ({sent, store, tap, words}, conversationIDKey) => {
  const text = words()
  sent.push(text)
  // The saved draft is used only if the map has no entry for this conversation.
  const written =
    inputTextByConversation.get(conversationIDKey) ?? getDraft(store.getState(), conversationIDKey)
  // The action below carries only the key, so the map has to hold the new text before it is
  // dispatched.
  inputTextByConversation.set(conversationIDKey, joinTexts(written, text))
  return tap(createUnsentTextChanged({conversationIDKey}))
}

/**
 * Each entry is equally likely to be picked, so listing send three times makes it 3 of 14.
 */
const taps: ReadonlyArray<Tap> = [
  write,
  send,
  send,
  send,
  ({tap}) => tap(createNavigateUp()),
  ({talks, tap, upTo}, conversationIDKey) => {
    const talk = talks.find(({conversation}) => conversation.id === conversationIDKey)
    // upTo(5) gives 0 to 4, so a talk of five messages yields an ID from 1 to 5.
    const messageID = 1 + upTo(talk?.conversation.messages.length ?? 1)
    return tap(createLoadMessagesCentered({conversationIDKey, highlightMode: 'flash', messageID}))
  },
  ({tap}, conversationIDKey) => tap(createJumpToRecent({conversationIDKey})),
  ({tap}, conversationIDKey) => tap(createLoadOlderMessagesDueToScroll({conversationIDKey})),
  ({message, tap, words}, conversationIDKey) => {
    const {author, ordinal = 0} = message() ?? {}
    const text = new HiddenString(words())
    return author === 'alice' && tap(createMessageEdit({conversationIDKey, ordinal, text}))
  },
  ({message, tap, withdrawn}, conversationIDKey) => {
    const own = message()
    if (own?.author !== 'alice') return
    // A text without an ID has not been sent yet. It is noted before the delete is dispatched,
    // while the message can still be read.
    if (own.type === 'text' && !own.id) withdrawn.add(own.text.stringValue())
    return tap(createMessageDelete({conversationIDKey, ordinal: own.ordinal}))
  },
  ({message, tap}, conversationIDKey) => {
    const own = message()
    return (
      own?.type === 'text' &&
      own.outboxID &&
      own.submitState === 'failed' &&
      tap(createMessageRetry({conversationIDKey, outboxID: own.outboxID}))
    )
  },
  ({message, tap}, conversationIDKey) =>
    tap(createToggleMessageReaction({conversationIDKey, emoji: ':+1:', ordinal: message()?.ordinal ?? 0})),
  async ({tap, upTo}) => {
    // The app is out of focus for 0 to 999 milliseconds, and each step is awaited so that the
    // focus comes back last.
    await tap(createChangedFocus({appFocused: false}))
    await wait(upTo(1000))
    await tap(createChangedFocus({appFocused: true}))
  },
  ({talks, tap}, conversationIDKey) => {
    // This relies on the order of the talks in the scene: the last one is the channel that alice
    // may leave and join again. In any other thread the entry does nothing.
    const channel = talks.at(-1)?.conversation
    if (channel?.id !== conversationIDKey) return
    return tap(
      channel.members.has('alice')
        ? createLeaveConversation({conversationIDKey, dontNavigateToInbox: true})
        : createJoinConversation({conversationIDKey})
    )
  },
]

/** The user opens a conversation, or does something in the one that is open. */
export const userTaps: Step = scene => {
  const open = getOpenThread()
  if (open) return scene.pick(taps)?.(scene, open)
  const conversationIDKey = scene.pick(scene.talks)?.conversation.id
  return conversationIDKey && scene.tap(createNavigateToThread({conversationIDKey, reason: 'inboxSmall'}))
}
