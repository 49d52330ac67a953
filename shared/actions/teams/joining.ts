/*
 * Takes a user into a team by name, key or token, and loads what an invitation says before it is
 * accepted. A typed key runs through `teams:joinTeam` twice: first without details, when the
 * service's question is declined and its details are shown on a page, then with `deeplink`, when
 * the question is answered with yes if it still describes what was shown. An opened link gets its
 * details from `teams:requestInviteLinkDetails` instead. Both listeners compare the invitation in
 * the store with the one they started from before they report there, because the user may have
 * opened another in the meantime.
 */
import {createNavigateAppend} from '@/constants/actions/route-tree'
import {
  createCheckRequestedAccess,
  createSetTeamJoinError,
  createSetTeamJoinSuccess,
  createUpdateInviteLinkDetails,
} from '@/constants/actions/teams'
import {validTeamname} from '@/constants/deeplinks'
import type {InviteLinkDetails} from '@/constants/protocol/calls/team-records'
import {
  StatusCode,
  teamsGetInviteLinkDetailsRpcPromise,
  teamsTeamAcceptInviteOrRequestAccessRpcListener,
  teamsUntrustedTeamExistsRpcPromise,
} from '@/constants/protocol/zarnith1'
import {partsToTeamname, teamnameToParts} from '@/constants/teams/names'
import {joinTeamWaitingKey} from '@/constants/teams/waiting-keys'
import {RPCError} from '@/engine/errors'
import {globalFailure} from '@/util/global-failure'
import {listenAction, UserFailure} from '@/util/listener'
import {serviceErrorOf} from './failures'

/**
 * Two codes get a text of their own, and the rest show the service's description: a failure with
 * `scgeneric` and 'Not now.' reads 'Not now.'. The text for a bad token comes from the caller, as
 * a typed name and a link need different words.
 */
const joinError = (error: unknown, badToken: string) => {
  const {code, desc} = serviceErrorOf(error)
  const texts: Partial<Record<number, string>> = {
    [StatusCode.scnotfound]: 'This invitation is no longer valid, or has expired.',
    [StatusCode.scteaminvitebadtoken]: badToken,
  }
  return createSetTeamJoinError({error: texts[code] ?? desc})
}

/**
 * Team names come as parts, which are joined before comparing, since two arrays with the same
 * parts are never equal by `===`.
 */
const isSame = (one: InviteLinkDetails, other: InviteLinkDetails) =>
  one.inviterUsername === other.inviterUsername &&
  partsToTeamname(one.teamName) === partsToTeamname(other.teamName)

const isOther = 'This link was for another invitation than it shows'
const notJoined = `${isOther}, so you haven’t joined.`

/** The service also joins teams by their names, and an open one without a question. */
const isTeamname = async (text: string) => {
  // Text that can't be a name costs no request. One that could be, such as 'f00key', is looked up,
  // and counts as a name only if such a team exists.
  if (!validTeamname(text)) return false
  const teamName = teamnameToParts(text)
  return (await teamsUntrustedTeamExistsRpcPromise({teamName}, joinTeamWaitingKey)).exists
}

const page = 'teamInviteLinkJoin'

export const initJoining = () => {
  listenAction('teams:joinTeam', async ({teams}, {payload: {deeplink, teamname}}, api) => {
    // An invitation is accepted only once the user has seen it, and then no other in its place.
    const accepted = deeplink ? teams.teamInviteDetails.inviteDetails : undefined
    // Accepting before the details have arrived does nothing and leaves earlier results as they
    // are.
    if (deeplink && !accepted) return
    /** The store's result is for the request on view. */
    const hasTurnedAway = () =>
      !api.place.isOpen() || api.getState().teams.teamInviteDetails.inviteKey !== teamname
    // Both are set while the call is running, by the callback below, and decide afterwards what
    // its end means.
    let isAsked = false
    let isDeclined = false
    // Clears the last attempt first, or its error or success would stand beside this one until the
    // answer comes.
    api.dispatch(createSetTeamJoinError({error: ''}))
    api.dispatch(createSetTeamJoinSuccess({open: false, success: false, teamname: ''}))
    try {
      // Thrown inside the `try` so that it takes the same way to the user as a failure of the
      // service. `scgeneric` has no text of its own in `joinError`, so `notJoined` shows as it is.
      if (accepted && (await isTeamname(teamname))) throw new RPCError(notJoined, StatusCode.scgeneric)
      const result = await teamsTeamAcceptInviteOrRequestAccessRpcListener(
        {
          customResponseIncomingCallMap: {
            'zarnith.1.teamsUi.confirmInviteLinkAccept': ({details}, response) => {
              // Without `accepted` the answer is no, and the details lead to the page where the
              // user decides. With it, the answer is yes only if inviter and team match what was
              // shown.
              isAsked = true
              isDeclined = !(accepted && isSame(accepted, details))
              // The service is answered even if the user has turned away; only what would show on
              // the screen depends on that.
              response.result(!isDeclined)
              if (!isDeclined || hasTurnedAway()) return
              return accepted
                ? createSetTeamJoinError({error: notJoined})
                : [
                    createUpdateInviteLinkDetails({details}),
                    createNavigateAppend({path: [page], replace: true}),
                  ]
            },
          },
          params: {tokenOrName: teamname},
          waitingKey: joinTeamWaitingKey,
        },
        api
      )
      // The tokens of text messages are accepted without a question, whatever the link has shown.
      if (accepted && !isAsked)
        throw new RPCError(
          `${isOther}. If you find a team that you don’t know, you can leave it.`,
          StatusCode.scgeneric
        )
      // The callback has already shown what there was to show. The `catch` does the same, so a
      // declined call stays silent whether it ends well or fails.
      if (isDeclined) return
      // The check for requested access is due however the user has moved on. The success is not,
      // as it would appear on another invitation.
      return [
        createCheckRequestedAccess(),
        !hasTurnedAway() &&
          createSetTeamJoinSuccess({
            open: !!result?.wasOpenTeam,
            success: true,
            teamname: result?.wasTeamName ? teamname : '',
          }),
      ]
    } catch (error) {
      if (isDeclined) return
      throw new UserFailure(error, () =>
        hasTurnedAway()
          ? globalFailure(error)
          : joinError(error, 'Sorry, that team name or token is not valid.')
      )
    }
  })

  listenAction('teams:openInviteLink', () => createNavigateAppend({path: [page]}))
  listenAction('teams:requestInviteLinkDetails', async ({teams}, _action, api) => {
    // Kept from the start, to be compared with the store after the answer. If the user has opened
    // another link since, details and error are both dropped.
    const {inviteID} = teams.teamInviteDetails
    const outcome = await teamsGetInviteLinkDetailsRpcPromise({inviteID}).then(
      details => createUpdateInviteLinkDetails({details}),
      error => joinError(error, 'Sorry, that invite token is not valid.')
    )
    // It would put this team's name on the invitation to another.
    return api.getState().teams.teamInviteDetails.inviteID === inviteID && outcome
  })
}
