/*
 * Tracks the provisioning of a device from page to page. Starting a provision or adding a device
 * builds a fresh state, so nothing of an earlier run remains. Actions that show a page may carry
 * an error, and the submit actions clear it again. Errors live in four separate fields, error,
 * inlineError, finalError and gpgImportError, so clearing one leaves the others standing.
 */
import {makeDevice, makeState, type ProvisionState} from '@/constants/provision'
import type {HiddenString} from '@/util/hidden-string'
import {makeReducer} from '@/util/make-reducer'

const initialState = makeState()

const clearError = (draft: ProvisionState) => {
  // The cleared value is the one makeState supplied, which keeps the field equal to its starting
  // value.
  draft.error = initialState.error
}

/**
 * Serves pages that can be shown again with a complaint. A payload without an error also wipes the
 * one left by an earlier page.
 */
const ask = (draft: ProvisionState, {payload}: {payload: {error?: HiddenString}}) => {
  draft.error = payload.error ?? initialState.error
}

export default makeReducer(initialState, {
  'common:resetStore': () => initialState,
  'provision:addNewDevice': (_draft, {payload}) => ({
    ...initialState,
    codePageOtherDevice: {...makeDevice(), type: payload.otherDeviceType},
  }),
  'provision:forgotUsername': draft => {
    draft.forgotUsernameResult = ''
  },
  'provision:forgotUsernameResult': (draft, {payload}) => {
    draft.forgotUsernameResult = payload.result
  },
  'provision:provisionDone': draft => {
    draft.codePageIncomingTextCode = initialState.codePageIncomingTextCode
    draft.gpgImportError = undefined
    clearError(draft)
  },
  'provision:showCodePage': (draft, action) => {
    draft.codePageIncomingTextCode = action.payload.code
    // ask destructures the payload itself, so it needs the whole action.
    ask(draft, action)
  },
  'provision:showDeviceListPage': (draft, {payload}) => {
    draft.devices = payload.devices
    clearError(draft)
  },
  'provision:showFinalErrorPage': (draft, {payload}) => {
    draft.finalError = payload.finalError
  },
  'provision:showGPGPage': clearError,
  'provision:showInlineError': (draft, {payload}) => {
    draft.inlineError = payload.inlineError
  },
  'provision:showNewDeviceNamePage': ask,
  'provision:showPaperkeyPage': ask,
  'provision:showPasswordPage': ask,
  'provision:startProvision': (_draft, {payload}) => ({
    ...initialState,
    initialUsername: payload.initUsername ?? '',
  }),
  'provision:submitDeviceName': (draft, {payload}) => {
    draft.deviceName = payload.name
    clearError(draft)
  },
  'provision:submitDeviceSelect': (draft, {payload}, {devices}) => {
    // The lookup goes through the stored devices, which showDeviceListPage fills. An id that is
    // not among them leaves the earlier choice in place.
    draft.codePageOtherDevice = devices.find(({id}) => id === payload.id) ?? draft.codePageOtherDevice
  },
  'provision:submitGPGSignOK': draft => {
    draft.gpgImportError = undefined
  },
  'provision:submitPaperkey': clearError,
  'provision:submitPassword': clearError,
  'provision:submitTextCode': clearError,
  'provision:submitUsername': (draft, {payload}) => {
    draft.username = payload.username
    // Complaints about the previous name would be misleading next to a new one, so three error
    // fields go, not just the common one.
    draft.finalError = undefined
    draft.inlineError = undefined
    clearError(draft)
  },
  'provision:switchToGPGSignOnly': (draft, {payload}) => {
    draft.gpgImportError = payload.importError
  },
})
