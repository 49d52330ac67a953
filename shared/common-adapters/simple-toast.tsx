/*
 * Shows an icon beside a semibold text, both white, in a `Toast`. It keeps no state of its own and
 * hands `visible` on unchanged, so the caller decides when to show it.
 */
import {useColors} from '@/styles'
import {Box2} from './box'
import {Icon, type IconType} from './icon'
import {Text} from './text'
import {Toast} from './toast'

interface SimpleToastProps {
  iconType: IconType
  text: string
  visible: boolean
}

export const SimpleToast = ({iconType, text, visible}: SimpleToastProps) => {
  const {white} = useColors()
  return (
    <Toast visible={visible}>
      <Box2 centerChildren direction="horizontal" gap="tiny">
        <Icon color={white} type={iconType} />
        <Text style={{color: white}} type="BodySemibold">
          {text}
        </Text>
      </Box2>
    </Toast>
  )
}
