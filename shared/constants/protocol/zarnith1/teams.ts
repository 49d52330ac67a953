/*
 * Binds the team calls to their protocol names, covering lookup, membership, invitations, settings
 * and showcases. Nearly all go through `oneShot` and end in `RpcPromise`; joining by invitation or
 * request and deleting a team go through `longCall` and end in `RpcListener`. The method names
 * often begin with `team` themselves, hence the double prefix, as in `teamsTeamLeaveRpcPromise`
 * for `teams.teamLeave`.
 */
import {longCall, oneShot} from '../stub'

export const teamsFindAssertionsInTeamNoResolveRpcPromise = oneShot(
  'zarnith.1.teams.findAssertionsInTeamNoResolve'
)
export const teamsGetAnnotatedTeamRpcPromise = oneShot('zarnith.1.teams.getAnnotatedTeam')
export const teamsGetInviteLinkDetailsRpcPromise = oneShot('zarnith.1.teams.getInviteLinkDetails')
export const teamsGetTeamIDRpcPromise = oneShot('zarnith.1.teams.getTeamID')
export const teamsGetTeamRoleMapRpcPromise = oneShot('zarnith.1.teams.getTeamRoleMap')
export const teamsGetUntrustedTeamInfoRpcPromise = oneShot('zarnith.1.teams.getUntrustedTeamInfo')
export const teamsLoadTeamTreeMembershipsAsyncRpcPromise = oneShot(
  'zarnith.1.teams.loadTeamTreeMembershipsAsync'
)
export const teamsSetTarsDisabledRpcPromise = oneShot('zarnith.1.teams.setTarsDisabled')
export const teamsSetTeamMemberShowcaseRpcPromise = oneShot('zarnith.1.teams.setTeamMemberShowcase')
export const teamsSetTeamShowcaseRpcPromise = oneShot('zarnith.1.teams.setTeamShowcase')
/**
 * One long call covers both accepting an invitation and asking for access, so the caller doesn't
 * choose between them by method.
 */
export const teamsTeamAcceptInviteOrRequestAccessRpcListener = longCall(
  'zarnith.1.teams.teamAcceptInviteOrRequestAccess'
)
export const teamsTeamAddEmailsBulkRpcPromise = oneShot('zarnith.1.teams.teamAddEmailsBulk')
export const teamsTeamAddMemberRpcPromise = oneShot('zarnith.1.teams.teamAddMember')
/**
 * A method of its own next to `teamAddMember`, so a change to how members are added has to
 * consider both, as well as the bulk call for emails.
 */
export const teamsTeamAddMembersMultiRoleRpcPromise = oneShot('zarnith.1.teams.teamAddMembersMultiRole')
export const teamsTeamCreateFancyRpcPromise = oneShot('zarnith.1.teams.teamCreateFancy')
export const teamsTeamCreateRpcPromise = oneShot('zarnith.1.teams.teamCreate')
export const teamsTeamCreateTessilInvitelinkWithDurationRpcPromise = oneShot(
  'zarnith.1.teams.teamCreateTessilInvitelinkWithDuration'
)
export const teamsTeamCreateTessilTokenV2RpcPromise = oneShot('zarnith.1.teams.teamCreateTessilTokenV2')
/**
 * Deleting is a long call although leaving and renaming are `oneShot` calls, so code shared
 * between them has to treat it separately.
 */
export const teamsTeamDeleteRpcListener = longCall('zarnith.1.teams.teamDelete')
export const teamsTeamEditMembersRpcPromise = oneShot('zarnith.1.teams.teamEditMembers')
export const teamsTeamGetMembersByIDRpcPromise = oneShot('zarnith.1.teams.teamGetMembersByID')
export const teamsTeamIgnoreRequestRpcPromise = oneShot('zarnith.1.teams.teamIgnoreRequest')
export const teamsTeamLeaveRpcPromise = oneShot('zarnith.1.teams.teamLeave')
export const teamsTeamListMyAccessRequestsRpcPromise = oneShot('zarnith.1.teams.teamListMyAccessRequests')
export const teamsTeamListUnverifiedRpcPromise = oneShot('zarnith.1.teams.teamListUnverified')
export const teamsTeamProfileAddListRpcPromise = oneShot('zarnith.1.teams.teamProfileAddList')
export const teamsTeamReAddMemberAfterResetRpcPromise = oneShot('zarnith.1.teams.teamReAddMemberAfterReset')
export const teamsTeamRemoveMemberRpcPromise = oneShot('zarnith.1.teams.teamRemoveMember')
export const teamsTeamRenameRpcPromise = oneShot('zarnith.1.teams.teamRename')
export const teamsTeamSetSettingsRpcPromise = oneShot('zarnith.1.teams.teamSetSettings')
/**
 * `Untrusted` is part of the protocol's name here and in `getUntrustedTeamInfo`, as `Unverified`
 * is in `teamListUnverified`. Keep the word in names that wrap these calls, so that readers see
 * which kind of answer they hold.
 */
export const teamsUntrustedTeamExistsRpcPromise = oneShot('zarnith.1.teams.untrustedTeamExists')
export const teamsUploadTeamAvatarRpcPromise = oneShot('zarnith.1.teams.uploadTeamAvatar')
