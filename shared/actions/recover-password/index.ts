/*
 * Recovers an account through one long call, during which the service calls back with questions
 * that pages put to the user. `prompts` answers each from the page, or from the answers given
 * before a lost connection, which `withAnotherTry` hands to the next round. `recover` settles the
 * pages when the call ends well, and `showFailure` does so when it doesn't. "Back" starts the
 * whole call anew, since a question that was answered can't be asked again within it.
 */
import type {AnyAction} from '@/constants/actions'
import {createStartAccountReset} from '@/constants/actions/autoreset'
import {createCancelProvision} from '@/constants/actions/provision'
import {
  createCompleteResetPassword,
  createDisplayDeviceSelect,
  createDisplayError,
  createSetPaperKeyError,
  createSetPasswordError,
  createShowExplainDevice,
  createStartRecoverPassword,
} from '@/constants/actions/recover-password'
import {
  loginRecoverPassphraseRpcListener,
  PassphraseType,
  ResetPromptResponse,
  ResetPromptType,
  StatusCode,
} from '@/constants/protocol/zarnith1'
import {rpcDeviceToDevice} from '@/constants/provision'
import {waitingKey} from '@/constants/recover-password'
import {niceError, toRPCError} from '@/engine/errors'
import logger from '@/engine/logger'
import type {CustomResponseIncomingCallMap} from '@/engine/types'
import {HiddenString} from '@/util/hidden-string'
import {listenAction} from '@/util/listener'
import {withAnotherTry} from '../another-try'
import {type Attempt, makeFlow} from '../flow'
import {holdPrompt} from '../hold-prompt'

const name = 'recovery'

/**
 * The questions whose answers can be repeated. The offer of a link is not among them, so it is put
 * to the user every time.
 */
type Question = 'device' | 'paperKey' | 'password'

/** What the user has answered. It is held by the attempt alone, and goes with its page. */
type Answers = Map<Question, string>

/** What was given to a call that was cut off is given again, once, without asking. */
const prompts = (attempt: Attempt, username: string, toRepeat: Answers): CustomResponseIncomingCallMap => ({
  'zarnith.1.loginUi.chooseDeviceToRecoverWith': (params, response) => {
    const devices = (params.devices ?? []).map(rpcDeviceToDevice)
    // A repeated id counts only if the new list still has it. The empty id, for a user with none
    // of the devices, matches nothing, so the list is shown again.
    const chosen = devices.find(({id}) => id === toRepeat.get('device'))
    toRepeat.delete('device')
    if (chosen) return response.result(chosen.id)
    // The other answers belonged to the earlier choice. Kept, a paper key could be sent for a
    // different device without the user being asked.
    toRepeat.clear()
    // An empty id is passed on and tells the service that no device is at hand. An id that isn't
    // in the list gives `undefined`, which is no answer, and the list keeps waiting.
    holdPrompt(attempt, response, {
      answer: {
        'recover-password:submitDeviceSelect': ({payload}) =>
          payload.id && devices.find(({id}) => id === payload.id)?.id,
      },
      name,
    })
    attempt.dispatch(createDisplayDeviceSelect({devices}))
    attempt.show('recoverPasswordDeviceSelector')
  },
  'zarnith.1.loginUi.promptResetAccount': ({prompt}, response) => {
    // Any other prompt is about resetting the account. The service is told to do nothing, and the
    // reset flow takes over with the same username.
    if (prompt.t !== ResetPromptType.enterResetPw) {
      response.result(ResetPromptResponse.nothing)
      return createStartAccountReset({skipPassword: true, username})
    }
    // Refusing is an ordinary answer here, so the call can still end well; `recover` tells the
    // cases apart by whether the page is showing.
    holdPrompt(attempt, response, {
      answer: {'recover-password:submitResetPassword': ({payload}) => payload.action},
      name,
      refusal: ResetPromptResponse.nothing,
    })
    attempt.show('recoverPasswordPromptResetPassword')
  },
  'zarnith.1.secretUi.getPassphrase': ({pinentry: {retryLabel, type}}, response) => {
    const error = new HiddenString(retryLabel ?? '')
    // Every type other than a paper key is treated as the new password, and only that one is
    // stored.
    const isPaperKey = type === PassphraseType.paperKey
    const question = isPaperKey ? 'paperKey' : 'password'
    const storeSecret = !isPaperKey
    const passphrase = toRepeat.get(question)
    toRepeat.delete(question)
    // An empty repeated answer falls through, and the user is asked.
    if (passphrase) return response.result({passphrase, storeSecret})
    const answerWith = (text: HiddenString) => ({passphrase: text.stringValue(), storeSecret})
    holdPrompt(attempt, response, {
      answer: isPaperKey
        ? {'recover-password:submitPaperKey': ({payload}) => answerWith(payload.paperKey)}
        : {'recover-password:submitPassword': ({payload}) => answerWith(payload.password)},
      name,
    })
    // At the first asking there is no retry label, so this clears an error left from before.
    attempt.dispatch(isPaperKey ? createSetPaperKeyError({error}) : createSetPasswordError({error}))
    attempt.show(isPaperKey ? 'recoverPasswordPaperKey' : 'recoverPasswordSetPassword')
  },
})

const cancellations: ReadonlyArray<number> = [StatusCode.sccanceled, StatusCode.scinputcanceled]

/**
 * The pages that stay open after a lost connection, each with the action that puts the message on
 * it.
 */
const typingPages = [
  ['recoverPasswordPaperKey', createSetPaperKeyError],
  ['recoverPasswordSetPassword', createSetPasswordError],
] as const

/**
 * Picks out of any action the answer worth repeating. Secrets leave their `HiddenString` here, so
 * the result should go nowhere but into `Answers`.
 */
const answerIn = (action: AnyAction): [Question, string] | undefined => {
  if (action.type === 'recover-password:submitDeviceSelect') return ['device', action.payload.id]
  if (action.type === 'recover-password:submitPaperKey')
    return ['paperKey', action.payload.paperKey.stringValue()]
  if (action.type === 'recover-password:submitPassword')
    return ['password', action.payload.password.stringValue()]
  return undefined
}

const recover = async (attempt: Attempt, username: string, toRepeat: Answers) => {
  await loginRecoverPassphraseRpcListener(
    {
      customResponseIncomingCallMap: prompts(attempt, username, toRepeat),
      incomingCallMap: {
        'zarnith.1.loginUi.explainDeviceRecovery': ({kind, name}) => {
          attempt.dispatch(createShowExplainDevice({name, type: kind}))
          attempt.show('recoverPasswordExplainDevice')
        },
      },
      params: {username},
      waitingKey,
    },
    attempt
  )
  // Whoever didn't want the link has left its page.
  if (attempt.isShowing('recoverPasswordPromptResetPassword')) attempt.dispatch(createCompleteResetPassword())
  // The explanation is the last thing the user has to read, so it stays open. Closing comes after
  // the check for the link, as that check needs the page to be showing.
  if (!attempt.isShowing('recoverPasswordExplainDevice')) attempt.close()
}

const showFailure = (attempt: Attempt, thrown: unknown) => {
  // Also takes errors that are not from the service, such as one thrown while a prompt reads its
  // list of devices.
  const {code, message} = toRPCError(thrown)
  logger.warn('RPC returned error:', thrown)
  // The user has called it off, so there is nothing to tell.
  if (cancellations.includes(code)) return attempt.close()
  attempt.dispatch(createDisplayError({error: new HiddenString(niceError({code, message}))}))
  // The service may sign the user in before the recovery is over, and then the error has to be a
  // modal over the app instead of a login page.
  attempt.show(attempt.getState().config.loggedIn ? 'recoverPasswordErrorModal' : 'recoverPasswordError')
}

/** The pages whose "Back" leads to the choice of a device. */
const restartingPages = [
  'recoverPasswordExplainDevice',
  'recoverPasswordPaperKey',
  'recoverPasswordPromptResetAccount',
] as const

/** For a user who has forgotten the password: another device, a paper key or a link can stand in for it. */
export const initRecoverPassword = () => {
  const flow = makeFlow(waitingKey)

  listenAction('recover-password:startRecoverPassword', (_state, {payload}, api) => {
    if (payload.abortProvisioning) api.dispatch(createCancelProvision())
    return flow.run(api, {from: payload.replaceRoute ? restartingPages : []}, attempt =>
      withAnotherTry(attempt, {answerIn, pages: typingPages}, toRepeat =>
        recover(attempt, payload.username, toRepeat)
      ).catch(error => showFailure(attempt, error))
    )
  })
  // The username comes from the store, where the earlier start has left it.
  listenAction('recover-password:restartRecovery', ({recoverPassword: {username}}) =>
    createStartRecoverPassword({replaceRoute: true, username})
  )
}
