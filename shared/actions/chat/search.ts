/*
 * Runs a search on the service for callers that collect the hits themselves. Hits reach them
 * through the handlers in incomingCallMap while the call is running, and the promise tells only
 * how it ended. Failures are returned and not thrown.
 */
import {localSearchInboxRpcListener, ReIndexingMode} from '@/constants/protocol/chat1'
import type {Calls} from '@/constants/protocol/wire'
import {StatusCode, TLFIdentifyBehavior} from '@/constants/protocol/zarnith1'
import {convertToError, RPCError} from '@/engine/errors'
import logger from '@/engine/logger'
import type {IncomingCallMap} from '@/engine/types'
import type {HiddenString} from '@/util/hidden-string'
import type {ListenerApi} from '@/util/listener'

type Options = Calls['chat.1.local.searchInbox']['params']['opts']

const defaults: Options = {
  afterContext: 0,
  beforeContext: 0,
  isRegex: false,
  matchMentions: false,
  maxBots: 0,
  maxConvsHit: 0,
  maxConvsSearched: 0,
  maxHits: 0,
  maxMessages: -1,
  maxNameConvs: 0,
  maxTeams: 0,
  reindexMode: ReIndexingMode.postsearchSync,
  sentAfter: 0,
  sentBefore: 0,
  sentBy: '',
  sentTo: '',
  skipBotCache: false,
}

/** Searches one conversation, or all. Answers with what went wrong; the user may have ended it, too. */
export const search = async (
  api: ListenerApi,
  query: HiddenString,
  options: Partial<Options>,
  incomingCallMap: IncomingCallMap
) => {
  // The caller's options are spread last, so one that is passed as undefined would displace its
  // default.
  const params = {
    identifyBehavior: TLFIdentifyBehavior.chatGui,
    namesOnly: false,
    opts: {...defaults, ...options},
    query: query.stringValue(),
  }
  try {
    await localSearchInboxRpcListener({incomingCallMap, params}, api)
  } catch (error) {
    // A canceled search is neither logged nor reported; the caller gets undefined, just as after
    // one that ran to its end.
    if (error instanceof RPCError && error.code === StatusCode.sccanceled) return
    logger.error('search failed:', error)
    return convertToError(error)
  }
}
