import type {AnyAction} from '@/constants/actions'
import {createNavigateAppend} from '@/constants/actions/route-tree'
import {
  createSetTeamJoinError,
  createSetTeamJoinSuccess,
  createUpdateInviteLinkDetails,
} from '@/constants/actions/teams'
import {
  StatusCode,
  teamsGetInviteLinkDetailsRpcPromise,
  teamsTeamAcceptInviteOrRequestAccessRpcListener,
} from '@/constants/protocol/zarnith1'
import {joinTeamWaitingKey} from '@/constants/teams/waiting-keys'
import {getModalStack, type NavState} from '@/router-v2/navigation'
import {listenAction} from '@/util/listener'
import {serviceErrorOf} from './failures'

const joinError = (error: unknown, badToken: string) => {
  const {code, desc} = serviceErrorOf(error)
  const texts: Partial<Record<number, string>> = {
    [StatusCode.scnotfound]: 'This invitation is no longer valid, or has expired.',
    [StatusCode.scteaminvitebadtoken]: badToken,
  }
  return createSetTeamJoinError({error: texts[code] ?? desc})
}

const showsInvitation = (root: NavState) =>
  getModalStack(root).some(({name}) => name === 'teamInviteLinkJoin')

/** The user has answered the invitation, or has turned to something else. */
const settlesInvitation = (action: AnyAction) => {
  switch (action.type) {
    case 'common:resetStore':
    case 'teams:joinTeam':
    case 'teams:respondToInviteLink':
      return true
    case 'route-tree:onNavChanged': {
      const {next, prev} = action.payload
      return !!prev && showsInvitation(prev) && !showsInvitation(next)
    }
    default:
      return false
  }
}

export const initJoining = () => {
  listenAction('teams:joinTeam', async (_state, {payload: {deeplink, teamname}}, api) => {
    let settledBy: AnyAction | undefined
    const settled = api.take(settlesInvitation).then(([action]) => {
      settledBy = action
    })
    let declined = false
    api.dispatch(createSetTeamJoinError({error: ''}))
    api.dispatch(createSetTeamJoinSuccess({open: false, success: false, teamname: ''}))
    try {
      const result = await teamsTeamAcceptInviteOrRequestAccessRpcListener(
        {
          customResponseIncomingCallMap: {
            'zarnith.1.teamsUi.confirmInviteLinkAccept': async ({details}, response) => {
              // The question may come too late: then it must not take the place of a newer one.
              if (!settledBy) {
                api.dispatch(createUpdateInviteLinkDetails({details}))
                if (!deeplink)
                  api.dispatch(createNavigateAppend({path: ['teamInviteLinkJoin'], replace: true}))
                await settled
              }
              declined = !(settledBy?.type === 'teams:respondToInviteLink' && settledBy.payload.accept)
              response.result(!declined)
            },
          },
          params: {tokenOrName: teamname},
          waitingKey: joinTeamWaitingKey,
        },
        api
      )
      if (declined) return
      return createSetTeamJoinSuccess({
        open: !!result?.wasOpenTeam,
        success: true,
        teamname: result?.wasTeamName ? teamname : '',
      })
    } catch (error) {
      return !declined && joinError(error, 'Sorry, that team name or token is not valid.')
    }
  })

  listenAction('teams:openInviteLink', () => createNavigateAppend({path: ['teamInviteLinkJoin']}))
  listenAction('teams:requestInviteLinkDetails', async ({teams}) => {
    const {inviteID} = teams.teamInviteDetails
    try {
      return createUpdateInviteLinkDetails({details: await teamsGetInviteLinkDetailsRpcPromise({inviteID})})
    } catch (error) {
      return joinError(error, 'Sorry, that invite token is not valid.')
    }
  })
}
