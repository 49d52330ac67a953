import {useKeepAwake} from 'expo-keep-awake'

/** Keeps the screen from going dark by itself for as long as its component is there. */
export const useScreenOn = () => useKeepAwake(undefined, {suppressDeactivateWarnings: true})
