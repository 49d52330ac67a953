/*
 * Types the calls that find, create, join, leave and configure conversations, and those that
 * change who is in them. Each entry gives the parameters first and then the result, if there is
 * one. Finding or creating a conversation gives an `InboxUIItem` to show, and creating one also
 * gives its id as bytes at `conv.info.id`, the form that the other calls here take as `convID`.
 */
import type {ConversationIDKey} from '@/constants/chat/ids'
import type {TeamID} from '@/constants/teams/ids'
import type {
  ConversationMembersType,
  ConversationStatus,
  LastActiveStatus,
  NotificationKind,
  TopicType,
} from '../chat1'
import type {Call} from '../wire'
import type {DeviceType, TeamRole, TLFIdentifyBehavior, TLFVisibility} from '../zarnith1'
import type {InboxUIItem, List, RetentionPolicy} from './chat-records'

export interface ChatConversationsCalls {
  'chat.1.local.addTeamMemberAfterReset': Call<{convID: Uint8Array; username: string}>
  'chat.1.local.bulkAddToManyConvs': Call<{conversations: Uint8Array[]; usernames: string[]}>
  'chat.1.local.getRecentJoinsLocal': Call<{convID: Uint8Array}, number>
  'chat.1.local.removeFromConversationLocal': Call<{convID: Uint8Array; usernames: string[]}>
  'chat.1.local.bulkAddToConv': Call<{convID: Uint8Array; usernames: string[]}>
  'chat.1.local.deleteConversationLocal': Call<{
    channelName: string
    /**
     * Has no default, so each caller has to state it.
     */
    confirmed: boolean
    convID: Uint8Array
  }>
  'chat.1.local.findConversationsLocal': Call<
    {
      identifyBehavior: TLFIdentifyBehavior
      membersType: ConversationMembersType
      oneChatPerTLF: boolean
      tlfName: string
      /**
       * Required here, while `newConversationLocal` lets it be left out or null.
       */
      topicName: string
      topicType: TopicType
      visibility: TLFVisibility
    },
    {uiConversations?: List<InboxUIItem>}
  >
  'chat.1.local.findGeneralConvFromTeamID': Call<{teamID: TeamID}, InboxUIItem>
  /** Times in milliseconds since the epoch, by team. */
  'chat.1.local.getLastActiveAtMultiLocal': Call<
    {teamIDs: TeamID[]; username: string},
    {[teamID: TeamID]: number}
  >
  'chat.1.local.getLastActiveForTeams': Call<
    undefined,
    {
      /**
       * Holds a status for each conversation, not a time as `getLastActiveAtMultiLocal` does for
       * teams. Either map may be missing or null.
       */
      channels?: {[convID: ConversationIDKey]: LastActiveStatus} | null
      teams?: {[teamID: TeamID]: LastActiveStatus} | null
    }
  >
  'chat.1.local.getMutualTeamsLocal': Call<{usernames: string[]}, {teamIDs?: List<TeamID>}>
  'chat.1.local.getTLFConversationsLocal': Call<
    {membersType: ConversationMembersType; tlfName: string; topicType: TopicType},
    {convs?: List<InboxUIItem>}
  >
  'chat.1.local.joinConversationByIDLocal': Call<{convID: Uint8Array}>
  'chat.1.local.leaveConversationLocal': Call<{convID: Uint8Array}>
  /** Gives the one that is there for the same people or channel name, if there is one. */
  'chat.1.local.newConversationLocal': Call<
    {
      identifyBehavior: TLFIdentifyBehavior
      membersType: ConversationMembersType
      tlfName: string
      tlfVisibility: TLFVisibility
      topicName?: string | null
      topicType: TopicType
    },
    {conv: {info: {id: Uint8Array}}; uiConv: InboxUIItem}
  >
  'chat.1.local.previewConversationByIDLocal': Call<{convID: Uint8Array}, {conv: InboxUIItem}>
  'chat.1.local.refreshParticipants': Call<{convID: Uint8Array}>
  'chat.1.local.setAppNotificationSettingsLocal': Call<{
    channelWide: boolean
    convID: Uint8Array
    /**
     * One entry for each pair of device type and kind, so setting two kinds on two device types
     * takes four entries in a single call.
     */
    settings: Array<{deviceType: DeviceType; enabled: boolean; kind: NotificationKind}>
  }>
  'chat.1.local.SetConversationStatusLocal': Call<{
    /**
     * Spelled out here, unlike the `convID` of the neighbouring calls. The names of parameters are
     * part of the protocol, so they can't be made alike on this side alone.
     */
    conversationID: Uint8Array
    identifyBehavior: TLFIdentifyBehavior
    status: ConversationStatus
  }>
  'chat.1.local.setConvMinWriterRoleLocal': Call<{convID: Uint8Array; role: TeamRole}>
  'chat.1.local.setConvRetentionLocal': Call<{convID: Uint8Array; policy: RetentionPolicy}>
}
