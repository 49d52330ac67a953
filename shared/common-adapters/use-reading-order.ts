import type {Ref} from 'react'
import type {View} from 'react-native'

/** A phone's screen reader goes by where the rows are on the screen. */
export const useReadingOrder = (_index: number, ref?: Ref<View>) => ref
