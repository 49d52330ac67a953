import type {SettingsState} from '@/constants/settings/state'
import type {Handlers} from '@/util/make-reducer'

export const invites: Handlers<SettingsState> = {
  'settings:invitesClearError': ({invites}) => {
    invites.error = undefined
  },
  // A failed send is followed by a load, which must leave its error to be read.
  'settings:invitesRefreshed': (draft, {payload}) => {
    draft.invites = {...payload.invites, error: draft.invites.error}
  },
  'settings:invitesSent': ({invites}, {payload}) => {
    invites.error = payload.error
  },
}
