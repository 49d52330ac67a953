/*
 * Builds the calls for accounts, devices, login, keys and signup. One-shot stubs give a promise of
 * a single answer; long ones also let the service call back through the maps given with the call.
 * Both kinds look up the engine when they are called and not at import, so this module can load
 * before the engine is made, but a call made too early fails.
 */
import {longCall, oneShot} from '../stub'

export const accountCancelResetRpcPromise = oneShot('zarnith.1.account.cancelReset')
export const accountEmailChangeRpcPromise = oneShot('zarnith.1.account.emailChange')
/**
 * The callback maps are handed on as they come. Nothing here checks that there is a handler for
 * each question the service may ask.
 */
export const accountEnterResetPipelineRpcListener = longCall('zarnith.1.account.enterResetPipeline')
export const accountGetLockdownModeRpcPromise = oneShot('zarnith.1.account.getLockdownMode')
export const accountGuessCurrentLocationRpcPromise = oneShot('zarnith.1.account.guessCurrentLocation')
export const accountHasServerKeysRpcPromise = oneShot('zarnith.1.account.hasServerKeys')
export const accountPassphraseChangeRpcPromise = oneShot('zarnith.1.account.passphraseChange')
export const accountPassphraseCheckRpcPromise = oneShot('zarnith.1.account.passphraseCheck')
export const accountRecoverUsernameWithEmailRpcPromise = oneShot('zarnith.1.account.recoverUsernameWithEmail')
export const accountRecoverUsernameWithPhoneRpcPromise = oneShot('zarnith.1.account.recoverUsernameWithPhone')
export const accountSetLockdownModeRpcPromise = oneShot('zarnith.1.account.setLockdownMode')
export const accountUserGetContactSettingsRpcPromise = oneShot('zarnith.1.account.userGetContactSettings')
export const accountUserSetContactSettingsRpcPromise = oneShot('zarnith.1.account.userSetContactSettings')

export const deviceCheckDeviceNameFormatRpcPromise = oneShot('zarnith.1.device.checkDeviceNameFormat')
/**
 * The doubled word is no slip: interface 'device' and method 'deviceAdd' give device + DeviceAdd.
 * The same rule makes loginLogin, pgpPgpKeyGenDefault, rekeyRekeyStatusFinish, revokeRevokeDevice
 * and signupSignup.
 */
export const deviceDeviceAddRpcListener = longCall('zarnith.1.device.deviceAdd')
export const deviceDeviceHistoryListRpcPromise = oneShot('zarnith.1.device.deviceHistoryList')
export const deviceDismissDeviceChangeNotificationsRpcPromise = oneShot(
  'zarnith.1.device.dismissDeviceChangeNotifications'
)

export const loginAccountDeleteRpcPromise = oneShot('zarnith.1.login.accountDelete')
export const loginDeprovisionRpcPromise = oneShot('zarnith.1.login.deprovision')
export const loginGetConfiguredAccountsRpcPromise = oneShot('zarnith.1.login.getConfiguredAccounts')
export const loginIsOnlineRpcPromise = oneShot('zarnith.1.login.isOnline')
/**
 * Returns what the engine listener returns and catches nothing, so a failed login has to be
 * handled by the caller.
 */
export const loginLoginRpcListener = longCall('zarnith.1.login.login')
export const loginLogoutRpcPromise = oneShot('zarnith.1.login.logout')
export const loginPaperKeyRpcListener = longCall('zarnith.1.login.paperKey')
/**
 * Unlike loginPaperKeyRpcListener this is one-shot: it accepts no callback maps, so the service
 * can't be answered through it midway.
 */
export const loginPaperKeySubmitRpcPromise = oneShot('zarnith.1.login.paperKeySubmit')
export const loginRecoverPassphraseRpcListener = longCall('zarnith.1.login.recoverPassphrase')

export const pgpPgpKeyGenDefaultRpcListener = longCall('zarnith.1.pgp.pgpKeyGenDefault')

export const rekeyGetRevokeWarningRpcPromise = oneShot('zarnith.1.rekey.getRevokeWarning')
export const rekeyRekeyStatusFinishRpcPromise = oneShot('zarnith.1.rekey.rekeyStatusFinish')
export const rekeyShowPendingRekeyStatusRpcPromise = oneShot('zarnith.1.rekey.showPendingRekeyStatus')

export const revokeRevokeDeviceRpcPromise = oneShot('zarnith.1.revoke.revokeDevice')
export const revokeRevokeKeyRpcPromise = oneShot('zarnith.1.revoke.revokeKey')
export const revokeRevokeSigsRpcPromise = oneShot('zarnith.1.revoke.revokeSigs')

export const signupCheckInvitationCodeRpcPromise = oneShot('zarnith.1.signup.checkInvitationCode')
/**
 * Each use starts its own call and nothing drops an older one. After checks of 'a' and then 'ab'
 * the caller holds two promises and must itself tell which answer is current.
 */
export const signupCheckUsernameAvailableRpcPromise = oneShot('zarnith.1.signup.checkUsernameAvailable')
export const signupGetInvitationCodeRpcPromise = oneShot('zarnith.1.signup.getInvitationCode')
export const signupInviteRequestRpcPromise = oneShot('zarnith.1.signup.inviteRequest')
export const signupSignupRpcListener = longCall('zarnith.1.signup.signup')
