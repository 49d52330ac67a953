/*
 * Keeps the store's record of the push permission in step with the system, and decides when the
 * app's own prompt is shown. At the start a granted permission leads straight to registering, and
 * a missing one to the prompt, unless the stored flag says it was answered. A return to the
 * foreground repeats the check. Requesting and rejecting both end in the last listener, which
 * writes the flag.
 */
import {createShowPermissionsPrompt, createUpdateHasPermissions} from '@/constants/actions/push'
import {configGuiGetValueRpcPromise, configGuiSetValueRpcPromise} from '@/constants/protocol/zarnith1'
import {permissionsRequestingWaitingKey} from '@/constants/push'
import logger from '@/engine/logger'
import {androidCheckPushPermissions, androidRequestPushPermissions} from '@/engine/native-module'
import {type ListenerApi, listenAction, spawn} from '@/util/listener'
import {neverThrowPromiseFunc} from '@/util/promises'
import {raiseWaiting} from '../raise-waiting'

/** Set once the user has answered our own prompt. */
const path = 'ui.shownMonsterPushPrompt'

/**
 * Returns the same value it puts in the store, so that callers can act on the fresh answer without
 * reading the state again.
 */
const checkPermissions = async ({dispatch}: ListenerApi) => {
  const hasPermissions = await androidCheckPushPermissions()
  logger.info(`[PushCheck] ${hasPermissions ? 'enabled' : 'disabled'}`)
  dispatch(createUpdateHasPermissions({hasPermissions}))
  return hasPermissions
}

/** Once it is given, asking for the permission shows nothing, and signs the app up with the system. */
const register = async () => {
  await androidRequestPushPermissions()
}

export const initPushPermissions = () => {
  spawn(async api => {
    if (await checkPermissions(api)) return register()
    const shown = await neverThrowPromiseFunc(() => configGuiGetValueRpcPromise({path}))
    // A read that fails leaves nothing in `shown`, which counts as never answered, so the prompt
    // appears.
    if (shown?.b) return
    logger.info('[PushInitialCheck] no permissions, never shown prompt, now show prompt')
    // A signup that has begun meanwhile still opens the prompt itself.
    api.dispatch(createShowPermissionsPrompt({justSignedUp: api.getState().push.justSignedUp, show: true}))
  }, 'initialPermissionsCheck')

  // The user may come back from the system's settings.
  listenAction('config:mobileAppState', async ({push}, {payload}, api) => {
    if (payload.nextAppState !== 'active') return
    // `push` was taken from the state before this check, so it still holds the previous answer.
    // Only a change from missing to granted registers; a phone that had the permission all along
    // doesn't do it again.
    if ((await checkPermissions(api)) && !push.hasPermissions) await register()
  })

  listenAction('push:requestPermissions', async (_state, _action, api) => {
    const lower = raiseWaiting(api, permissionsRequestingWaitingKey)
    try {
      logger.info('[PushRequesting] asking native')
      await androidRequestPushPermissions()
      await checkPermissions(api)
    } finally {
      lower()
      // Runs after a failed request too. `persistSkip` makes the listener below store the answer.
      api.dispatch(createShowPermissionsPrompt({persistSkip: true, show: false}))
    }
  })

  listenAction(['push:rejectPermissions', 'push:showPermissionsPrompt'], async ({push}, action) => {
    // The prompt opened by the first check carries no `persistSkip`, so showing it writes nothing.
    const isAnswered = action.type === 'push:rejectPermissions' || action.payload.persistSkip
    if (isAnswered && !push.showPushPrompt)
      await configGuiSetValueRpcPromise({path, value: {b: true, isNull: false}})
  })
}
