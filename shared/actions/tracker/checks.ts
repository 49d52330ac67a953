/*
 * Starts identity checks and brings their outcome into the store. Showing a user, a tracker prompt
 * from the service and a change to the user's own account all become load actions, and a single
 * listener runs the RPC for those that this client has to run itself. The verdict doesn't come
 * back from that call but in a separate notice, which is matched to its check by the guiID.
 * Failures, and a lost connection, end a check as an error.
 */
import {createShowUserProfile} from '@/constants/actions/profile'
import {createNavigateUp} from '@/constants/actions/route-tree'
import {createGetProofSuggestions, createLoad, createUpdateResult} from '@/constants/actions/tracker'
import {showLinkError} from '@/constants/deeplinks'
import {
  delegateUiCtlRegisterIdentify3UIRpcPromise,
  identify3Identify3RpcListener,
} from '@/constants/protocol/zarnith1'
import {StatusCode} from '@/constants/protocol/zarnith1/status-code'
import {generateGUIID, guiIDToUsername, profileLoadWaitingKey, rpcResultToStatus} from '@/constants/tracker'
import {RPCError} from '@/engine/errors'
import logger from '@/engine/logger'
import {getVisibleScreen} from '@/router-v2/navigation'
import {listenAction} from '@/util/listener'

/**
 * The parameters differ from screen to screen, so the username is looked for before it is read.
 * Without a visible screen the answer is false.
 */
const showsProfileOf = (username: string) => {
  const {name, params} = getVisibleScreen() ?? {}
  return name === 'profile' && !!params && 'username' in params && params.username === username
}

/**
 * Going up first takes the empty profile away, so the error page replaces it instead of covering
 * it.
 */
const leaveForLinkError = (assertion: string) => [
  createNavigateUp(),
  ...showLinkError(`You followed a profile link for a user (${assertion}) that does not exist.`),
]

const fail = (assertion: string, guiID: string) =>
  createUpdateResult({guiID, reason: `Failed to check ${assertion}'s identity`, result: 'error'})

export const initChecks = () => {
  // Else the findings of a check don't reach this client.
  listenAction('engine-gen:connected', async () => {
    try {
      await delegateUiCtlRegisterIdentify3UIRpcPromise()
    } catch (error) {
      // A failed registration is logged and goes no further, so the rest of the start isn't held
      // up by it.
      logger.warn('error in registering identify ui: ', error)
    }
  })

  // Of a check that the service runs by itself, no call tells that it has come to nothing.
  listenAction('engine-gen:disconnected', ({tracker2}) =>
    [...tracker2.usernameToDetails.values()]
      .filter(({state}) => state === 'checking')
      .map(({guiID, username}) => fail(username, guiID))
  )

  // A new guiID makes this a check of its own, and results that carry an older one can be told
  // apart from it.
  listenAction('tracker2:showUser', (_state, {payload: {asTracker, skipNav, username}}) => [
    createLoad({assertion: username, guiID: generateGUIID(), ignoreCache: true, inTracker: asTracker}),
    !skipNav && createShowUserProfile({username}),
  ])
  // The guiID is the service's own, since its verdict will come back under it. The fromDaemon mark
  // keeps the load listener below from starting a second check.
  listenAction('engine-gen:zarnith1Identify3UiIdentify3ShowTracker', (_state, {payload}) => {
    const {assertion, forceDisplay, guiID, reason} = payload.params
    return createLoad({
      assertion,
      forceDisplay,
      fromDaemon: true,
      guiID,
      inTracker: true,
      reason: reason.reason,
    })
  })
  listenAction('engine-gen:zarnith1NotifyUsersUserChanged', ({config}, {payload}) => {
    // The notice may concern any user, but proof suggestions and this reload are for the user's
    // own account.
    if (payload.params.uid !== config.uid) return
    return [createLoad({assertion: config.username, guiID: generateGUIID()}), createGetProofSuggestions()]
  })

  listenAction('tracker2:load', async (_state, {payload}, api) => {
    const {assertion, fromDaemon, guiID, ignoreCache = false} = payload
    if (fromDaemon) return
    try {
      await identify3Identify3RpcListener(
        {params: {assertion, guiID, ignoreCache}, waitingKey: profileLoadWaitingKey},
        api
      )
    } catch (error) {
      // An error that isn't an RPCError has no code and ends as a plain failure below.
      const code = error instanceof RPCError ? error.code : undefined
      // An assertion that leads to nobody isn't a failed check: the person may still join, and the
      // profile can show them as such.
      if (code === StatusCode.scresolutionfailed) return createUpdateResult({guiID, result: 'notAUserYet'})
      logger.error('Error loading profile:', error)
      const failed = fail(assertion, guiID)
      // A check in the background throws nobody off their screen.
      const isShown = showsProfileOf(assertion) && guiIDToUsername(api.getState().tracker2, guiID)
      // The page is left under three conditions: the service knows no such user, that profile is
      // on view, and the store still knows this guiID. If bob's profile is on view while a silent
      // check of "nobody" fails, the result is stored and bob stays.
      return code === StatusCode.scnotfound && isShown ? [failed, ...leaveForLinkError(assertion)] : failed
    }
  })

  // The regular end of a check, whether this client or the service began it.
  listenAction('engine-gen:zarnith1Identify3UiIdentify3Result', (_state, {payload: {params}}) =>
    createUpdateResult({guiID: params.guiID, result: rpcResultToStatus(params.result)})
  )
}
