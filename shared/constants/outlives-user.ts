import type {ActionType} from './actions'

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
