/*
 * Registers the listeners of the tracker, each group once per call.
 */
import {initChecks} from './checks'
import {initDetails} from './details'
import {initFollowing} from './following'

export const initTracker = () => {
  initChecks()
  initDetails()
  initFollowing()
}
