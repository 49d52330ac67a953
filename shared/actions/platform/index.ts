/*
 * Sets up the phone side of the client by running the init function of each area in turn.
 * Listeners hear only what is dispatched after they are registered, so this has to run before the
 * actions they wait for.
 */
import {initPushListener} from '@/actions/push'
import {initAccountSwitch} from './account-switch'
import {initCachedCopies} from './cached-copies'
import {initContacts} from './contacts'
import {initIncomingShare} from './incoming-share'
import {initLocation} from './location'
import {initNetwork} from './network'
import {initPhoneRequests} from './phone-requests'
import {initSavedRoute} from './saved-route'
import {initStartupDetails} from './startup-details'
import {initStartupNavigation} from './startup-navigation'

/** Joins the store to the phone that the client runs on. */
export const initPlatformListener = () => {
  initSavedRoute()
  initPhoneRequests()
  initStartupDetails()
  initCachedCopies()
  initContacts()
  initLocation()
  initNetwork()
  initAccountSwitch()
  initStartupNavigation()
  initIncomingShare()
  initPushListener()
}
