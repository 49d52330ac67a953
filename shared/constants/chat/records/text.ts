import type {UIMessageUnfurlInfo} from '@/constants/protocol/calls/chat-records'
import type {PaymentID} from '@/constants/wallets/ids'
import type {HiddenString} from '@/util/hidden-string'
import {noText} from '@/util/hidden-string'
import {emptyMap} from '../empty'
import {maker} from './common'
import type {Message} from './message'
import type {ChatPaymentInfo} from './payments'
import {type Written, written} from './written'

/** A text, or a coin flip when it has a `flipGameID`. */
export interface MessageText extends Written {
  flipGameID: string | null
  inlinePaymentIDs: PaymentID[] | null
  inlinePaymentSuccessful: boolean
  paymentInfo: ChatPaymentInfo | null
  replyTo: Message | null
  text: HiddenString
  type: 'text'
  /** Link previews by their URL. */
  unfurls: Map<string, UIMessageUnfurlInfo>
}

export const makeMessageText = maker<MessageText>({
  ...written,
  flipGameID: null,
  inlinePaymentIDs: null,
  inlinePaymentSuccessful: false,
  paymentInfo: null,
  replyTo: null,
  text: noText,
  type: 'text',
  unfurls: emptyMap,
})
