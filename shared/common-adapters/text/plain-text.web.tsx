/*
 * Draws a text as a single bare element when its props ask for nothing more. `isPlain` has to be
 * asked first, since `PlainText` drops whatever it doesn't read. It shares the style sheet and the
 * ancestor context of react-native-web's own text, so either kind can stand inside the other and
 * know that it does.
 */
import {createElement, use} from 'react'
import type {GestureResponderEvent, TextProps} from 'react-native'
import StyleSheet from 'react-native-web/dist/exports/StyleSheet'
import TextAncestorContext from 'react-native-web/dist/exports/Text/TextAncestorContext'
import {asLink, isTextLink} from './as-link.web'

/** What a plain text can do, and what means nothing to a browser. */
const plainProps = new Set([
  'allowFontScaling',
  'aria-hidden',
  'aria-label',
  'ellipsizeMode',
  'numberOfLines',
  'onPress',
  'role',
  'selectable',
  'style',
  'suppressHighlighting',
  'textBreakStrategy',
])

export const isPlain = (props: TextProps) => {
  // A prop that is passed as undefined does no harm. `children` isn't in the set, so the caller
  // must take it out first, as `NativeText` does.
  for (const name in props) if (!plainProps.has(name) && Reflect.get(props, name) !== undefined) return false
  // The role becomes the element's tag below, which suits `button` but not roles such as `link`.
  return props.role === undefined || props.role === 'button'
}

/** A text that is read or tapped, without the work that the browser's text does to be dragged and measured. */
export const PlainText = ({
  'aria-hidden': isHidden,
  'aria-label': label,
  children,
  numberOfLines = 0,
  onPress,
  role,
  selectable,
  style,
}: TextProps) => {
  const isInText = use(TextAncestorContext)
  // Later entries win: the caller's `style` may change the base and the clamping, but not what
  // `selectable` and `onPress` ask for.
  const [className, inline] = StyleSheet([
    isInText ? styles.piece$raw : styles.text$raw,
    numberOfLines === 1 && styles.oneLine,
    numberOfLines > 1 && [styles.someLines, {WebkitLineClamp: numberOfLines}],
    style,
    selectable !== undefined && (selectable ? styles.selectable : styles.unselectable),
    onPress && styles.pressable,
  ])
  const press = (event: GestureResponderEvent) => {
    // Otherwise a press on a piece would also count for the text around it.
    event.stopPropagation()
    onPress?.(event)
  }
  // Only the outermost text picks its direction from its content; pieces follow it. The context is
  // left out for a plain string, which can't hold another text.
  return createElement(
    role ?? (isInText ? 'span' : 'div'),
    {
      ...(isTextLink({onPress, role, selectable}) && asLink),
      'aria-hidden': isHidden || undefined,
      'aria-label': label,
      className,
      dir: isInText ? undefined : 'auto',
      onClick: onPress && press,
      style: inline,
      type: role,
    },
    isInText || typeof children === 'string' ? (
      children
    ) : (
      <TextAncestorContext value>{children}</TextAncestorContext>
    )
  )
}

const shared = {
  backgroundColor: 'transparent',
  border: '0 solid black',
  boxSizing: 'border-box',
  display: 'inline',
  margin: 0,
  // Also where the text decides how wide it is, as the phone breaks it.
  overflowWrap: 'anywhere',
  padding: 0,
  position: 'relative',
}
const clamped = {maxWidth: '100%', textOverflow: 'ellipsis'}

/**
 * A piece inherits its font, colour and white space from the text around it, whereas `text$raw`
 * has to set them.
 */
const styles = StyleSheet.create({
  oneLine: {...clamped, overflow: 'hidden', overflowWrap: 'normal', whiteSpace: 'nowrap'},
  piece$raw: {...shared, color: 'inherit', font: 'inherit', textAlign: 'inherit', whiteSpace: 'inherit'},
  pressable: {cursor: 'pointer'},
  selectable: {userSelect: 'text'},
  someLines: {...clamped, display: '-webkit-box', overflow: 'clip', WebkitBoxOrient: 'vertical'},
  text$raw: {...shared, color: 'black', font: '14px System', textAlign: 'start', whiteSpace: 'pre-wrap'},
  unselectable: {userSelect: 'none'},
})
