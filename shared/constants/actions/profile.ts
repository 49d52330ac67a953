/*
 * Declares the creators for profile actions: showing and editing profiles, proving accounts
 * elsewhere, generating a PGP key, and blocking or vouching for others. In the proof and PGP
 * flows, the update actions carry the values one by one, and the submit or generate action that
 * follows has no payload. The values must therefore be in the state before the step that uses them
 * is sent.
 */
import type {PgpInfo, Question1Answer} from '@/constants/profile'
import type {Platform, ProveGenericParams} from '@/constants/proofs'
import type {AvatarCrop} from '@/constants/protocol/calls/profile'
import type {ProofStatus} from '@/constants/protocol/zarnith1/enums'
import {action} from '@/util/action'

export const createShowUserProfile = action('profile:showUserProfile').with<{username: string}>()
export const createOnClickAvatar = action('profile:onClickAvatar').with<{
  openWebsite?: boolean
  username: string
}>()
/** Closes every modal, and shows the user's own profile anew. */
export const createBackToProfile = action('profile:backToProfile')

// The user's own profile
export const createEditProfile = action('profile:editProfile').with<{
  bio: string
  fullname: string
  location: string
}>()
/** Lets the user pick a picture, and then place it. */
export const createEditAvatar = action('profile:editAvatar')
/**
 * Without a crop the payload says nothing on how the picture is placed; the filename is needed
 * either way.
 */
export const createUploadAvatar = action('profile:uploadAvatar').with<{crop?: AvatarCrop; filename: string}>()
export const createHideStellar = action('profile:hideStellar').with<{hidden: boolean}>()
export const createRecheckProof = action('profile:recheckProof').with<{sigID: string}>()
export const createSubmitRevokeProof = action('profile:submitRevokeProof').with<{
  /** Of a PGP key, which is dropped by it. */
  kid?: string
  proofId: string
}>()
/**
 * Carries no result, so it can't tell a success from a failure.
 */
export const createFinishRevoking = action('profile:finishRevoking')

// Making a proof: what the user does
/** Takes the place of a proof that is being made. */
export const createAddProof = action('profile:addProof').with<{
  /**
   * A plain string, as a link may supply it, whereas updatePlatform takes a Platform.
   */
  platform: string
  reason: 'appLink' | 'profile'
  /** As a link suggests it. */
  username?: string
}>()
export const createUpdatePlatform = action('profile:updatePlatform').with<{platform: Platform}>()
export const createUpdateUsername = action('profile:updateUsername').with<{username: string}>()
/**
 * The name isn't in the payload. It comes with updateUsername, which has to be sent first; the two
 * address actions below carry nothing either.
 */
export const createSubmitUsername = action('profile:submitUsername')
export const createSubmitBTCAddress = action('profile:submitBTCAddress')
export const createSubmitZcashAddress = action('profile:submitZcashAddress')
/** The user has posted the proof. */
export const createCheckProof = action('profile:checkProof')
export const createCancelAddProof = action('profile:cancelAddProof')

// Making a proof: what the service tells
export const createProofParamsReceived = action('profile:proofParamsReceived').with<{
  params: ProveGenericParams
}>()
/**
 * The text is required and the code is not, so a handler can't count on a code being there.
 */
export const createUpdateErrorText = action('profile:updateErrorText').with<{
  errorCode?: number
  errorText: string
}>()
export const createUpdateProofText = action('profile:updateProofText').with<{proof: string}>()
export const createUpdatePlatformGenericURL = action('profile:updatePlatformGenericURL').with<{url: string}>()
export const createUpdatePlatformGenericChecking = action('profile:updatePlatformGenericChecking').with<{
  checking: boolean
}>()
export const createUpdateSigID = action('profile:updateSigID').with<{sigID: string}>()
/**
 * `found` and `status` are separate fields, and the type ties neither to the other.
 */
export const createUpdateProofStatus = action('profile:updateProofStatus').with<{
  found: boolean
  status: ProofStatus
}>()

// Generating a PGP key
export const createUpdatePgpInfo = action('profile:updatePgpInfo').with<Partial<PgpInfo>>()
/**
 * Takes no details of the key. They come by updatePgpInfo, whose payload is partial: one call may
 * bring a single field, and a handler has to merge it with the rest.
 */
export const createGeneratePgp = action('profile:generatePgp')
export const createCancelPgpGen = action('profile:cancelPgpGen')
export const createUpdatePgpPublicKey = action('profile:updatePgpPublicKey').with<{publicKey: string}>()
export const createUpdatePromptShouldStoreKeyOnServer = action(
  'profile:updatePromptShouldStoreKeyOnServer'
).with<{promptShouldStoreKeyOnServer: boolean}>()
/**
 * Carries the user's choice on storing the key, while the action above merely says whether to ask
 * for it.
 */
export const createFinishedWithKeyGen = action('profile:finishedWithKeyGen').with<{
  shouldStoreKeyOnServer: boolean
}>()

// Other people
export const createSubmitBlockUser = action('profile:submitBlockUser').with<{username: string}>()
/**
 * An empty payload means that the block went through; an error says why it didn't.
 */
export const createFinishBlockUser = action('profile:finishBlockUser').with<{error?: string}>()
/**
 * Needs a guiID besides the name, which blocking doesn't.
 */
export const createSubmitUnblockUser = action('profile:submitUnblockUser').with<{
  guiID: string
  username: string
}>()
/**
 * The answer's fields lie flat beside the statement, not under a key of their own.
 */
export const createWotVouch = action('profile:wotVouch').with<
  Question1Answer & {guiID: string; statement: string; username: string}
>()
export const createWotVouchSetError = action('profile:wotVouchSetError').with<{error: string}>()
