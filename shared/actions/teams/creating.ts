/*
 * Makes a team, opens it and, if asked, adds its first people, as a chain of actions. Making a
 * team from a conversation collects the other participants and enters the same path through
 * createNewTeam. That handler passes the new ID on to teamCreated, which closes the modals and
 * shows the team's page or its chat.
 */
import {createNavigateToInbox, createPreviewConversation} from '@/constants/actions/chat'
import {createGlobalError} from '@/constants/actions/config'
import {createClearModals, createNavigateAppend} from '@/constants/actions/route-tree'
import {createAddToTeam, createCreateNewTeam, createTeamCreated} from '@/constants/actions/teams'
import {getParticipantInfo} from '@/constants/chat/participants'
import {teamsTeamCreateRpcPromise} from '@/constants/protocol/zarnith1'
import {teamCreationWaitingKey} from '@/constants/teams/waiting-keys'
import {convertToError, niceError} from '@/engine/errors'
import {carryOut} from '@/util/carry-out'
import {listenAction} from '@/util/listener'
import {neverThrowPromiseFunc} from '@/util/promises'
import {listenToWish} from '../wishes'

/** Making a team by its name alone. */
export const initCreating = () => {
  listenToWish('teams:createNewTeam', async (_state, {payload}, {dispatch}) => {
    const {fromChat = false, joinSubteam, teamname, thenAddMembers} = payload
    const params = {joinSubteam, name: teamname}
    const {teamID} = await teamsTeamCreateRpcPromise(params, teamCreationWaitingKey)
    // The promise is kept because its outcome is needed later: with people to add, its end is
    // awaited first and its error is held back. Awaiting it again doesn't open the team again.
    const opening = carryOut(dispatch, () => createTeamCreated({fromChat, teamID, teamname}))
    if (thenAddMembers) {
      // Opening the team's chat closes all modals, also one that would tell who has refused to come along.
      await neverThrowPromiseFunc(() => opening)
      try {
        await carryOut(dispatch, () => createAddToTeam({...thenAddMembers, teamID}))
      } catch (error) {
        // The team exists by now, so this is told as an error of its own and not thrown as if the
        // making had failed.
        const text = `${teamname} was created, but its people could not be added: ${niceError(convertToError(error))}`
        return createGlobalError({globalError: new Error(text)})
      }
    }
    // Here an error in opening the team comes out at last, after the people have been added.
    await opening
  })

  listenToWish('teams:createNewTeamFromConversation', async (state, {payload}, {dispatch}) => {
    const {conversationIDKey, teamname} = payload
    // The user makes the team and isn't to be added to it: a conversation of three gives two
    // people, both as writers.
    const others = getParticipantInfo(state, conversationIDKey).name.filter(
      name => name !== state.config.username
    )
    await carryOut(dispatch, () =>
      createCreateNewTeam({
        fromChat: true,
        joinSubteam: false,
        teamname,
        thenAddMembers: {
          sendChatNotification: true,
          users: others.map(assertion => ({assertion, role: 'writer'})),
        },
      })
    )
  })

  listenAction('teams:teamCreated', async (_state, {payload: {fromChat, teamID, teamname}}, {dispatch}) => {
    dispatch(createClearModals())
    // Outside the chat the team's page is the last step. From the chat, the inbox comes first and
    // then the general channel, whose opening is awaited.
    if (!fromChat) return createNavigateAppend({path: [{props: {teamID}, selected: 'team'}]})
    dispatch(createNavigateToInbox())
    await carryOut(dispatch, () =>
      createPreviewConversation({channelname: 'general', reason: 'convertAdHoc', teamname})
    )
  })
}
