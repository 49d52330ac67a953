import type {ProvisionDevice} from '@/constants/provision'
import type {RPCError} from '@/engine/errors'
import {action} from '@/util/action'
import type {HiddenString} from '@/util/hidden-string'

/** Why the service asks again. */
interface Again {
  error?: HiddenString
}

/** Asks whose account this phone is to join. Whoever is signed in is signed out first. */
export const createStartProvision = action('provision:startProvision').withOptional<{
  fromReset: boolean
  initUsername: string
}>()
/** Begins an attempt to make this phone a device of the account. */
export const createSubmitUsername = action('provision:submitUsername').with<{username: string}>()
/** Begins an attempt to authorize another device from this one. */
export const createAddNewDevice = action('provision:addNewDevice').with<{
  otherDeviceType: 'desktop' | 'mobile'
}>()
export const createCancelProvision = action('provision:cancelProvision')
/** Begins anew, for another choice of device. */
export const createBackToDeviceList = action('provision:backToDeviceList').with<{username: string}>()
/** The attempt is over, however it went. */
export const createProvisionDone = action('provision:provisionDone')

// The service's questions, and the user's answers.
export const createShowDeviceListPage = action('provision:showDeviceListPage').with<{
  devices: ProvisionDevice[]
}>()
export const createSubmitDeviceSelect = action('provision:submitDeviceSelect').with<{id: string}>()
export const createShowNewDeviceNamePage = action('provision:showNewDeviceNamePage').with<Again>()
export const createSubmitDeviceName = action('provision:submitDeviceName').with<{name: string}>()
export const createShowCodePage = action('provision:showCodePage').with<Again & {code: HiddenString}>()
export const createSubmitTextCode = action('provision:submitTextCode').with<{phrase: HiddenString}>()
export const createShowPasswordPage = action('provision:showPasswordPage').with<Again>()
export const createSubmitPassword = action('provision:submitPassword').with<{password: HiddenString}>()
export const createShowPaperkeyPage = action('provision:showPaperkeyPage').with<Again>()
export const createSubmitPaperkey = action('provision:submitPaperkey').with<{paperkey: HiddenString}>()
export const createShowGPGPage = action('provision:showGPGPage')
export const createSubmitGPGMethod = action('provision:submitGPGMethod').with<{exportKey: boolean}>()
export const createSwitchToGPGSignOnly = action('provision:switchToGPGSignOnly').with<{importError: string}>()
export const createSubmitGPGSignOK = action('provision:submitGPGSignOK').with<{accepted: boolean}>()

/** What is wrong with the username. */
export const createShowInlineError = action('provision:showInlineError').with<{inlineError: RPCError}>()
export const createShowFinalErrorPage = action('provision:showFinalErrorPage').with<{finalError: RPCError}>()

export const createForgotUsername = action('provision:forgotUsername').withOptional<{
  email: string
  phone: string
}>()
/** "success", what went wrong, or nothing. */
export const createForgotUsernameResult = action('provision:forgotUsernameResult').with<{result: string}>()
