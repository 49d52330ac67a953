import {ActivityIndicator, type StyleProp, type ViewStyle} from 'react-native'
import {useColors} from '@/styles'
import {Box2} from '../layout/box'

interface Props {
  style?: StyleProp<ViewStyle>
  type?: 'Huge' | 'Large' | 'Small'
  white?: boolean
}

/** The phone's own spinner. It has two sizes: "Huge" is a small one. */
export const ProgressIndicator = ({style, type, white}: Props) => {
  const colors = useColors()
  return (
    <Box2 direction="vertical" centerChildren style={style}>
      <ActivityIndicator
        color={white ? colors.whiteOrWhite : colors.black}
        size={type === 'Large' ? 'large' : 'small'}
      />
    </Box2>
  )
}
