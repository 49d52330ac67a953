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
import {globalFailure} from '@/util/global-failure'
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
    let isAsked = false
    api
      .take(
        action =>
          action.type === 'teams:joinTeam' ||
          (action.type === 'teams:openInviteLink' && action.payload.inviteKey !== teamname) ||
          closesPage(action, page) ||
          // With the question the page takes the dialog's place.
          (!isAsked && closesPage(action, 'teamJoinTeamDialog'))
      )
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
              isAsked = true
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
      // The store's result is for the request on view.
      if (isDeclined || hasTurnedAway) return
      return createSetTeamJoinSuccess({
        open: !!result?.wasOpenTeam,
        success: true,
        teamname: result?.wasTeamName ? teamname : '',
      })
    } catch (error) {
      if (isDeclined) return
      return hasTurnedAway
        ? globalFailure(error)
        : joinError(error, 'Sorry, that team name or token is not valid.')
    }
  })

  listenAction('teams:openInviteLink', () => createNavigateAppend({path: [page]}))
  listenAction('teams:requestInviteLinkDetails', async ({teams}, _action, api) => {
    const {inviteID} = teams.teamInviteDetails
    const outcome = await teamsGetInviteLinkDetailsRpcPromise({inviteID}).then(
      details => createUpdateInviteLinkDetails({details}),
      error => joinError(error, 'Sorry, that invite token is not valid.')
    )
    // It would put this team's name on the invitation to another.
    return api.getState().teams.teamInviteDetails.inviteID === inviteID && outcome
  })
}
