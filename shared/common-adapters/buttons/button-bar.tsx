/*
 * Lays out a group of buttons with tiny gaps, centred in a row or stacked in a column that also
 * has a gap at both ends.
 */
import type {ReactNode} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import {Box2} from '../layout/box'

interface ButtonBarProps {
  children?: ReactNode
  direction?: 'column' | 'row'
  /** The buttons of a column take its width. */
  fullWidth?: boolean
  /**
   * Counts in a row only, whose least height is then 64 in place of 72.
   */
  small?: boolean
  style?: StyleProp<ViewStyle>
}

/**
 * Both layouts span their parent; the prop `fullWidth` only chooses between stretched and centred
 * buttons in a column.
 */
export const ButtonBar = ({children, direction = 'row', fullWidth, small, style}: ButtonBarProps) =>
  direction === 'row' ? (
    <Box2
      fullWidth
      direction="horizontal"
      gap="tiny"
      style={[{justifyContent: 'center', minHeight: small ? 64 : 72}, style]}
    >
      {children}
    </Box2>
  ) : (
    <Box2
      fullWidth
      gapEnd
      gapStart
      alignItems={fullWidth ? 'stretch' : 'center'}
      direction="vertical"
      gap="tiny"
      style={style}
    >
      {children}
    </Box2>
  )
