import {initStaticConfig} from './load-static'

export const initStoredSettings = () => {
  initStaticConfig()
}
