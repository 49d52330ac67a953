import {Platform} from 'react-native'

/** Android's level of its interfaces: 26 is Android 8. */
export const apiLevel = Number(Platform.Version)
