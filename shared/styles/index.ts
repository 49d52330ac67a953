export {type ColorName, type Colors, colors, darkColors} from './colors'
export {DarkModeContext, isDarkMode} from './dark-mode'
export {
  borderRadius,
  dimensionHeight,
  dimensionWidth,
  globalMargins,
  globalStyles,
  hairlineWidth,
  type MarginSize,
  padding,
  stackHeaderHeight,
} from './global-styles'
export {styleSheetCreate, useColors} from './sheet'
