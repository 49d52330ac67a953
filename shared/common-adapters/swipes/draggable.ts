import type {StyleProp, ViewStyle} from 'react-native'

/** The style of a view that takes sideways drags itself. A phone needs none. */
export const draggable: StyleProp<ViewStyle> = undefined
