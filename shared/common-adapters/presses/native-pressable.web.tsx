import {type ComponentPropsWithRef, type KeyboardEvent, useId, useState} from 'react'
import {type Insets, type PressableProps, View} from 'react-native'
import StyleSheet from 'react-native-web/dist/exports/StyleSheet'
import {useHoldEvents} from './use-hold-events.web'

interface NativePressableProps
  extends Omit<ComponentPropsWithRef<typeof View>, 'hitSlop' | 'style'>,
    Pick<PressableProps, 'disabled' | 'onLongPress' | 'onPress' | 'onPressIn' | 'onPressOut' | 'style'> {
  hitSlop?: Insets
}

/**
 * Unlike the browser's pressable it doesn't follow the mouse and the focus, which nothing here shows and every row
 * would pay for. It adds presses around the box, for which there is an empty one, the space bar for what isn't a
 * button, such as a switch, Enter for a link, and the hint for screen readers.
 */
export const NativePressable = ({
  accessibilityHint,
  children,
  hitSlop,
  onLongPress,
  onPress,
  onPressIn,
  onPressOut,
  style,
  ...props
}: NativePressableProps) => {
  const hintID = useId()
  const [pressed, setPressed] = useState(false)
  const disabled = props['aria-disabled']
  const events = useHoldEvents({
    disabled,
    onLongPress,
    onPress,
    onPressChange: setPressed,
    onPressEnd: onPressOut,
    onPressStart: onPressIn,
  })
  const keyboard = {
    onKeyDown: (event: KeyboardEvent<HTMLElement>) => {
      events.onKeyDown(event)
      const presses =
        event.key === 'Enter' ? props.role === 'link' : event.key === ' ' && props.role !== 'button'
      if (!presses || event.target !== event.currentTarget) return
      event.preventDefault()
      event.currentTarget.click()
    },
  }
  return (
    <View
      tabIndex={disabled ? -1 : 0}
      {...props}
      {...(accessibilityHint && {'aria-describedby': hintID})}
      {...events}
      {...keyboard}
      style={[
        disabled ? styles.disabled : styles.enabled,
        typeof style === 'function' ? style({pressed}) : style,
      ]}
    >
      {hitSlop && <div style={{inset: around(hitSlop), position: 'absolute'}} />}
      {children}
      {accessibilityHint && <View aria-label={accessibilityHint} id={hintID} style={hidden} />}
    </View>
  )
}

const styles = StyleSheet.create({
  disabled: {pointerEvents: 'box-none'},
  enabled: {cursor: 'pointer', touchAction: 'manipulation'},
})

const hidden = {display: 'none'} as const

const around = ({bottom = 0, left = 0, right = 0, top = 0}: Insets) =>
  `${-top}px ${-right}px ${-bottom}px ${-left}px`
