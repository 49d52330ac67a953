import type {ConversationIDKey} from './ids'

// What stands in the input of each conversation. The store is not asked for every letter, and the input itself
// goes with its screen. "common:resetStore" empties both.

/** The next message. Without an entry nothing has been written there in this run of the app. */
export const inputTextByConversation = new Map<ConversationIDKey, string>()
/** The new text of the message that is being edited. */
export const editTextByConversation = new Map<ConversationIDKey, string>()
