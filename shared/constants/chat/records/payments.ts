import type {EnumName} from '@/constants/protocol/protocol-enum'
import type {BalanceDelta, PaymentStatus} from '@/constants/protocol/stellar1/enums'
import {type AssetDescription, emptyAssetDescription} from '@/constants/wallets/assets'
import {type AccountID, noAccountID, noPaymentID, type PaymentID} from '@/constants/wallets/ids'
import type {HiddenString} from '@/util/hidden-string'
import {noText} from '@/util/hidden-string'
import {
  common,
  type MessageCommon,
  type MessageSender,
  maker,
  noReactions,
  type Reactions,
  sender,
} from './common'

export interface ChatPaymentInfo {
  accountID: AccountID
  amountDescription: string
  delta: EnumName<typeof BalanceDelta>
  fromUsername: string
  issuerDescription: string
  note: HiddenString
  paymentID: PaymentID
  showCancel: boolean
  sourceAmount: string
  sourceAsset: AssetDescription
  status: EnumName<typeof PaymentStatus>
  statusDescription: string
  statusDetail: string
  toUsername: string
  type: 'paymentInfo'
  worth: string
  worthAtSendTime: string
}

export const makeChatPaymentInfo = maker<ChatPaymentInfo>({
  accountID: noAccountID,
  amountDescription: '',
  delta: 'none',
  fromUsername: '',
  issuerDescription: '',
  note: noText,
  paymentID: noPaymentID,
  showCancel: false,
  sourceAmount: '',
  sourceAsset: emptyAssetDescription,
  status: 'none',
  statusDescription: '',
  statusDetail: '',
  toUsername: '',
  type: 'paymentInfo',
  worth: '',
  worthAtSendTime: '',
})

export interface ChatRequestInfo {
  amount: string
  amountDescription: string
  asset: 'native' | 'currency' | AssetDescription
  canceled: boolean
  currencyCode: string
  done: boolean
  type: 'requestInfo'
  worthAtRequestTime: string
}

export const makeChatRequestInfo = maker<ChatRequestInfo>({
  amount: '',
  amountDescription: '',
  asset: 'native',
  canceled: false,
  currencyCode: '',
  done: false,
  type: 'requestInfo',
  worthAtRequestTime: '',
})

export interface MessageSendPayment extends MessageCommon, MessageSender {
  paymentInfo: ChatPaymentInfo | null
  reactions: Reactions
  type: 'sendPayment'
}

export const makeMessageSendPayment = maker<MessageSendPayment>({
  ...common,
  ...sender,
  ...noReactions,
  paymentInfo: null,
  type: 'sendPayment',
})

export interface MessageRequestPayment extends MessageCommon, MessageSender {
  note: HiddenString
  reactions: Reactions
  requestID: string
  requestInfo: ChatRequestInfo | null
  type: 'requestPayment'
}

export const makeMessageRequestPayment = maker<MessageRequestPayment>({
  ...common,
  ...sender,
  ...noReactions,
  note: noText,
  requestID: '',
  requestInfo: null,
  type: 'requestPayment',
})
