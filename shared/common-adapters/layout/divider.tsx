/*
 * Draws a line as a box with a background, one unit thick.
 */
import type {StyleProp, ViewStyle} from 'react-native'
import {styleSheetCreate} from '@/styles'
import {Box} from './box'

interface DividerProps {
  style?: StyleProp<ViewStyle>
  vertical?: boolean
}

/** A line across a column or, if `vertical`, a row. */
export const Divider = ({style, vertical}: DividerProps) => {
  const styles = useStyles()
  return <Box style={[styles.line, vertical ? styles.vertical : styles.horizontal, style]} />
}

/**
 * `flex: 1` would let the line grow along its parent, so equal minimum and maximum sizes hold the
 * thickness at 1.
 */
const useStyles = styleSheetCreate(colors => ({
  horizontal: {maxHeight: 1, minHeight: 1},
  line: {backgroundColor: colors.black_10, flex: 1},
  vertical: {maxWidth: 1, minWidth: 1},
}))
