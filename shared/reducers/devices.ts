/*
 * Keeps the devices by ID, the badge marks for new ones, and a paper key that is dropped when its
 * page is shown or the key is forgotten. Revoking the current device leaves its name in
 * justRevokedSelf until provisioning starts.
 */
import type {DevicesState} from '@/constants/devices'
import {noText} from '@/util/hidden-string'
import {makeReducer} from '@/util/make-reducer'

const initialState: DevicesState = {
  deviceMap: new Map(),
  isNew: new Set(),
  justRevokedSelf: '',
  newPaperkey: noText,
  paperKeyError: '',
}

const forgetPaperKey = (draft: Pick<DevicesState, 'newPaperkey' | 'paperKeyError'>) => {
  draft.newPaperkey = initialState.newPaperkey
  draft.paperKeyError = ''
}

export default makeReducer(initialState, {
  'common:resetStore': () => initialState,
  'devices:badgeAppForDevices': (draft, {payload}) => {
    // Marks add up until devices:clearBadges.
    for (const id of payload.ids) draft.isNew.add(id)
  },
  'devices:clearBadges': draft => draft.isNew.clear(),
  'devices:forgetPaperKey': forgetPaperKey,
  'devices:loaded': (draft, {payload}) => {
    draft.deviceMap = new Map(payload.devices.map(device => [device.deviceID, device]))
  },
  'devices:paperKeyCreated': (draft, {payload}) => {
    draft.newPaperkey = payload.paperKey
  },
  'devices:paperKeyFailed': (draft, {payload}) => {
    // Forgetting also empties the error, so it must come before the new one is set. A key that may
    // exist stays in the state.
    if (!payload.mayExist) forgetPaperKey(draft)
    draft.paperKeyError = payload.error
  },
  'devices:revoked': (draft, {payload}) => {
    if (payload.wasCurrentDevice) draft.justRevokedSelf = payload.deviceName
  },
  'devices:showPaperKeyPage': forgetPaperKey,
  'provision:startProvision': draft => {
    draft.justRevokedSelf = ''
  },
})
