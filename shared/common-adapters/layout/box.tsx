import {Children, type ReactNode, type Ref} from 'react'
import {
  type LayoutChangeEvent,
  type Role,
  type StyleProp,
  StyleSheet,
  type View,
  type ViewStyle,
} from 'react-native'
import {globalMargins, type MarginSize} from '@/styles'
import {NativeView} from './native-view'

export const Box = NativeView

interface Box2Props {
  /** If not given, the children of a row are centred on its line, and those of a column take its width. */
  alignItems?: 'baseline' | 'center' | 'flex-end' | 'flex-start' | 'stretch'
  alignSelf?: 'center' | 'flex-end' | 'flex-start' | 'stretch'
  centerChildren?: boolean
  children?: ReactNode
  direction: keyof typeof directions
  fullHeight?: boolean
  fullWidth?: boolean
  /** The space between the children; `gapStart` and `gapEnd` add it before the first and after the last. */
  gap?: MarginSize
  gapEnd?: boolean
  gapStart?: boolean
  noShrink?: boolean
  onLayout?: (event: LayoutChangeEvent) => void
  pointerEvents?: 'box-none' | 'none'
  ref?: Ref<View>
  role?: Role
  style?: StyleProp<ViewStyle>
}

/** A row or a column. */
export const Box2 = ({
  alignItems,
  alignSelf,
  centerChildren,
  children,
  direction,
  fullHeight,
  fullWidth,
  gap,
  gapEnd,
  gapStart,
  noShrink,
  onLayout,
  pointerEvents,
  ref,
  role,
  style,
}: Box2Props) => {
  // An empty view takes no room, but the gap beside it does.
  const hasEnds = gap && (gapStart || gapEnd) && Children.toArray(children).length > 0
  return (
    <Box
      // In the browser a box that is given only a style is much cheaper. So one that gains or loses these is made
      // anew there, with all that is in it.
      {...((ref || onLayout) && {onLayout, ref})}
      {...(role && {'aria-live': role === 'alert' ? 'polite' : undefined, role})}
      style={[
        directions[direction],
        centerChildren && styles.centerChildren,
        fullHeight && styles.fullHeight,
        fullWidth && styles.fullWidth,
        noShrink && styles.noShrink,
        gap && {gap: globalMargins[gap]},
        alignItems && {alignItems},
        alignSelf && {alignSelf},
        pointerEvents && touches[pointerEvents],
        style,
      ]}
    >
      {hasEnds && gapStart && <Box />}
      {children}
      {hasEnds && gapEnd && <Box />}
    </Box>
  )
}

const directions = StyleSheet.create({
  horizontal: {alignItems: 'center', flexDirection: 'row'},
  horizontalReverse: {alignItems: 'center', flexDirection: 'row-reverse'},
  vertical: {flexDirection: 'column'},
  verticalReverse: {flexDirection: 'column-reverse'},
})

// The browser knows these only from a style sheet.
const touches = StyleSheet.create({
  'box-none': {pointerEvents: 'box-none'},
  none: {pointerEvents: 'none'},
})

const styles = StyleSheet.create({
  centerChildren: {alignItems: 'center', justifyContent: 'center'},
  fullHeight: {height: '100%'},
  fullWidth: {width: '100%'},
  noShrink: {flexShrink: 0},
})
