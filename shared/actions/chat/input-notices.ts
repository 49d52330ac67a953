/*
 * Passes the service's remarks on what is being typed to the store, one action for each call. The
 * listeners keep no state and don't depend on each other; they rename fields, such as convID to
 * conversationIDKey, and replace missing values so that reducers get one shape.
 */
import {
  createGiphyGotSearchResult,
  createGiphyToggleWindow,
  createSetCommandMarkdown,
  createSetCommandStatusInfo,
  createSetMaybeMentionInfo,
  createUpdateCoinFlipStatus,
} from '@/constants/actions/chat'
import {getTeamMentionName} from '@/constants/chat'
import {listenAction} from '@/util/listener'

/** What the service finds out about a text that is being written. */
export const initInputNotices = () => {
  listenAction('engine-gen:chat1ChatUiChatGiphySearchResults', (_state, {payload: {params}}) =>
    createGiphyGotSearchResult({conversationIDKey: params.convID, results: params.results})
  )
  listenAction('engine-gen:chat1ChatUiChatGiphyToggleResultWindow', (_state, {payload: {params}}) => {
    const {clearInput, convID: conversationIDKey, show} = params
    return createGiphyToggleWindow({clearInput, conversationIDKey, show})
  })
  // The service may send null instead of a list; the store gets an empty one.
  listenAction('engine-gen:chat1ChatUiChatCoinFlipStatus', (_state, {payload: {params}}) =>
    createUpdateCoinFlipStatus({statuses: params.statuses ?? []})
  )
  // With || an empty string becomes null as well, so both mean that there is no markdown to show.
  listenAction('engine-gen:chat1ChatUiChatCommandMarkdown', (_state, {payload: {params}}) =>
    createSetCommandMarkdown({conversationIDKey: params.convID, md: params.md || null})
  )
  listenAction('engine-gen:chat1ChatUiChatCommandStatus', (_state, {payload: {params}}) => {
    const {actions, convID: conversationIDKey, displayText, typ: displayType} = params
    return createSetCommandStatusInfo({
      conversationIDKey,
      info: {actions: actions ?? [], displayText, displayType},
    })
  })
  // Team and channel are joined into one name, the key under which the info is stored.
  listenAction('engine-gen:chat1ChatUiChatMaybeMentionUpdate', (_state, {payload: {params}}) =>
    createSetMaybeMentionInfo({info: params.info, name: getTeamMentionName(params.teamName, params.channel)})
  )
}
