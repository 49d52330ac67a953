import {type ComponentPropsWithRef, type KeyboardEvent, type ReactNode, useId} from 'react'
import {type Insets, Pressable, View} from 'react-native'
import {withoutTap} from './without-tap.web'

interface NativePressableProps extends Omit<ComponentPropsWithRef<typeof Pressable>, 'children' | 'hitSlop'> {
  children?: ReactNode
  hitSlop?: Insets
}

/**
 * Adds what the browser's pressable lacks: presses around the box, for which there is an empty one, the space
 * bar for what isn't a button, such as a switch, and the hint for screen readers.
 */
export const NativePressable = ({
  accessibilityHint,
  children,
  hitSlop,
  onLongPress,
  ...props
}: NativePressableProps) => {
  const hintID = useId()
  return (
    <Pressable
      // It overwrites `aria-disabled` with this.
      disabled={props['aria-disabled']}
      {...props}
      {...(accessibilityHint && {'aria-describedby': hintID})}
      onLongPress={onLongPress && withoutTap(onLongPress)}
      {...(props.role !== 'button' && keyboard)}
    >
      {hitSlop && <View style={[around, outset(hitSlop)]} />}
      {children}
      {accessibilityHint && <View aria-label={accessibilityHint} id={hintID} style={hidden} />}
    </Pressable>
  )
}

const keyboard = {
  onKeyDown: (event: KeyboardEvent<HTMLElement>) => {
    if (event.key !== ' ' || event.target !== event.currentTarget) return
    event.preventDefault()
    event.currentTarget.click()
  },
}

const hidden = {display: 'none'} as const
const around = {position: 'absolute'} as const

const outset = ({bottom = 0, left = 0, right = 0, top = 0}: Insets) => ({
  bottom: -bottom,
  left: -left,
  right: -right,
  top: -top,
})
