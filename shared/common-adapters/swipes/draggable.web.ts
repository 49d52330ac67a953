import {StyleSheet} from 'react-native'

// The browser would turn the page, or select the text.
const ownDrags = {overflow: 'hidden', touchAction: 'pan-y', userSelect: 'none'} as const

export const {draggable} = StyleSheet.create({draggable: ownDrags})

/** The browser has told the list's drags apart by then. */
export const isForRow = (left: number, upOrDown: number) => left > Math.max(40, upOrDown)
