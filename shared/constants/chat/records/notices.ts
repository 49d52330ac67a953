import type {GitRefMetadata, RetentionPolicy} from '@/constants/protocol/calls/chat-records'
import {ConversationMembersType} from '@/constants/protocol/chat1/enums'
import {GitPushType} from '@/constants/protocol/zarnith1/enums'
import type {TeamRoleType} from '@/constants/teams/roles'
import type {HiddenString} from '@/util/hidden-string'
import {emptyList} from '../empty'
import type {MessageID} from '../ids'
import {
  common,
  type MessageCommon,
  type MessageSender,
  maker,
  noReactions,
  noText,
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
  newDescription: noText,
  type: 'setDescription',
  ...noticeWithReactions,
})

export interface MessageSetChannelname extends NoticeWithReactions {
  newChannelname: string
  type: 'setChannelname'
}

export const makeMessageSetChannelname = maker<MessageSetChannelname>({
  newChannelname: '',
  type: 'setChannelname',
  ...noticeWithReactions,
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
  joiners: emptyList,
  leavers: emptyList,
  type: 'systemJoined',
  ...notice,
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
  addee: '',
  adder: '',
  bulkAdds: emptyList,
  role: 'none',
  team: '',
  type: 'systemAddedToTeam',
  ...noticeWithReactions,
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
  adder: '',
  invitee: '',
  inviter: '',
  inviteType: 'none',
  role: 'none',
  team: '',
  type: 'systemInviteAccepted',
  ...noticeWithReactions,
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
  assertionService: null,
  assertionUsername: '',
  prover: '',
  type: 'systemSBSResolved',
  ...noticeWithReactions,
})

/** The team got channels. */
export interface MessageSystemSimpleToComplex extends NoticeWithReactions {
  team: string
  type: 'systemSimpleToComplex'
}

export const makeMessageSystemSimpleToComplex = maker<MessageSystemSimpleToComplex>({
  team: '',
  type: 'systemSimpleToComplex',
  ...noticeWithReactions,
})

export interface MessageSystemText extends NoticeWithReactions {
  text: HiddenString
  type: 'systemText'
}

export const makeMessageSystemText = maker<MessageSystemText>({
  text: noText,
  type: 'systemText',
  ...noticeWithReactions,
})

export interface MessageSystemCreateTeam extends NoticeWithReactions {
  creator: string
  team: string
  type: 'systemCreateTeam'
}

export const makeMessageSystemCreateTeam = maker<MessageSystemCreateTeam>({
  creator: '',
  team: '',
  type: 'systemCreateTeam',
  ...noticeWithReactions,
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
  pusher: '',
  pushType: GitPushType.default,
  refs: emptyList,
  repo: '',
  repoID: '',
  team: '',
  type: 'systemGitPush',
  ...noticeWithReactions,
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
  isInherit: false,
  isTeam: false,
  membersType: ConversationMembersType.znfs,
  policy: null,
  type: 'systemChangeRetention',
  user: '',
  you: '',
  ...noticeWithReactions,
})

export interface MessageSystemUsersAddedToConversation extends NoticeWithReactions {
  type: 'systemUsersAddedToConversation'
  usernames: string[]
}

export const makeMessageSystemUsersAddedToConversation = maker<MessageSystemUsersAddedToConversation>({
  type: 'systemUsersAddedToConversation',
  usernames: emptyList,
  ...noticeWithReactions,
})

export interface MessageSystemChangeAvatar extends NoticeWithReactions {
  team: string
  type: 'systemChangeAvatar'
  user: string
}

export const makeMessageSystemChangeAvatar = maker<MessageSystemChangeAvatar>({
  team: '',
  type: 'systemChangeAvatar',
  user: '',
  ...noticeWithReactions,
})

export interface MessageSystemNewChannel extends NoticeWithReactions {
  /** The whole notice, as the service decorates it. */
  text: string
  type: 'systemNewChannel'
}

export const makeMessageSystemNewChannel = maker<MessageSystemNewChannel>({
  text: '',
  type: 'systemNewChannel',
  ...noticeWithReactions,
})
