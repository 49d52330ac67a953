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
import {listenAction} from '@/util/listener'
import {closesPage, holdPrompt, refuse} from '../hold-prompt'
import {serviceErrorOf} from './failures'

const joinError = (error: unknown, badToken: string) => {
  const {code, desc} = serviceErrorOf(error)
  const texts: Partial<Record<number, string>> = {
    [StatusCode.scnotfound]: 'This invitation is no longer valid, or has expired.',
    [StatusCode.scteaminvitebadtoken]: badToken,
  }
  return createSetTeamJoinError({error: texts[code] ?? desc})
}

const page = 'teamInviteLinkJoin'
/** The user turns to another invitation. */
const refusedBy = ['teams:joinTeam', 'teams:openInviteLink'] as const

export const initJoining = () => {
  listenAction('teams:joinTeam', async (_state, {payload: {deeplink, teamname}}, api) => {
    let hasTurnedAway = false
    api
      .take(action => refusedBy.some(type => type === action.type) || closesPage(action, page))
      .then(() => {
        hasTurnedAway = true
      })
    let isDeclined = false
    api.dispatch(createSetTeamJoinError({error: ''}))
    api.dispatch(createSetTeamJoinSuccess({open: false, success: false, teamname: ''}))
    try {
      const result = await teamsTeamAcceptInviteOrRequestAccessRpcListener(
        {
          customResponseIncomingCallMap: {
            'zarnith.1.teamsUi.confirmInviteLinkAccept': ({details}, response) => {
              // The question may come too late: then it must not take the place of a newer one.
              if (hasTurnedAway) {
                isDeclined = true
                return response.result(false)
              }
              holdPrompt(api, response, {
                answer: {'teams:respondToInviteLink': ({payload}) => payload.accept || refuse},
                name: 'invitation',
                onRefused: () => {
                  isDeclined = true
                },
                page,
                refusal: false,
                refusedBy,
              })
              return [
                createUpdateInviteLinkDetails({details}),
                !deeplink && createNavigateAppend({path: [page], replace: true}),
              ]
            },
          },
          params: {tokenOrName: teamname},
          waitingKey: joinTeamWaitingKey,
        },
        api
      )
      if (isDeclined) return
      return createSetTeamJoinSuccess({
        open: !!result?.wasOpenTeam,
        success: true,
        teamname: result?.wasTeamName ? teamname : '',
      })
    } catch (error) {
      return !isDeclined && joinError(error, 'Sorry, that team name or token is not valid.')
    }
  })

  listenAction('teams:openInviteLink', () => createNavigateAppend({path: [page]}))
  listenAction('teams:requestInviteLinkDetails', async ({teams}) => {
    const {inviteID} = teams.teamInviteDetails
    try {
      return createUpdateInviteLinkDetails({details: await teamsGetInviteLinkDetailsRpcPromise({inviteID})})
    } catch (error) {
      return joinError(error, 'Sorry, that invite token is not valid.')
    }
  })
}
