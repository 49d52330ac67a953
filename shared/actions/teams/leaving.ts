/*
 * Leaves, deletes and renames teams, and moves the user away from the pages of a team that is
 * gone. Leaving and deleting both end in `teams:leftTeam`, which decides by the tab where the user
 * goes next: to the inbox or to the list of teams. When the service tells that a team was deleted
 * or left, the list is read again and compared with the page on view, so only those who look at
 * the missing team are moved.
 */
import {createNavigateToInbox} from '@/constants/actions/chat'
import {createClearModals, createNavUpToScreen} from '@/constants/actions/route-tree'
import {createLeftTeam} from '@/constants/actions/teams'
import {
  teamsTeamDeleteRpcListener,
  teamsTeamLeaveRpcPromise,
  teamsTeamRenameRpcPromise,
} from '@/constants/protocol/zarnith1'
import {newTeamWizardTeamID, type TeamID} from '@/constants/teams/ids'
import {teamnameToParts} from '@/constants/teams/names'
import {deleteTeamWaitingKey, leaveTeamWaitingKey, teamRenameWaitingKey} from '@/constants/teams/waiting-keys'
import logger from '@/engine/logger'
import type {RpcResponse} from '@/engine/types'
import {getTab, getVisibleScreen, type NavRoute} from '@/router-v2/navigation'
import {listenAction} from '@/util/listener'
import {neverThrowPromiseFunc} from '@/util/promises'
import {readTeamList} from './list'

/** Screens below a modal can't be reached, and the user has often left the team from one. */
const toTeamList = [createClearModals(), createNavUpToScreen({name: 'teamsRoot'})]

/**
 * The new team wizard uses an ID that belongs to no team. Its pages are excluded, since that ID is
 * never found in the list and they would be taken for pages of a deleted team.
 */
const isOfTeam = (route: NavRoute): route is NavRoute & {params: {teamID: TeamID}} =>
  !!route.params && 'teamID' in route.params && route.params.teamID !== newTeamWizardTeamID

const getContext = () => (getTab() === 'tabs.chatTab' ? 'chat' : 'teams')

/** Failures pass on to the dialogs. */
export const initLeaving = () => {
  listenAction('teams:leaveTeam', async (_state, {payload: {permanent, teamname}}) => {
    // Read before the call, because the user may change tabs while it is running, and the way back
    // should fit the place where they asked.
    const context = getContext()
    await teamsTeamLeaveRpcPromise({name: teamname, permanent}, leaveTeamWaitingKey(teamname))
    logger.info(`leaveTeam: left from context ${context}`)
    return createLeftTeam({context})
  })
  listenAction('teams:deleteTeam', async (_state, {payload: {teamID}}, api) => {
    const context = getContext()
    // The user has confirmed it before.
    const confirm = (_params: unknown, response: RpcResponse<boolean>) => response.result(true)
    // The service asks one question for a root team and another for a subteam. Either is answered
    // with yes, so this action must be sent only after the user has agreed.
    await teamsTeamDeleteRpcListener(
      {
        customResponseIncomingCallMap: {
          'zarnith.1.teamsUi.confirmRootTeamDelete': confirm,
          'zarnith.1.teamsUi.confirmSubteamDelete': confirm,
        },
        params: {teamID},
        waitingKey: deleteTeamWaitingKey(teamID),
      },
      api
    )
    return createLeftTeam({context})
  })
  listenAction('teams:leftTeam', (_state, {payload: {context}}) =>
    context === 'chat' ? [createClearModals(), createNavigateToInbox()] : toTeamList
  )

  // Which team is gone shows in the list: whoever looks at anything else stays there. Covered pages of the team
  // close themselves.
  listenAction(
    ['engine-gen:zarnith1NotifyTeamTeamDeleted', 'engine-gen:zarnith1NotifyTeamTeamExit'],
    async ({config}) => {
      // If the list can't be loaded, nothing comes back, `isGone` is falsy and the user stays
      // where they are. A failed request must not pass for a missing team.
      const list = await neverThrowPromiseFunc(() => readTeamList(config.username))
      // Looked up after the list has arrived, so it is the page on view now that is judged. With
      // the book club gone, its page leads to the list, while that of 'lantern' stays.
      const shown = getTab() === 'tabs.teamsTab' ? getVisibleScreen() : undefined
      const isGone = list && shown && isOfTeam(shown) && !list.payload.teamMeta.has(shown.params.teamID)
      return [list, ...(isGone ? toTeamList : [])]
    }
  )

  listenAction('teams:renameTeam', async (_state, {payload: {newName, oldName}}) => {
    // The service takes names in parts, so both the old and the new one are split first.
    await teamsTeamRenameRpcPromise(
      {newName: teamnameToParts(newName), prevName: teamnameToParts(oldName)},
      teamRenameWaitingKey
    )
  })
}
