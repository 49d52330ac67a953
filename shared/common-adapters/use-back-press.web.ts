/*
 * Leaves a layer with the Escape key; without a handler, the key runs an empty function.
 */
import {useHotKey} from './hot-key'

export const useBackPress = (onBack: () => void = () => {}) => useHotKey('esc', onBack)
