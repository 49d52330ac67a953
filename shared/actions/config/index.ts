/*
 * Registers the listeners of the config areas and of the platform. The calls return nothing to
 * wait for; the work starts when the actions arrive.
 */
import {initPlatformListener} from '@/actions/platform'
import {initAccounts} from './accounts'
import {initBootstrapStatus} from './bootstrap-status'
import {initDarkMode} from './dark-mode'
import {initErrorLog} from './error-log'
import {initHandshake} from './handshake'
import {initLogout} from './logout'
import {initNavigation} from './navigation'
import {initNotices} from './notices'
import {initOutOfDateCheck} from './out-of-date-check'
import {initRuntimeStats} from './runtime-stats'
import {initStartUpLoads} from './start-up-loads'
import {initStartUpScreens} from './start-up-screens'

export const initConfig = () => {
  initErrorLog()
  initHandshake()
  initDarkMode()
  // A logged-in status releases the hold of initAccounts by its name, 'config.getAccounts', so
  // that name must be the same in both.
  initBootstrapStatus()
  initAccounts()
  initNavigation()
  initLogout()
  initStartUpLoads()
  initNotices()
  initStartUpScreens()
  initRuntimeStats()
  initPlatformListener()
  initOutOfDateCheck()
}
