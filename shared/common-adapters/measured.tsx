import type {ReactNode} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'

export interface MeasuredProps {
  children: ReactNode
  /** Told once it is laid out, and whenever that has changed. */
  onHeight: (height: number) => void
  style?: StyleProp<ViewStyle>
}

/** A box that tells its height. */
export const Measured = ({children, onHeight, style}: MeasuredProps) => (
  <View style={style} onLayout={({nativeEvent: {layout}}) => onHeight(layout.height)}>
    {children}
  </View>
)
