/*
 * Keeps the error of the last invitation by email and the loading flags of invites.
 */
import {emptyEmailInviteError} from '@/constants/teams/invites'
import type {TeamsState} from '@/constants/teams/state'
import type {Handlers} from '@/util/make-reducer'
import {mapGetEnsureValue} from '@/util/maps'

/** Inviting people, and changing what members may do. */
export const invites: Handlers<TeamsState> = {
  'teams:setEmailInviteError': (draft, {payload: {malformed, message}}) => {
    // One malformed address or a message is enough for an error. With neither, the shared empty
    // error clears the last one.
    draft.errorInEmailInvite =
      malformed.length || message ? {malformed: new Set(malformed), message} : emptyEmailInviteError
  },
  'teams:setTeamLoadingInvites': (draft, {payload: {isLoading, loadingKey, teamname}}) => {
    mapGetEnsureValue(draft.teamNameToLoadingInvites, teamname, new Map()).set(loadingKey, isLoading)
  },
}
