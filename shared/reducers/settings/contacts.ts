/*
 * Tracks contact import: permission, country code, whether it is enabled, how many were imported
 * and whether a dialog is due. Enabling from the settings raises waitingToShowJoinedModal, and the
 * flag comes down when the dialog is shown or the import fails.
 */
import type {SettingsState} from '@/constants/settings/state'
import type {Handlers} from '@/util/make-reducer'

export const contacts: Handlers<SettingsState> = {
  'settings:editContactImportEnabled': ({contacts}, {payload}) => {
    contacts.importError = ''
    // Enabling from elsewhere, or disabling, lowers the flag. The double negation turns an absent
    // fromSettings into false.
    contacts.waitingToShowJoinedModal = payload.enable && !!payload.fromSettings
  },
  'settings:importContactsLater': ({contacts}) => {
    contacts.importPromptDismissed = true
  },
  'settings:loadedContactImportEnabled': ({contacts}, {payload}) => {
    contacts.importEnabled = payload.enabled
  },
  'settings:loadedContactPermissions': ({contacts}, {payload}) => {
    contacts.permissionStatus = payload.status
  },
  'settings:loadedUserCountryCode': ({contacts}, {payload}) => {
    contacts.userCountryCode = payload.code
  },
  'settings:setContactImportedCount': ({contacts}, {payload}) => {
    // A count without an error also wipes the message of an earlier failed import.
    contacts.importError = payload.error ?? ''
    // What the service refuses leaves it with what it had.
    if (payload.error) contacts.waitingToShowJoinedModal = false
    else contacts.importedCount = payload.count
  },
  'settings:showContactsJoinedModal': ({contacts}, {payload}) => {
    contacts.alreadyOnZarnith = payload.resolved
    contacts.waitingToShowJoinedModal = false
  },
}
