/*
 * Finds payments written into a text, has the sender confirm them, marks them in the shown text,
 * and pushes the state of payments and requests to the client. Before sending, `confirmPayments`
 * either returns or throws, and a throw keeps the text from being sent. Later `markPayment`
 * decorates the same pattern, and `tellOfMoney` looks up how the money stands and describes it
 * from the viewer's side.
 */
import {keyToConversationID} from '@/constants/chat/ids'
import type {UIPaymentInfo} from '@/constants/protocol/calls/chat-records'
import {TextPaymentResultTyp, UITextDecorationTyp} from '@/constants/protocol/chat1/enums'
import {BalanceDelta, PaymentStatus} from '@/constants/protocol/stellar1/enums'
import {refusal} from '../error'
import type {Caller} from '../handlers'
import type {World} from '../world'
import {mark} from './decorate'
import type {Conversation, Message, Payment} from './state'

/**
 * "+5XLM@bob" gives the amount "5XLM" and the name "bob". The unit must be three capitals.
 * `matchAll` throws without the g flag, and `replace` would stop at the first match.
 */
const inText = /\+(\d+(?:\.\d+)?[A-Z]{3})@(\w+)/g

/** "+5XLM@bob" in a text pays bob, once the sender has agreed. */
export const confirmPayments = async (text: string, {ask, tell}: Caller) => {
  const payments = [...text.matchAll(inText)].map(([, amount, username]) => ({
    displayAmount: amount,
    username,
  }))
  // A text without payments goes on without a question.
  if (!payments.length) return
  tell('chat.1.chatUi.chatStellarShowConfirm', undefined)
  const isAgreed = await ask('chat.1.chatUi.chatStellarDataConfirm', {summary: {payments}})
  // Told after either answer, and before the throw, so that the client learns the outcome even
  // when the sender declines.
  tell('chat.1.chatUi.chatStellarDone', {canceled: !isAgreed})
  if (!isAgreed) throw refusal('sccanceled', 'The payment was canceled.')
}

export const markPayment = (text: string, {payment}: Message) => {
  if (!payment) return text
  // All payments in one text get the same result, with the ID of the message's one payment.
  const result = {resultTyp: TextPaymentResultTyp.sent, sent: payment.id}
  return text.replace(inText, paymentText => mark(UITextDecorationTyp.payment, {paymentText, result}))
}

const lumens = {code: '', issuer: '', issuerName: '', type: 'native', verifiedDomain: ''}
/**
 * Used in both directions: 5 dollars are shown as 40 XLM, and 16 XLM as worth $2.00 USD.
 */
const lumensInDollar = 8

const dollars = (amount: number) => `$${amount.toFixed(2)} USD`

const toPaymentInfo = (payment: Payment, from: string, viewer: string): UIPaymentInfo => {
  const {amount, id, note, status, to, unit} = payment
  // An amount in XLM is shown as it is, with its worth in dollars at the time of sending. Another
  // unit is taken as dollars and converted to XLM.
  const isNative = unit === 'XLM'
  const isClaimable = status === PaymentStatus.claimable
  return {
    amountDescription: `${isNative ? amount : amount * lumensInDollar} XLM`,
    delta:
      viewer === from ? BalanceDelta.decrease : viewer === to ? BalanceDelta.increase : BalanceDelta.none,
    fromUsername: from,
    issuerDescription: '',
    note,
    paymentID: id,
    showCancel: isClaimable && viewer === from,
    sourceAmount: '',
    sourceAsset: lumens,
    status,
    statusDescription: PaymentStatus[status] ?? '',
    statusDetail: isClaimable ? `Waiting for ${to} to set up a wallet.` : '',
    toUsername: to,
    worth: isNative ? '' : dollars(amount),
    worthAtSendTime: isNative ? dollars(amount / lumensInDollar) : '',
  }
}

/** A message only names its payment or request: how that stands is known to the wallet's servers. */
export const tellOfMoney = async (world: World, conversation: Conversation, message: Message) => {
  const {id: msgID, payment, request, sender} = message
  if (!payment && !request) return
  // Awaited before the status is read from the payment or request, so a change made to that object
  // meanwhile is included.
  await world.server('chat.1.remote.getPayment')
  const place = {convID: keyToConversationID(conversation.id), msgID}
  if (payment)
    world.push('chat.1.NotifyChat.chatPaymentInfo', {
      ...place,
      info: toPaymentInfo(payment, sender, world.username),
    })
  if (!request) return
  const {amount, status, unit} = request
  const asked =
    unit === 'XLM'
      ? {
          amountDescription: `${amount} XLM`,
          asset: lumens,
          worthAtRequestTime: dollars(amount / lumensInDollar),
        }
      : {amountDescription: dollars(amount), currency: unit, worthAtRequestTime: ''}
  world.push('chat.1.NotifyChat.chatRequestInfo', {...place, info: {...asked, amount: `${amount}`, status}})
}
