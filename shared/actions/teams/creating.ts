import {createNavigateToInbox, createPreviewConversation} from '@/constants/actions/chat'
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
import {listenAction} from '@/util/listener'
import {serviceErrorOf} from './failures'

/** Making a team by its name alone. */
export const initCreating = () => {
  listenAction('teams:createNewTeam', async (_state, {payload}) => {
    const {fromChat = false, joinSubteam, teamname, thenAddMembers} = payload
    try {
      const {teamID} = await teamsTeamCreateRpcPromise({joinSubteam, name: teamname}, teamCreationWaitingKey)
      return [
        createTeamCreated({fromChat, teamID, teamname}),
        thenAddMembers && createAddToTeam({...thenAddMembers, teamID}),
      ]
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

  listenAction('teams:teamCreated', (_state, {payload: {fromChat, teamID, teamname}}) =>
    fromChat
      ? [
          createClearModals(),
          createNavigateToInbox(),
          createPreviewConversation({channelname: 'general', reason: 'convertAdHoc', teamname}),
        ]
      : [createClearModals(), createNavigateAppend({path: [{props: {teamID}, selected: 'team'}]})]
  )
}
