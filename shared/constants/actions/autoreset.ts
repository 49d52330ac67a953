import type {RPCError} from '@/engine/errors'
import {action} from '@/util/action'
import type {HiddenString} from '@/util/hidden-string'

/** Explains what a reset means, before anything is asked of the service. */
export const createStartAccountReset = action('autoreset:startAccountReset').with<{
  /** The user is known not to have it. */
  skipPassword: boolean
  username: string
}>()
/** Begins the waiting time or, when that is over, asks for the last word. */
export const createResetAccount = action('autoreset:resetAccount').withOptional<{password: HiddenString}>()
export const createDisplayProgress = action('autoreset:displayProgress').with<{
  /** In milliseconds since the epoch. */
  endTime: number
  /** The time begins only when the user has followed a link. */
  needVerify: boolean
}>()
export const createShowFinalResetScreen = action('autoreset:showFinalResetScreen').with<{
  hasWallet: boolean
}>()
export const createFinishedReset = action('autoreset:finishedReset')
export const createResetError = action('autoreset:resetError').with<{error: RPCError}>()

// For a user who is signed in while a reset of the account is pending.
export const createUpdateAutoresetState = action('autoreset:updateAutoresetState').with<{
  active: boolean
  endTime: number
}>()
export const createCancelReset = action('autoreset:cancelReset')
/** The user goes on until the service can be reached again. */
export const createPutOffReset = action('autoreset:putOffReset')
export const createResetCancelled = action('autoreset:resetCancelled')
