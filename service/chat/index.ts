import {MessageType} from '@/constants/protocol/chat1/enums'
import type {Handlers} from '../handlers'
import {builtinCommands} from './commands'

export const chat: Handlers = {
  'chat.1.local.ConfigureFileAttachmentDownloadLocal': () => {},
  'chat.1.local.getStaticConfig': () => ({
    builtinCommands: builtinCommands(),
    deletableByDeleteHistory: [
      MessageType.text,
      MessageType.attachment,
      MessageType.edit,
      MessageType.headline,
      MessageType.attachmentuploaded,
      MessageType.system,
      MessageType.reaction,
      MessageType.sendpayment,
      MessageType.requestpayment,
      MessageType.unfurl,
      MessageType.flip,
      MessageType.pin,
    ],
  }),
}
