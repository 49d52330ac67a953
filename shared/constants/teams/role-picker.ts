/*
 * Works out which roles the picker must block and the reason shown for each. It first gathers the
 * user's own role, the team's owners and the people to be changed. Users who can't manage members
 * are dealt with first, then subteams, then admins, and finally owners who might leave the team
 * without one.
 */
import type {RootState} from '@/reducers'
import type {TeamID} from './ids'
import {isSubteam} from './names'
import {getCanPerformByID, getRole, isLastOwner} from './permissions'
import {isOwner, teamRoleTypes} from './roles'
import {getTeamDetails, getTeamMeta} from './selectors'

type DisabledReasons = {readonly [Role in (typeof teamRoleTypes)[number]]?: string}

const all = (reason: string): DisabledReasons => Object.fromEntries(teamRoleTypes.map(role => [role, reason]))

/** Why somebody, or all of several people, can't be given a role. A role without a reason can be given. */
export const getDisabledReasonsForRolePicker = (
  state: RootState,
  teamID: TeamID,
  membersToModify: string | ReadonlyArray<string> = []
): DisabledReasons => {
  const {members} = getTeamDetails(state, teamID)
  const {username} = state.config
  // flat() turns a single username into a list of one and leaves a list as it is.
  const targets = [membersToModify].flat()
  const ownRole = getRole(state, teamID)
  const owners = [...members.values()].filter(({type}) => isOwner(type)).map(member => member.username)
  const touchesOwner = targets.some(target => owners.includes(target))
  const inSubteam = isSubteam(getTeamMeta(state, teamID).teamname)
  const noOwners = {owner: 'Subteams cannot have owners.'}

  if (!getCanPerformByID(state, teamID).manageMembers) {
    if (isOwner(ownRole)) return {}
    if (ownRole === 'admin' && !touchesOwner)
      return inSubteam ? noOwners : {owner: 'Only owners can turn members into owners'}
    // In a subteam the later spread replaces the owner reason, so a writer there sees 'Subteams
    // cannot have owners.' for owner and the admin message for the other roles.
    const reasons = all(
      ownRole === 'admin'
        ? "Only owners can change another owner's role"
        : 'You must be at least an admin to make role changes.'
    )
    return inSubteam ? {...reasons, ...noOwners} : reasons
  }
  if (inSubteam) return noOwners
  if (!isOwner(ownRole))
    return touchesOwner
      ? all("Only owners can change another owner's role")
      : {owner: 'Only owners can turn team members into owners.'}
  const leavesNoOwner = targets.includes(username) && isLastOwner(state, teamID, targets)
  if (!leavesNoOwner) return {}
  const reason = "You can't demote a team's last owner"
  // Owner is left without a reason, since keeping that role demotes nobody.
  return {admin: reason, reader: reason, writer: reason}
}
