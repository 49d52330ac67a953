import type {ConversationMembersType} from '../chat1/enums'
import type {Call} from '../wire'

export interface PushCalls {
  /** Hands over the message that came with a notification. The conversation's id is text here. */
  'chat.1.local.unboxMobilePushNotification': Call<{
    convID: string
    membersType: ConversationMembersType
    payload: string
    shouldAck: boolean
  }>
}
