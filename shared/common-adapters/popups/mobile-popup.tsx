/*
 * Centres a card in a dimmed layer over the whole window. The keyboard-avoiding view sits between
 * the layer and the card, so the dimming stays whole while the room for the card changes. Nothing
 * here hides the popup: its owner has to stop rendering it.
 */
import type {ReactNode} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import {borderRadius, globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {Box} from '../layout/box'
import {KeyboardAvoidingView2} from '../layout/keyboard-avoiding-view'
import {FloatingLayer} from './floating-layer'

interface MobilePopupProps {
  children?: ReactNode
  /**
   * Also called when the screen that opened the popup goes out of view.
   */
  onBack: () => void
  overlayStyle?: StyleProp<ViewStyle>
}

/** A card in the middle of the dimmed window. Only what is on it and the back key can close it. */
export const MobilePopup = ({children, onBack, overlayStyle}: MobilePopupProps) => {
  const styles = useStyles()
  return (
    <FloatingLayer style={styles.cover} onBack={onBack}>
      <KeyboardAvoidingView2>
        <Box style={styles.room}>
          <Box style={[styles.card, overlayStyle]}>{children}</Box>
        </Box>
      </KeyboardAvoidingView2>
    </FloatingLayer>
  )
}

/**
 * The card's 80% is measured against the room inside the padding, so a tall card gets lower when
 * that room shrinks.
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
  cover: {backgroundColor: colors.black_50OrBlack_50},
  room: {...globalStyles.flexBoxCenter, flex: 1, padding: globalMargins.small},
}))
