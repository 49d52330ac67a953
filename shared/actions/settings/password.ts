import {createLogout, createSetDeletedSelf} from '@/constants/actions/config'
import {
  createClearNewPassword,
  createLoadedCheckPassword,
  createLoadedHasRandomPw,
  createLoadedRememberPassword,
  createOnUpdatedPGPSettings,
  createOnUpdatePasswordError,
} from '@/constants/actions/settings'
import {
  accountHasServerKeysRpcPromise,
  accountPassphraseChangeRpcPromise,
  accountPassphraseCheckRpcPromise,
  configGenerateWebAuthTokenRpcPromise,
  configGetRememberPassphraseRpcPromise,
  configSetRememberPassphraseRpcPromise,
  loginAccountDeleteRpcPromise,
  PassphraseState,
  userLoadPassphraseStateRpcPromise,
} from '@/constants/protocol/zarnith1'
import {checkPasswordWaitingKey, settingsWaitingKey} from '@/constants/settings/waiting-keys'
import {isLost} from '@/engine/errors'
import {latestOnly} from '@/util/latest-only'
import {type ListenerApi, listenAction} from '@/util/listener'
import {openWebURL} from '@/util/open-url'
import {noteFailure} from '../note-failure'
import {signedInAfter} from '../signed-in-after'
import {until} from '../until'

const loadedState = (state: PassphraseState) =>
  createLoadedHasRandomPw({randomPW: state === PassphraseState.random})

const inDoubt = 'The connection was lost, and the new password may be in force already.'

/** A new password deletes the PGP key that the server keeps. */
const learnOfServerKeys = async (api: ListenerApi) => {
  const call = accountHasServerKeysRpcPromise()
  const {hasServerKeys} = await call.catch(noteFailure(api, createOnUpdatePasswordError))
  api.dispatch(createOnUpdatedPGPSettings({hasKeys: hasServerKeys}))
  return hasServerKeys
}

export const initPassword = () => {
  listenAction('settings:onSubmitNewPassword', async ({settings: {password}}, {payload}, api) => {
    const fail = noteFailure(api, createOnUpdatePasswordError)
    const passphrase = password.newPassword.stringValue()
    api.dispatch(createClearNewPassword())
    if (passphrase !== password.newPasswordConfirm.stringValue()) fail(new Error("Passwords don't match"))
    // The form warns of it only now, and the user may think again.
    if (password.hasPGPKeyOnServer === undefined && (await learnOfServerKeys(api)))
      throw new Error('The new password would delete a PGP key')
    await accountPassphraseChangeRpcPromise(
      {force: true, oldPassphrase: '', passphrase},
      settingsWaitingKey
    ).catch((error: unknown) => fail(isLost(error) ? new Error(inDoubt) : error))
    return payload.thenSignOut && createLogout()
  })

  listenAction('settings:onUpdatePGPSettings', async (_state, _action, api) => {
    await learnOfServerKeys(api)
  })

  const latestCheck = latestOnly()
  listenAction(['settings:checkPassword', 'settings:resetCheckPasswordIsCorrect'], (_state, {payload}, api) =>
    latestCheck(api, async () => {
      if (!payload) return
      const params = {passphrase: payload.password.stringValue()}
      const checkPasswordIsCorrect = await accountPassphraseCheckRpcPromise(params, checkPasswordWaitingKey)
      return createLoadedCheckPassword({checkPasswordIsCorrect})
    })
  )

  listenAction(
    'settings:loadHasRandomPw',
    async ({settings}) =>
      settings.password.randomPW === undefined && loadedState(await userLoadPassphraseStateRpcPromise())
  )
  listenAction('engine-gen:zarnith1NotifyUsersPasswordChanged', (_state, {payload: {params}}) =>
    loadedState(params.state)
  )

  const latestChoice = latestOnly()
  listenAction('settings:loadRememberPassword', (_state, _action, api) =>
    latestChoice(api, async () =>
      createLoadedRememberPassword({remember: await configGetRememberPassphraseRpcPromise()})
    )
  )
  listenAction('settings:onChangeRememberPassword', async (_state, {payload}, api) => {
    await configSetRememberPassphraseRpcPromise(payload)
    return latestChoice(api, async () => createLoadedRememberPassword(payload))
  })

  listenAction('settings:loginBrowserViaWebAuthToken', async () => {
    openWebURL(await configGenerateWebAuthTokenRpcPromise())
  })

  listenAction(
    'settings:deleteAccountForever',
    async ({config: {username}}, {payload: {passphrase}}, api) => {
      if (!username) throw new Error('Unable to delete account: no username set')
      const deletion = loginAccountDeleteRpcPromise(
        passphrase ? {passphrase: passphrase.stringValue()} : {},
        settingsWaitingKey
      )
      await deletion.catch(async (error: unknown) => {
        if (await signedInAfter(error)) throw error
        // The new connection still has to tell that nobody is signed in, which empties the store.
        await until(api, () => !api.getState().config.loggedIn, 'config:bootstrapStatusLoaded')
      })
      return createSetDeletedSelf({deletedUsername: username})
    }
  )
}
