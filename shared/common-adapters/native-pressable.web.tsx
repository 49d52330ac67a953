import type {ComponentPropsWithRef, ReactNode} from 'react'
import {type Insets, Pressable, View} from 'react-native'

interface NativePressableProps extends Omit<ComponentPropsWithRef<typeof Pressable>, 'children' | 'hitSlop'> {
  children?: ReactNode
  hitSlop?: Insets
}

/** The browser takes presses only inside the box, so an empty one around it takes the others. */
export const NativePressable = ({children, hitSlop, ...props}: NativePressableProps) => (
  <Pressable {...props}>
    {hitSlop && <View style={[around, outset(hitSlop)]} />}
    {children}
  </Pressable>
)

const around = {position: 'absolute'} as const

const outset = ({bottom = 0, left = 0, right = 0, top = 0}: Insets) => ({
  bottom: -bottom,
  left: -left,
  right: -right,
  top: -top,
})
