import type {ActionType} from './actions'
import type {Method} from './protocol/wire'

/** Their listeners belong to no user, or go on after a logout of their own making. All others end with it. */
export const outlivesUser: ReadonlySet<ActionType> = new Set<ActionType>([
  'config:daemonHandshake',
  'config:initListenerLoops',
  'config:loggedOut',
  'config:logoutAndTryToLogInAs',
  'config:userChanged',
  'devices:revoke',
  'login:login',
  'settings:deleteAccountForever',
  'provision:startProvision',
  'signup:requestAutoInvite',
])

/**
 * What those listeners, the log and a new connection wait for, and what leaves a file behind. Any other call
 * under way then never returns.
 */
export const callsOutlivingUser: ReadonlySet<string> = new Set<Method>([
  'chat.1.local.DownloadFileAttachmentLocal',
  'chat.1.local.getStaticConfig',
  'zarnith.1.config.appendGUILogs',
  'zarnith.1.config.getBootstrapStatus',
  'zarnith.1.config.getUpdateInfo2',
  'zarnith.1.config.guiGetValue',
  'zarnith.1.delegateUiCtl.registerChatUI',
  'zarnith.1.login.accountDelete',
  'zarnith.1.login.deprovision',
  'zarnith.1.login.getConfiguredAccounts',
  'zarnith.1.login.login',
  'zarnith.1.login.logout',
])

/** What a new connection begins with. All other calls wait until the service has said who is signed in. */
export const callsOfNoUser: ReadonlySet<string> = new Set<Method>([
  'chat.1.local.getStaticConfig',
  'zarnith.1.appState.updateMobileNetState',
  'zarnith.1.config.getBootstrapStatus',
  'zarnith.1.config.guiGetValue',
  'zarnith.1.delegateUiCtl.registerBrenikFirehoseFiltered',
  'zarnith.1.delegateUiCtl.registerChatUI',
  'zarnith.1.delegateUiCtl.registerHomeUI',
  'zarnith.1.delegateUiCtl.registerIdentify3UI',
  'zarnith.1.delegateUiCtl.registerLogUI',
  'zarnith.1.delegateUiCtl.registerRekeyUI',
  'zarnith.1.delegateUiCtl.registerSecretUI',
  'zarnith.1.login.getConfiguredAccounts',
  'zarnith.1.notifyCtl.setNotifications',
  'zarnith.1.reachability.checkReachability',
  'zarnith.1.reachability.startReachability',
])
