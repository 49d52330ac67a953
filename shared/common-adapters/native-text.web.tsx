import {type ComponentPropsWithRef, useRef} from 'react'
import {Text} from 'react-native'
import usePressEvents from 'react-native-web/dist/modules/usePressEvents'
import {inPieces} from './long-runs.web'
import {isPlain, PlainText} from './plain-text.web'
import {withoutTap} from './without-tap.web'

type NativeTextProps = ComponentPropsWithRef<typeof Text>

export const NativeText = ({children, ...props}: NativeTextProps) => {
  const Kind = props.onLongPress ? HoldableText : isPlain(props) ? PlainText : Text
  return <Kind {...props}>{inPieces(children)}</Kind>
}

/** The browser's text knows no long press. */
const HoldableText = ({onLongPress, ...props}: NativeTextProps) => {
  const element = useRef(null)
  const config = {onLongPress: onLongPress && withoutTap(onLongPress), onPress: props.onPress}
  return <Text {...props} {...usePressEvents(element, config)} />
}
