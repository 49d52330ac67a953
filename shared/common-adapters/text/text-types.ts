/*
 * Holds the look of every text type in one table and makes styles from it. An entry names its
 * colours and its font; `styleOf` looks these up, the colours in the palette that the caller
 * passes in, so the table itself doesn't depend on a theme. A text on a strongly coloured
 * background is negative and takes another colour from the same entry, which is what the
 * background modes at the end decide.
 */
import type {TextStyle} from 'react-native'
import {type ColorName, type Colors, globalStyles} from '@/styles'

interface TextMeta {
  /** Draws a small box in this colour behind the text. */
  background?: ColorName
  /**
   * Used unless the text is negative.
   */
  color: ColorName
  /**
   * A key of `globalStyles`, whose whole entry goes into the style.
   */
  font: 'fontBold' | 'fontExtrabold' | 'fontRegular' | 'fontSemibold' | 'fontTerminal'
  /**
   * It also sets the line height where none is given: 16 makes 20, 28 makes 32.
   */
  fontSize: number
  /**
   * Fixes the height of the text, so that `TerminalEmpty` takes up 20 even without content. A 0
   * would count as not given.
   */
  height?: number
  /**
   * `styleOf` doesn't read this, so a style from `getStyle` shows nothing of it; whoever draws the
   * text has to.
   */
  isLink?: boolean
  /**
   * Added on top of the font, so `HeaderItalic` is both bold and italic.
   */
  italic?: boolean
  /** Four more than the font size, if not given. */
  lineHeight?: number
  /** On a coloured background; white if not given. */
  negativeColor?: ColorName
}

/**
 * `satisfies` checks each entry but keeps the exact keys, from which `TextType` is made. With a
 * plain annotation any string would pass as a type.
 */
const types = {
  Body: {color: 'black', font: 'fontRegular', fontSize: 16},
  BodyBig: {color: 'black', font: 'fontSemibold', fontSize: 17},
  BodyBigExtrabold: {color: 'black', font: 'fontExtrabold', fontSize: 17},
  BodyBigLink: {color: 'blueDarkOrBlueLight', font: 'fontSemibold', fontSize: 17, isLink: true},
  BodyBold: {color: 'black', font: 'fontBold', fontSize: 16},
  BodyExtrabold: {color: 'black', font: 'fontExtrabold', fontSize: 16},
  BodyItalic: {color: 'black', font: 'fontRegular', fontSize: 16, italic: true},
  BodyPrimaryLink: {color: 'blueDarkOrBlueLight', font: 'fontRegular', fontSize: 16, isLink: true},
  BodySecondaryLink: {color: 'black_50', font: 'fontRegular', fontSize: 16, isLink: true},
  BodySemibold: {color: 'black', font: 'fontSemibold', fontSize: 16},
  BodySemiboldItalic: {color: 'black', font: 'fontSemibold', fontSize: 16, italic: true},
  BodySemiboldLink: {color: 'blueDarkOrBlueLight', font: 'fontSemibold', fontSize: 16, isLink: true},
  BodySmall: {color: 'black_50', font: 'fontRegular', fontSize: 15},
  BodySmallBold: {color: 'black_50', font: 'fontBold', fontSize: 15},
  BodySmallError: {color: 'redDarkOrRed', font: 'fontRegular', fontSize: 15},
  BodySmallExtrabold: {color: 'black_50', font: 'fontExtrabold', fontSize: 15},
  BodySmallExtraboldSecondaryLink: {color: 'black_50', font: 'fontExtrabold', fontSize: 15, isLink: true},
  BodySmallItalic: {color: 'black_50', font: 'fontRegular', fontSize: 15, italic: true},
  BodySmallPrimaryLink: {color: 'blueDarkOrBlueLight', font: 'fontRegular', fontSize: 15, isLink: true},
  BodySmallSecondaryLink: {color: 'black_50', font: 'fontRegular', fontSize: 15, isLink: true},
  BodySmallSemibold: {color: 'black_50', font: 'fontSemibold', fontSize: 15},
  BodySmallSemiboldItalic: {color: 'black_50', font: 'fontSemibold', fontSize: 15, italic: true},
  BodySmallSemiboldPrimaryLink: {
    color: 'blueDarkOrBlueLight',
    font: 'fontSemibold',
    fontSize: 15,
    isLink: true,
  },
  BodySmallSemiboldSecondaryLink: {
    color: 'blueDarkOrBlueLight',
    font: 'fontSemibold',
    fontSize: 15,
    isLink: true,
  },
  BodySmallSuccess: {color: 'greenDarkOrGreen', font: 'fontRegular', fontSize: 15},
  BodySmallWallet: {color: 'purpleDarkOrPurpleLight', font: 'fontRegular', fontSize: 15},
  BodyTiny: {color: 'black_50', font: 'fontRegular', fontSize: 13},
  BodyTinyBold: {color: 'black_50', font: 'fontBold', fontSize: 13},
  BodyTinyExtrabold: {color: 'black_50', font: 'fontExtrabold', fontSize: 13},
  BodyTinyLink: {color: 'black_50', font: 'fontRegular', fontSize: 13, isLink: true},
  BodyTinySemibold: {color: 'black_50', font: 'fontSemibold', fontSize: 13},
  BodyTinySemiboldItalic: {color: 'black_50', font: 'fontSemibold', fontSize: 13, italic: true},
  Header: {color: 'black', font: 'fontBold', fontSize: 20},
  HeaderBig: {color: 'black', font: 'fontBold', fontSize: 28},
  HeaderBigExtrabold: {color: 'black', font: 'fontExtrabold', fontSize: 28},
  HeaderExtrabold: {color: 'black', font: 'fontExtrabold', fontSize: 20},
  HeaderItalic: {color: 'black', font: 'fontBold', fontSize: 20, italic: true},
  HeaderLink: {color: 'blueDarkOrBlueLight', font: 'fontBold', fontSize: 20, isLink: true},
  Terminal: {
    color: 'blueLighter',
    font: 'fontTerminal',
    fontSize: 15,
    lineHeight: 20,
    negativeColor: 'blueDarker',
  },
  TerminalComment: {
    color: 'blueLighter_40',
    font: 'fontTerminal',
    fontSize: 15,
    lineHeight: 20,
    negativeColor: 'blueLighter_40',
  },
  TerminalEmpty: {
    color: 'blueLighter_40',
    font: 'fontTerminal',
    fontSize: 15,
    height: 20,
    lineHeight: 20,
    negativeColor: 'blueLighter_40',
  },
  TerminalInline: {
    background: 'blueLighter2',
    color: 'blueDarkerOrBlueLight',
    font: 'fontTerminal',
    fontSize: 15,
    height: 20,
    lineHeight: 20,
    negativeColor: 'blueDarkerOrBlueLight',
  },
} satisfies Record<string, TextMeta>

/**
 * A new entry in the table is a new type at once, and a name that isn't there doesn't compile.
 */
export type TextType = keyof typeof types

/**
 * Kept by hand, apart from the table: `HeaderItalic` and `HeaderLink` aren't in it, and the
 * compiler won't tell when a new header type is left out.
 */
export const headerTypes: ReadonlySet<TextType> = new Set([
  'Header',
  'HeaderBig',
  'HeaderBigExtrabold',
  'HeaderExtrabold',
])

/**
 * The same object under a wider type, so that optional fields can be read from any entry, also
 * from those that don't have them.
 */
export const metaData: Readonly<Record<TextType, TextMeta>> = types

/**
 * The font comes first, so the colour, size and line height below win over whatever it sets.
 * Negative `Body` has no colour for that and becomes white, while negative `Terminal` takes its
 * `blueDarker`. Its line height stays at the given 20, where 15 plus 4 would make 19.
 */
export const styleOf = (meta: TextMeta, colors: Colors, negative = false): TextStyle => ({
  ...globalStyles[meta.font],
  ...(meta.italic && globalStyles.italic),
  ...(meta.height && {height: meta.height}),
  ...(meta.background && {backgroundColor: colors[meta.background], borderRadius: 2, padding: 2}),
  color: colors[negative ? (meta.negativeColor ?? 'whiteOrWhite') : meta.color],
  fontSize: meta.fontSize,
  lineHeight: meta.lineHeight ?? meta.fontSize + 4,
})

/** How a text of this type looks, for text fields and whatever else draws its text without `Text`. */
export const getStyle = (type: TextType, colors: Colors) => styleOf(metaData[type], colors)

/**
 * A mode that is added here counts as negative until `backgroundModeIsNegative` names it as an
 * exception.
 */
export type BackgroundMode =
  'Announcements' | 'Documentation' | 'HighRisk' | 'Information' | 'Normal' | 'Success' | 'Terminal'

/** Whether a text on such a background is `negative`. */
export const backgroundModeIsNegative = (mode: BackgroundMode = 'Normal') =>
  mode !== 'Normal' && mode !== 'Information'
