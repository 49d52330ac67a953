/*
 * Nests a dialog in the floating box: a cover that dims, a view that makes way for the keyboard, a
 * padded room that centres, and the card with the children. There is no close callback among the
 * props, so an owner closes the popup by no longer rendering it.
 */
import type {ReactNode} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import {borderRadius, globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {Box} from './box'
import {FloatingBox} from './floating-box'
import {KeyboardAvoidingView2} from './keyboard-avoiding-view'

interface MobilePopupProps {
  children?: ReactNode
  /**
   * Applied to the card after its own styles, so it can override the width, the limits and the
   * colour; the cover can't be styled.
   */
  overlayStyle?: StyleProp<ViewStyle>
}

/** A card in the middle of the dimmed window. Only what is on it can close it. */
export const MobilePopup = ({children, overlayStyle}: MobilePopupProps) => {
  const styles = useStyles()
  return (
    <FloatingBox>
      <Box aria-modal role="dialog" style={styles.cover}>
        <KeyboardAvoidingView2>
          <Box style={styles.room}>
            <Box style={[styles.card, overlayStyle]}>{children}</Box>
          </Box>
        </KeyboardAvoidingView2>
      </Box>
    </FloatingBox>
  )
}

/**
 * The card is as wide as the room up to 460, and at most 80% of its height. What is taller gets
 * clipped, so long content has to bring its own scrolling.
 */
const useStyles = styleSheetCreate(colors => ({
  card: {
    backgroundColor: colors.white,
    borderRadius,
    boxShadow: `0 0 0 1px ${colors.black_10}`,
    maxHeight: '80%',
    maxWidth: 460,
    overflow: 'hidden',
    width: '100%',
  },
  cover: {...globalStyles.fillAbsolute, backgroundColor: colors.black_50OrBlack_50},
  room: {...globalStyles.flexBoxCenter, flex: 1, padding: globalMargins.small},
}))
