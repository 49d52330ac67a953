/*
 * Wraps a control so that a press measures where it stands in the window and draws a bubble of
 * text beside it for three seconds. The measured place links the two components: while it is set
 * and the tooltip is enabled, the bubble is there. The bubble is first laid out unseen, since it
 * can be centred on the control only once its own size is known, and a transform then moves it
 * there.
 */
import {type ReactNode, useRef, useState} from 'react'
import {
  type ColorValue,
  type LayoutRectangle,
  type StyleProp,
  type TextStyle,
  useWindowDimensions,
  type View,
  type ViewStyle,
} from 'react-native'
import {borderRadius, globalMargins, padding, styleSheetCreate} from '@/styles'
import {clamp} from '@/util/clamp'
import {useTimeout} from '@/util/use-timers'
import {Box} from '../layout/box'
import {ClickableBox} from '../presses/clickable-box'
import {touchSlop} from '../presses/touch-slop'
import {Text} from '../text/text'
import {FloatingBox} from './floating-box'

interface BubbleProps {
  backgroundColor?: ColorValue
  multiline?: boolean
  /**
   * Without `bottom center` the bubble goes above the control, also when nothing is given.
   */
  position?: 'bottom center' | 'top center'
  textStyle?: StyleProp<TextStyle>
  tooltip: string
}

interface WithTooltipProps extends BubbleProps {
  children?: ReactNode
  containerStyle?: StyleProp<ViewStyle>
  disabled?: boolean
  /** The control is a drawing, so that the explanation is also its name. */
  isDrawing?: boolean
  /** Without it there is no tooltip: a phone has no pointer that could rest on the control. */
  showOnPressMobile?: boolean
}

/** A press on the control explains it for three seconds. */
export const WithTooltip = ({
  children,
  containerStyle,
  disabled,
  isDrawing,
  showOnPressMobile,
  ...bubble
}: WithTooltipProps) => {
  const control = useRef<View>(null)
  const [place, setPlace] = useState<LayoutRectangle>()
  const hideLater = useTimeout(() => setPlace(undefined), 3000)
  if (disabled || !showOnPressMobile) return <Box style={containerStyle}>{children}</Box>
  const show = () => {
    // A press while the bubble shows neither measures again nor starts the three seconds anew.
    if (place) return
    control.current?.measureInWindow((x, y, width, height) => {
      setPlace({height, width, x, y})
      hideLater()
    })
  }
  return (
    <>
      <ClickableBox
        ref={control}
        {...(isDrawing && {'aria-label': bubble.tooltip, hitSlop: touchSlop(20, 20), role: 'button'})}
        style={containerStyle}
        onClick={show}
      >
        {children}
      </ClickableBox>
      {place && <Bubble {...bubble} place={place} />}
    </>
  )
}

const Bubble = ({
  backgroundColor,
  multiline,
  place,
  position,
  textStyle,
  tooltip,
}: BubbleProps & {place: LayoutRectangle}) => {
  const styles = useStyles()
  const window = useWindowDimensions()
  const [size, setSize] = useState<LayoutRectangle>()
  // In a desktop's window the app doesn't begin at the left edge.
  const corner = useRef<View>(null)
  // The control is measured from the window's left edge but the transform counts from the layer's,
  // so the layer's own x is taken off. `measureInWindow` hands that over first, and the setter
  // ignores the rest.
  const [left, setLeft] = useState(0)
  // Centred, then kept inside the window: a control 20 wide at x 10 under a bubble 100 wide gives
  // 10 + (20 - 100) / 2 = -30, which becomes 0.
  const offset = size && [
    {translateX: clamp(place.x - left + (place.width - size.width) / 2, 0, window.width - size.width)},
    {
      translateY: clamp(
        position === 'bottom center' ? place.y + place.height : place.y - size.height,
        0,
        window.height - size.height
      ),
    },
  ]
  return (
    <FloatingBox containerStyle={styles.layer}>
      <Box ref={corner} onLayout={() => corner.current?.measureInWindow(setLeft)} />
      <Box
        accessible
        aria-live="polite"
        role="tooltip"
        style={[styles.place, offset ? {transform: offset} : styles.unplaced]}
        onLayout={event => setSize(event.nativeEvent.layout)}
      >
        <Box style={[styles.bubble, backgroundColor && {backgroundColor}]}>
          <Text
            center={!multiline}
            lineClamp={multiline ? undefined : 1}
            style={[styles.text, textStyle]}
            type="BodySmall"
          >
            {tooltip}
          </Text>
        </Box>
      </Box>
    </FloatingBox>
  )
}

/**
 * The padding of `place` is part of the measured size, which leaves a gap between bubble and
 * control. The layer lets touches through to what lies below.
 */
const useStyles = styleSheetCreate(colors => ({
  bubble: {
    ...padding(globalMargins.xtiny, globalMargins.tiny),
    backgroundColor: colors.black,
    borderRadius,
    maxWidth: 280,
  },
  layer: {pointerEvents: 'none'},
  place: {alignSelf: 'flex-start', paddingVertical: globalMargins.xtiny, position: 'absolute'},
  text: {color: colors.white},
  unplaced: {opacity: 0},
}))
