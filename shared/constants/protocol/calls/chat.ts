import type {ConversationBuiltinCommandTyp, MessageType, UIWatchPositionPerm} from '../chat1'
import type {Call, Incoming} from '../wire'
import type {ConversationCommand} from './chat-records/commands'

export interface ChatCalls {
  'chat.1.local.ConfigureFileAttachmentDownloadLocal': Call<{
    cacheDirOverride: string
    downloadDirOverride: string
  }>
  'chat.1.local.getStaticConfig': Call<
    undefined,
    {
      builtinCommands?: Array<{
        typ: ConversationBuiltinCommandTyp
        commands?: ConversationCommand[]
      }>
      deletableByDeleteHistory?: MessageType[]
    }
  >
}

export interface ChatIncoming {
  /** The answer is 0, and the positions follow as calls of the client. */
  'chat.1.chatUi.chatWatchPosition': Incoming<{convID: Uint8Array; perm: UIWatchPositionPerm}, number>
}
