import {ReacjiSkinTone} from '@/constants/protocol/zarnith1/enums'

/** Each tone by its modifier's code point; no tone goes by the one before them. */
const tones = [
  {color: '#ffc93a', code: '1F3FA', rpc: ReacjiSkinTone.none},
  {color: '#fadcbc', code: '1F3FB', rpc: ReacjiSkinTone.skintone1},
  {color: '#e1bb95', code: '1F3FC', rpc: ReacjiSkinTone.skintone2},
  {color: '#bf9068', code: '1F3FD', rpc: ReacjiSkinTone.skintone3},
  {color: '#9b643d', code: '1F3FE', rpc: ReacjiSkinTone.skintone4},
  {color: '#5a4539', code: '1F3FF', rpc: ReacjiSkinTone.skintone5},
] as const

export type EmojiSkinTone = (typeof tones)[number]['code']

const toneOf = (code: string = '1F3FA') => tones.find(tone => tone.code === code)

export const EmojiSkinToneToRPC = (code?: string) => toneOf(code)?.rpc

export const EmojiSkinToneFromRPC = (rpc: ReacjiSkinTone): EmojiSkinTone | undefined =>
  rpc === ReacjiSkinTone.none ? undefined : tones.find(tone => tone.rpc === rpc)?.code

/** The dot that stands for the tone in the picker. */
export const SkinToneToDotColor = (code?: string) => toneOf(code)?.color
