/*
 * Converts what the service tells about payments and requests in a chat into the records that
 * messages hold. Both converters return null when there is nothing definite to show, so a message
 * can exist without its payment details. Assets take the same path in both, through one helper
 * that renames their fields.
 */
import type {UIAsset, UIPaymentInfo, UIRequestInfo} from '@/constants/protocol/calls/chat-records'
import {BalanceDelta, PaymentStatus, RequestStatus} from '@/constants/protocol/stellar1/enums'
import {makeAssetDescription} from '@/constants/wallets/assets'
import {noAccountID} from '@/constants/wallets/ids'
import logger from '@/engine/logger'
import {
  type ChatPaymentInfo,
  type ChatRequestInfo,
  makeChatPaymentInfo,
  makeChatRequestInfo,
} from '../records/payments'
import {hidden} from './hidden'

const assetDescription = ({code, issuer, issuerName, verifiedDomain}: UIAsset) =>
  makeAssetDescription({
    code,
    issuerAccountID: issuer,
    issuerName,
    issuerVerifiedDomain: verifiedDomain,
  })

/** The payment of a message that has exactly one. */
export const uiPaymentInfoToChatPaymentInfo = (
  infos?: readonly UIPaymentInfo[] | null
): ChatPaymentInfo | null => {
  const info = infos?.[0]
  // A message with several payments gets null as well, since one record can't stand for all of
  // them.
  if (!info || infos.length !== 1) return null
  // The enums are indexed by number to get the name. A number without a name becomes 'none' or
  // 'unknown', so a status that this client doesn't know still gives a record.
  return makeChatPaymentInfo({
    accountID: info.accountID || noAccountID,
    amountDescription: info.amountDescription,
    delta: BalanceDelta[info.delta] ?? 'none',
    fromUsername: info.fromUsername,
    issuerDescription: info.issuerDescription,
    note: hidden(info.note),
    paymentID: info.paymentID,
    showCancel: info.showCancel,
    sourceAmount: info.sourceAmount,
    sourceAsset: assetDescription(info.sourceAsset),
    status: PaymentStatus[info.status] ?? 'unknown',
    statusDescription: info.statusDescription,
    statusDetail: info.statusDetail,
    toUsername: info.toUsername,
    worth: info.worth,
    worthAtSendTime: info.worthAtSendTime,
  })
}

const requestedAsset = ({
  asset,
  currency,
}: UIRequestInfo): Pick<ChatRequestInfo, 'asset' | 'currencyCode'> => {
  // A non-native asset wins over a currency. A native one falls through, so a native asset with
  // the currency 'USD' gives the asset 'currency' with the code 'USD', and without a currency
  // plain 'native'.
  if (asset && asset.type !== 'native') return {asset: assetDescription(asset), currencyCode: ''}
  return currency ? {asset: 'currency', currencyCode: currency} : {asset: 'native', currencyCode: ''}
}

export const uiRequestInfoToChatRequestInfo = (info?: UIRequestInfo | null): ChatRequestInfo | null => {
  if (!info) return null
  // This has to come before `requestedAsset`, which would answer 'native' for a request that names
  // neither.
  if (!info.asset && !info.currency) {
    logger.error('Received UIRequestInfo with no asset or currency code')
    return null
  }
  return makeChatRequestInfo({
    ...requestedAsset(info),
    amount: info.amount,
    amountDescription: info.amountDescription,
    canceled: info.status === RequestStatus.canceled,
    done: info.status === RequestStatus.done,
    worthAtRequestTime: info.worthAtRequestTime,
  })
}
