/*
 * Checks how messages from the service become records, going through the public converter from
 * start to end. Small builders make a complete message and let each test override just the fields
 * it is about, and one wrapper fixes the conversation, user, last ordinal and device. The cases
 * run from plain texts over attachments, notices, pins, expired and unreadable messages to the
 * outbox and journey cards. The last ones feed in broken or unknown data and tell three outcomes
 * apart: null without a log, null with an error, and null with a warning.
 */
import type {
  Asset,
  AssetMetadata,
  MessageBody,
  SystemBody,
  UIMessage,
  UIMessageOutbox,
  UIMessageUnreadable,
  UIMessageValid,
} from '@/constants/protocol/calls/chat-records'
import {
  AssetMetadataType,
  ChannelMention,
  JourneycardType,
  MessageSystemType,
  MessageType,
  MessageUnboxedErrorType,
  MessageUnboxedState,
  OutboxErrorType,
  OutboxStateType,
  PreviewLocationTyp,
  TextPaymentResultTyp,
  UnfurlType,
} from '@/constants/protocol/chat1/enums'
import {TeamInviteCategory, TeamRole} from '@/constants/protocol/zarnith1/enums'
import logger from '@/engine/logger'
import {HiddenString} from '@/util/hidden-string'
import {uiMessageToMessage} from './message'

const text = (body: string): MessageBody => ({messageType: MessageType.text, text: {body}})

/**
 * The overrides are spread last, so they replace the defaults whole: a given messageBody takes the
 * place of the text 'hi' and isn't merged with it.
 */
const valid = (fields: Partial<UIMessageValid>): UIMessage => ({
  state: MessageUnboxedState.valid,
  valid: {
    bodySummary: '',
    channelMention: ChannelMention.none,
    ctime: 1000,
    etime: 0,
    isCollapsed: false,
    isDeleteable: true,
    isEditable: true,
    isEphemeral: false,
    isEphemeralExpired: false,
    messageBody: text('hi'),
    messageID: 57,
    senderDeviceName: 'laptop',
    senderDeviceType: 'desktop',
    senderUsername: 'bob',
    superseded: false,
    ...fields,
  },
})

/**
 * The fixed arguments explain values expected below: 'ab' is the conversation, 'alice' and 'phone'
 * sign what is in the outbox, and 57 is the last ordinal it is placed after.
 */
const convert = (uiMessage: UIMessage) => uiMessageToMessage('ab', uiMessage, 'alice', () => 57, 'phone')

const error = jest.spyOn(logger, 'error')
// Clears the calls counted so far. Without it, the test that expects exactly one error would also
// count those of the cases before it.
beforeEach(() => error.mockClear())

test('a text with all that can hang on it', () => {
  const unfurl = {
    isCollapsed: false,
    unfurl: {unfurlType: UnfurlType.maps},
    unfurlMessageID: 58,
    url: 'https://a.example',
  }
  // Several inputs are there to be dropped or merged: the payment that failed has no ID to show,
  // the reaction with a null value disappears, and the two unfurls share a URL.
  const message = convert(
    valid({
      atMentions: ['carol'],
      channelMention: ChannelMention.here,
      channelNameMentions: [{convID: 'cd', name: 'random'}],
      decoratedTextBody: '*hi*',
      messageBody: {
        messageType: MessageType.text,
        text: {
          body: 'hi',
          payments: [
            {result: {resultTyp: TextPaymentResultTyp.sent, sent: 'p1'}},
            {result: {resultTyp: TextPaymentResultTyp.error}},
          ],
        },
      },
      outboxID: '01',
      reactions: {reactions: {':+1:': {decorated: ':+1:', users: {carol: {ctime: 5}}}, ':tada:': null}},
      replyTo: valid({messageBody: text('who?'), messageID: 56}),
      superseded: true,
      unfurls: [unfurl, {...unfurl, unfurlMessageID: 59}],
    })
  )
  // The unfurls are keyed by URL, so the second one, 59, replaces 58. The reply is converted as a
  // message of its own and keeps its ID 56.
  expect(message).toMatchObject({
    author: 'bob',
    conversationIDKey: 'ab',
    decoratedText: new HiddenString('*hi*'),
    deviceType: 'desktop',
    hasBeenEdited: true,
    id: 57,
    inlinePaymentIDs: ['p1'],
    mentionsAt: new Set(['carol']),
    mentionsChannel: 'here',
    mentionsChannelName: new Map([['random', 'cd']]),
    ordinal: 57,
    outboxID: '01',
    reactions: new Map([[':+1:', {decorated: ':+1:', users: new Set([{timestamp: 5, username: 'carol'}])}]]),
    replyTo: {id: 56, text: new HiddenString('who?'), type: 'text'},
    text: new HiddenString('hi'),
    timestamp: 1000,
    type: 'text',
    unfurls: new Map([[unfurl.url, {...unfurl, unfurlMessageID: 59}]]),
  })
})

/**
 * Has 100 amps, more than the record keeps, so that the cut to 60 shows.
 */
const image: AssetMetadata = {
  assetType: AssetMetadataType.image,
  image: {audioAmps: Array.from({length: 100}, (_, i) => i), height: 3, width: 4},
}
/**
 * A voice message is a video with isAudio set; its length in durationMs is expected to come out as
 * audioDuration.
 */
const video = (isAudio: boolean): AssetMetadata => ({
  assetType: AssetMetadataType.video,
  video: {durationMs: 900, height: 30, isAudio, width: 40},
})
const asset = (metadata: AssetMetadata): Asset => ({filename: 'a.bin', metadata, size: 9, title: 'A'})

// Each row gives the preview's metadata, then that of the full file. The size comes from the
// preview, 4 or 40 wide, while the play button depends on both: a video with a still preview gets
// one, but a preview that moves by itself doesn't.
test.each<[string, AssetMetadata | undefined, AssetMetadata, object]>([
  ['a picture', image, image, {attachmentType: 'image', previewWidth: 4, showPlayButton: false}],
  ['a video', image, video(false), {attachmentType: 'image', audioDuration: 0, showPlayButton: true}],
  [
    'a voice message',
    image,
    video(true),
    {attachmentType: 'audio', audioDuration: 900, showPlayButton: false},
  ],
  [
    'a moving preview',
    video(false),
    video(false),
    {attachmentType: 'image', previewWidth: 40, showPlayButton: false},
  ],
  ['a file', undefined, {assetType: AssetMetadataType.none}, {attachmentType: 'file', previewWidth: 0}],
])('%s is shown by its preview', (_, preview, full, expected) => {
  // Stays undefined when there is no preview, which is the case of a plain file; an empty list is
  // not tried here.
  const previews = preview && [asset(preview)]
  const body = {
    attachment: {object: asset(full), previews, uploaded: false},
    messageType: MessageType.attachment,
  }
  const message = convert(valid({messageBody: body}))
  // The object is marked as not uploaded, hence the transfer state 'remoteUploading' in each row.
  expect(message).toMatchObject({...expected, fileName: 'a.bin', transferState: 'remoteUploading'})
  // Narrows the type before reading the amps. Any other result gives undefined, which equals
  // neither 60 nor 0, so the test fails and doesn't pass by accident.
  const amps = message?.type === 'attachment' ? message.audioAmps.length : undefined
  // Compares by identity with the shared image object: its 100 amps are cut to 60, and a video or
  // missing preview has none.
  expect(amps).toBe(preview === image ? 60 : 0)
})

// U+202E makes the text after it run from right to left, so this .exe would be displayed as
// "photoexe.jpg". The character has to be gone from both the file name and the title.
test('a file cannot pass for another by turning its letters around', () => {
  const filename = 'photo\u202egpj.exe'
  const object = {...asset({assetType: AssetMetadataType.none}), filename, title: filename}
  const body = {attachment: {object, uploaded: true}, messageType: MessageType.attachment}
  expect(convert(valid({messageBody: body}))).toMatchObject({
    fileName: 'photogpj.exe',
    title: 'photogpj.exe',
  })
})

// The columns are the notice, its decorated text and the expected fields, with null where no
// record may come out. The rows mostly leave out parts of the body, to fix the fallbacks:
// 'someone' for an unnamed invitee, question marks for missing names and an empty list for null
// refs.
test.each<[SystemBody, string | undefined, object | null]>([
  [
    {addedtoteam: {addee: 'dave', role: TeamRole.writer}, systemType: MessageSystemType.addedtoteam},
    undefined,
    {addee: 'dave', adder: '', bulkAdds: [], role: 'writer', type: 'systemAddedToTeam'},
  ],
  [
    {
      inviteaddedtoteam: {inviteType: TeamInviteCategory.tessil, team: ''},
      systemType: MessageSystemType.inviteaddedtoteam,
    },
    undefined,
    {author: 'bob', invitee: 'someone', inviteType: 'text', role: 'none', team: '???'},
  ],
  [{systemType: MessageSystemType.createteam}, undefined, {creator: '????', team: '???'}],
  [{gitpush: {refs: null}, systemType: MessageSystemType.gitpush}, undefined, {pusher: '???', refs: []}],
  [{systemType: MessageSystemType.newchannel}, '#new', {text: '#new', type: 'systemNewChannel'}],
  [{systemType: MessageSystemType.newchannel}, '', null],
  [{systemType: MessageSystemType.changeretention}, undefined, null],
  [{bulkaddtoconv: {}, systemType: MessageSystemType.bulkaddtoconv}, undefined, null],
])('the notice %j', (system, decoratedTextBody, expected) => {
  const message = convert(valid({decoratedTextBody, messageBody: {messageType: MessageType.system, system}}))
  // toMatchObject can't take null, so notices that yield no record need a check of their own.
  if (expected) expect(message).toMatchObject({...expected, id: 57, isEditable: false})
  else expect(message).toBeNull()
})

// With 0 as the pinned ID, the pin falls back to its own ID, 57. The edit gives null as an
// expected result, which is why no error may be logged for it.
test('a pin that names no message points at itself, and an edit is no message', () => {
  const pin = valid({messageBody: {messageType: MessageType.pin}, pinnedMessageID: 0})
  expect(convert(pin)).toMatchObject({pinnedMessageID: 57, type: 'pin'})
  expect(convert(valid({messageBody: {edit: {messageID: 3}, messageType: MessageType.edit}}))).toBeNull()
  expect(error).not.toHaveBeenCalled()
})

// Once expired, the attachment's file and its reactions must not survive into the record. Only
// editing is switched off; isDeleteable stays as the service reported it.
test('an expired attachment is an exploded text without reactions that nobody can edit', () => {
  const messageBody = {
    attachment: {object: asset(image), uploaded: true},
    messageType: MessageType.attachment,
  }
  const reactions = {reactions: {':+1:': {decorated: '', users: {bob: {ctime: 1}}}}}
  const expired = {etime: 5, isEphemeral: true, isEphemeralExpired: true}
  const message = convert(valid({...expired, messageBody, reactions}))
  expect(message).toMatchObject({
    exploded: true,
    isDeleteable: true,
    isEditable: false,
    reactions: new Map(),
    text: new HiddenString(''),
    type: 'text',
  })
})

// Pairs the fields that differ from the default with what must follow. An ephemeral message counts
// as exploded when its time has passed or when somebody exploded it, and either one is enough.
test.each<[Partial<UIMessageUnreadable>, object]>([
  [{}, {exploded: false, exploding: false}],
  [{isEphemeral: true}, {exploded: false, exploding: true}],
  [{senderUsername: ''}, {author: ''}],
  [
    {explodedBy: 'carol', isEphemeral: true},
    {exploded: true, explodedBy: 'carol'},
  ],
  [
    {etime: 1, isEphemeral: true},
    {exploded: true, explodedBy: ''},
  ],
])('an unreadable message with %j', (fields, expected) => {
  // The default etime lies far beyond the present, so a row is exploded only through its own
  // fields: etime 1 is long past, and explodedBy works even though the time hasn't come.
  const unreadable: UIMessageUnreadable = {
    ctime: 1000,
    errMsg: 'no key',
    errType: MessageUnboxedErrorType.misc,
    etime: Number.MAX_SAFE_INTEGER,
    isEphemeral: false,
    messageID: 57,
    senderDeviceName: 'laptop',
    senderDeviceType: 'desktop',
    senderUsername: 'alice',
    ...fields,
  }
  const message = convert({error: unreadable, state: MessageUnboxedState.error})
  expect(message).toMatchObject({...expected, errorReason: 'no key', isEditable: false, type: 'text'})
})

/**
 * Builds a message that the service hasn't numbered yet. Its ordinal 57.001 already places it
 * between messages 57 and 58.
 */
const outbox = (fields: Partial<UIMessageOutbox>) =>
  convert({
    outbox: {
      body: 'hi',
      ctime: 1000,
      isEphemeral: false,
      messageType: MessageType.text,
      ordinal: 57.001,
      outboxID: '01',
      ...fields,
    },
    state: MessageUnboxedState.outbox,
  })

// The ID stays 0 because there is none yet; author and device come from the fixed arguments, as
// the outbox entry has neither.
test('what is on its way stands at its reported place, or after the last message', () => {
  const sent = {author: 'alice', deviceName: 'phone', id: 0, outboxID: '01', submitState: 'pending'}
  expect(outbox({})).toMatchObject({...sent, ordinal: 57.001, text: new HiddenString('hi')})
  // An ordinal of 0 counts as not reported, so the place is the last ordinal plus 0.001: after 57,
  // yet before a later 58.
  expect(outbox({ordinal: 0})).toMatchObject({ordinal: 57 + 0.001})
  const attachment = outbox({
    filename: '/tmp/cat.jpg',
    messageType: MessageType.attachment,
    ordinal: 0,
    preview: {location: {ltyp: PreviewLocationTyp.url, url: 'file:///p.jpg'}, metadata: image},
  })
  // The attachment takes the same fallback place, and just the last part of its path, 'cat.jpg',
  // is shown as its name.
  const place = {ordinal: 57 + 0.001, previewURL: 'file:///p.jpg'}
  expect(attachment).toMatchObject({...sent, ...place, fileName: 'cat.jpg'})
})

// None of the rows has a usable message from the service, so each reason is made from the error
// type. The match is exact, including the space before '(code: 8)'.
test.each([
  [OutboxErrorType.toolong, undefined, 'message is too long'],
  [OutboxErrorType.misc, '', 'unknown error'],
  [OutboxErrorType.uploadfailed, undefined, ' (code: 8)'],
])('a message that could not be sent says why: %s', (typ, message, errorReason) => {
  const failed = outbox({state: {error: {message, typ}, state: OutboxStateType.error}})
  expect(failed).toMatchObject({errorReason, errorTyp: typ, submitState: 'failed'})
})

// The card's ordinal 4 is taken from the service as it is. Adding people is a known card type, yet
// it yields no record.
test('of the hints of the service two are shown', () => {
  const card = (cardType: JourneycardType) =>
    convert({
      journeycard: {cardType, highlightMsgID: 3, openTeam: true, ordinal: 4},
      state: MessageUnboxedState.journeycard,
    })
  expect(card(JourneycardType.popularChannels)).toMatchObject({ordinal: 4, type: 'journeycard'})
  expect(card(JourneycardType.addPeople)).toBeNull()
})

// Each row fails at another point: without the variant there is nothing to read the ID from,
// without an ID the number check throws, and without a body the checks pass and the conversion
// after them fails.
test.each([
  ['no variant', {state: MessageUnboxedState.valid}],
  [
    'no id',
    {state: MessageUnboxedState.valid, valid: {ctime: 1, messageBody: text('a'), senderUsername: 'bob'}},
  ],
  ['no body', {state: MessageUnboxedState.valid, valid: {ctime: 1, messageID: 2, senderUsername: 'bob'}}],
])('a message with %s is skipped and logged', (_, broken) => {
  // The round trip through JSON gives an untyped value, so the compiler accepts a message that
  // lacks required fields.
  expect(convert(JSON.parse(JSON.stringify(broken)))).toBeNull()
  expect(error).toHaveBeenCalledTimes(1)
})

test('a message of a newer service is skipped', () => {
  const warn = jest.spyOn(logger, 'warn')
  // The replacement finds its text only while MessageType.text is 1. If that number changed, the
  // message would stay valid, convert normally and fail the test.
  const newer = JSON.parse(JSON.stringify(valid({})).replace('"messageType":1', '"messageType":99'))
  expect(convert(newer)).toBeNull()
  expect(convert(JSON.parse('{"state":9}'))).toBeNull()
  // One warning for the unknown message type and one for the unknown state: data from a newer
  // service is skipped without counting as an error.
  expect(warn).toHaveBeenCalledTimes(2)
})
