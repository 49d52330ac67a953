/*
 * Draws a grey bar that is 200 wide unless told otherwise.
 */
import type {StyleProp, ViewStyle} from 'react-native'
import {styleSheetCreate} from '@/styles'
import {Box} from '../layout/box'

interface PlaceholderProps {
  style?: StyleProp<ViewStyle>
  width?: number
}

/** Stands in for a line of text while it loads. */
export const Placeholder = ({style, width}: PlaceholderProps) => {
  const styles = useStyles()
  // The width comes last and so wins over the style; 0 counts as not given.
  return <Box style={[styles.bar, style, !!width && {width}]} />
}

const useStyles = styleSheetCreate(colors => ({
  bar: {backgroundColor: colors.greyLight, borderRadius: 5, height: 10, width: 200},
}))
