/*
 * Passes on the library's safe-area tools and adds a strip that is padded by the top inset.
 */
import type {ReactNode} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {styleSheetCreate} from '@/styles'
import {Box} from './box'

export {SafeAreaView, useSafeAreaInsets} from 'react-native-safe-area-context'

interface SafeAreaViewTopProps {
  children?: ReactNode
  style?: StyleProp<ViewStyle>
}

/** The strip behind the phone's status bar. */
export const SafeAreaViewTop = ({children, style}: SafeAreaViewTopProps) => {
  const styles = useStyles()
  const {top} = useSafeAreaInsets()
  // The caller's style comes last, so a `paddingTop` in it replaces the inset.
  return <Box style={[styles.strip, {paddingTop: top}, style]}>{children}</Box>
}

/**
 * With `box-none` the strip itself takes no touches, but its children still do.
 */
const useStyles = styleSheetCreate(colors => ({
  strip: {backgroundColor: colors.white, flexGrow: 0, pointerEvents: 'box-none'},
}))
