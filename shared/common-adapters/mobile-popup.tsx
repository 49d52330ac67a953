import type {ReactNode} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import {borderRadius, globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {Box} from './box'
import {FloatingBox} from './floating-box'
import {KeyboardAvoidingView2} from './keyboard-avoiding-view'

interface MobilePopupProps {
  children?: ReactNode
  overlayStyle?: StyleProp<ViewStyle>
}

/** A card in the middle of the dimmed window. Only what is on it can close it. */
export const MobilePopup = ({children, overlayStyle}: MobilePopupProps) => {
  const styles = useStyles()
  return (
    <FloatingBox>
      <KeyboardAvoidingView2>
        <Box aria-modal role="dialog" style={styles.cover}>
          <Box style={[styles.card, overlayStyle]}>{children}</Box>
        </Box>
      </KeyboardAvoidingView2>
    </FloatingBox>
  )
}

const useStyles = styleSheetCreate(colors => ({
  card: {
    backgroundColor: colors.white,
    borderRadius,
    maxHeight: '80%',
    maxWidth: 460,
    overflow: 'hidden',
    width: '100%',
  },
  cover: {
    ...globalStyles.fillAbsolute,
    ...globalStyles.flexBoxCenter,
    backgroundColor: colors.black_50OrBlack_50,
    padding: globalMargins.small,
  },
}))
