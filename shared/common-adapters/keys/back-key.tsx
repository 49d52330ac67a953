import {useIsFocused} from '@react-navigation/native'
import {useBackPress} from './use-back-press'

interface Props {
  onBack?: () => void
}

/** Takes the back key for a part of a screen, while no other screen lies above. */
export const BackKey = (props: Props) => useIsFocused() && <Taker {...props} />

const Taker = ({onBack}: Props) => {
  useBackPress(onBack)
  return null
}
