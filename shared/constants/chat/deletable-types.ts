import type {RootState} from '@/reducers'
import type {MessageType} from './records/message'

/** What a deletion of history can remove, until the service says which types it does. */
const allMessageTypes: ReadonlySet<MessageType> = new Set<MessageType>([
  'attachment',
  'deleted',
  'requestPayment',
  'sendPayment',
  'setChannelname',
  'setDescription',
  'systemAddedToTeam',
  'systemChangeRetention',
  'systemGitPush',
  'systemInviteAccepted',
  'systemJoined',
  'systemLeft',
  'systemSBSResolved',
  'systemSimpleToComplex',
  'systemChangeAvatar',
  'systemNewChannel',
  'systemText',
  'systemUsersAddedToConversation',
  'text',
  'placeholder',
])

export const getDeletableByDeleteHistory = (state: RootState) =>
  state.chat2.staticConfig?.deletableByDeleteHistory ?? allMessageTypes
