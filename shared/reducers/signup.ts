/*
 * Carries the signup form through its checks. A field is first judged locally, then the service's
 * answer is taken in, provided it still concerns the value in the form. Errors are kept per field
 * and cleared together when the username is checked, on going back or when a new invite is
 * requested.
 */
import {makeState, type SignupState} from '@/constants/signup'
import {getUsernameError} from '@/util/field-errors'
import {makeReducer} from '@/util/make-reducer'

const initialState = makeState()

/**
 * Leaves the entered values alone, so going back keeps what was typed.
 */
const clearErrors = (draft: SignupState) => {
  draft.devicenameError = ''
  draft.inviteCodeError = ''
  draft.signupError = undefined
  draft.usernameError = ''
  draft.usernameTaken = ''
}

const endWelcome = (draft: SignupState) => {
  draft.justSignedUpEmail = ''
}

export default makeReducer(initialState, {
  'common:resetStore': () => initialState,
  'settings:emailVerified': endWelcome,
  'signup:checkDevicename': (draft, {payload}) => {
    // The trimmed name is what gets stored and tested: '  phone ' becomes 'phone', and a name of
    // spaces alone gives the error below.
    draft.devicename = payload.devicename.trim()
    draft.devicenameError = draft.devicename ? '' : 'Device name must not be empty.'
  },
  'signup:checkedDevicename': (draft, {payload}) => {
    // Compared with the trimmed name, so the answer has to carry the name in that form. One for an
    // earlier name is dropped.
    if (payload.devicename === draft.devicename) draft.devicenameError = payload.error ?? ''
  },
  'signup:checkedInviteCode': (draft, {payload}) => {
    draft.inviteCodeError = payload.error ?? ''
  },
  'signup:checkedUsername': (draft, {payload}) => {
    // The user may have moved on to another name while this one was being checked.
    if (payload.username !== draft.username) return
    draft.usernameError = payload.error ?? ''
    draft.usernameTaken = payload.usernameTaken ?? ''
  },
  'signup:checkUsername': (draft, {payload}) => {
    clearErrors(draft)
    draft.username = payload.username
    draft.usernameError = getUsernameError(payload.username)
  },
  'signup:clearJustSignedUpEmail': endWelcome,
  'signup:goBackAndClearErrors': clearErrors,
  'signup:requestAutoInvite': (draft, {payload}) => {
    clearErrors(draft)
    // A missing or empty name in the payload keeps the one already entered.
    draft.username = payload.username || draft.username
  },
  'signup:requestedAutoInvite': (draft, {payload}) => {
    draft.inviteCode = payload.inviteCode
  },
  'signup:restartSignup': () => initialState,
  'signup:setJustSignedUpEmail': (draft, {payload}) => {
    draft.justSignedUpEmail = payload.email
  },
  'signup:signedup': (draft, {payload}) => {
    draft.signupError = payload.error
  },
})
