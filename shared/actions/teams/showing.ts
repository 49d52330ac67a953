/*
 * Opens the page of a team that is known by its name, and on request the search for people to add.
 * The name is first resolved to an ID. If that fails, the page for outside teams opens, with the
 * join dialog above it when asked for. Otherwise a wish to add members must first pass a check of
 * the user's role, and nothing opens once the user has moved on.
 */
import {createNavigateAppend, createSwitchTab} from '@/constants/actions/route-tree'
import {createStartAddMembersWizard} from '@/constants/actions/teams'
import {teamsGetTeamIDRpcPromise, teamsGetTeamRoleMapRpcPromise} from '@/constants/protocol/zarnith1'
import type {TeamID} from '@/constants/teams/ids'
import {isAdminOrOwner, roleByNumber} from '@/constants/teams/roles'
import logger from '@/engine/logger'
import {listenAction} from '@/util/listener'

const mayAddMembers = async (teamID: TeamID) => {
  try {
    // The roles are asked of the service anew instead of being taken from the store. If the call
    // fails, the answer is no.
    const {teams} = await teamsGetTeamRoleMapRpcPromise()
    const {implicitRole = 0, role = 0} = teams[teamID] ?? {}
    // A role of 0 counts as none and gives way to the implicit one: role 0 with implicitRole 4
    // looks up 4, while role 2 looks up 2. A team that is absent from the map comes out as 0.
    const name = roleByNumber(role || implicitRole)
    if (isAdminOrOwner(name)) return true
    logger.info(`ignoring team=${teamID} for adding members, user isn't an admin. role=${name}`)
  } catch (error) {
    logger.info(`team=${teamID} failed to check if user is an admin:`, error)
  }
  return false
}

export const initShowing = () => {
  listenAction('teams:showTeamByName', async (_state, {payload}, {place}) => {
    const {addMembers, initialTab, join, teamname} = payload
    let teamID: TeamID
    try {
      teamID = await teamsGetTeamIDRpcPromise({teamName: teamname})
    } catch (error) {
      logger.info('the team cannot be loaded:', error)
      logger.info(`showing external team page, join=${join}`)
      return [
        createNavigateAppend({path: [{props: {teamname}, selected: 'teamExternalTeam'}]}),
        join &&
          createNavigateAppend({
            path: [{props: {initialTeamname: teamname}, selected: 'teamJoinTeamDialog'}],
          }),
      ]
    }
    // Without the right to add members the whole request ends here, so the team page doesn't open
    // either.
    if (addMembers && !(await mayAddMembers(teamID))) return
    // To begin the wizard here would end the one that the user has turned to.
    if (!place.isOnView()) return
    // The order builds the stack of screens: the tab, the team's page, then the search on top,
    // with the wizard set to this team before the search can hand it anybody.
    return [
      createSwitchTab({tab: 'tabs.teamsTab'}),
      createNavigateAppend({path: [{props: {initialTab, teamID}, selected: 'team'}]}),
      // The search hands its picks to the wizard, which may still hold another team.
      addMembers && createStartAddMembersWizard({teamID}),
      addMembers &&
        createNavigateAppend({
          path: [{props: {namespace: 'teams', teamID, title: ''}, selected: 'teamsTeamBuilder'}],
        }),
    ]
  })
}
