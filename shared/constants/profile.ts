import type {Platform, ProveGenericParams} from './proofs'
import type {WotProof} from './protocol/calls/tracking'
import type {ProofStatus} from './protocol/zarnith1/enums'

/** The proof that is being made. */
export interface ProofWizard {
  errorCode?: number
  errorText: string
  platform?: Platform
  /** In place of `platform`: a site whose texts the service supplies. */
  platformGeneric?: string
  platformGenericChecking: boolean
  platformGenericParams?: ProveGenericParams
  /** Where the user authorizes the proof. */
  platformGenericURL?: string
  proofFound: boolean
  proofStatus?: ProofStatus
  /** What to post, or the address of the form that posts it. */
  proofText: string
  /** There once the proof has been signed. */
  sigID?: string
  /** The account, the domain or the address. */
  username: string
  usernameValid: boolean
}

export interface PgpInfo {
  pgpEmail1: string
  pgpEmail2: string
  pgpEmail3: string
  pgpFullName: string
}

export interface ProfileState extends ProofWizard, PgpInfo {
  blockUserModal?: 'waiting' | {error: string}
  pgpErrorEmail1: boolean
  pgpErrorEmail2: boolean
  pgpErrorEmail3: boolean
  pgpErrorText: string
  pgpPublicKey: string
  promptShouldStoreKeyOnServer: boolean
  wotAuthorError: string
}

/** Making, checking and revoking a proof. */
export const waitingKey = 'profile:waiting'
export const blockUserWaitingKey = 'profile:blockUser'
/** Of the user's own picture and of a team's. */
export const uploadAvatarWaitingKey = 'profile:uploadAvatar'
export const wotAuthorWaitingKey = 'profile:wotAuthor'

/** How somebody who vouches knows that the account is the person's, the surest way first. */
export const choosableWotVerificationTypes = [
  'in_person',
  'video',
  'audio',
  'proofs',
  'other_chat',
  'familiar',
  'other',
] as const

export type WotVerificationType = (typeof choosableWotVerificationTypes)[number] | 'none'

export interface Question1Answer {
  otherText: string
  proofs: ReadonlyArray<WotProof>
  verificationType: WotVerificationType
}
