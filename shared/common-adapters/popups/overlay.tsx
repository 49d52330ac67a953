import type {ReactNode} from 'react'
import {Pressable} from 'react-native'
import Animated, {useReducedMotion} from 'react-native-reanimated'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {FloatingLayer} from './floating-layer'

interface OverlayProps {
  children?: ReactNode
  /** The user wants to leave. The overlay stays until its owner hides it. */
  onHidden?: () => void
  visible?: boolean
}

/** Dims the window and shows its children as a sheet at the bottom. */
export const Overlay = ({visible = true, ...sheet}: OverlayProps) => visible && <Sheet {...sheet} />

const Sheet = ({children, onHidden}: Omit<OverlayProps, 'visible'>) => {
  const styles = useStyles()
  const moves = !useReducedMotion()
  return (
    <FloatingLayer hideKeyboard style={styles.cover} onBack={onHidden}>
      <Animated.View style={[styles.dimmed, moves && fadeIn]}>
        {/* Without a place among the keyboard's stops, Android hears of no press by a screen reader. */}
        <Pressable
          accessibilityActions={[{name: 'activate'}]}
          aria-label="Dismiss"
          role="button"
          style={globalStyles.flexOne}
          tabIndex={-1}
          onAccessibilityAction={onHidden}
          onPress={onHidden}
        />
      </Animated.View>
      <Animated.View style={[styles.sheet, moves && slideIn]}>{children}</Animated.View>
    </FloatingLayer>
  )
}

const entrance = {animationDuration: 200, animationTimingFunction: 'ease-out'} as const
const fadeIn = {...entrance, animationName: {from: {opacity: 0}}}
const slideIn = {...entrance, animationName: {from: {transform: [{translateY: '100%'}]}}} as const

const useStyles = styleSheetCreate(colors => ({
  cover: {justifyContent: 'flex-end', overflow: 'hidden', paddingTop: globalMargins.xlarge},
  dimmed: {...globalStyles.fillAbsolute, backgroundColor: colors.black_50OrBlack_60},
  sheet: {
    backgroundColor: colors.white,
    borderTopLeftRadius: globalMargins.small,
    borderTopRightRadius: globalMargins.small,
    // In the dark, the dimming alone doesn't show where the sheet begins.
    boxShadow: `0 0 0 1px ${colors.black_10}`,
    flexShrink: 1,
    overflow: 'hidden',
  },
}))
