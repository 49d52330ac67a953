import {useNavigation} from '@react-navigation/native'
import type {ColorValue} from 'react-native'
import {useColors} from '@/styles'
import {Box} from '../layout/box'
import {LeftAction} from './left-action'

/** What a screen's header hands to its left button. */
interface Props {
  badgeNumber?: number
  /** Without anywhere to go there is no button. */
  canGoBack?: boolean
  onPress?: () => void
  tintColor?: ColorValue
}

export const HeaderLeftArrow = ({badgeNumber = 0, canGoBack = true, onPress, tintColor}: Props) => {
  const {black_50} = useColors()
  return (
    canGoBack && (
      <LeftAction
        badgeNumber={badgeNumber}
        customIconColor={tintColor ?? black_50}
        leftAction="back"
        onLeftAction={onPress}
      />
    )
  )
}

export const HeaderLeftCancel = ({canGoBack = true, onPress}: Props) =>
  canGoBack && <LeftAction leftAction="cancel" onLeftAction={onPress} />

/** Closes the screen by itself. */
export const HeaderLeftCancel2 = ({canGoBack = true}: Props) => {
  const navigation = useNavigation()
  return canGoBack && <LeftAction leftAction="cancel" onLeftAction={navigation.goBack} />
}

/** Keeps the room of the arrow free, so that titles stay in one place. */
export const HeaderLeftBlank = () => <Box style={{width: 56}} />
