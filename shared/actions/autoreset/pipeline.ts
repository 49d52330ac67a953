/*
 * Makes the one long call that enters or continues a reset and serves the questions the service
 * asks during it. Either the service reports an end time and the waiting page is shown, or it asks
 * the final question, which is held until the user answers. Errors of the call are caught and
 * turned into an action, and the pages after the final answer change only once the call has
 * succeeded.
 */
import {
  createDisplayProgress,
  createFinishedReset,
  createResetError,
  createShowFinalResetScreen,
  createStartAccountReset,
} from '@/constants/actions/autoreset'
import {createPopStack} from '@/constants/actions/route-tree'
import {actuallyResetWaitingKey, enterPipelineWaitingKey} from '@/constants/autoreset'
import {
  accountEnterResetPipelineRpcListener,
  ResetPromptResponse,
  ResetPromptType,
} from '@/constants/protocol/zarnith1'
import {toRPCError} from '@/engine/errors'
import logger from '@/engine/logger'
import type {HiddenString} from '@/util/hidden-string'
import type {Attempt} from '../flow'
import {holdPrompt} from '../hold-prompt'
import {raiseWaiting} from '../raise-waiting'

/** Takes the reset as far as it can go now. */
export const enterPipeline = async (attempt: Attempt, username: string, password?: HiddenString) => {
  // Set only when the user answers the final question by its action. It stays undefined when the
  // call merely reports progress, and then no page is popped below.
  let lastWord: ResetPromptResponse | undefined
  try {
    await accountEnterResetPipelineRpcListener(
      {
        customResponseIncomingCallMap: {
          'zarnith.1.loginUi.promptResetAccount': ({prompt}, response) => {
            // Any prompt but the final one is answered at once, so the call isn't held up, and the
            // reset starts over with skipPassword.
            if (prompt.t !== ResetPromptType.complete) {
              logger.info('Starting account reset process')
              response.result(ResetPromptResponse.nothing)
              return createStartAccountReset({skipPassword: true, username})
            }
            logger.info('Showing final reset screen')
            holdPrompt(attempt, response, {
              answer: {
                'recover-password:submitResetPrompt': ({payload}) => {
                  lastWord = payload.action
                  // Shows the final step as busy from the moment of the answer.
                  raiseWaiting(attempt, actuallyResetWaitingKey)
                  return lastWord
                },
              },
              name: 'reset',
              refusal: ResetPromptResponse.nothing,
            })
            attempt.dispatch(createShowFinalResetScreen({hasWallet: !!prompt.complete?.hasWallet}))
            attempt.show('resetConfirm')
          },
        },
        incomingCallMap: {
          'zarnith.1.loginUi.displayResetProgress': ({endTime, needVerify}) => {
            // Seconds become milliseconds, to be comparable with Date.now(): 1,700,000,000 becomes
            // 1,700,000,000,000.
            attempt.dispatch(createDisplayProgress({endTime: endTime * 1000, needVerify}))
            attempt.show({props: {pipelineStarted: !needVerify}, selected: 'resetWaiting'})
          },
        },
        params: {interactive: false, passphrase: password?.stringValue() ?? '', usernameOrEmail: username},
        waitingKey: enterPipelineWaitingKey,
      },
      attempt
    )
    // Reached only if the call succeeded, so after a failure resetConfirm stays open with its
    // error. The pop must precede createFinishedReset, which starts provisioning with pages of its
    // own.
    if (lastWord !== undefined) attempt.dispatch(createPopStack())
    if (lastWord === ResetPromptResponse.confirmReset) attempt.dispatch(createFinishedReset())
  } catch (error) {
    logger.warn('Error resetting account:', error)
    attempt.dispatch(createResetError({error: toRPCError(error)}))
  }
}
