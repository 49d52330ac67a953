/*
 * Follows a finger that pulls down from the top, and fades in a disc with a spinner as it goes.
 * Letting go after the full distance asks for a refresh, and the disc then stays until
 * `refreshing` is false.
 */
import {useRef, useState} from 'react'
import {type GestureResponderEvent, type RefreshControlProps, View} from 'react-native'
import {globalMargins, styleSheetCreate} from '@/styles'
import {clamp} from '@/util/clamp'
import {ProgressIndicator} from '../loading/progress-indicator'

const farEnough = 80

const heightOf = ({nativeEvent}: GestureResponderEvent) => nativeEvent.touches[0]?.pageY ?? 0

/**
 * Looks at the touched element and all around it, so a pull inside a scrolled inner list doesn't
 * count either.
 */
const isScrolled = (element: unknown): boolean =>
  element instanceof Element && (element.scrollTop > 0 || isScrolled(element.parentElement))

/** The toolkit's own does nothing in a browser. The scroll view makes itself the child of this one. */
export const RefreshControl = ({children, onRefresh, refreshing, style}: RefreshControlProps) => {
  const styles = useStyles()
  const start = useRef<number>(undefined)
  const [pulled, setPulled] = useState(0)
  // Loads that the user hasn't asked for go unseen.
  const [hasAsked, setHasAsked] = useState(false)
  if (hasAsked && !refreshing) setHasAsked(false)
  const letGo = () => {
    start.current = undefined
    setPulled(0)
  }
  // A pull of 40 shows the disc at half its strength and half its way down.
  const shown = hasAsked ? 1 : pulled / farEnough
  return (
    <View
      style={style}
      onTouchCancel={letGo}
      onTouchEnd={() => {
        letGo()
        // `pulled` is still the value of this render, though `letGo` has just reset the state. It
        // is clamped to 80, so only a full pull passes.
        if (pulled < farEnough) return
        onRefresh?.()
        setHasAsked(true)
      }}
      onTouchMove={event => {
        if (start.current !== undefined) setPulled(clamp(heightOf(event) - start.current, 0, farEnough))
      }}
      onTouchStart={event => {
        start.current = isScrolled(event.target) ? undefined : heightOf(event)
      }}
    >
      {children}
      {shown > 0 && (
        <View style={[styles.disc, {opacity: shown, top: shown * globalMargins.medium}]}>
          <ProgressIndicator />
        </View>
      )}
    </View>
  )
}

const useStyles = styleSheetCreate(colors => ({
  disc: {
    alignSelf: 'center',
    backgroundColor: colors.white,
    borderRadius: 24,
    boxShadow: `0 1px 6px ${colors.black_20}`,
    padding: globalMargins.tiny,
    pointerEvents: 'none',
    position: 'absolute',
  },
}))
