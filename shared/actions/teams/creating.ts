import {createNavigateToInbox, createPreviewConversation} from '@/constants/actions/chat'
import {createGlobalError} from '@/constants/actions/config'
import {createClearModals, createNavigateAppend} from '@/constants/actions/route-tree'
import {
  createAddToTeam,
  createCreateNewTeam,
  createSetTeamCreationError,
  createTeamCreated,
} from '@/constants/actions/teams'
import {getParticipantInfo} from '@/constants/chat/participants'
import {teamsTeamCreateRpcPromise} from '@/constants/protocol/zarnith1'
import {teamCreationWaitingKey} from '@/constants/teams/waiting-keys'
import type {Action} from '@/util/action'
import {carryOut} from '@/util/carry-out'
import {despiteCut} from '@/util/despite-cut'
import {type ListenerApi, listenAction} from '@/util/listener'
import {serviceErrorOf} from './failures'
import {readTeamList} from './list'

/** The dialog has closed by now, so a failure is told above every screen. */
const addMembers = async ({dispatch, getState}: ListenerApi, teamname: string, adding: Action) => {
  await carryOut(dispatch, () => adding)
  const error = getState().teams.errorInAddToTeam
  const text = `${teamname} was created, but its people could not be added: ${error}`
  return error !== '' && createGlobalError({globalError: new Error(text)})
}

/** Making a team by its name alone. */
export const initCreating = () => {
  listenAction('teams:createNewTeam', async ({config}, {payload}, api) => {
    const {fromChat = false, joinSubteam, teamname, thenAddMembers} = payload
    try {
      const creation = teamsTeamCreateRpcPromise({joinSubteam, name: teamname}, teamCreationWaitingKey)
      const {teamID} = await creation.catch(
        despiteCut(async () => {
          const teamID = (await readTeamList(config.username)).payload.teamNameToID.get(teamname)
          return teamID ? {teamID} : undefined
        })
      )
      // Opening the team's chat closes all modals, also one that would tell who has refused to come along.
      await carryOut(api.dispatch, () => createTeamCreated({fromChat, teamID, teamname}))
      return thenAddMembers && (await addMembers(api, teamname, createAddToTeam({...thenAddMembers, teamID})))
    } catch (error) {
      return createSetTeamCreationError({error: serviceErrorOf(error).desc})
    }
  })

  listenAction('teams:createNewTeamFromConversation', (state, {payload: {conversationIDKey, teamname}}) => {
    const others = getParticipantInfo(state, conversationIDKey).name.filter(
      name => name !== state.config.username
    )
    return createCreateNewTeam({
      fromChat: true,
      joinSubteam: false,
      teamname,
      thenAddMembers: {
        sendChatNotification: true,
        users: others.map(assertion => ({assertion, role: 'writer'})),
      },
    })
  })

  listenAction('teams:teamCreated', async (_state, {payload: {fromChat, teamID, teamname}}, {dispatch}) => {
    dispatch(createClearModals())
    if (!fromChat) return createNavigateAppend({path: [{props: {teamID}, selected: 'team'}]})
    dispatch(createNavigateToInbox())
    await carryOut(dispatch, () =>
      createPreviewConversation({channelname: 'general', reason: 'convertAdHoc', teamname})
    )
  })
}
