/*
 * Translates notices from the service about conversations into actions for the store. Where a
 * notice brings the whole conversation, it is converted and filed directly. Where it brings ids,
 * the conversations are requested anew. Notices that lack what they should carry are logged and
 * change nothing, and one notice opens the channel management screen instead of touching
 * conversations.
 */
import {
  createMetaRequestTrusted,
  createMetasReceived,
  createSaveMinWriterRole,
  createUpdateConvRetentionPolicy,
  createUpdateTeamRetentionPolicy,
} from '@/constants/actions/chat'
import {createManageChatChannels} from '@/constants/actions/teams'
import {inboxUIItemToConversationMeta} from '@/constants/chat'
import {conversationIDToKey} from '@/constants/chat/ids'
import {noTeamID} from '@/constants/teams/ids'
import {teamRoleByEnum} from '@/constants/teams/roles'
import logger from '@/engine/logger'
import {listenAction} from '@/util/listener'

/** What the service tells of conversations, apart from what happens in them. */
export const initConversationNotices = () => {
  listenAction('engine-gen:chat1NotifyChatChatConvUpdate', (state, {payload: {params}}) => {
    // A notice without a conversation, or with one that can't be converted, gives no action.
    const meta = params.conv && inboxUIItemToConversationMeta(state, params.conv)
    return meta && createMetasReceived({metas: [meta]})
  })
  // The items here carry ids that already serve as keys, unlike the binary id of the next notice,
  // which has to be converted first. A null list becomes a request for no conversations.
  listenAction('engine-gen:chat1NotifyChatChatSubteamRename', (_state, {payload: {params}}) =>
    createMetaRequestTrusted({
      conversationIDKeys: (params.convs ?? []).map(({convID}) => convID),
      force: true,
      reason: 'subTeamRename',
    })
  )
  listenAction('engine-gen:chat1NotifyChatChatTLFFinalize', (_state, {payload: {params}}) =>
    createMetaRequestTrusted({
      conversationIDKeys: [conversationIDToKey(params.convID)],
      reason: 'tlfFinalize',
    })
  )
  listenAction('engine-gen:chat1NotifyChatChatSetConvRetention', (state, {payload: {params}}) => {
    // Without the conversation there is no policy to read, as the notice is used for nothing but
    // its id otherwise.
    if (!params.conv) {
      logger.warn('onChatSetConvRetention: no conv given')
      return
    }
    const meta = inboxUIItemToConversationMeta(state, params.conv)
    if (meta) return createUpdateConvRetentionPolicy({meta})
    logger.warn(`onChatSetConvRetention: no meta found for ${conversationIDToKey(params.convID)}`)
  })
  listenAction('engine-gen:chat1NotifyChatChatSetTeamRetention', (state, {payload: {params}}) => {
    // Items that can't be converted are dropped one by one, so the rest of the team still gets its
    // new policy. An error is logged if none is left.
    const metas = (params.convs ?? []).flatMap(item => inboxUIItemToConversationMeta(state, item) ?? [])
    if (metas.length > 0) return createUpdateTeamRetentionPolicy({metas})
    logger.error(
      'got NotifyChat.ChatSetTeamRetention with no attached InboxUIItems. The local version may be out of date'
    )
  })
  listenAction('engine-gen:chat1NotifyChatChatSetConvSettings', (_state, {payload: {params}}) => {
    const conversationIDKey = conversationIDToKey(params.convID)
    // Any link of this chain may be missing. The role number then falls back to 0 and cannotWrite
    // to false.
    const {cannotWrite = false, role: roleNumber = 0} = params.conv?.convSettings?.minWriterRoleInfo ?? {}
    const role = teamRoleByEnum[roleNumber]
    logger.info(
      `got new minWriterRole ${role ?? ''} for convID ${conversationIDKey}, cannotWrite ${cannotWrite ? 1 : 0}`
    )
    // Nothing is saved for a number outside the role table or for the role none, so the minimum
    // role stored before stays in force.
    if (role && role !== 'none') return createSaveMinWriterRole({cannotWrite, conversationIDKey, role})
    logger.warn(
      `got NotifyChat.ChatSetConvSettings with no valid minWriterRole for convID ${conversationIDKey}. The local version may be out of date.`
    )
  })
  listenAction('engine-gen:chat1ChatUiChatShowManageChannels', ({teams}, {payload: {params}}) =>
    createManageChatChannels({teamID: teams.teamNameToID.get(params.teamname) ?? noTeamID})
  )
}
