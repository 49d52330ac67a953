import {EmojiLoadSourceTyp} from '@/constants/protocol/chat1/enums'
import {allSections, customSections, searchEmoji} from './sections'

const source = {httpsrv: 'http://localhost/emoji', typ: EmojiLoadSourceTyp.httpsrv}
const custom = customSections([
  {emojis: ['Gull', 'buoy'].map(alias => ({alias, noAnimSource: source, source})), name: 'lantern'},
])
const namesOf = (emojis: ReadonlyArray<{short_name: string}> = []) => emojis.map(({short_name}) => short_name)

test('what is used often comes first: once for all its tones, and without what is no more', () => {
  const top = [':+1::skin-tone-4:', ':buoy:', ':gone:', ':+1:'].map(name => ({name}))
  const sections = allSections(top, custom, 8)
  expect(namesOf(sections[0]?.emojis)).toEqual(['+1', 'buoy'])
  expect(namesOf(sections.at(-1)?.emojis)).toEqual(['buoy', 'Gull'])
  expect(allSections([], [], 8).map(({title}) => title)).toEqual([
    'Smileys & Emotion',
    ...Array(6).fill(expect.any(String)),
    'Flags',
  ])
})

test.each([
  ['Buo', 'buoy'],
  ['gul', 'Gull'],
  ['Tada ', 'tada'],
])('%j finds %s first', (filter, name) => {
  expect(namesOf(searchEmoji(filter, custom))[0]).toBe(name)
})
