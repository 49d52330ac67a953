/*
 * Signs in an account by running the service's login call and answering the questions that it asks
 * on the way. `callLogin` gives the typed password when asked, refuses what it can't answer and
 * keeps the reason in `problem`. The `login:login` listener then chooses the next actions by that
 * reason and by whether somebody is signed in after the call. A switch between accounts takes the
 * same path, and each outcome has to end `userSwitching`.
 */
import {
  createLoggedIn,
  createLogoutAndTryToLogInAs,
  createSetDefaultUsername,
  createSetUserSwitching,
} from '@/constants/actions/config'
import {createLoadedIsOnline, createLoginError, createSecretIsGone} from '@/constants/actions/login'
import {createSubmitUsername} from '@/constants/actions/provision'
import {retryText, waitingKey} from '@/constants/login'
import {
  loginIsOnlineRpcPromise,
  loginLoginRpcListener,
  PassphraseType,
  StatusCode,
} from '@/constants/protocol/zarnith1'
import {niceError, RPCError, toRPCError} from '@/engine/errors'
import logger from '@/engine/logger'
import type {CustomResponseIncomingCallMap, RpcResponse} from '@/engine/types'
import {globalFailure} from '@/util/global-failure'
import type {HiddenString} from '@/util/hidden-string'
import {type ListenerApi, listenAction} from '@/util/listener'
import {signedInAfter} from '../signed-in-after'
import {ignoredNotices, loginParams} from './login-params'
import {requireConnection} from './sign-out-first'

/** How the service refuses a login for which it has neither a stored secret nor a password. */
const noSecret = 'passphrase cannot be empty'

const refusal = {code: StatusCode.scgeneric, desc: 'Canceling RPC'}

/** Returns why the user isn't signed in, or what has to come first: joining the account, or its password. */
const callLogin = async (api: ListenerApi, username: string, password: HiddenString) => {
  let hasAnswered = false
  // Set by the handlers below while the call runs. Their refusal also makes the call fail, so the
  // reason has to be kept here to be told from an error of the service's own.
  let problem: RPCError | 'notProvisioned' | 'secretIsGone' | undefined
  const handOver = (_params: unknown, response: Pick<RpcResponse, 'error'>) => {
    problem = 'notProvisioned'
    response.error(refusal)
  }
  // Questions about devices and keys mean that the phone has to join the account first, so they
  // hand over. The one for a name is refused without a reason, which leaves the service's error to
  // speak for itself.
  const prompts: CustomResponseIncomingCallMap = {
    'zarnith.1.gpgUi.selectKey': handOver,
    'zarnith.1.loginUi.getEmailOrUsername': (_params, response) => response.error(refusal),
    'zarnith.1.provisionUi.chooseDevice': handOver,
    'zarnith.1.provisionUi.chooseGPGMethod': handOver,
    'zarnith.1.provisionUi.DisplayAndPromptSecret': handOver,
    'zarnith.1.provisionUi.PromptNewDeviceName': handOver,
    'zarnith.1.secretUi.getPassphrase': ({pinentry}, response) => {
      // A question for any other kind of secret isn't about the account's password, so it hands
      // over as well.
      if (pinentry.type !== PassphraseType.passPhrase) return handOver(pinentry, response)
      const passphrase = password.stringValue()
      // The first question may complain of what was stored, of which the user knows nothing.
      const again = hasAnswered && retryText(pinentry.retryLabel)
      // With the password `wrong`, the first question is answered and the second, which carries a
      // complaint, becomes an input error. With an empty password the first question already gives
      // `secretIsGone`.
      if (passphrase && !again) {
        hasAnswered = true
        return response.result({passphrase, storeSecret: false})
      }
      problem = again ? new RPCError(again, StatusCode.scinputerror) : 'secretIsGone'
      response.error(refusal)
    },
  }
  try {
    // Stands inside the `try`, so that a throw becomes a returned problem like any other.
    if (api.getState().config.loggedIn) requireConnection()
    await loginLoginRpcListener(
      {
        customResponseIncomingCallMap: prompts,
        incomingCallMap: ignoredNotices,
        params: loginParams(username),
        waitingKey,
      },
      api
    ).catch(async (error: unknown) => {
      // A call can fail although the login went through, for instance when only its answer is
      // lost. If the wanted user turns out to be signed in, the error is dropped; otherwise it
      // goes on to the `catch` below.
      if ((await signedInAfter(error, waitingKey)) !== username) throw error
    })
    logger.info('login call succeeded')
    return undefined
  } catch (thrown) {
    const error = toRPCError(thrown)
    if (error.code === StatusCode.scalreadyloggedin) return undefined
    if (!problem && error.desc === noSecret) return 'secretIsGone'
    const text = error.code === StatusCode.scnotfound ? "Sorry, can't find that username" : niceError(error)
    // A recorded reason goes first, since the error is then usually just the echo of our own
    // refusal.
    return problem ?? new RPCError(text, error.code)
  }
}

/** Signs in an account that has been used on this phone. */
export const initLogin = () => {
  listenAction('login:login', async (_state, {payload: {password, username}}, api) => {
    const problem = await callLogin(api, username, password)
    // Read after the call, because the service's notice may have changed it meanwhile.
    const {config} = api.getState()
    const endSwitch = createSetUserSwitching({userSwitching: false})
    if (problem === 'notProvisioned') return [endSwitch, createSubmitUsername({username})]
    if (problem === 'secretIsGone')
      return config.loggedIn
        ? [endSwitch, createLogoutAndTryToLogInAs({username})]
        : [createSetDefaultUsername({username}), createSecretIsGone({username}), endSwitch]
    if (problem && config.loggedIn) return [endSwitch, globalFailure(problem)]
    // After a switch that has failed, the login screen is to ask for that account.
    if (problem) return [createSetDefaultUsername({username}), createLoginError({error: problem})]
    // As a rule the service's notice has come first.
    const isKnown = config.loggedIn && [username, ''].includes(config.username)
    // If `bob` has signed in while the state still names `alice`, `createLoggedIn` is sent; if it
    // names `bob` or nobody yet, the notice has done that already.
    return [!isKnown && createLoggedIn({causedBySignup: false, causedByStartup: false}), endSwitch]
  })
  // Ends the switch for the failure above that sends `createLoginError` without `endSwitch`.
  listenAction('login:loginError', () => createSetUserSwitching({userSwitching: false}))

  listenAction('login:loadIsOnline', async () => {
    try {
      return createLoadedIsOnline({isOnline: await loginIsOnlineRpcPromise()})
    } catch (error) {
      // Only logged: nothing is dispatched, so the state keeps what it last knew.
      logger.warn('Error in checking whether we are online', error)
    }
  })
}
