import type {RefObject} from 'react'
import type {View} from 'react-native'

/** A phone moves the focus of its screen reader by itself. */
export const useBorrowedFocus = (_view: RefObject<View | null>) => {}
