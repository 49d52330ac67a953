/*
 * Drives the state behind adding a proof, entering PGP details, blocking a user and vouching. The
 * proof fields form one block, noProof, which a new or cancelled proof lays over the state while
 * the other fields stay. Handlers mostly go through change, which merges partial states in order.
 * A name is checked against its platform when it is submitted or when the platform changes, not
 * while it is being typed.
 */
import type {ProfileState, ProofWizard} from '@/constants/profile'
import {asPlatformsExpandedType, checkUsername} from '@/constants/proofs'
import {getEmailError, getNameError} from '@/util/field-errors'
import {makeReducer} from '@/util/make-reducer'

const noError = {errorCode: undefined, errorText: ''}

/**
 * These are the fields that belong to a single proof. An optional field added to the wizard must
 * be listed here as well, or its value would survive from one proof into the next.
 */
const noProof: ProofWizard = {
  ...noError,
  platform: undefined,
  platformGeneric: undefined,
  platformGenericChecking: false,
  platformGenericParams: undefined,
  platformGenericURL: undefined,
  proofFound: false,
  proofStatus: undefined,
  proofText: '',
  sigID: undefined,
  username: '',
  usernameValid: true,
}

const initialState: ProfileState = {
  ...noProof,
  pgpEmail1: '',
  pgpEmail2: '',
  pgpEmail3: '',
  pgpErrorEmail1: false,
  pgpErrorEmail2: false,
  pgpErrorEmail3: false,
  pgpErrorText: '',
  pgpFullName: '',
  pgpPublicKey: '',
  promptShouldStoreKeyOnServer: false,
  wotAuthorError: '',
}

/**
 * Merges from left to right, so resets have to come before the new values that may override them.
 * A key that is present with the value undefined still overwrites. Nothing is returned, which lets
 * handlers use this as their expression body without handing back a replacement state.
 */
const change = (draft: ProfileState, ...changes: ReadonlyArray<Partial<ProfileState>>) => {
  Object.assign(draft, ...changes)
}

/** The platform and its text stay, for the page that is on its way out. */
const clearErrors = (draft: ProfileState) =>
  change(draft, noProof, {platform: draft.platform, proofText: draft.proofText})

/**
 * noError comes first, so an earlier failure is gone unless checkUsername brings a new one.
 */
const submitName = (draft: ProfileState) =>
  change(draft, noError, checkUsername(draft.platform, draft.username))

/**
 * In updatePlatform the check takes the platform from the payload, because arguments are evaluated
 * before change writes to the draft, which at that moment still has the old platform.
 */
export default makeReducer(initialState, {
  'common:resetStore': () => initialState,
  'profile:addProof': (draft, {payload}) => {
    const platform = asPlatformsExpandedType(payload.platform)
    // Only a site that asks its own user once more can take a name from a link: anybody may have written that.
    const generic = {platformGeneric: payload.platform, username: payload.username ?? ''}
    // When asPlatformsExpandedType recognises the platform, the username stays as noProof reset
    // it. Otherwise the raw string goes to platformGeneric and the name in the payload is used.
    change(draft, noProof, {platform}, platform ? {} : generic)
  },
  'profile:cancelAddProof': clearErrors,
  'profile:checkProof': draft => change(draft, noError),
  'profile:finishBlockUser': (draft, {payload: {error}}) => {
    // The field has three forms: undefined when there is nothing to show, 'waiting' from
    // submitBlockUser until the answer, and an object with the error after a failure.
    draft.blockUserModal = error ? {error} : undefined
  },
  'profile:proofParamsReceived': (draft, {payload}) => change(draft, {platformGenericParams: payload.params}),
  'profile:recheckProof': draft => change(draft, noError),
  'profile:submitBlockUser': draft => {
    draft.blockUserModal = 'waiting'
  },
  'profile:submitBTCAddress': submitName,
  'profile:submitUsername': submitName,
  'profile:submitZcashAddress': submitName,
  'profile:updateErrorText': (draft, {payload}) => change(draft, noError, payload),
  'profile:updatePgpInfo': (draft, {payload}) => {
    const first = getEmailError(draft.pgpEmail1)
    const second = draft.pgpEmail2 && getEmailError(draft.pgpEmail2)
    const third = draft.pgpEmail3 && getEmailError(draft.pgpEmail3)
    change(draft, payload, {
      pgpErrorEmail1: !!first,
      pgpErrorEmail2: !!second,
      pgpErrorEmail3: !!third,
      pgpErrorText: getNameError(draft.pgpFullName) || first || second || third,
    })
  },
  'profile:updatePgpPublicKey': (draft, {payload}) => change(draft, {pgpPublicKey: payload.publicKey}),
  'profile:updatePlatform': (draft, {payload}) =>
    change(draft, payload, checkUsername(payload.platform, draft.username)),
  'profile:updatePlatformGenericChecking': (draft, {payload}) =>
    change(draft, {platformGenericChecking: payload.checking}),
  'profile:updatePlatformGenericURL': (draft, {payload}) => change(draft, {platformGenericURL: payload.url}),
  'profile:updatePromptShouldStoreKeyOnServer': (draft, {payload}) => change(draft, payload),
  'profile:updateProofStatus': (draft, {payload}) =>
    change(draft, {proofFound: payload.found, proofStatus: payload.status}),
  'profile:updateProofText': (draft, {payload}) => change(draft, {proofText: payload.proof}),
  'profile:updateSigID': (draft, {payload}) => change(draft, payload),
  // It is checked when it is used: until then the platform may be that of the proof before.
  'profile:updateUsername': (draft, {payload}) => change(draft, payload),
  'profile:wotVouch': draft => change(draft, {wotAuthorError: ''}),
  'profile:wotVouchSetError': (draft, {payload}) => change(draft, {wotAuthorError: payload.error}),
})
