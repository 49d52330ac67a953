/*
 * Loads the theme from the service at each handshake and saves it there whenever it is set.
 * Setting the loaded theme triggers the saving listener too, so a value just read is written back
 * once.
 */
import {createSetDarkModePreference} from '@/constants/actions/config'
import {toDarkModePreference} from '@/constants/config'
import {configGuiGetValueRpcPromise, configGuiSetValueRpcPromise} from '@/constants/protocol/zarnith1'
import {listenAction} from '@/util/listener'
import {neverThrowPromiseFunc} from '@/util/promises'

const path = 'ui.darkMode'

/** Keeps the user's theme with the service. */
export const initDarkMode = () => {
  listenAction('config:daemonHandshake', async () => {
    const saved = await neverThrowPromiseFunc(() => configGuiGetValueRpcPromise({path}))
    const preference = toDarkModePreference(saved?.s)
    // Without a usable saved value nothing is dispatched, and the current theme stays.
    return preference && createSetDarkModePreference({preference})
  })

  listenAction('config:setDarkModePreference', async ({config}) => {
    const value = {isNull: false, s: config.darkModePreference}
    await configGuiSetValueRpcPromise({path, value})
  })
}
