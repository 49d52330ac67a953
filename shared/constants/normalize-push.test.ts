/*
 * Runs normalizePush over a table of raw notification data, each row with the result expected,
 * which is undefined where the data is of no use.
 */
import {normalizePush} from './normalize-push'

const loud = {convID: 'ab', type: 'chat.newmessage'}
const read = {conversationIDKey: 'ab', type: 'chat.newmessage', unboxPayload: '', userInteraction: false}
const silent = {c: 'ab', type: 'chat.newmessageSilent_2'}

test.each<[object | null, object | undefined]>([
  [null, undefined],
  [
    {...loud, m: 'sealed', t: '1', userInteraction: 'yes'},
    {...read, membersType: 1, unboxPayload: 'sealed', userInteraction: true},
  ],
  [{...loud, t: '9'}, read],
  [{...loud, t: 0}, read],
  [
    {...loud, t: '0'},
    {...read, membersType: 0},
  ],
  [{...loud, convID: 7}, undefined],
  [{...silent, t: '0'}, undefined],
  [
    {...silent, t: '2'},
    {conversationIDKey: 'ab', membersType: 2, type: silent.type, unboxPayload: ''},
  ],
  [
    {b: '3', type: 'chat.readmessage'},
    {badges: 3, type: 'chat.readmessage'},
  ],
  [{type: 'follow'}, undefined],
  [{message: 'Your contact Bob has joined', userInteraction: true}, {type: 'settings.contacts'}],
  [{message: 'Your contact Bob has joined'}, undefined],
])('%j', (raw, expected) => {
  // toEqual treats a key that is undefined like a missing one. The rows with a t of '9' or 0 can
  // therefore expect plain read, though the result has a membersType key.
  expect(normalizePush(raw)).toEqual(expected)
})
