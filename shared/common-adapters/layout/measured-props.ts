import type {ReactNode} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'

export interface MeasuredProps {
  children: ReactNode
  /** Told once it is laid out, and whenever that has changed. */
  onHeight: (height: number) => void
  style?: StyleProp<ViewStyle>
}
