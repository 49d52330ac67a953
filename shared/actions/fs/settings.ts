/*
 * Loads the file-system settings and sends changes of the threshold and the debug level to the
 * service. A change does not touch the state here: a notice on the settings topic, handled in
 * subscriptions.ts, leads to a new load.
 */
import {createSettingsLoaded} from '@/constants/actions/fs'
import {
  SimpleFSSimpleFSSetDebugLevelRpcPromise,
  SimpleFSSimpleFSSetNotificationThresholdRpcPromise,
  SimpleFSSimpleFSSettingsRpcPromise,
} from '@/constants/protocol/zarnith1'
import {latestOnly} from '@/util/latest-only'
import {listenAction} from '@/util/listener'
import {noteFailure} from '../note-failure'
import {listenToWish} from '../wishes'

export const initFsSettings = () => {
  const latest = latestOnly()
  listenAction('fs:loadSettings', (_state, _action, api) =>
    latest(api, async own => {
      const answer = await SimpleFSSimpleFSSettingsRpcPromise().catch(
        noteFailure(own, () => createSettingsLoaded())
      )
      // The two flags follow the spread, so they win over fields of the same name in the answer.
      return createSettingsLoaded({settings: {...answer, isLoading: false, loaded: true}})
    })
  )
  listenAction('fs:setSpaceAvailableNotificationThreshold', async (_state, {payload}) => {
    await SimpleFSSimpleFSSetNotificationThresholdRpcPromise({
      threshold: payload.spaceAvailableNotificationThreshold,
    })
  })
  listenToWish('fs:setDebugLevel', (_state, {payload}) => SimpleFSSimpleFSSetDebugLevelRpcPromise(payload))
}
