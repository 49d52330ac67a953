import {View} from 'react-native'
import type {MeasuredProps} from './measured-props'

/** A box that tells its height. */
export const Measured = ({children, onHeight, style}: MeasuredProps) => (
  <View style={style} onLayout={({nativeEvent: {layout}}) => onHeight(layout.height)}>
    {children}
  </View>
)
