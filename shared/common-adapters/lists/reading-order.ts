import type {RefObject} from 'react'
import type {View} from 'react-native'

/** A phone's screen reader goes by where the rows are. */
export const useReadingOrder = (_place: number): RefObject<View | null> | undefined => undefined
