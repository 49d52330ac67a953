/*
 * Draws a text in the browser with the lightest of three components that can do what its props
 * ask. Long words are cut into pieces first, whichever is chosen. If new props lead to another
 * kind, React mounts the text anew.
 */
import type {ComponentPropsWithRef, KeyboardEvent} from 'react'
import {Text} from 'react-native'
import {useHoldEvents} from '../presses/use-hold-events.web'
import {asLink, isTextLink} from './as-link.web'
import {inPieces} from './long-runs.web'
import {isPlain, PlainText} from './plain-text.web'

type NativeTextProps = ComponentPropsWithRef<typeof Text>

export const NativeText = ({children, ...props}: NativeTextProps) => {
  const Kind = props.onLongPress ? HoldableText : isPlain(props) ? PlainText : PressableText
  return <Kind {...props}>{inPieces(children)}</Kind>
}

const PressableText = (props: NativeTextProps) => <Text {...props} {...(isTextLink(props) && asLink)} />

/** The browser's text knows no long press. */
const HoldableText = ({onLongPress, ...props}: NativeTextProps) => {
  const events = useHoldEvents({onLongPress, onPress: props.onPress})
  const onKeyDown = (event: KeyboardEvent<HTMLElement>) => {
    // Or the click would count as the end of the last long press.
    events.onKeyDown(event)
    asLink.onKeyDown(event)
  }
  // The later props win: `onKeyDown` must come after `asLink`, whose own handler it replaces and
  // calls.
  return <Text {...props} {...events} {...(isTextLink(props) && {...asLink, onKeyDown})} />
}
