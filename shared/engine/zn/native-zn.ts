import {TurboModuleRegistry} from 'react-native'
import type {ZnModule} from './types'

/** The phone's own module, where the app was built with it. */
export const nativeZn = () => TurboModuleRegistry.get<ZnModule>('Zn')
