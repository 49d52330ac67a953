/*
 * Checks the name and character tables, the search and the conversions of a team's own emoji
 * against the data those modules load. Toned forms are compared by code point, since joiners and
 * picture signs can't be seen in print.
 */
import {categories, emojiSearch} from './data'
import {getEmojiStr, RPCToEmojiData, RPCUserReacjiToRenderableEmoji} from './renderable'
import {emojiIndexByChar, emojiIndexByName} from './tables'

/**
 * A name that the table lacks gives undefined, which the default turns into an empty text.
 */
const codes = (characters = '') =>
  Array.from(characters, character => character.codePointAt(0)?.toString(16)).join(' ')

// Only an emoji's first name has toned forms, so the alias thumbsup gives nothing. The handshake
// has its five equal tones at 2 to 6, then the twenty unequal pairs at 7 to 26. For man-kiss-man
// all 25 pairs run on from 2, so 8 is index 6: the second tone twice.
test.each([
  [':thumbsup:', '1f44d'],
  [':+1::skin-tone-2:', '1f44d 1f3fb'],
  [':thumbsup::skin-tone-2:', ''],
  [':v::skin-tone-2:', '270c 1f3fb'],
  [':woman-running::skin-tone-2:', '1f3c3 1f3fb 200d 2640 fe0f'],
  [':handshake::skin-tone-2:', '1f91d 1f3fb'],
  [':handshake::skin-tone-7:', '1faf1 1f3fb 200d 1faf2 1f3fc'],
  [':handshake::skin-tone-26:', '1faf1 1f3ff 200d 1faf2 1f3fe'],
  [':man-kiss-man::skin-tone-8:', '1f468 1f3fc 200d 2764 fe0f 200d 1f48b 200d 1f468 1f3fc'],
  [':skin-tone-6:', '1f3ff'],
])('%s is %s', (name, expected) => {
  expect(codes(emojiIndexByName.get(name))).toBe(expected)
})

test('names and characters lead to each other', () => {
  // Names that share characters lead back to the first of them, so the characters are compared.
  for (const [name, characters] of emojiIndexByName)
    expect(emojiIndexByName.get(emojiIndexByChar.get(characters) ?? name)).toBe(characters)
  // The sign for a colourful picture may be missing only where the full emoji holds exactly one;
  // the last of these has lost two.
  expect(['💩', '🇬🇧', '#⃣', '👁‍🗨'].map(characters => emojiIndexByChar.get(characters))).toEqual([
    ':hankey:',
    ':gb:',
    ':hash:',
    undefined,
  ])
})

test('a search puts the emoji first whose names begin with its words', () => {
  const names = (filter: string) => emojiSearch(filter, 2).map(({short_name}) => short_name)
  expect(names('Thumbs up')[0]).toBe('+1')
  expect([names('star')[0], names('heart')[0]]).toEqual(['star', 'heart'])
  expect(names('heart_eyes')).toEqual(['heart_eyes', 'heart_eyes_cat'])
  // Separators alone leave no terms, and without a term nothing matches.
  expect(names(' ,|- ')).toEqual([])
  expect(categories.map(({category}) => category)).toContain('Smileys & Emotion')
})

const httpsrv = (address: string) => ({httpsrv: address, typ: 0}) as const

test("a team's own emoji", () => {
  const party = {alias: 'party', noAnimSource: httpsrv(''), source: httpsrv('http://localhost/moving')}
  expect(RPCToEmojiData(party, true).userEmojiRenderUrl).toBe('http://localhost/moving')
  const still = {...party, noAnimSource: httpsrv('http://localhost/still')}
  expect(RPCToEmojiData(still, true).userEmojiRenderUrl).toBe('http://localhost/still')
  const alias = RPCToEmojiData({...party, source: {str: ':+1:', typ: 1}}, false)
  expect([alias.userEmojiRenderStock, getEmojiStr(alias, ':skin-tone-2:')]).toEqual([':+1:', ':party:'])
  const reacji = {customAddr: 'http://localhost/moving', customAddrNoAnim: '', name: ':party:'}
  expect(RPCUserReacjiToRenderableEmoji(reacji, true).renderUrl).toBe('http://localhost/moving')
})
