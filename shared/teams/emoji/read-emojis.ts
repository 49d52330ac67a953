import {type ConversationIDKey, keyToConversationID} from '@/constants/chat/ids'
import {localUserEmojisRpcPromise} from '@/constants/protocol/chat1'

/** Those of the team to whose #general this leads. */
export const readEmojis = async (general: ConversationIDKey) => {
  const {emojis} = await localUserEmojisRpcPromise({
    convID: keyToConversationID(general),
    opts: {getAliases: true, getCreationInfo: true, onlyInTeam: true},
  })
  return emojis?.emojis?.flatMap(group => group.emojis ?? []) ?? []
}

const readAliases = async (general: ConversationIDKey) => (await readEmojis(general)).map(({alias}) => alias)

/** To be asked for before something is added: what it returns finds the aliases that are new since. */
export const watchAliases = async (general: ConversationIDKey) => {
  const before = new Set(await readAliases(general))
  return async () => (await readAliases(general)).filter(alias => !before.has(alias))
}
