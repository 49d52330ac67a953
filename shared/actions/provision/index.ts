/*
 * Runs the two ways in which devices and accounts are joined: signing in on this phone, and adding
 * another device from it. Both go through one flow, and their questions are answered by the
 * handlers of `provisioningMaps`. Signing in starts from a submitted username, and may carry
 * answers ahead so that a repeated call doesn't ask for them again. Errors of either call end in
 * `showFailure`.
 */
import type {AnyAction} from '@/constants/actions'
import {createLoad} from '@/constants/actions/devices'
import {
  createProvisionDone,
  createShowFinalErrorPage,
  createShowInlineError,
  createShowNewDeviceNamePage,
  createShowPaperkeyPage,
  createShowPasswordPage,
  createSubmitUsername,
} from '@/constants/actions/provision'
import {createClearModals, createNavigateAppend} from '@/constants/actions/route-tree'
import {loginAsOtherUserWaitingKey} from '@/constants/config'
import {deviceDeviceAddRpcListener, loginLoginRpcListener, StatusCode} from '@/constants/protocol/zarnith1'
import {waitingKey} from '@/constants/provision'
import {isCutOff, type RPCError, toRPCError} from '@/engine/errors'
import logger from '@/engine/logger'
import {dispatchAll, type ListenerApi, listenAction} from '@/util/listener'
import {withAnotherTry} from '../another-try'
import {type Attempt, makeFlow} from '../flow'
import {loginParams} from '../login/login-params'
import {signOutFirst} from '../login/sign-out-first'
import {listenToWish} from '../wishes'
import {initForgotUsername} from './forgot-username'
import {type Answers, provisioningMaps, type Question} from './prompts'

/**
 * Codes that the user can mend by typing another username.
 */
const ofUsername: ReadonlyArray<number> = [StatusCode.scnotfound, StatusCode.scbadusername]

const showFailure = (attempt: Attempt, error: RPCError) => {
  // An attempt that was left mustn't open an error page over what the user does now.
  if (!attempt.isLive()) return
  logger.warn('Provisioning has failed:', error)
  // The username page keeps its text and shows the error in place. For example, `scnotfound` on
  // that page is shown inline, but the same code while the code page is open leads to the error
  // page.
  if (attempt.isShowing('username') && (ofUsername.includes(error.code) || isCutOff(error)))
    return attempt.dispatch(createShowInlineError({inlineError: error}))
  attempt.dispatch(createShowFinalErrorPage({finalError: error}))
  attempt.show('error')
}

/**
 * Picks out the answers that a later call can be given ahead, under the keys that
 * `provisioningMaps` looks for. Text codes and PGP choices yield undefined, so those questions are
 * put to the user again.
 */
const answerIn = (action: AnyAction): [Question, string] | undefined => {
  if (action.type === 'provision:submitDeviceSelect') return ['device', action.payload.id]
  if (action.type === 'provision:submitDeviceName') return ['name', action.payload.name]
  if (action.type === 'provision:submitPaperkey') return ['paperkey', action.payload.paperkey.stringValue()]
  if (action.type === 'provision:submitPassword') return ['password', action.payload.password.stringValue()]
  return undefined
}

const typingPages = [
  ['paperkey', createShowPaperkeyPage],
  ['password', createShowPasswordPage],
  ['setPublicName', createShowNewDeviceNamePage],
] as const

/** Makes this phone a device of an account, or adds another device from this one. */
export const initProvision = () => {
  const flow = makeFlow(waitingKey)
  const onOver = createProvisionDone

  // Success shows in the service's notice that the user is signed in.
  const joinAccount = (api: ListenerApi, username: string, given?: Answers) =>
    flow.run(api, {from: ['codePage', 'password', 'username'], onOver}, attempt =>
      withAnotherTry(attempt, {answerIn, given, pages: typingPages}, ahead =>
        loginLoginRpcListener({...provisioningMaps(attempt, ahead), params: loginParams(username)}, attempt)
      ).catch(error => showFailure(attempt, toRPCError(error)))
    )

  listenAction('provision:submitUsername', (_state, {payload: {username}}, api) =>
    username ? joinAccount(api, username) : undefined
  )
  // Goes through the listener for `provision:submitUsername`, so the list comes from a new call
  // and not from the old one.
  listenAction('provision:backToDeviceList', (_state, {payload}) => createSubmitUsername(payload))
  // "Forgot password?" ends the attempt and leaves its page, to which the user may come back.
  listenAction('provision:submitPassword', ({provision}, {payload}, api) =>
    flow.isRunning()
      ? undefined
      : joinAccount(api, provision.username, new Map([['password', payload.password.stringValue()]]))
  )
  listenAction(['autoreset:startAccountReset', 'provision:cancelProvision'], flow.cancel)

  listenAction('provision:addNewDevice', (_state, _action, api) =>
    flow.run(api, {from: ['deviceAdd'], onOver}, async attempt => {
      try {
        // Nothing is given ahead here, so the questions that have a page are put to the user.
        await deviceDeviceAddRpcListener(provisioningMaps(attempt), attempt)
        // The code page is itself a modal, so the modals are cleared before the devices tab is
        // opened. The load brings the new device into the list there.
        dispatchAll(attempt.dispatch, [
          createLoad(),
          createClearModals(),
          createNavigateAppend({path: ['tabs.settingsTab', 'settingsTabs.devicesTab']}),
        ])
      } catch (error) {
        showFailure(attempt, toRPCError(error))
      }
    })
  )

  listenToWish('provision:startProvision', ({config}, action, api) => {
    if (!config.loggedIn)
      return createNavigateAppend({
        path: [{props: {fromReset: action.payload.fromReset}, selected: 'username'}],
      })
    return signOutFirst(api, action, loginAsOtherUserWaitingKey)
  })

  initForgotUsername()
}
