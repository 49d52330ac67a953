/*
 * Lays out an animated toggle beside a label, with an optional subtitle, tooltip and gap. The
 * owner holds the state: a press passes the event to `onClick`, and toggle and screen reader
 * follow `on` when it changes. Toggle and label are separate press targets, so each has its own
 * rule for when a press counts.
 */
import {type ReactNode, type Ref, useId} from 'react'
import type {GestureResponderEvent, StyleProp, View, ViewStyle} from 'react-native'
import Animated from 'react-native-reanimated'
import {type ColorName, globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import {Box, Box2} from '../layout/box'
import {WithTooltip} from '../popups/with-tooltip'
import {ClickableBox} from '../presses/clickable-box'
import {touchSlop} from '../presses/touch-slop'
import {Text} from '../text/text'

interface SwitchProps {
  /** The side of the toggle; without one it stands at the left, close to the label. */
  align?: 'left' | 'right'
  /** A press on the label counts too, even while the switch is disabled. */
  allowLabelClick?: boolean
  /**
   * Colours the track while the switch is on; while it is off, the track is grey whatever stands
   * here.
   */
  color?: ColorName
  /**
   * Fades the toggle and blocks its presses. The label keeps its look.
   */
  disabled?: boolean
  /** Toggle and label stand at the two ends of the row. */
  gapInBetween?: boolean
  /**
   * Added on top of the margin that `align` gives and of the `gapInBetween` spacer. Zero adds
   * nothing.
   */
  gapSize?: number
  label: ReactNode
  /**
   * With a subtitle the toggle moves up a little, to stand beside the first line instead of the
   * whole label.
   */
  labelSubtitle?: string
  /** Explains the label when it is pressed. */
  labelTooltip?: string
  /**
   * Passed in by the owner, who has to flip it in `onClick`, since that gets the press event and
   * not the new value.
   */
  on: boolean
  onClick?: (event: GestureResponderEvent) => void
  /** The toggle's, for a popup beside it. */
  ref?: Ref<View>
  style?: StyleProp<ViewStyle>
}

/** Shows `on`, and asks for the change with `onClick`. */
export const Switch = ({
  align,
  allowLabelClick,
  color = 'blue',
  disabled,
  gapInBetween,
  gapSize,
  label,
  labelSubtitle,
  labelTooltip,
  on,
  onClick,
  ref,
  style,
}: SwitchProps) => {
  const styles = useStyles()
  // Ties the label to the toggle for screen readers. The toggle has no text of its own, so its
  // `aria-labelledby` must match the `nativeID` of the label's box.
  const labelId = useId()
  // Built once for both branches below. With a `labelTooltip` the label opens the tooltip, and
  // `allowLabelClick` isn't looked at.
  const text = (
    <>
      {typeof label === 'string' ? <Text type="BodySemibold">{label}</Text> : label}
      {labelSubtitle && <Text type="BodySmall">{labelSubtitle}</Text>}
    </>
  )
  // The toggle comes first among the children in either case; 'horizontalReverse' is what moves it
  // to the right, along with the order of the gaps.
  return (
    <Box2
      alignItems="flex-start"
      direction={align === 'right' ? 'horizontalReverse' : 'horizontal'}
      style={[styles.row, style]}
    >
      <ClickableBox
        ref={ref}
        accessible
        aria-checked={on}
        aria-labelledby={labelId}
        disabled={disabled}
        hitSlop={{bottom: globalMargins.tiny, top: globalMargins.tiny}}
        role="switch"
        style={[
          align === 'left' && styles.left,
          align === 'right' && styles.right,
          !!labelSubtitle && styles.besideFirstLine,
          disabled && styles.disabled,
        ]}
        onClick={onClick}
      >
        <SwitchToggle color={color} on={on} />
      </ClickableBox>
      {gapInBetween && <Box style={globalStyles.flexOne} />}
      {!!gapSize && <Box style={{width: gapSize}} />}
      <Box nativeID={labelId} style={styles.label}>
        {labelTooltip ? (
          <WithTooltip showOnPressMobile tooltip={labelTooltip}>
            {text}
          </WithTooltip>
        ) : (
          <ClickableBox hitSlop={touchSlop(24)} onClick={allowLabelClick ? onClick : undefined}>
            {text}
          </ClickableBox>
        )}
      </Box>
    </Box2>
  )
}

interface SwitchToggleProps {
  color: ColorName
  on: boolean
}

/**
 * The knob moves by its left margin. Off, it starts at 2; on, at 22, and with its width of 24 ends
 * at 46, which leaves the same 2 at the right of the 48 wide track. A change to one of these sizes
 * needs the others adjusted.
 */
const SwitchToggle = ({color, on}: SwitchToggleProps) => {
  const colors = useColors()
  const styles = useStyles()
  return (
    <Animated.View style={[styles.track, {backgroundColor: on ? colors[color] : colors.greyDark}]}>
      <Animated.View style={[styles.knob, {marginLeft: on ? 22 : 2}]} />
    </Animated.View>
  )
}

/**
 * Shared by track and knob, so that colour and movement start and end together. Each style names
 * the property it animates; a new value for it is enough to start the transition.
 */
const slide = {transitionDuration: 100, transitionTimingFunction: 'linear'} as const

const useStyles = styleSheetCreate(colors => ({
  besideFirstLine: {top: -globalMargins.xtiny},
  disabled: {opacity: 0.3},
  knob: {
    ...slide,
    backgroundColor: colors.whiteOrWhite,
    borderRadius: 12,
    height: 24,
    transitionProperty: 'marginLeft',
    width: 24,
  },
  // A single line stands in the middle of the toggle.
  label: {flexShrink: 1, justifyContent: 'center', minHeight: 28},
  left: {marginRight: globalMargins.xsmall},
  right: {marginLeft: globalMargins.xsmall},
  row: {flexShrink: 1, paddingVertical: globalMargins.xxtiny},
  track: {
    ...slide,
    alignItems: 'center',
    borderRadius: 14,
    flexDirection: 'row',
    height: 28,
    transitionProperty: 'backgroundColor',
    width: 48,
  },
}))
