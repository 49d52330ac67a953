/*
 * Fetches a conversation's emoji, limited to its team, and flattens the groups into one list.
 */
import {type ConversationIDKey, keyToConversationID} from '@/constants/chat/ids'
import {localUserEmojisRpcPromise} from '@/constants/protocol/chat1'

/** Those of the team to whose #general this leads. */
export const readEmojis = async (general: ConversationIDKey) => {
  const {emojis} = await localUserEmojisRpcPromise({
    convID: keyToConversationID(general),
    opts: {getAliases: true, getCreationInfo: true, onlyInTeam: true},
  })
  // A missing result, list or group counts as empty, so callers get an array.
  return emojis?.emojis?.flatMap(group => group.emojis ?? []) ?? []
}
