import type {ReactNode} from 'react'
import type {LayoutChangeEvent, StyleProp, ViewStyle} from 'react-native'
import {globalStyles} from '@/styles'
import {Box} from './box'

interface BoxGrowProps {
  children?: ReactNode
  onLayout?: (event: LayoutChangeEvent) => void
  style?: StyleProp<ViewStyle>
}

/** Takes the room that is left in its parent, and gives its children exactly that, however much they want. */
export const BoxGrow = ({children, onLayout, style}: BoxGrowProps) => (
  <Box style={[globalStyles.flexGrow, style]} onLayout={onLayout}>
    <Box style={globalStyles.fillAbsolute}>{children}</Box>
  </Box>
)
