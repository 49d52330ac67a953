import type {ConversationIDKey} from './ids'

// What stands in the input of each conversation. The store is not asked for every letter, and the input itself
// goes with its screen. "common:resetStore" empties both.

/** The next message. Without an entry nothing has been written there in this run of the app. */
export const inputTextByConversation = new Map<ConversationIDKey, string>()
/** The new text of the message that is being edited. */
export const editTextByConversation = new Map<ConversationIDKey, string>()

const watchers = new Set<(conversationIDKey: ConversationIDKey) => void>()

/** Changes the next message from outside the input, whether that is on view or not. */
export const replaceInputText = (conversationIDKey: ConversationIDKey, text: string) => {
  inputTextByConversation.set(conversationIDKey, text)
  for (const watcher of watchers) watcher(conversationIDKey)
}

/** Tells of each such change, until the function that it returns is called. */
export const watchInputTexts = (watcher: (conversationIDKey: ConversationIDKey) => void) => {
  watchers.add(watcher)
  return () => {
    watchers.delete(watcher)
  }
}

/** Texts that were written apart, each on lines of its own. */
export const joinTexts = (...texts: ReadonlyArray<string>) =>
  texts.reduce((all, text) => (!all || !text || all.endsWith('\n') ? all + text : `${all}\n${text}`), '')
