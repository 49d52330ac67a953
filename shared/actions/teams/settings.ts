/*
 * Sends changes of a team's settings to the service and moves its welcome message both ways. The
 * handlers for publicity and for the description return no action, so the store isn't changed from
 * here. An uploaded avatar leads one screen up, and a saved welcome message leads to a load, which
 * hands the text to the store. Each call runs under waiting keys, by which a screen can follow its
 * progress.
 */
import {createNavigateUp} from '@/constants/actions/route-tree'
import {createLoadedWelcomeMessage, createLoadWelcomeMessage} from '@/constants/actions/teams'
import {uploadAvatarWaitingKey} from '@/constants/profile'
import {localGetWelcomeMessageRpcPromise, localSetWelcomeMessageRpcPromise} from '@/constants/protocol/chat1'
import {
  TeamRole,
  teamsSetTarsDisabledRpcPromise,
  teamsSetTeamMemberShowcaseRpcPromise,
  teamsSetTeamShowcaseRpcPromise,
  teamsTeamSetSettingsRpcPromise,
  teamsUploadTeamAvatarRpcPromise,
} from '@/constants/protocol/zarnith1'
import {
  loadWelcomeMessageWaitingKey,
  setMemberPublicityWaitingKey,
  settingsWaitingKey,
  setWelcomeMessageWaitingKey,
  teamWaitingKey,
} from '@/constants/teams/waiting-keys'
import {listenAction} from '@/util/listener'
import {listenToWish} from '../wishes'

/** What changes shows when the service tells that the team has. */
export const initSettings = () => {
  // The calls run one after the other, and the first that rejects ends the handler, with the
  // earlier ones already in force. For example, {publicityTeam: false} passes by three conditions
  // and makes the last call alone.
  listenAction('teams:setPublicity', async (_state, {payload: {settings, teamID}}) => {
    const {ignoreAccessRequests, openTeam, publicityAnyMember, publicityTeam} = settings
    const key = settingsWaitingKey(teamID)
    if (openTeam)
      await teamsTeamSetSettingsRpcPromise(
        {settings: {joinAs: TeamRole[openTeam.joinAs], open: openTeam.open}, teamID},
        key
      )
    // The comparison with undefined matters from here on: false means switched off and has to be
    // sent. The open team setting above is an object, so a plain test is enough for it.
    if (ignoreAccessRequests !== undefined)
      await teamsSetTarsDisabledRpcPromise({disabled: ignoreAccessRequests, teamID}, key)
    if (publicityAnyMember !== undefined)
      await teamsSetTeamShowcaseRpcPromise({anyMemberShowcase: publicityAnyMember, teamID}, key)
    // The showcase call is made separately for each field, so that it carries just the one that
    // was changed.
    if (publicityTeam !== undefined)
      await teamsSetTeamShowcaseRpcPromise({isShowcased: publicityTeam, teamID}, key)
  })
  listenToWish('teams:setMemberPublicity', async (_state, {payload: {showcase, teamID}}) => {
    // One call counts under both keys, that of the team and that of this single setting.
    await teamsSetTeamMemberShowcaseRpcPromise({isShowcased: showcase, teamID}, [
      teamWaitingKey(teamID),
      setMemberPublicityWaitingKey(teamID),
    ])
  })

  listenAction('teams:editTeamDescription', async (_state, {payload: {description, teamID}}) => {
    await teamsSetTeamShowcaseRpcPromise({description, teamID}, teamWaitingKey(teamID))
  })
  listenAction('teams:uploadTeamAvatar', async (_state, {payload}) => {
    await teamsUploadTeamAvatarRpcPromise(payload, uploadAvatarWaitingKey)
    // Reached when the upload has succeeded. If it rejects, the user stays on the screen.
    return createNavigateUp()
  })

  listenAction('teams:loadWelcomeMessage', async (_state, {payload: {teamID}}) => {
    const message = await localGetWelcomeMessageRpcPromise({teamID}, loadWelcomeMessageWaitingKey(teamID))
    return createLoadedWelcomeMessage({message, teamID})
  })
  listenAction('teams:setWelcomeMessage', async (_state, {payload: {message, teamID}}) => {
    await localSetWelcomeMessageRpcPromise({message, teamID}, setWelcomeMessageWaitingKey(teamID))
    return createLoadWelcomeMessage({teamID})
  })
}
