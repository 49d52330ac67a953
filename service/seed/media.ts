/*
 * Turns the plain texts of a seeded conversation into richer messages, changing them in place.
 * bringToLife goes through the messages once and treats a text as a coin flip, a location, or else
 * as something that may hold links and money. Previews are appended as messages of their own, so
 * the conversation can grow while it is worked on.
 */
import {MessageType, TextPaymentResultTyp, UICoinFlipPhase} from '@/constants/protocol/chat1/enums'
import {PaymentStatus, RequestStatus} from '@/constants/protocol/stellar1/enums'
import {hour} from '@/util/time-units'
import {flipBody, newFlip} from '../chat/flips'
import {linksIn, previewOf} from '../chat/link-previews'
import {textOf} from '../chat/messages'
import {mapPreview} from '../chat/places'
import type {Conversation, Message, Payment} from '../chat/state'
import {idOf} from '../id'

const pier = {accuracy: 12, lat: 56.1629, lon: 10.2139}

const named = <Value>(values: Record<string, Value>, name = '') => {
  const value = values[name]
  // Compared with undefined and not tested for truth, because a status may be the number 0. A
  // misspelt status stops the seeding.
  if (value === undefined) throw new Error(`Not a status: ${name}`)
  return value
}

const {canceled, claimable, completed, error, pending} = PaymentStatus
const paymentStatuses = {canceled, claimable, completed, error, pending}
const requestStatuses = {canceled: RequestStatus.canceled, done: RequestStatus.done, open: RequestStatus.ok}

/** Turns what stands in braces before a text into money. */
const addMoney = (message: Message, id: string) => {
  // `{pays 5 XLM completed bob} Lunch` gives verb, amount, unit, status, receiver and text.
  // Without a match all are undefined or empty, and the message stays as it is. The text has to be
  // a single line, since the dot does not match a line break.
  const [, verb, amount = '', unit = '', status, to = '', text = ''] =
    textOf(message.body).match(/^\{(pays|asks|adds) ([\d.]+) (XLM|USD) (\w+)(?: (\w+))?\} (.*)$/) ?? []
  if (!verb) return
  if (verb === 'asks') {
    message.body = {messageType: MessageType.requestpayment, requestpayment: {requestID: id}}
    message.notice = text
    message.request = {amount: Number(amount), status: named(requestStatuses, status), unit}
    return
  }
  const payment: Payment = {
    amount: Number(amount),
    id,
    note: '',
    status: named(paymentStatuses, status),
    to,
    unit,
  }
  const result = {resultTyp: TextPaymentResultTyp.sent, sent: id}
  // With `pays` the text becomes the note of the payment; with `adds` it stays the message's text,
  // without the braces, and the note is empty.
  message.payment = verb === 'pays' ? {...payment, note: text} : payment
  message.body =
    verb === 'pays'
      ? {messageType: MessageType.sendpayment}
      : {messageType: MessageType.text, text: {body: text, payments: [{result}]}}
}

/** Gives the texts of a talk what the service would have made of them: flips, maps, previews and payments. */
export const bringToLife = (conversation: Conversation) => {
  const {messages} = conversation
  /** A preview is a message of its own. */
  const nextID = ({sender, time}: Message) =>
    messages.push({body: {messageType: MessageType.unfurl}, id: messages.length + 1, sender, time})
  // Goes through a copy, because nextID pushes to the array and the loop would otherwise reach the
  // new previews too. Ids are positions counted from one, so push, which returns the new length,
  // also returns the new id.
  for (const message of [...messages]) {
    const {body, sender, time} = message
    const text = textOf(body)
    const flip = flipBody(text)
    if (flip) {
      message.body = flip
      message.flip = {...newFlip(conversation, message), phase: UICoinFlipPhase.complete}
    } else if (text.startsWith('/location')) {
      const hours = Number(text.match(/(\d+)h$/)?.[1] ?? 0)
      const liveLocationEndTime = hours && time + hours * hour
      // Without the check of hours, a place that is not live would have the end time 0 and count
      // as done. `/location 2h` sent three hours ago ended an hour ago, so it is done; its map
      // lies 2 / 400 = 0.005 degrees further east.
      const isLiveLocationDone = !!hours && liveLocationEndTime < Date.now()
      const coord = {...pier, lon: pier.lon + hours / 400}
      const mapInfo = {coord, isLiveLocationDone, liveLocationEndTime, time: liveLocationEndTime || time}
      message.unfurls = [mapPreview(nextID(message), sender, mapInfo)]
    } else {
      // Links are looked for before addMoney, which may replace the body.
      message.unfurls = linksIn(message).map(url => previewOf(url, nextID(message)))
      addMoney(message, idOf(`${conversation.id} ${message.id}`))
    }
  }
  // Counted after the loop, so the previews are included.
  conversation.seeded = messages.length
  conversation.views.clear()
}
