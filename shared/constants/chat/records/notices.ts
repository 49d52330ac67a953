import type {GitRefMetadata, RetentionPolicy} from '@/constants/protocol/calls/chat-records'
import {ConversationMembersType} from '@/constants/protocol/chat1/enums'
import {GitPushType} from '@/constants/protocol/zarnith1/enums'
import type {TeamRoleType} from '@/constants/teams/roles'
import type {HiddenString} from '@/util/hidden-string'
import {noText} from '@/util/hidden-string'
import {emptyList} from '../empty'
import type {MessageID} from '../ids'
import {
  common,
  type MessageCommon,
  type MessageSender,
  maker,
  noReactions,
  type Reactions,
  sender,
} from './common'

/** A line in the thread that tells what happened; nobody can edit it. */
interface Notice extends MessageCommon, MessageSender {
  isEditable: false
}

interface NoticeWithReactions extends Notice {
  reactions: Reactions
}

const notice: Notice = {...common, ...sender, isEditable: false}
const noticeWithReactions: NoticeWithReactions = {...notice, ...noReactions}

export interface MessageSetDescription extends NoticeWithReactions {
  newDescription: HiddenString
  type: 'setDescription'
}

export const makeMessageSetDescription = maker<MessageSetDescription>({
  ...noticeWithReactions,
  newDescription: noText,
  type: 'setDescription',
})

export interface MessageSetChannelname extends NoticeWithReactions {
  newChannelname: string
  type: 'setChannelname'
}

export const makeMessageSetChannelname = maker<MessageSetChannelname>({
  ...noticeWithReactions,
  newChannelname: '',
  type: 'setChannelname',
})

export interface MessagePin extends NoticeWithReactions {
  pinnedMessageID: MessageID
  type: 'pin'
}

export const makeMessagePin = maker<MessagePin>({...noticeWithReactions, pinnedMessageID: 0, type: 'pin'})

export interface MessageSystemJoined extends Notice {
  joiners: string[]
  leavers: string[]
  reactions?: Reactions
  type: 'systemJoined'
}

export const makeMessageSystemJoined = maker<MessageSystemJoined>({
  ...notice,
  joiners: emptyList,
  leavers: emptyList,
  type: 'systemJoined',
})

export interface MessageSystemLeft extends Notice {
  reactions?: Reactions
  type: 'systemLeft'
}

export const makeMessageSystemLeft = maker<MessageSystemLeft>({...notice, type: 'systemLeft'})

export interface MessageSystemAddedToTeam extends NoticeWithReactions {
  addee: string
  adder: string
  bulkAdds: string[]
  /** Absent for a role that this client doesn't know. */
  role?: TeamRoleType
  team: string
  type: 'systemAddedToTeam'
}

export const makeMessageSystemAddedToTeam = maker<MessageSystemAddedToTeam>({
  ...noticeWithReactions,
  addee: '',
  adder: '',
  bulkAdds: emptyList,
  role: 'none',
  team: '',
  type: 'systemAddedToTeam',
})

export interface MessageSystemInviteAccepted extends NoticeWithReactions {
  adder: string
  inviteType: 'none' | 'unknown' | 'zarnith' | 'email' | 'sbs' | 'text'
  invitee: string
  inviter: string
  role: TeamRoleType
  team: string
  type: 'systemInviteAccepted'
}

export const makeMessageSystemInviteAccepted = maker<MessageSystemInviteAccepted>({
  ...noticeWithReactions,
  adder: '',
  invitee: '',
  inviter: '',
  inviteType: 'none',
  role: 'none',
  team: '',
  type: 'systemInviteAccepted',
  author: '[Zarnith]',
})

/** Someone proved the outside account that the conversation was started with. */
export interface MessageSystemSBSResolved extends NoticeWithReactions {
  assertionService?: string | null
  assertionUsername: string
  prover: string
  type: 'systemSBSResolved'
}

export const makeMessageSystemSBSResolved = maker<MessageSystemSBSResolved>({
  ...noticeWithReactions,
  assertionService: null,
  assertionUsername: '',
  prover: '',
  type: 'systemSBSResolved',
})

/** The team got channels. */
export interface MessageSystemSimpleToComplex extends NoticeWithReactions {
  team: string
  type: 'systemSimpleToComplex'
}

export const makeMessageSystemSimpleToComplex = maker<MessageSystemSimpleToComplex>({
  ...noticeWithReactions,
  team: '',
  type: 'systemSimpleToComplex',
})

export interface MessageSystemText extends NoticeWithReactions {
  text: HiddenString
  type: 'systemText'
}

export const makeMessageSystemText = maker<MessageSystemText>({
  ...noticeWithReactions,
  text: noText,
  type: 'systemText',
})

export interface MessageSystemCreateTeam extends NoticeWithReactions {
  creator: string
  team: string
  type: 'systemCreateTeam'
}

export const makeMessageSystemCreateTeam = maker<MessageSystemCreateTeam>({
  ...noticeWithReactions,
  creator: '',
  team: '',
  type: 'systemCreateTeam',
})

export interface MessageSystemGitPush extends NoticeWithReactions {
  pusher: string
  pushType: GitPushType
  refs: GitRefMetadata[]
  repo: string
  repoID: string
  team: string
  type: 'systemGitPush'
}

export const makeMessageSystemGitPush = maker<MessageSystemGitPush>({
  ...noticeWithReactions,
  pusher: '',
  pushType: GitPushType.default,
  refs: emptyList,
  repo: '',
  repoID: '',
  team: '',
  type: 'systemGitPush',
})

export interface MessageSystemChangeRetention extends NoticeWithReactions {
  isInherit: boolean
  isTeam: boolean
  membersType: ConversationMembersType
  policy: RetentionPolicy | null
  type: 'systemChangeRetention'
  user: string
  you: string
}

export const makeMessageSystemChangeRetention = maker<MessageSystemChangeRetention>({
  ...noticeWithReactions,
  isInherit: false,
  isTeam: false,
  membersType: ConversationMembersType.znfs,
  policy: null,
  type: 'systemChangeRetention',
  user: '',
  you: '',
})

export interface MessageSystemUsersAddedToConversation extends NoticeWithReactions {
  type: 'systemUsersAddedToConversation'
  usernames: string[]
}

export const makeMessageSystemUsersAddedToConversation = maker<MessageSystemUsersAddedToConversation>({
  ...noticeWithReactions,
  type: 'systemUsersAddedToConversation',
  usernames: emptyList,
})

export interface MessageSystemChangeAvatar extends NoticeWithReactions {
  team: string
  type: 'systemChangeAvatar'
  user: string
}

export const makeMessageSystemChangeAvatar = maker<MessageSystemChangeAvatar>({
  ...noticeWithReactions,
  team: '',
  type: 'systemChangeAvatar',
  user: '',
})

export interface MessageSystemNewChannel extends NoticeWithReactions {
  /** The whole notice, as the service decorates it. */
  text: string
  type: 'systemNewChannel'
}

export const makeMessageSystemNewChannel = maker<MessageSystemNewChannel>({
  ...noticeWithReactions,
  text: '',
  type: 'systemNewChannel',
})
