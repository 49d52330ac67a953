/*
 * Checks the questions that rows and menus ask of a message, some of the message alone and some
 * together with the state. For payments, what the state holds under the message's conversation and
 * id goes before what the message says itself. The fixtures at the top therefore share
 * conversation ab and id 5. The last tests turn to attachments: their row, their key, their type
 * by path and their progress.
 */
import {UnfurlType} from '@/constants/protocol/chat1/enums'
import logger from '@/engine/logger'
import {messageAttachmentHasProgress, pathToAttachmentType} from './attachment-labels'
import {
  getMapUnfurl,
  getMessageKey,
  getMessageRenderType,
  getPaymentMessageInfo,
  hasSuccessfulInlinePayments,
  isMessageWithReactions,
  isPendingPaymentMessage,
  shouldShowPopup,
} from './message-queries'
import {makeMessageAttachment} from './records/attachment'
import {makeMessageSetChannelname, makeMessageSystemJoined} from './records/notices'
import {
  makeChatPaymentInfo,
  makeChatRequestInfo,
  makeMessageRequestPayment,
  makeMessageSendPayment,
} from './records/payments'
import {makeMessagePlaceholder} from './records/stand-ins'
import {makeMessageText} from './records/text'
import {stateWith} from './testing'

const state = stateWith()
const payment = makeMessageSendPayment({
  conversationIDKey: 'ab',
  id: 5,
  paymentInfo: makeChatPaymentInfo({status: 'pending'}),
})
/**
 * Files the info under ab and then 5, the same keys as the payment above; under others the lookup
 * would fall back to the message's own info.
 */
const withInfo = (info: ReturnType<typeof makeChatPaymentInfo> | ReturnType<typeof makeChatRequestInfo>) =>
  stateWith({chat2: {accountsInfoMap: new Map([['ab', new Map([[5, info]])]])}})
const completed = withInfo(makeChatPaymentInfo({status: 'completed'}))

test('what the service told later of a payment counts', () => {
  // Nothing in the state here, so the message's own pending status decides: still pending, hence
  // no popup. The completed info below turns both answers round.
  expect([isPendingPaymentMessage(state, payment), shouldShowPopup(state, payment)]).toEqual([true, false])
  expect([isPendingPaymentMessage(completed, payment), shouldShowPopup(completed, payment)]).toEqual([
    false,
    true,
  ])
  expect(shouldShowPopup(state, makeMessageSendPayment())).toBe(false)
  expect(isPendingPaymentMessage(state, makeMessageRequestPayment())).toBe(false)
})

test('an info of the wrong kind is logged, and the row draws what the message itself says', () => {
  // The spy records the call; the text expected below names both the conversation and the message.
  const error = jest.spyOn(logger, 'error')
  expect(getPaymentMessageInfo(withInfo(makeChatRequestInfo()), payment)).toBe(payment.paymentInfo)
  expect(error).toHaveBeenCalledWith(
    'Found impossible type requestInfo in info meant for sendPayment message. convID: ab msgID: 5'
  )
})

// The state is empty in each case, so the message alone decides. A channel name has a menu unless
// it is general.
test.each([
  ['a text', makeMessageText(), true],
  ['a new channel name', makeMessageSetChannelname({newChannelname: 'cooks'}), true],
  ['the name that every team starts with', makeMessageSetChannelname({newChannelname: 'general'}), false],
  ['somebody who joined', makeMessageSystemJoined(), false],
  ['no message', undefined, false],
])('the menu of %s', (_, message, expected) => expect(shouldShowPopup(state, message)).toBe(expected))

// %# prints the index of the row, as the rows have no names. An exploded text, a failed attachment
// and a placeholder take no reactions.
test.each([
  [makeMessageText(), true],
  [makeMessageText({exploded: true}), false],
  [makeMessageAttachment({errorReason: 'offline'}), false],
  [makeMessagePlaceholder(), false],
  [makeMessageSetChannelname(), true],
])('reactions, case %#', (message, expected) => expect(isMessageWithReactions(message)).toBe(expected))

test('payments inside a text succeed by the message or by a later notice', () => {
  // The id p1 ties this status to the inlinePaymentIDs of the message, and claimable already
  // counts as success.
  const paid = stateWith({
    chat2: {paymentStatusMap: new Map([['p1', makeChatPaymentInfo({status: 'claimable'})]])},
  })
  const message = makeMessageText({inlinePaymentIDs: ['p1']})
  expect(hasSuccessfulInlinePayments(paid, message)).toBe(true)
  expect(hasSuccessfulInlinePayments(state, message)).toBe(false)
  // The flag on the message is enough, even though the state knows nothing of p1.
  expect(hasSuccessfulInlinePayments(state, {...message, inlinePaymentSuccessful: true})).toBe(true)
})

test('a shared location is a first preview with a map', () => {
  const generic = {
    mapInfo: {coord: {accuracy: 5, lat: 1, lon: 2}, isLiveLocationDone: false, time: 1},
    siteName: '',
    title: 'Here',
    url: 'm',
  }
  const info = {isCollapsed: false, unfurlMessageID: 6, url: 'm'}
  const map = {...info, unfurl: {generic, unfurlType: UnfurlType.generic}}
  const gif = {...info, unfurl: {giphy: {}, unfurlType: UnfurlType.giphy}, url: 'g'}
  expect(getMapUnfurl(makeMessageText({unfurls: new Map([['m', map]])}))).toBe(generic)
  // A map keeps the order of insertion, so the gif comes first here and the location behind it
  // does not count.
  expect(
    getMapUnfurl(
      makeMessageText({
        unfurls: new Map<string, typeof map | typeof gif>([
          ['g', gif],
          ['m', map],
        ]),
      })
    )
  ).toBeNull()
})

test('which row draws an attachment, and under which key', () => {
  // An image that can play inline is drawn as a video, but audio goes before that: the second call
  // still has inlineVideoPlayable set.
  const video = makeMessageAttachment({attachmentType: 'image', inlineVideoPlayable: true})
  expect(getMessageRenderType(video)).toBe('attachment:video')
  expect(getMessageRenderType({...video, attachmentType: 'audio'})).toBe('attachment:audio')
  // The key keeps the fraction of the ordinal, so a message at 57.001 does not share a key with
  // the one at 57.
  expect(getMessageKey({...video, conversationIDKey: 'ab', ordinal: 57.001})).toBe('ab:57.001')
})

// The case of the extension does not matter, and a name that is nothing but an extension, like
// .png, is a plain file.
test.each([
  ['/a/cat.JPG', 'image'],
  ['/a/cat.mkv', 'video'],
  ['/a/cat.txt', 'file'],
  ['/a/.png', 'file'],
])('%s is sent as a %s', (path, type) => expect(pathToAttachmentType(path)).toBe(type))

test('progress shows while this device is at work', () => {
  // With as const the entries stay literal types, which transferState accepts; plain strings would
  // not compile.
  const states = ['uploading', 'downloading', 'remoteUploading', 'mobileSaving', null] as const
  const busy = states.filter(transferState =>
    messageAttachmentHasProgress(makeMessageAttachment({transferState}))
  )
  expect(busy).toEqual(['uploading', 'downloading'])
})
