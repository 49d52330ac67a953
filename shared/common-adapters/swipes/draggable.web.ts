import {StyleSheet} from 'react-native'

// The browser would turn the page, or select the text.
const ownDrags = {overflow: 'hidden', touchAction: 'pan-y', userSelect: 'none'} as const

export const {draggable} = StyleSheet.create({draggable: ownDrags})
