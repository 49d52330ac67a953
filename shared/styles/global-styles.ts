import {Dimensions, StyleSheet} from 'react-native'

/** The spacing scale: up to `tiny` inside one thing, up to `small` between things, the rest between sections. */
export const globalMargins = {
  xxtiny: 2,
  xtiny: 4,
  tiny: 8,
  xsmall: 12,
  small: 16,
  medium: 24,
  mediumLarge: 32,
  large: 40,
  xlarge: 64,
}

export type MarginSize = keyof typeof globalMargins

export const borderRadius = 6

export const hairlineWidth = StyleSheet.hairlineWidth

/** Of the bar above most screens, without the phone's own above it. */
export const stackHeaderHeight = 44

/** The window as it was when the app started. */
export const {height: dimensionHeight, width: dimensionWidth} = Dimensions.get('window')

/** Sets the four sides in the order of CSS: `padding(vertical, horizontal)` or `padding(top, sides, bottom)`. */
export const padding = (top: number, right = top, bottom = top, left = right) => ({
  paddingBottom: bottom,
  paddingLeft: left,
  paddingRight: right,
  paddingTop: top,
})

// Every weight is a font of its own, so the weight itself stays normal.
const font = (fontFamily: string) => ({fontFamily, fontWeight: 'normal' as const})

export const globalStyles = StyleSheet.create({
  fillAbsolute: {bottom: 0, left: 0, position: 'absolute', right: 0, top: 0},
  flexBoxCenter: {alignItems: 'center', justifyContent: 'center'},
  flexBoxColumn: {flexDirection: 'column'},
  flexBoxRow: {flexDirection: 'row'},
  flexBoxRowReverse: {flexDirection: 'row-reverse'},
  flexGrow: {flexGrow: 1},
  flexOne: {flex: 1},
  flexWrap: {flexWrap: 'wrap'},
  fontBold: font('zarnith-bold'),
  fontExtrabold: font('zarnith-extrabold'),
  fontRegular: font('zarnith-medium'),
  fontSemibold: font('zarnith-semibold'),
  fontTerminal: font('SourceCodePro-Medium'),
  fontTerminalSemibold: font('SourceCodePro-Semibold'),
  fullHeight: {height: '100%'},
  fullWidth: {width: '100%'},
  italic: {fontStyle: 'italic'},
  opacity0: {opacity: 0},
  positionRelative: {position: 'relative'},
  rounded: {borderRadius},
})
