/*
 * Checks the conversions of skin tones both ways, and their dot colors.
 */
import {ReacjiSkinTone} from '@/constants/protocol/zarnith1/enums'
import {EmojiSkinToneFromRPC, EmojiSkinToneToRPC, SkinToneToDotColor} from './skin-tones'

// No tone and '1F3FA' act alike, and neither comes back as a code. A code outside the table gives
// undefined throughout.
test.each([
  [undefined, ReacjiSkinTone.none, undefined, '#ffc93a'],
  ['1F3FA', ReacjiSkinTone.none, undefined, '#ffc93a'],
  ['1F3FB', ReacjiSkinTone.skintone1, '1F3FB', '#fadcbc'],
  ['1F3FF', ReacjiSkinTone.skintone5, '1F3FF', '#5a4539'],
  ['1F600', undefined, undefined, undefined],
])('the tone %s', (code, rpc, back, color) => {
  expect(EmojiSkinToneToRPC(code)).toBe(rpc)
  expect(rpc === undefined ? undefined : EmojiSkinToneFromRPC(rpc)).toBe(back)
  expect(SkinToneToDotColor(code)).toBe(color)
})
