import {type ComponentPropsWithRef, useRef} from 'react'
import {Text} from 'react-native'
import usePressEvents from 'react-native-web/dist/modules/usePressEvents'
import {withoutTap} from './without-tap.web'

type NativeTextProps = ComponentPropsWithRef<typeof Text>

/** The browser's text knows no long press. */
export const NativeText = (props: NativeTextProps) =>
  props.onLongPress ? <HoldableText {...props} /> : <Text {...props} />

const HoldableText = ({onLongPress, ...props}: NativeTextProps) => {
  const element = useRef(null)
  const config = {onLongPress: onLongPress && withoutTap(onLongPress), onPress: props.onPress}
  return <Text {...props} {...usePressEvents(element, config)} />
}
