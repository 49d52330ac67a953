import {packDraft, unpackDraft} from './drafts'

const lifetime = 300

test.each([
  ['a text alone', packDraft({text: 'Bring bread'}), {text: 'Bring bread'}],
  ['a lifetime', packDraft({lifetime, text: 'Bring bread'}), {lifetime, parcels: [], text: 'Bring bread'}],
  ['a pasted mark', packDraft({text: 'one\u001etwo'}), {parcels: [], text: 'one\u001etwo'}],
  ['a cut end', packDraft({lifetime, text: 'Bring bread'}).slice(0, -3), {text: 'Bring bread'}],
])('a draft gives back %s', (_what, packed, draft) => {
  expect(unpackDraft(packed)).toEqual(draft)
})
