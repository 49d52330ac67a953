import type {ResolvedContact} from '@/constants/protocol/calls/settings-records'
import type {Permission} from '@/platform/types'
import {action} from '@/util/action'

export const createLoadContactImportEnabled = action('settings:loadContactImportEnabled')
/** Never follows a failed read, since "off" removes the user's contacts from the service. */
export const createLoadedContactImportEnabled = action('settings:loadedContactImportEnabled').with<{
  enabled: boolean
  /** The user has just chosen it. */
  isNew?: boolean
}>()
export const createEditContactImportEnabled = action('settings:editContactImportEnabled').with<{
  enable: boolean
  /** Shows afterwards who is a user already. */
  fromSettings?: boolean
}>()
export const createImportContactsLater = action('settings:importContactsLater')

export const createRequestContactPermissions = action('settings:requestContactPermissions').withOptional<{
  fromSettings: boolean
  thenToggleImportOn: boolean
}>()
export const createLoadedContactPermissions = action('settings:loadedContactPermissions').with<{
  status: Permission
}>()

export const createSetContactImportedCount = action('settings:setContactImportedCount').withOptional<{
  count: number
  error: string
}>()
export const createLoadedUserCountryCode = action('settings:loadedUserCountryCode').withOptional<{
  code: string
}>()
export const createShowContactsJoinedModal = action('settings:showContactsJoinedModal').with<{
  resolved: ReadonlyArray<ResolvedContact>
}>()
