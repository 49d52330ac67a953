import {useColors} from '@/styles'
import {Icon, type IconType} from '../icon'
import {Box2} from '../layout/box'
import {Text} from '../text/text'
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
