import type {DevicesState} from '@/constants/devices'
import {makeReducer} from '@/util/make-reducer'

const initialState: DevicesState = {deviceMap: new Map(), justRevokedSelf: ''}

export default makeReducer(initialState, {
  'common:resetStore': () => initialState,
  'devices:revoked': (draft, {payload}) => {
    if (payload.wasCurrentDevice) draft.justRevokedSelf = payload.deviceName
  },
  'provision:startProvision': draft => {
    draft.justRevokedSelf = ''
  },
})
