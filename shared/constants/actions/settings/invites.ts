/*
 * Action creators for invitations: refreshing the list, sending one by email and reclaiming one by
 * its id.
 */
import type {SettingsState} from '@/constants/settings/state'
import {action} from '@/util/action'

export const createInvitesRefresh = action('settings:invitesRefresh')
export const createInvitesRefreshed = action('settings:invitesRefreshed').with<{
  /**
   * Leaves out `error`, which is part of the same state, so a refresh has none to pass on.
   */
  invites: Omit<SettingsState['invites'], 'error'>
}>()
export const createInvitesSend = action('settings:invitesSend').with<{email: string; message: string}>()
export const createInvitesSent = action('settings:invitesSent').withOptional<{error: Error}>()
export const createInvitesClearError = action('settings:invitesClearError')
export const createInvitesReclaim = action('settings:invitesReclaim').with<{inviteId: string}>()
