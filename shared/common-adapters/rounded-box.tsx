/*
 * Draws a bordered box with round corners, or one piece of a stack that looks like a single box.
 * The given style comes last and so wins over the rest.
 */
import type {ReactNode} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import {borderRadius, styleSheetCreate} from '@/styles'
import {Box} from './box'

interface RoundedBoxProps {
  children?: ReactNode
  /** Where it stands among boxes that share one outline. */
  side?: 'bottom' | 'middle' | 'top'
  style?: StyleProp<ViewStyle>
}

export const RoundedBox = ({children, side, style}: RoundedBoxProps) => {
  const styles = useStyles()
  return (
    <Box
      style={[
        styles.box,
        (side === 'top' || side === 'middle') && styles.goesOn,
        (side === 'middle' || side === 'bottom') && styles.goesOnFromAbove,
        style,
      ]}
    >
      {children}
    </Box>
  )
}

/**
 * A middle box gets both `goesOn` styles and has no round corner. Boxes that go on from above drop
 * their top border, or the line between two would be double.
 */
const useStyles = styleSheetCreate(colors => ({
  box: {backgroundColor: colors.white, borderColor: colors.greyDark, borderRadius, borderWidth: 1},
  goesOn: {borderBottomLeftRadius: 0, borderBottomRightRadius: 0},
  goesOnFromAbove: {borderTopLeftRadius: 0, borderTopRightRadius: 0, borderTopWidth: 0},
}))
