import type {WotProof} from './protocol/calls/tracking'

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
