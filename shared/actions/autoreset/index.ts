/*
 * Connects the actions of an account reset to the pages and the service. One flow runs the
 * pipeline for a user who is locked out, and while it runs the final question is answered inside
 * it. A finished reset goes straight on to provisioning. For signed-in users, the badge state
 * keeps the reset's status current, and a pending reset can be cancelled.
 */
import {
  createResetCancelled,
  createResetError,
  createUpdateAutoresetState,
} from '@/constants/actions/autoreset'
import {createStartProvision} from '@/constants/actions/provision'
import {createNavigateAppend, createPopStack} from '@/constants/actions/route-tree'
import {cancelResetWaitingKey, enterPipelineWaitingKey} from '@/constants/autoreset'
import {accountCancelResetRpcPromise, ResetPromptResponse, StatusCode} from '@/constants/protocol/zarnith1'
import {toRPCError} from '@/engine/errors'
import logger from '@/engine/logger'
import {getVisibleScreen} from '@/router-v2/navigation'
import {listenAction} from '@/util/listener'
import {makeFlow} from '../flow'
import {enterPipeline} from './pipeline'

const startingPages = [
  'recoverPasswordPromptResetAccount',
  'resetEnterPassword',
  'resetKnowPassword',
  'resetWaiting',
] as const

/** Whoever has lost every way into an account can keep its name and begin anew, after a waiting time. */
export const initAutoReset = () => {
  const flow = makeFlow(enterPipelineWaitingKey)

  // The prompt goes on top of the login page, but takes the place of any other page.
  listenAction('autoreset:startAccountReset', () =>
    createNavigateAppend({
      path: ['recoverPasswordPromptResetAccount'],
      replace: getVisibleScreen()?.name !== 'login',
    })
  )
  listenAction('autoreset:resetAccount', ({autoreset: {username}}, {payload: {password}}, api) =>
    flow.run(api, {from: startingPages}, attempt => enterPipeline(attempt, username, password))
  )
  // The last step has failed, and its question is gone. The password brings it back.
  listenAction('recover-password:submitResetPrompt', (_state, {payload}) => {
    // While the flow runs, the prompt held in enterPipeline takes this action. Navigating here as
    // well would disturb the page that the flow is showing.
    if (flow.isRunning()) return
    return payload.action === ResetPromptResponse.nothing
      ? createPopStack()
      : createNavigateAppend({path: ['resetEnterPassword'], replace: true})
  })
  listenAction('autoreset:finishedReset', ({autoreset: {username}}) =>
    createStartProvision({fromReset: true, initUsername: username})
  )

  listenAction('notifications:receivedBadgeState', ({autoreset}, {payload}) => {
    const {active, endTime} = payload.badgeState.resetState
    // Badge states that bring no change to the reset end here, without an action or a log line.
    if (active === autoreset.active && endTime === autoreset.endTime) return
    logger.info('Received new autoreset state from brenik')
    return createUpdateAutoresetState({active, endTime})
  })
  listenAction('autoreset:cancelReset', async () => {
    logger.info('Cancelled autoreset from logged-in user')
    try {
      await accountCancelResetRpcPromise(undefined, cancelResetWaitingKey)
      return createResetCancelled()
    } catch (thrown) {
      const error = toRPCError(thrown)
      logger.error('Error in CancelAutoreset', error)
      // Nothing is dispatched, so the reset still counts as active and no error is shown.
      if (error.code === StatusCode.scnosession) return
      // With scnotfound there is no reset left to cancel, which is what the user wanted, so it is
      // treated as success. Other errors are shown.
      return error.code === StatusCode.scnotfound ? createResetCancelled() : createResetError({error})
    }
  })
}
