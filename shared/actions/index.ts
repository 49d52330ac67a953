/*
 * Gathers the `init` functions of the areas and runs them one after another, so a new area does
 * nothing until it is imported and called here. The functions take no arguments and their results
 * are not used.
 */
import {initAutoReset} from './autoreset'
import {initBots} from './bots'
import {initBrenik} from './brenik'
import {initChat} from './chat'
import {initConfig} from './config'
import {initCrypto} from './crypto'
import {initDeeplinks} from './deeplinks'
import {initDevice} from './devices'
import {initFS} from './fs'
import {initGit} from './git'
import {initLogin} from './login'
import {initNotifications} from './notifications'
import {initPeople} from './people'
import {initPinentry} from './pinentry'
import {initProfile} from './profile'
import {initProvision} from './provision'
import {initRecoverPassword} from './recover-password'
import {initSettings} from './settings'
import {initSignup} from './signup'
import {initTeams} from './teams'
import {initTracker} from './tracker'
import {initUnlockFolders} from './unlock-folders'
import {initUsers} from './users'
import {initWallets} from './wallets'

/** Registers every area's listeners. The order decides who answers an action first. */
export const initListeners = () => {
  initAutoReset()
  initBots()
  initChat()
  initCrypto()
  initConfig()
  initDeeplinks()
  initDevice()
  initFS()
  initBrenik()
  initLogin()
  initProvision()
  initNotifications()
  initPinentry()
  initProfile()
  initRecoverPassword()
  initTracker()
  initSettings()
  initTeams()
  initUnlockFolders()
  initUsers()
  // The same order counts within an area: `initGit` registers the load for `git:loadGit` before
  // the dismissal of badges, so swapping those two would matter as much as moving a line here.
  initGit()
  initPeople()
  initWallets()
  initSignup()
}
