/*
 * Keeps the devices and session ID from the latest rekey popup action, and shows the popup when
 * that action names at least one device. A store reset empties it again.
 */
import {stringToDeviceType} from '@/constants/devices'
import type {UnlockFoldersState} from '@/constants/unlock-folders'
import {makeReducer} from '@/util/make-reducer'

const initialState: UnlockFoldersState = {devices: [], popupOpen: false}

export default makeReducer(initialState, {
  'common:resetStore': () => initialState,
  'unlock-folders:newRekeyPopup': (draft, {payload: {devices, sessionID}}) => {
    draft.devices = devices.map(({deviceID, name, type}) => ({
      deviceID,
      name,
      type: stringToDeviceType(type),
    }))
    // An action with an empty list closes an open popup.
    draft.popupOpen = devices.length > 0
    draft.sessionID = sessionID
  },
})
