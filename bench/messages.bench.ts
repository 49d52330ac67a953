/*
 * Times how a page of 1,000 messages gets from the service's JSON into the chat store. The page is
 * built and turned into text once; each round then parses it, converts the messages and reduces
 * them as a loaded thread. The baseline is the parsing alone. The kinds of message are spread by
 * id, so that the conversion meets several cases in one page.
 */
import './phone'
import {makeStore} from '@/app/store'
import {createMessagesAdd} from '@/constants/actions/chat'
import {uiMessagesToMessages} from '@/constants/chat/convert/page'
import type {MessageBody, UIMessage, UIMessages} from '@/constants/protocol/calls/chat-records'
import {
  AssetMetadataType,
  ChannelMention,
  MessageType,
  MessageUnboxedState,
} from '@/constants/protocol/chat1/enums'
import reducer from '@/reducers/chat'
import {compare} from './compare'

const sentence = 'Shall we meet at the station at nine, or is that too early for you?'

/**
 * Ids divisible by 10 are attachments, 100 of 1,000. Those that leave 1 when divided by 25, such
 * as 1, 26 and 51, are joins, 40 in all; they end in 1 or 6, so none is also an attachment. The
 * other 860 are texts.
 */
const body = (id: number): MessageBody => {
  if (id % 10 === 0)
    return {
      attachment: {
        object: {
          filename: `IMG_${id}.jpg`,
          metadata: {assetType: AssetMetadataType.image, image: {height: 3024, width: 4032}},
          size: 2_400_000 + id,
          title: '',
        },
        preview: {
          filename: '',
          metadata: {assetType: AssetMetadataType.image, image: {height: 480, width: 640}},
          size: 40_000,
          title: '',
        },
        uploaded: true,
      },
      messageType: MessageType.attachment,
    }
  return id % 25 === 1
    ? {join: {joiners: ['dave'], leavers: []}, messageType: MessageType.join}
    : {messageType: MessageType.text, text: {body: `${sentence} ${id}`}}
}

/**
 * The extras overlap by id: 120 is an attachment from alice with a mention, a reaction and
 * `superseded` set.
 */
const message = (id: number): UIMessage => ({
  state: MessageUnboxedState.valid,
  valid: {
    assetUrlInfo:
      id % 10 === 0
        ? {
            fullUrl: `http://127.0.0.1:16723/at?key=${id}`,
            fullUrlCached: false,
            inlineVideoPlayable: false,
            mimeType: 'image/jpeg',
            previewUrl: `http://127.0.0.1:16723/at?key=${id}&prev=true`,
            videoDuration: '',
          }
        : null,
    atMentions: id % 20 === 0 ? ['bob'] : null,
    bodySummary: `${sentence} ${id}`,
    channelMention: ChannelMention.none,
    ctime: 1_700_000_000_000 + id * 60_000,
    decoratedTextBody: `${sentence} ${id}`,
    etime: 0,
    isCollapsed: false,
    isDeleteable: true,
    isEditable: id % 3 === 0,
    isEphemeral: false,
    isEphemeralExpired: false,
    messageBody: body(id),
    messageID: id,
    outboxID: '',
    reactions:
      id % 8 === 0
        ? {reactions: {':+1:': {decorated: ':+1:', users: {bob: {ctime: 1_700_000_000_000 + id}}}}}
        : null,
    senderDeviceName: 'pocket phone',
    senderDeviceType: 'mobile',
    senderUsername: id % 3 === 0 ? 'alice' : 'bob',
    superseded: id % 30 === 0,
    unfurls: null,
  },
})

/**
 * Runs from id 1000 down to 1, so the newest by `ctime` comes first.
 */
const page: UIMessages = {messages: Array.from({length: 1000}, (_, i) => message(1000 - i))}
const text = JSON.stringify(page)
const parse = (): UIMessages => JSON.parse(text)
const conversationIDKey = '0001'
/**
 * A fresh store serves both the conversion, as a whole, and the reducer, which starts each round
 * from its `chat2`.
 */
const state = makeStore().store.getState()

compare({
  baseline: parse,
  limit: 3,
  name: '1,000 messages, from the text of the service to the store',
  work: () =>
    reducer(
      state.chat2,
      createMessagesAdd({
        context: {conversationIDKey, type: 'threadLoad'},
        conversationIDKey,
        messages: uiMessagesToMessages(state, conversationIDKey, parse().messages),
      })
    ),
})
