/*
 * Changes a conversation's settings, for everybody in it or for the caller's own view alone. The
 * handlers find it through `conversationOf`, which refuses outsiders, then make their checks,
 * write to the shared state and tell the clients. Changes of headline, channel name and retention
 * also leave a message in the thread. Nothing is rolled back, so a check that can refuse has to
 * come before the write.
 */
import type {RetentionPolicy} from '@/constants/protocol/calls/chat-records'
import {
  ChatActivityType,
  ConversationMembersType,
  ConversationStatus,
  MessageSystemType,
  MessageType,
  RetentionPolicyType,
} from '@/constants/protocol/chat1/enums'
import {TeamRole} from '@/constants/protocol/zarnith1/enums'
import {refusal} from '../error'
import type {Handlers} from '../handlers'
import {isAtLeast, type Team} from '../teams/state'
import type {World} from '../world'
import {post, report, reportConversation} from './activity'
import {mustBeNameable} from './conversations'
import {notificationsOf} from './inbox-items'
import {endLostSharings} from './places'
import {type Conversation, conversationOf, isBlocked, setStatus, viewOf} from './state'

/**
 * A conversation without a team has no admins, so there everybody who takes part passes.
 */
const mustBeAdmin = (team: Team | undefined, username: string) => {
  if (team && !isAtLeast(team, username, TeamRole.admin))
    throw refusal('scgeneric', 'Only the team’s admins can change that.')
}

/**
 * Serves both the blocking and the nonblocking call. `conversationOf` also admits team members who
 * haven't joined the channel, so it is the role that decides here.
 */
const describe = (world: World, conversationID: Uint8Array, headline: string, me: string) => {
  const conversation = conversationOf(world, conversationID, me)
  if (conversation.team && !isAtLeast(conversation.team, me, TeamRole.writer))
    throw refusal('scteamreaderror', 'Readers can’t change the channels.')
  conversation.headline = headline
  post(world, conversation, me, {headline: {headline}, messageType: MessageType.headline})
}

/**
 * Only posts the notice; the caller has to store the policy itself. `isTeam` tells whether the
 * policy was set for the whole team or for this conversation.
 */
export const announceRetention = (
  world: World,
  conversation: Conversation,
  {isTeam, policy, user}: {isTeam: boolean; policy: RetentionPolicy; user: string}
) =>
  post(world, conversation, user, {
    messageType: MessageType.system,
    system: {
      changeretention: {
        isInherit: policy.typ === RetentionPolicyType.inherit,
        isTeam,
        membersType: conversation.team ? ConversationMembersType.team : ConversationMembersType.impteamnative,
        policy,
        user,
      },
      systemType: MessageSystemType.changeretention,
    },
  })

export const settings: Handlers = {
  'chat.1.local.postHeadline': ({conversationID, headline}, world, {me}) =>
    describe(world, conversationID, headline, me),
  'chat.1.local.postHeadlineNonblock': ({conversationID, headline}, world, {me}) =>
    describe(world, conversationID, headline, me),
  'chat.1.local.postMetadata': ({channelName, conversationID}, world, {me}) => {
    const conversation = conversationOf(world, conversationID, me)
    const {channel, team} = conversation
    // Conversations between people have no channel name to change, and `general` is fixed in each
    // team.
    if (!team || channel === 'general') throw refusal('scgeneric', 'This one keeps its name.')
    // Its result isn't used, so it can stop the renaming only by throwing, before the name is
    // written.
    mustBeNameable(team, channelName, me)
    conversation.channel = channelName
    const metadata = {conversationTitle: channelName}
    post(world, conversation, me, {messageType: MessageType.metadata, metadata})
  },
  'chat.1.local.setAppNotificationSettingsLocal': ({channelWide, convID, settings: wanted}, world, {me}) => {
    const conversation = conversationOf(world, convID, me)
    const before = notificationsOf(conversation, me).settings
    const after: Record<string, Record<string, boolean>> = {}
    // Several entries may concern one device type, so each builds on what the earlier ones left in
    // `after`. With x and y both on, turning off x and then y gives x off, y on, and then both
    // off; from `before` alone, the second step would turn x on again.
    for (const {deviceType, enabled, kind} of wanted)
      after[deviceType] = {...before?.[deviceType], ...after[deviceType], [kind]: enabled}
    // Device types that the request doesn't mention keep their settings, while `channelWide` is
    // replaced each time.
    const notifications = {channelWide, settings: {...before, ...after}}
    viewOf(conversation, me).notifications = notifications
    report(world, conversation, ({convID: id}) => ({
      activityType: ChatActivityType.setAppNotificationSettings,
      setAppNotificationSettings: {convID: id, settings: notifications},
    }))
  },
  'chat.1.local.SetConversationStatusLocal': ({conversationID, status}, world, {me}) => {
    const conversation = conversationOf(world, conversationID, me)
    // A block is held in the status itself, so muting would overwrite it and thereby lift it.
    if (status === ConversationStatus.muted && isBlocked(conversation, me))
      throw refusal('scgeneric', 'You have blocked this conversation.')
    setStatus(viewOf(conversation, me), status)
    endLostSharings(world)
    report(world, conversation, place => ({activityType: ChatActivityType.setStatus, setStatus: place}))
  },
  'chat.1.local.setConvMinWriterRoleLocal': ({convID, role}, world, {me}) => {
    const conversation = conversationOf(world, convID, me)
    mustBeAdmin(conversation.team, me)
    conversation.minWriterRole = role
    reportConversation(world, conversation, conv =>
      world.push('chat.1.NotifyChat.chatSetConvSettings', {conv, convID})
    )
  },
  'chat.1.local.setConvRetentionLocal': ({convID, policy}, world, {me}) => {
    const conversation = conversationOf(world, convID, me)
    mustBeAdmin(conversation.team, me)
    conversation.retention = policy
    reportConversation(world, conversation, conv =>
      world.push('chat.1.NotifyChat.chatSetConvRetention', {conv, convID})
    )
    // The policy belongs to this conversation alone, even when it is a team's channel, hence
    // `isTeam` is false.
    announceRetention(world, conversation, {isTeam: false, policy, user: me})
  },
}
