import {toDarkModePreference} from '@/constants/config'
import {darkModeSupported, guiConfig} from '@/engine/native-module'
import {isSystemDark} from '@/platform/app-events'
import {_setDarkModePreference, _setSystemIsDarkMode, _setSystemSupported} from '@/styles/dark-mode'

const savedPreference = () => {
  try {
    return toDarkModePreference(JSON.parse(guiConfig).ui.darkMode)
  } catch {
    return undefined
  }
}

/** So that the first frame has the right colours, long before the service is asked for the setting. */
export const seedDarkMode = () => {
  _setSystemIsDarkMode(isSystemDark())
  _setSystemSupported(darkModeSupported === '1')
  const preference = savedPreference()
  if (preference) _setDarkModePreference(preference)
}
