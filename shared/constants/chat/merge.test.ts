/*
 * Checks which record is stored when a message arrives again. mergeMessage compares field by field
 * and hands back the stored object, or a new one that shares its unchanged parts, so its tests
 * look at identity with toBe. upgradeMessage takes in a later version but keeps the place of the
 * stored one, and its cases are built from the fragments pending, sent, local and remote.
 * explodeMessage is tested last, for what it removes.
 */
import {UnfurlType} from '@/constants/protocol/chat1/enums'
import {HiddenString} from '@/util/hidden-string'
import {mergeMessage, upgradeMessage} from './merge'
import {makeMessageAttachment} from './records/attachment'
import {explodeMessage} from './records/explode'
import type {Message} from './records/message'
import {makeMessagePlaceholder} from './records/stand-ins'
import {makeMessageText} from './records/text'

/**
 * Each call builds a fresh set, maps and hidden strings, so two results are never equal by
 * reference and the comparison of each field has to decide.
 */
const text = () =>
  makeMessageText({
    id: 5,
    mentionsAt: new Set(['bob']),
    mentionsChannelName: new Map([['random', 'cd']]),
    ordinal: 5,
    text: new HiddenString('hi'),
    unfurls: new Map([
      ['u', {isCollapsed: false, unfurl: {unfurlType: UnfurlType.maps}, unfurlMessageID: 6, url: 'u'}],
    ]),
  })

test('a message that comes again unchanged stays the same object', () => {
  const stored = text()
  expect(mergeMessage(stored, text())).toBe(stored)
  expect(mergeMessage(undefined, stored)).toBe(stored)
})

test('a changed message keeps the unchanged parts of the stored one', () => {
  const stored = text()
  const merged = mergeMessage(stored, {...text(), hasBeenEdited: true, text: new HiddenString('ho')})
  expect(merged).toMatchObject({hasBeenEdited: true, text: new HiddenString('ho')})
  // The type check narrows the union; for any other type the expression is false and toBe fails.
  expect(merged.type === 'text' && merged.mentionsAt).toBe(stored.mentionsAt)
  expect(merged.type === 'text' && merged.unfurls).toBe(stored.unfurls)
})

test('a field that only the incoming message has counts', () => {
  // Leaves the key out altogether. mergeMessage walks the keys of both messages; with those of the
  // stored one alone it would miss the new errorReason.
  const {errorReason: _, ...stored} = makeMessageText({submitState: 'pending'})
  const failed = makeMessageText({errorReason: 'message is too long', submitState: 'pending'})
  expect(mergeMessage(stored, failed)).toMatchObject({errorReason: 'message is too long'})
})

test('another id or type replaces the stored message', () => {
  const stored = text()
  const others = [{...text(), id: 6}, makeMessagePlaceholder({id: 5, ordinal: 5})]
  for (const other of others) expect(mergeMessage(stored, other)).toBe(other)
})

/**
 * Has no id yet and stands at 4.001, just above message 4. Once sent, the same message carries 5
 * as both id and ordinal, so a result at 4.001 proves that the stored place won.
 */
const pending = {ordinal: 4.001, outboxID: '01', submitState: 'pending'} as const
const sent = {id: 5, ordinal: 5, outboxID: '01'}
const local = {
  downloadPath: '/tmp/a',
  previewURL: 'file:///a.jpg',
  transferProgress: 0.5,
  transferState: 'remoteUploading',
} as const
const remote = {fileURL: 'http://f', previewURL: 'http://p'}

// Each row holds a name, the stored message, the incoming one and the fields to expect. Without a
// stored id only the local preview survives; with one, keepTransfer also carries over the download
// path and progress 0.5, prefers the incoming preview and turns remoteUploading into null. The
// late echo has no id while the stored text has 5, so the stored text stays.
test.each<[string, Message, Message, object]>([
  [
    'a sent text takes the place of the pending one',
    makeMessageText(pending),
    makeMessageText(sent),
    {id: 5, ordinal: 4.001, submitState: undefined},
  ],
  [
    'a late echo does not undo the sending',
    makeMessageText({...sent, ordinal: 4.001}),
    makeMessageText(pending),
    {id: 5, submitState: undefined},
  ],
  [
    'a sent attachment keeps the preview on this device',
    makeMessageAttachment({...pending, ...local}),
    makeMessageAttachment({...sent, ...remote}),
    {id: 5, ordinal: 4.001, previewURL: 'file:///a.jpg', transferState: null},
  ],
  [
    'a failed attachment that arrives after all gets its id and is done',
    makeMessageAttachment({...pending, ...local, submitState: 'failed', transferState: 'uploading'}),
    makeMessageAttachment({...sent, ...remote}),
    {id: 5, ordinal: 4.001, submitState: undefined, transferState: null},
  ],
  [
    'a later version keeps what was downloaded',
    makeMessageAttachment({...sent, ...local, ordinal: 4.001}),
    makeMessageAttachment({...sent, ...remote, title: 'new'}),
    {
      downloadPath: '/tmp/a',
      ordinal: 4.001,
      previewURL: 'http://p',
      title: 'new',
      transferProgress: 0.5,
      transferState: null,
    },
  ],
  [
    'an attachment that has expired leaves an exploded text in its place',
    makeMessageAttachment({...sent, ordinal: 4.001}),
    makeMessageText({...sent, exploded: true}),
    {exploded: true, ordinal: 4.001, type: 'text'},
  ],
  [
    'a placeholder replaces no content',
    makeMessageText(sent),
    makeMessagePlaceholder({id: 5, ordinal: 5}),
    {type: 'text'},
  ],
])('%s', (_, stored, incoming, expected) => {
  expect(upgradeMessage(stored, incoming)).toMatchObject(expected)
})

test('an exploded message keeps who, when and where, and no content', () => {
  // Every field that carries content gets the same word, hidden or plain, so one search finds
  // whatever is left.
  const secret = new HiddenString('secret')
  const message = makeMessageAttachment({
    ...sent,
    author: 'bob',
    bodySummary: secret,
    decoratedText: secret,
    downloadPath: '/tmp/secret',
    exploding: true,
    fileName: 'secret',
    fileURL: 'secret',
    previewURL: 'secret',
    title: 'secret',
  })
  const exploded = explodeMessage(message, 'carol')
  expect(exploded).toMatchObject({
    ...sent,
    author: 'bob',
    exploded: true,
    explodedBy: 'carol',
    isEditable: false,
    type: 'attachment',
  })
  // Unwraps the hidden strings, so that the search below sees their text.
  const texts = Object.values(exploded).map(value =>
    value instanceof HiddenString ? value.stringValue() : value
  )
  expect(texts.filter(value => String(value).includes('secret'))).toEqual([])
})
