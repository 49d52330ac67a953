import {createGlobalError} from '@/constants/actions/config'
import {createNavigateUp} from '@/constants/actions/route-tree'
import {
  createLoadedWelcomeMessage,
  createLoadWelcomeMessage,
  createSetEditDescriptionError,
  createSettingsError,
  createSetWelcomeMessageError,
} from '@/constants/actions/teams'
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
import {getTeamDetails, getTeamMeta} from '@/constants/teams/selectors'
import {
  loadWelcomeMessageWaitingKey,
  setMemberPublicityWaitingKey,
  settingsWaitingKey,
  setWelcomeMessageWaitingKey,
  teamWaitingKey,
} from '@/constants/teams/waiting-keys'
import {convertToError} from '@/engine/errors'
import logger from '@/engine/logger'
import {listenAction} from '@/util/listener'
import {serviceErrorOf} from './failures'

/** What changes shows when the service tells that the team has. */
export const initSettings = () => {
  listenAction('teams:setPublicity', async (state, {payload: {settings, teamID}}, {dispatch}) => {
    const {allowPromote, showcasing} = getTeamMeta(state, teamID)
    const {open, openJoinAs, tarsDisabled, teamShowcased} = getTeamDetails(state, teamID).settings
    const {openTeam, openTeamRole} = settings
    const key = settingsWaitingKey(teamID)
    const changes: ReadonlyArray<[isNeeded: boolean, change: () => Promise<void>]> = [
      [
        open !== openTeam || (openTeam && openJoinAs !== openTeamRole),
        () =>
          teamsTeamSetSettingsRpcPromise(
            {settings: {joinAs: TeamRole[openTeamRole], open: openTeam}, teamID},
            key
          ),
      ],
      [
        tarsDisabled !== settings.ignoreAccessRequests,
        () => teamsSetTarsDisabledRpcPromise({disabled: settings.ignoreAccessRequests, teamID}, key),
      ],
      [
        allowPromote !== settings.publicityAnyMember,
        () => teamsSetTeamShowcaseRpcPromise({anyMemberShowcase: settings.publicityAnyMember, teamID}, key),
      ],
      [
        showcasing !== settings.publicityMember,
        () => teamsSetTeamMemberShowcaseRpcPromise({isShowcased: settings.publicityMember, teamID}, key),
      ],
      [
        teamShowcased !== settings.publicityTeam,
        () => teamsSetTeamShowcaseRpcPromise({isShowcased: settings.publicityTeam, teamID}, key),
      ],
    ]
    for (const [isNeeded, change] of changes) {
      try {
        if (isNeeded) await change()
      } catch (error) {
        dispatch(createGlobalError({globalError: convertToError(error)}))
      }
    }
  })
  listenAction('teams:setMemberPublicity', async (_state, {payload: {showcase, teamID}}) => {
    try {
      await teamsSetTeamMemberShowcaseRpcPromise({isShowcased: showcase, teamID}, [
        teamWaitingKey(teamID),
        setMemberPublicityWaitingKey(teamID),
      ])
    } catch (error) {
      return createSettingsError({error: serviceErrorOf(error).desc})
    }
  })

  listenAction('teams:editTeamDescription', async (_state, {payload: {description, teamID}}) => {
    try {
      await teamsSetTeamShowcaseRpcPromise({description, teamID}, teamWaitingKey(teamID))
    } catch (error) {
      return createSetEditDescriptionError({error: serviceErrorOf(error).desc})
    }
  })
  listenAction('teams:uploadTeamAvatar', async (_state, {payload}) => {
    await teamsUploadTeamAvatarRpcPromise(payload, uploadAvatarWaitingKey)
    return createNavigateUp()
  })

  listenAction('teams:loadWelcomeMessage', async (_state, {payload: {teamID}}) => {
    try {
      const message = await localGetWelcomeMessageRpcPromise({teamID}, loadWelcomeMessageWaitingKey(teamID))
      return createLoadedWelcomeMessage({message, teamID})
    } catch (error) {
      logger.error(error)
      return createSettingsError({error: serviceErrorOf(error).desc})
    }
  })
  listenAction('teams:setWelcomeMessage', async (_state, {payload: {message, teamID}}) => {
    try {
      await localSetWelcomeMessageRpcPromise({message, teamID}, setWelcomeMessageWaitingKey(teamID))
      return createLoadWelcomeMessage({teamID})
    } catch (error) {
      logger.error(error)
      return createSetWelcomeMessageError({error: serviceErrorOf(error).desc})
    }
  })
}
