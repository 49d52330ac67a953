/*
 * Maps each kind of message that the service knows to the kinds that the chat shows for it.
 */
import {MessageType as ServiceType} from '@/constants/protocol/chat1'
import type {MessageType} from './records/message'

/**
 * The relation isn't one to one: both attachment kinds lead to 'attachment', while a system
 * message can become any of a whole list. Kinds without an entry give an empty list, so callers
 * need no check for undefined.
 */
const types: {readonly [Type in ServiceType]?: ReadonlyArray<MessageType>} = {
  [ServiceType.attachment]: ['attachment'],
  [ServiceType.attachmentuploaded]: ['attachment'],
  [ServiceType.headline]: ['setDescription'],
  [ServiceType.join]: ['systemJoined'],
  [ServiceType.leave]: ['systemLeft'],
  [ServiceType.metadata]: ['setChannelname'],
  [ServiceType.pin]: ['pin'],
  [ServiceType.requestpayment]: ['requestPayment'],
  [ServiceType.sendpayment]: ['sendPayment'],
  [ServiceType.system]: [
    'systemAddedToTeam',
    'systemChangeRetention',
    'systemCreateTeam',
    'systemGitPush',
    'systemInviteAccepted',
    'systemSBSResolved',
    'systemSimpleToComplex',
    'systemText',
    'systemUsersAddedToConversation',
    'systemChangeAvatar',
    'systemNewChannel',
  ],
  [ServiceType.text]: ['text'],
}

/** What a message of the service can become here; many a kind becomes no message of its own. */
export const serviceMessageTypeToMessageTypes = (type: ServiceType) => types[type] ?? []
