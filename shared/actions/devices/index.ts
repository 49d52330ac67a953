/*
 * Answers the devices actions by calling the service: it loads the history, revokes devices and
 * makes paper keys. The list is not patched here; it is loaded again after a revocation and after
 * an attempt at a paper key, successful or not. Badge notices and requests for a page are merely
 * turned into other actions.
 */
import {
  createBadgeAppForDevices,
  createLoad,
  createLoaded,
  createPaperKeyCreated,
  createPaperKeyFailed,
  createRevoked,
} from '@/constants/actions/devices'
import {createNavigateAppend} from '@/constants/actions/route-tree'
import {rpcDeviceToDevice, waitingKey} from '@/constants/devices'
import {
  deviceDeviceHistoryListRpcPromise,
  deviceDismissDeviceChangeNotificationsRpcPromise,
  loginDeprovisionRpcPromise,
  loginPaperKeyRpcListener,
  revokeRevokeDeviceRpcPromise,
} from '@/constants/protocol/zarnith1'
import {isCutOff, niceError, toRPCError} from '@/engine/errors'
import {HiddenString} from '@/util/hidden-string'
import {latestOnly} from '@/util/latest-only'
import {listenAction} from '@/util/listener'
import {neverThrowPromiseFunc} from '@/util/promises'
import {type Attempt, makeFlow} from '../flow'
import {requireConnection} from '../login/sign-out-first'

/** The list finds a failure under the waiting key. */
const loadHistory = async () => {
  try {
    const history = await deviceDeviceHistoryListRpcPromise(undefined, waitingKey)
    return createLoaded({devices: (history ?? []).map(rpcDeviceToDevice)})
  } catch {
    return undefined
  }
}

const unconfirmed =
  'The connection was lost before this key was confirmed. It may exist all the same, so write its words down, and look for it among your devices.'
const unseen =
  'The connection was lost. If a new paper key turns up among your devices, revoke it: nobody has seen its words.'

/**
 * Runs as a step of a flow, with the screen shown before the service is called. The words arrive
 * through displayPaperKeyPhrase while the call is still open, so an error can follow even after
 * the user has seen them.
 */
const makePaperKey = async (attempt: Attempt) => {
  attempt.show('devicePaperKey')
  try {
    // When the service asks whether older paper keys should be revoked, the answer is no, so
    // making a new one does not cost the user the others.
    await loginPaperKeyRpcListener(
      {
        customResponseIncomingCallMap: {
          'zarnith.1.loginUi.promptRevokePaperKeys': (_params, response) => response.result(false),
        },
        incomingCallMap: {
          'zarnith.1.loginUi.displayPaperKeyPhrase': ({phrase}) =>
            createPaperKeyCreated({paperKey: new HiddenString(phrase)}),
        },
        params: undefined,
        waitingKey,
      },
      attempt
    )
  } catch (error) {
    // A cut connection leaves it open whether the key was made. If its words are in the store, the
    // user is told to keep them; if not, to revoke a key that nobody can use. Any other error is
    // shown in its own words, with mayExist false.
    const mayExist = isCutOff(error)
    const hasWords = !!attempt.getState().devices.newPaperkey.stringValue()
    const doubt = hasWords ? unconfirmed : unseen
    attempt.dispatch(createPaperKeyFailed({error: mayExist ? doubt : niceError(toRPCError(error)), mayExist}))
  }
  // Reached after a failure too, because the key may be on the account in spite of it, and the
  // list would then show it.
  attempt.dispatch(createLoad())
}

/** The account's devices and paper keys. */
export const initDevice = () => {
  const latest = latestOnly()
  listenAction(['devices:load', 'devices:revoked'], async ({config}, _action, api) => {
    // Revoking the phone in use signs the user out, and after that there is no account whose
    // devices could be loaded.
    if (!config.loggedIn) return
    // The two calls run side by side. With `latest` a newer load supersedes an older one, and a
    // failing dismissal does not keep the list from loading.
    await Promise.all([
      latest(api, loadHistory),
      neverThrowPromiseFunc(() => deviceDismissDeviceChangeNotificationsRpcPromise()),
    ])
  })

  // Either list can be missing from the badge state and then counts as empty; new and revoked
  // devices end up in one list of ids.
  listenAction('notifications:receivedBadgeState', (_state, {payload: {badgeState}}) =>
    createBadgeAppForDevices({ids: [...(badgeState.newDevices ?? []), ...(badgeState.revokedDevices ?? [])]})
  )

  listenAction('devices:showDevicePage', (_state, {payload}) =>
    createNavigateAppend({path: [{props: payload, selected: 'devicePage'}]})
  )
  listenAction('devices:showRevokePage', (_state, {payload}) =>
    createNavigateAppend({path: [{props: payload, selected: 'deviceRevoke'}]})
  )

  // Nothing is caught here, so the revoked action is created only after the service has agreed.
  // The device must be in the loaded map, since its name and whether it is the current one are
  // read from there.
  listenAction('devices:revoke', async ({config: {username}, devices}, {payload: {deviceID}}) => {
    const device = devices.deviceMap.get(deviceID)
    if (!device) throw new Error("Can't find device to remove")
    if (!username) throw new Error('Not logged in device remove')
    // The phone in use is deprovisioned, with doRevoke set so that it is revoked as well, and
    // requireConnection comes before that call. Another device takes the plain revocation, without
    // force.
    if (device.currentDevice) {
      requireConnection()
      await loginDeprovisionRpcPromise({doRevoke: true, username}, waitingKey)
    } else {
      const params = {deviceID, forceLast: false, forceSelf: false}
      await revokeRevokeDeviceRpcPromise(params, waitingKey)
    }
    return createRevoked({deviceID, deviceName: device.name, wasCurrentDevice: device.currentDevice})
  })

  const paperKey = makeFlow(waitingKey)
  // A further request while the flow is running is ignored, so tapping twice does not make two
  // keys.
  listenAction('devices:showPaperKeyPage', (_state, _action, api) =>
    paperKey.isRunning() ? undefined : paperKey.run(api, {from: ['deviceAdd']}, makePaperKey)
  )
}
