/*
 * Answers the service's questions during the one call that makes a proof, through handlers that
 * `prove` passes to that call. Plain permissions are agreed to without asking. The name and the
 * posting of the proof are put to the user on a page, unless `progress` says that an earlier call
 * got past them. The wizard's state is read afresh for each answer, so what the user has typed in
 * the meantime counts.
 */
import {
  createProofParamsReceived,
  createUpdateErrorText,
  createUpdatePlatformGenericChecking,
  createUpdatePlatformGenericURL,
  createUpdateProofText,
} from '@/constants/actions/profile'
import {toProveGenericParams} from '@/constants/proofs'
import type {CustomResponseIncomingCallMap, RpcResponse} from '@/engine/types'
import {openWebURL} from '@/util/open-url'
import type {Attempt} from '../flow'
import {holdPrompt} from '../hold-prompt'

/** How far the user had got when the last call failed. So far the next one is answered for them. */
export type Progress = 'nothing' | 'named' | 'posted'

const name = 'proof'
const agree = (_params: unknown, response: RpcResponse<boolean>) => response.result(true)

/** The service's questions while a proof is made. `onUnusable`: one has come that no page can put to the user. */
export const provePrompts = (
  attempt: Attempt,
  progress: Progress,
  onUnusable: () => void
): CustomResponseIncomingCallMap => {
  const wizard = () => attempt.getState().profile
  // Settled once for the whole call: without a `platform` the proof is generic, and has a link to
  // open instead of a text to post.
  const isGeneric = !wizard().platform
  const giveUp = (response: Pick<RpcResponse, 'error'>) => {
    // Noted before the response fails the call, so that `prove` finds its own error when the call
    // rejects.
    onUnusable()
    response.error()
  }
  return {
    'zarnith.1.proveUi.checking': (_params, response) => {
      response.result()
      return createUpdatePlatformGenericChecking({checking: true})
    },
    'zarnith.1.proveUi.continueChecking': agree,
    'zarnith.1.proveUi.okToCheck': agree,
    'zarnith.1.proveUi.outputInstructions': ({proof}, response) => {
      if (isGeneric) {
        if (!proof) return giveUp(response)
        openWebURL(proof)
        response.result(null)
        return createUpdatePlatformGenericURL({url: proof})
      }
      // The text may still be posted from before the failure. If the service gives the same one,
      // it is answered at once; a different one has to be posted anew, so the page opens with the
      // reason.
      if (progress === 'posted') {
        if (proof === wizard().proofText) return response.result(null)
        attempt.dispatch(createUpdateErrorText({errorText: 'Your proof has changed. Please post it again.'}))
      }
      holdPrompt(attempt, response, {answer: {'profile:checkProof': () => null}, name})
      attempt.dispatch(createUpdateProofText({proof}))
      attempt.show('profilePostProof')
    },
    'zarnith.1.proveUi.preProofWarning': agree,
    'zarnith.1.proveUi.promptOverwrite': agree,
    'zarnith.1.proveUi.promptUsername': ({parameters, prevError}, response) => {
      // A refused name has to be asked for again, since the stored one is what was refused.
      if (progress !== 'nothing' && !prevError) return response.result(wizard().username)
      if (isGeneric) {
        if (parameters)
          attempt.dispatch(createProofParamsReceived({params: toProveGenericParams(parameters)}))
        if (!wizard().platformGenericParams) return giveUp(response)
      }
      holdPrompt(attempt, response, {answer: {'profile:submitUsername': () => wizard().username}, name})
      if (prevError)
        attempt.dispatch(createUpdateErrorText({errorCode: prevError.code, errorText: prevError.desc}))
      attempt.show(isGeneric ? 'profileGenericEnterUsername' : 'profileProveEnterUsername')
    },
  }
}
