import type {ReactNode} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import Animated, {FadeIn, FadeOut} from 'react-native-reanimated'
import {globalStyles, styleSheetCreate} from '@/styles'
import {Box} from '../layout/box'
import {KeyboardAvoidingView2} from '../layout/keyboard-avoiding-view'
import {Portal} from '../popups/portal'

interface ToastProps {
  children?: ReactNode
  containerStyle?: StyleProp<ViewStyle>
  visible: boolean
}

/** A round notice in the middle of the window for as long as its owner shows it. Touches go through it. */
export const Toast = ({children, containerStyle, visible}: ToastProps) => {
  const styles = useStyles()
  return (
    visible && (
      <Portal hostName="popup-root">
        <Animated.View entering={FadeIn.duration(100)} exiting={FadeOut.duration(100)} style={styles.layer}>
          <KeyboardAvoidingView2>
            <Box aria-live="polite" style={[styles.notice, containerStyle]}>
              {children}
            </Box>
          </KeyboardAvoidingView2>
        </Animated.View>
      </Portal>
    )
  )
}

const useStyles = styleSheetCreate(colors => ({
  layer: {...globalStyles.fillAbsolute, pointerEvents: 'none'},
  notice: {
    ...globalStyles.flexBoxCenter,
    backgroundColor: colors.black,
    borderRadius: 140,
    height: 140,
    margin: 'auto',
    overflow: 'hidden',
    width: 140,
  },
}))
