/** Takes out what turns the letters behind it around: with that, "photogpj.exe" looks like "photoexe.jpg". */
export const withoutDirectionMarks = (text: string) =>
  text.replace(/[\u061c\u200e\u200f\u202a-\u202e\u2066-\u2069]/g, '')

// Hebrew, Arabic and their like; the last four begin the characters of older scripts.
const fromTheRight = /[\u0590-\u08ff\ufb1d-\ufdff\ufe70-\ufefc\ud802\ud803\ud83a\ud83b]/

/**
 * The parts of an address or a name, with what stands between them. Two parts of Hebrew letters in a row would
 * change places.
 */
export const inParts = (text: string) => (fromTheRight.test(text) ? text.split(/([#%&./:=?@\\]+)/) : [text])

/** For texts that are only read: these marks are copied with them. */
export const leftToRight = (text: string) =>
  `\u2066${inParts(withoutDirectionMarks(text)).join('\u200e')}\u2069`
