import {createContext} from 'react'

export type DarkModePreference = 'alwaysDark' | 'alwaysLight' | 'system'

// Set from the saved settings before the first screen is drawn, then by the configuration slice.
let preference: DarkModePreference = 'system'
let systemIsDark = false
let systemSupported = false

export const _setDarkModePreference = (next: DarkModePreference) => {
  preference = next
}

export const _setSystemIsDarkMode = (dark: boolean) => {
  systemIsDark = dark
}

export const _setSystemSupported = (supported: boolean) => {
  systemSupported = supported
}

export const isDarkMode = () => (preference === 'system' ? systemIsDark : preference === 'alwaysDark')

export const isDarkModeSystemSupported = () => systemSupported

/** Whether to draw dark. Components read this and not `isDarkMode`, so that a change of theme redraws them. */
export const DarkModeContext = createContext(isDarkMode())
