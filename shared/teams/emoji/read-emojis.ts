import {type ConversationIDKey, keyToConversationID} from '@/constants/chat/ids'
import {localUserEmojisRpcPromise} from '@/constants/protocol/chat1'
import {logError} from '@/engine/errors'

/** Those of the team to whose #general this leads. */
export const readEmojis = async (general: ConversationIDKey) => {
  const {emojis} = await localUserEmojisRpcPromise({
    convID: keyToConversationID(general),
    opts: {getAliases: true, getCreationInfo: true, onlyInTeam: true},
  })
  return emojis?.emojis?.flatMap(group => group.emojis ?? []) ?? []
}

const readAliases = async (general: ConversationIDKey) => (await readEmojis(general)).map(({alias}) => alias)

/** To be asked for before something is added: what it returns finds the aliases that are new since, if it can tell. */
export const watchAliases = async (general: ConversationIDKey) => {
  // Without them the addition goes on: they matter only if it is cut off.
  const before = await readAliases(general).catch(logError)
  return async () => (before ? (await readAliases(general)).filter(alias => !before.includes(alias)) : [])
}
