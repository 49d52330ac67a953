/*
 * Chooses one of three text components by the props, and gives it the children as `inPieces`
 * returns them.
 */
import type {ComponentPropsWithRef} from 'react'
import {Text} from 'react-native'
import {inPieces} from './long-runs.web'
import {isPlain, PlainText} from './plain-text.web'
import {useHoldEvents} from './use-hold-events.web'

type NativeTextProps = ComponentPropsWithRef<typeof Text>

export const NativeText = ({children, ...props}: NativeTextProps) => {
  // Long presses are asked about first, as only `HoldableText` turns `onLongPress` into hold
  // events.
  const Kind = props.onLongPress ? HoldableText : isPlain(props) ? PlainText : Text
  return <Kind {...props}>{inPieces(children)}</Kind>
}

/** The browser's text knows no long press. */
const HoldableText = ({onLongPress, ...props}: NativeTextProps) => (
  <Text {...props} {...useHoldEvents({onLongPress, onPress: props.onPress})} />
)
