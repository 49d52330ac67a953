/*
 * Invites people to a team by email or text message, and deals with requests for access. Both
 * kinds of invitation run inside whileLoading, which tells the screen when they begin and end, and
 * both show their failures through fail. Emails go out in one bulk call. A text message takes two
 * steps, a token from the service and then the message itself, and the invitation is taken back if
 * the second step fails. Both look up existing invitations with inviteIDsOf.
 */
import {
  createRemovePendingInvite,
  createSetEmailInviteError,
  createSetTeamAccessRequestsPending,
  createSetTeamLoadingInvites,
} from '@/constants/actions/teams'
import {
  TeamRole,
  teamsGetAnnotatedTeamRpcPromise,
  teamsTeamAddEmailsBulkRpcPromise,
  teamsTeamCreateTessilTokenV2RpcPromise,
  teamsTeamIgnoreRequestRpcPromise,
  teamsTeamListMyAccessRequestsRpcPromise,
} from '@/constants/protocol/zarnith1'
import {annotatedTeamToDetails} from '@/constants/teams/details'
import type {TeamID} from '@/constants/teams/ids'
import {isSubteam, partsToTeamname} from '@/constants/teams/names'
import {
  addToTeamByEmailWaitingKey,
  teamsAccessRequestWaitingKey,
  teamWaitingKey,
} from '@/constants/teams/waiting-keys'
import {webHost} from '@/constants/web-links'
import {convertToError, logError} from '@/engine/errors'
import logger from '@/engine/logger'
import {openSMS} from '@/platform/sms'
import {splitEmails} from '@/util/email-address'
import {type ListenerApi, listenAction} from '@/util/listener'
import {lookingFirst} from '../looking-first'
import {onPage} from '../on-page'
import {serviceErrorOf} from './failures'

/** A text message has little room, and the end of a long name tells more than its beginning. */
const shorten = (teamname: string) => (teamname.length > 33 ? `..${teamname.slice(-30)}` : teamname)

/**
 * Names of up to 33 characters stay whole. One of 40 loses its first 10 and becomes two dots and
 * the last 30.
 */
export const generateSMSBody = (teamname: string, token: string) =>
  [
    `Join the ${shorten(teamname)} ${isSubteam(teamname) ? 'subteam' : 'team'} on Zarnith. Copy this message into the "Teams" tab.`,
    `token: ${token.toLowerCase()}`,
    `install: ${webHost}/_/go`,
  ].join('\n\n')

/** Tells the screen for how long to wait, if it wants to know. */
const whileLoading = async (
  {dispatch}: ListenerApi,
  {loadingKey, teamname}: {loadingKey?: string; teamname: string},
  invite: () => Promise<void>
) => {
  const report = (isLoading: boolean) => {
    // Without a loadingKey nothing is dispatched, but the invitation runs all the same.
    if (loadingKey) dispatch(createSetTeamLoadingInvites({isLoading, loadingKey, teamname}))
  }
  report(true)
  try {
    await invite()
  } finally {
    // Runs after a failure too, or the screen would go on waiting; the error itself passes on to
    // the caller.
    report(false)
  }
}

/**
 * Gives onPage the same failure in two forms, as an error and as the action for the invitation
 * form, and dispatches what comes back.
 */
const fail = (api: ListenerApi, message: string, malformed: ReadonlyArray<string> = []) =>
  api.dispatch(onPage(api, new Error(message), createSetEmailInviteError({malformed, message})))

/** Of the invitations to an address or a number. */
const inviteIDsOf = async (teamID: TeamID, address: string) => {
  // Asks the service and not the store, so that an invitation made a moment ago is found as well.
  const {invites} = annotatedTeamToDetails(await teamsGetAnnotatedTeamRpcPromise({teamID}))
  // An email address must match exactly. A phone number needs only to occur in the name, which may
  // have other text around it.
  return [...invites].filter(({email, name}) => email === address || name.includes(address)).map(({id}) => id)
}

export const initInvites = () => {
  const unlessInvited = lookingFirst<{malformed?: null | ReadonlyArray<string>}>()
  listenAction('teams:inviteToTeamByEmail', (_state, {payload}, api) =>
    whileLoading(api, payload, async () => {
      const {invitees, role, teamID, teamname} = payload
      try {
        const findAll = async () => {
          const addresses = splitEmails(invitees)
          const ids = await Promise.all(addresses.map(address => inviteIDsOf(teamID, address)))
          // Counts as done if each address has an invitation: with two of three found the answer
          // is undefined. The empty list has the shape of a reply in which no address was refused.
          return ids.every(found => found.length > 0) ? {malformed: []} : undefined
        }
        const {malformed} = await unlessInvited({invitees, role, teamID}, findAll, () =>
          teamsTeamAddEmailsBulkRpcPromise({emails: invitees, name: teamname, role: TeamRole[role]}, [
            teamWaitingKey(teamID),
            addToTeamByEmailWaitingKey(teamname),
          ])
        )
        // Null, missing and empty all mean that no address was refused. The empty message then
        // replaces an earlier one in the form.
        if (!malformed?.length) {
          api.dispatch(createSetEmailInviteError({malformed: [], message: ''}))
          return
        }
        logger.warn(`teamInviteByEmail: Unable to parse ${malformed.length} email addresses`)
        // The message names the first bad address, while the whole list goes along for the form.
        fail(api, `Error parsing email: ${malformed[0]}`, malformed)
      } catch (error) {
        // Takes the service's own words. An error of another kind is thrown on by serviceErrorOf
        // and isn't shown here.
        fail(api, serviceErrorOf(error).desc)
      }
    })
  )

  listenAction('teams:inviteToTeamByPhone', (_state, {payload}, api) =>
    whileLoading(api, payload, async () => {
      const {fullName = '', phoneNumber, role, teamID, teamname} = payload
      try {
        // Without them the invitation goes on: they matter only if it is to be taken back.
        const older = await inviteIDsOf(teamID, phoneNumber).catch(logError)
        // The inner try is for taking the invitation back; the outer one shows the error. A
        // failure in here passes through both.
        try {
          const token = await teamsTeamCreateTessilTokenV2RpcPromise(
            {label: {sms: {f: fullName, n: phoneNumber}, t: 1}, role: TeamRole[role], teamname},
            [teamWaitingKey(teamID)]
          )
          await openSMS([phoneNumber], generateSMSBody(teamname, token))
        } catch (error) {
          // Once the listener is no longer live, nothing is looked up, taken back or shown.
          if (!api.isLive()) return
          // Nobody has the token, so nobody is invited.
          const made = older && (await inviteIDsOf(teamID, phoneNumber)).filter(id => !older.includes(id))
          // Removes what has been added since the first lookup: with a before and a and b now, b
          // goes. If that lookup failed, old and new can't be told apart, and nothing is removed.
          for (const inviteID of made ?? []) api.dispatch(createRemovePendingInvite({inviteID, teamID}))
          throw error
        }
      } catch (error) {
        logger.info('Error sending SMS', error)
        // The message can fail to open without the service having a part in it, so errors of every
        // kind are shown here, unlike with emails.
        fail(api, convertToError(error).message)
      }
    })
  )

  listenAction('teams:ignoreRequest', async (_state, {payload: {teamID, teamname, username}}) => {
    await teamsTeamIgnoreRequestRpcPromise({name: teamname, username}, teamWaitingKey(teamID))
  })
  listenAction('teams:checkRequestedAccess', async () => {
    const teams = await teamsTeamListMyAccessRequestsRpcPromise({}, teamsAccessRequestWaitingKey)
    // A missing list gives an empty set, and a team that was asked twice is in it once.
    return createSetTeamAccessRequestsPending({
      accessRequestsPending: new Set((teams ?? []).map(partsToTeamname)),
    })
  })
}
