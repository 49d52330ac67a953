import type {TeamsState} from '@/constants/teams/state'
import type {Handlers} from '@/util/make-reducer'

/** Joining a team by its name, a token or a link. */
export const joining: Handlers<TeamsState> = {
  'teams:joinTeam': (draft, {payload: {deeplink, teamname}}) => {
    // What the user has typed may turn out to be the key of a link.
    if (!deeplink) draft.teamInviteDetails = {inviteID: '', inviteKey: teamname}
  },
  'teams:openInviteLink': (draft, {payload}) => {
    draft.teamInviteDetails = payload
    // An older failure would keep the screen from asking for the details.
    draft.errorInTeamJoin = ''
  },
  'teams:setTeamJoinError': (draft, {payload: {error}}) => {
    draft.errorInTeamJoin = error
  },
  'teams:setTeamJoinSuccess': (draft, {payload: {open, success, teamname}}) => {
    draft.teamJoinSuccess = success
    draft.teamJoinSuccessOpen = open
    draft.teamJoinSuccessTeamName = teamname
  },
  'teams:updateInviteLinkDetails': ({teamInviteDetails}, {payload: {details}}) => {
    teamInviteDetails.inviteDetails = details
  },
}
