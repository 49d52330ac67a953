import type {MessageID} from '@/constants/chat/ids'
import type {UnfurlMode, UnfurlPromptAction} from '../chat1'
import type {Call, Incoming} from '../wire'
import type {TLFIdentifyBehavior, TLFVisibility} from '../zarnith1'
import type {Coordinate, List, MakePreviewResult} from './chat-records'

/** What every post says of the place that it goes to. */
interface Post {
  /** The newest message that the client knew of. */
  clientPrev: MessageID
  conversationID: Uint8Array
  identifyBehavior: TLFIdentifyBehavior
  /** The service makes one where there is none. */
  outboxID?: Uint8Array | null
  tlfName: string
  tlfPublic: boolean
}

/** Of which domains links get a preview. */
export interface UnfurlSettings {
  mode: UnfurlMode
  whitelist?: List<string>
}

export type UnfurlPromptResult =
  | {actionType: typeof UnfurlPromptAction.accept; accept: string}
  | {actionType: typeof UnfurlPromptAction.onetime; onetime: string}
  | {
      actionType:
        | typeof UnfurlPromptAction.always
        | typeof UnfurlPromptAction.never
        | typeof UnfurlPromptAction.notnow
    }

/** What they change comes as chat activity. */
export interface ChatPostsCalls {
  'chat.1.local.forwardMessageNonblock': Call<{
    dstConvID: Uint8Array
    identifyBehavior: TLFIdentifyBehavior
    msgID: MessageID
    srcConvID: Uint8Array
    title: string
  }>
  'chat.1.local.CancelPost': Call<{outboxID: Uint8Array}>
  'chat.1.local.getUnfurlSettings': Call<undefined, UnfurlSettings>
  'chat.1.local.ignorePinnedMessage': Call<{convID: Uint8Array}>
  'chat.1.local.locationUpdate': Call<{coord: Coordinate}>
  'chat.1.local.pinMessage': Call<{convID: Uint8Array; msgID: MessageID}>
  'chat.1.local.postDeleteHistoryByAge': Call<
    Omit<Post, 'clientPrev' | 'outboxID'> & {
      /** In seconds; what is younger stays. */
      age: number
    }
  >
  'chat.1.local.postDeleteNonblock': Call<Post & {supersedes: MessageID}>
  'chat.1.local.postEditNonblock': Call<
    Post & {
      body: string
      /** A message that is still on its way has no id. */
      target: {messageID: MessageID; outboxID?: Uint8Array | null}
    }
  >
  'chat.1.local.postFileAttachmentLocalNonblock': Call<{
    arg: Omit<Post, 'clientPrev' | 'tlfPublic'> & {
      callerPreview?: MakePreviewResult | null
      ephemeralLifetime?: number
      filename: string
      metadata: Uint8Array
      title: string
      visibility: TLFVisibility
    }
    clientPrev: MessageID
  }>
  'chat.1.local.postHeadline': Call<Omit<Post, 'clientPrev' | 'outboxID'> & {headline: string}>
  'chat.1.local.postHeadlineNonblock': Call<Omit<Post, 'outboxID'> & {headline: string}>
  'chat.1.local.postMetadata': Call<Omit<Post, 'clientPrev' | 'outboxID'> & {channelName: string}>
  /** Takes the reaction back if it is there. */
  'chat.1.local.postReactionNonblock': Call<Post & {body: string; supersedes: MessageID}>
  'chat.1.local.postTextNonblock': Call<
    Post & {
      body: string
      /** In seconds. */
      ephemeralLifetime?: number
      replyTo?: MessageID | null
    }
  >
  'chat.1.local.resolveMaybeMention': Call<{mention: {channel: string; name: string}}>
  'chat.1.local.resolveUnfurlPrompt': Call<{
    convID: Uint8Array
    identifyBehavior: TLFIdentifyBehavior
    msgID: MessageID
    result: UnfurlPromptResult
  }>
  'chat.1.local.RetryPost': Call<{outboxID: Uint8Array}>
  'chat.1.local.saveUnfurlSettings': Call<UnfurlSettings>
  'chat.1.local.toggleMessageCollapse': Call<{collapse: boolean; convID: Uint8Array; msgID: MessageID}>
  'chat.1.local.unpinMessage': Call<{convID: Uint8Array}>
  'chat.1.local.updateTyping': Call<{conversationID: Uint8Array; typing: boolean}>
  'chat.1.local.updateUnsentText': Call<{conversationID: Uint8Array; text: string; tlfName: string}>
}

export interface ChatPostsIncoming {
  /** Whether to send the payments that a text names. */
  'chat.1.chatUi.chatStellarDataConfirm': Incoming<{summary: object}, boolean>
  'chat.1.chatUi.chatStellarDataError': Incoming<{error: {code: number; desc: string}}, boolean>
  'chat.1.chatUi.chatStellarDone': Incoming<{canceled: boolean}>
  'chat.1.chatUi.chatStellarShowConfirm': Incoming
}
