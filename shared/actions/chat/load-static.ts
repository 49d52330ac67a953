/*
 * On a daemon handshake, asks the service for its static chat configuration and puts it into the
 * store. Once the store holds one, later handshakes return early. Reading and dispatching both run
 * inside the callback given to holdHandshake, which gets the handshake's version along with it.
 */
import {holdHandshake} from '@/actions/config/hold-handshake'
import {createStaticConfigLoaded} from '@/constants/actions/chat'
import {serviceMessageTypeToMessageTypes} from '@/constants/chat/service-types'
import type {StaticConfig} from '@/constants/chat/state'
import {ConversationBuiltinCommandTyp, localGetStaticConfigRpcPromise} from '@/constants/protocol/chat1'
import {listenAction} from '@/util/listener'

const readStaticConfig = async (): Promise<StaticConfig> => {
  const {builtinCommands, deletableByDeleteHistory} = await localGetStaticConfigRpcPromise()
  // Only a missing list is refused. An empty one is truthy, so it passes and gives an empty set
  // below.
  if (!deletableByDeleteHistory) {
    throw new Error('chat.loadStaticConfig: got no deletableByDeleteHistory in static config')
  }
  // If two groups share a type, the last one counts. Without groups, without a match or without
  // commands in it, the result is an empty list, so that each key below holds an array.
  const commandsOf = (typ: ConversationBuiltinCommandTyp) =>
    builtinCommands?.findLast(group => group.typ === typ)?.commands ?? []
  return {
    builtinCommands: {
      [ConversationBuiltinCommandTyp.adhoc]: commandsOf(ConversationBuiltinCommandTyp.adhoc),
      [ConversationBuiltinCommandTyp.bigteam]: commandsOf(ConversationBuiltinCommandTyp.bigteam),
      [ConversationBuiltinCommandTyp.bigteamgeneral]: commandsOf(
        ConversationBuiltinCommandTyp.bigteamgeneral
      ),
      [ConversationBuiltinCommandTyp.none]: commandsOf(ConversationBuiltinCommandTyp.none),
      [ConversationBuiltinCommandTyp.smallteam]: commandsOf(ConversationBuiltinCommandTyp.smallteam),
    },
    deletableByDeleteHistory: new Set(deletableByDeleteHistory.flatMap(serviceMessageTypeToMessageTypes)),
  }
}

/**
 * What the service tells once a run. The start waits for it, but goes on without: only the list of "/" commands is
 * missing then, until the next connection.
 */
export const initStaticConfig = () => {
  listenAction('config:daemonHandshake', async ({chat2}, {payload: {version}}, api) => {
    if (chat2.staticConfig) return
    await holdHandshake(api, {name: 'chat.loadStatic', version}, async () => {
      // The read is awaited while the action is being built, so a failed read dispatches nothing
      // and staticConfig stays unset for the next handshake to try again.
      api.dispatch(createStaticConfigLoaded({staticConfig: await readStaticConfig()}))
    })
  })
}
