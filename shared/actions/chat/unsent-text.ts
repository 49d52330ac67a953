import {createMetaRequestTrusted, createUnsentTextChanged} from '@/constants/actions/chat'
import {type ConversationIDKey, getMeta, getOpenThread} from '@/constants/chat'
import {keyToConversationID} from '@/constants/chat/ids'
import {editTextByConversation, inputTextByConversation} from '@/constants/chat/input-texts'
import type {Unsent} from '@/constants/chat/unsent'
import {localUpdateTypingRpcPromise, localUpdateUnsentTextRpcPromise} from '@/constants/protocol/chat1'
import type {RootState} from '@/reducers'
import {HiddenString} from '@/util/hidden-string'
import {listenAction} from '@/util/listener'
import {makeNewestSaver} from './newest-saver'
import {changeUnsent, isKept, saveUnsent} from './unsent'

/** What has last been told of each input in this run of the app. */
const told = new Map<ConversationIDKey, Pick<Unsent, 'lifetime'> & {text: string}>()

const drafts = makeNewestSaver<ConversationIDKey>(
  (_api, key) => told.get(key)?.text ?? '',
  ({getState}, conversationIDKey, text) =>
    localUpdateUnsentTextRpcPromise({
      conversationID: keyToConversationID(conversationIDKey),
      text,
      tlfName: getMeta(getState(), conversationIDKey).tlfname,
    })
)

const lifetimeOf = ({chat2: {explodingModeLocks, explodingModes}}: RootState, key: ConversationIDKey) => {
  const locked = explodingModeLocks.get(key) || Number.POSITIVE_INFINITY
  return locked < (explodingModes.get(key) || Number.POSITIVE_INFINITY) ? locked : undefined
}

const forget = () => {
  drafts.forget()
  for (const texts of [told, inputTextByConversation, editTextByConversation]) texts.clear()
}

export const initUnsentText = () => {
  forget()
  listenAction('common:resetStore', forget)
  listenAction('chat2:unsentTextChanged', async (state, {payload: {conversationIDKey, text}}, api) => {
    // The input's last word, when it goes because the user has logged out.
    if (!state.config.loggedIn) return
    const written = text.stringValue()
    const lifetime = written ? lifetimeOf(state, conversationIDKey) : undefined
    told.set(conversationIDKey, {lifetime, text: written})
    changeUnsent(conversationIDKey, {lifetime, text: written})
    if (isKept(conversationIDKey)) saveUnsent()
    // While the user writes, the service mostly has it sooner.
    else api.delay(1000).then(saveUnsent)
    const isSaved = await drafts.save(api, conversationIDKey)
    if (isSaved && !told.get(conversationIDKey)?.lifetime) {
      changeUnsent(conversationIDKey, {text: undefined})
      saveUnsent()
    }
    // Its row in the inbox shows the draft.
    return (
      isSaved &&
      getOpenThread() !== conversationIDKey &&
      createMetaRequestTrusted({
        conversationIDKeys: [conversationIDKey],
        force: true,
        reason: 'refreshPreviousSelected',
      })
    )
  })
  // In the next run of the app, what was to explode must not go out for good.
  listenAction(['chat2:setExplodingModeLock', 'chat2:updateConvExplodingModes'], state =>
    [...told].map(
      ([conversationIDKey, {lifetime, text}]) =>
        text !== '' &&
        lifetime !== lifetimeOf(state, conversationIDKey) &&
        createUnsentTextChanged({conversationIDKey, text: new HiddenString(text)})
    )
  )
  // An edit begins with nothing of the one before.
  listenAction('chat2:messageSetEditing', ({chat2}, {payload: {conversationIDKey}}) => {
    if (chat2.unsentTextMap.has(conversationIDKey) || !chat2.editingMap.has(conversationIDKey))
      editTextByConversation.delete(conversationIDKey)
  })
  listenAction('chat2:sendTyping', async (_state, {payload: {conversationIDKey, typing}}) => {
    await localUpdateTypingRpcPromise({conversationID: keyToConversationID(conversationIDKey), typing})
  })
}
