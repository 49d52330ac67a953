import {initFsSettings} from './settings'

export const initFS = () => {
  initFsSettings()
}
