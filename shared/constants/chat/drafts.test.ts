/*
 * Packs drafts and unpacks them again, to show that the user's text survives whatever is stored
 * behind it, even when that part is damaged.
 */
import {packDraft, unpackDraft} from './drafts'

const lifetime = 300
const parcels = [{kind: 'text' as const, text: 'Hello', tried: {lifetime: 0, outboxID: '0102030405060708'}}]

// Cutting three characters breaks the JSON, so only the text comes back. A pasted mark survives
// because unpacking splits at the last mark, the one that packing added.
test.each([
  ['a text alone', packDraft({text: 'Bring bread'}), {text: 'Bring bread'}],
  ['a lifetime', packDraft({lifetime, text: 'Bring bread'}), {lifetime, parcels: [], text: 'Bring bread'}],
  ['a search beside a parcel', packDraft({parcels, text: '/giphy cat'}), {parcels, text: '/giphy cat'}],
  ['a pasted mark', packDraft({text: 'one\u001etwo'}), {parcels: [], text: 'one\u001etwo'}],
  ['a cut end', packDraft({lifetime, text: 'Bring bread'}).slice(0, -3), {text: 'Bring bread'}],
])('a draft gives back %s', (_what, packed, draft) => {
  expect(unpackDraft(packed)).toEqual(draft)
})
