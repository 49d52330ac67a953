import {refusal} from '../error'
import type {Caller} from '../handlers'

/** "+5XLM@bob" in a text pays bob, once the sender has agreed. */
export const confirmPayments = async (text: string, {ask, tell}: Caller) => {
  const payments = [...text.matchAll(/\+(\d+(?:\.\d+)?[A-Z]{3})@(\w+)/g)].map(([, amount, username]) => ({
    displayAmount: amount,
    username,
  }))
  if (!payments.length) return
  tell('chat.1.chatUi.chatStellarShowConfirm', undefined)
  const isAgreed = await ask('chat.1.chatUi.chatStellarDataConfirm', {summary: {payments}})
  tell('chat.1.chatUi.chatStellarDone', {canceled: !isAgreed})
  if (!isAgreed) throw refusal('sccanceled', 'The payment was canceled.')
}
