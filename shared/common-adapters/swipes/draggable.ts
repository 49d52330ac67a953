import type {StyleProp, ViewStyle} from 'react-native'

/** The style of a view that takes sideways drags itself. A phone needs none. */
export const draggable: StyleProp<ViewStyle> = undefined

/** Whether a drag is the row's and not the list's, which takes it after 8 points up or down. */
export const isForRow = (left: number, upOrDown: number) => left >= 12 && left > 2 * upOrDown
