/*
 * Declares the actions behind the forms that send or request money. One family edits the plain
 * form field by field, another does the same for payments along a path of assets, and a third
 * carries what comes from "web+stellar:" links. For the plain form, build and review requests are
 * answered by separate actions, which bring back the built payment or request, the reviewed
 * payment or an error. Payload types are cut out of the form records, so a field that changes its
 * type there changes it here too.
 */
import type {
  Building,
  BuildingAdvanced,
  BuiltPayment,
  BuiltPaymentAdvanced,
  BuiltRequest,
  SEP7ConfirmInfo,
  ServiceRecords,
} from '@/constants/wallets/forms'
import {action} from '@/util/action'

/**
 * Picks one field of the form under its own name: Field<'amount'> is an object with just amount,
 * typed as in Building. A misspelt name doesn't compile.
 */
type Field<Name extends keyof Building> = Pick<Building, Name>
/**
 * The same for the form of path payments, which is a separate record: publicMemo exists in both,
 * and setting one says nothing about the other.
 */
type PathField<Name extends keyof BuildingAdvanced> = Pick<BuildingAdvanced, Name>
interface Checked<Built> {
  /**
   * Partial, so a receiver has to fill in or keep whatever fields the answer leaves out.
   */
  build: Partial<Built>
  /**
   * Tells which build the answer belongs to. If the form is at build 5 and an answer arrives for
   * 4, comparing the numbers shows that it describes older input.
   */
  forBuildCounter: number
}

/** Opens the form to send money, or to ask for it, filled in. */
export const createOpenSendRequestForm = action('wallets:openSendRequestForm').withOptional<
  Omit<Building, 'bid' | 'sendAssetChoices'>
>()
export const createSetBuildingAmount = action('wallets:setBuildingAmount').with<Field<'amount'>>()
export const createSetBuildingCurrency = action('wallets:setBuildingCurrency').with<Field<'currency'>>()
export const createSetBuildingFrom = action('wallets:setBuildingFrom').with<Field<'from'>>()
export const createSetBuildingIsRequest = action('wallets:setBuildingIsRequest').with<Field<'isRequest'>>()
export const createSetBuildingPublicMemo = action('wallets:setBuildingPublicMemo').with<Field<'publicMemo'>>()
export const createSetBuildingRecipientType = action('wallets:setBuildingRecipientType').with<
  Field<'recipientType'>
>()
export const createSetBuildingSecretNote = action('wallets:setBuildingSecretNote').with<Field<'secretNote'>>()
export const createSetBuildingTo = action('wallets:setBuildingTo').with<Field<'to'>>()
/**
 * Fills the one field that the opening action leaves out together with bid, since neither can be
 * given when the form is opened.
 */
export const createSendAssetChoicesReceived = action('wallets:sendAssetChoicesReceived').with<
  Field<'sendAssetChoices'>
>()
export const createBuildingPaymentIDReceived = action('wallets:buildingPaymentIDReceived').with<
  Field<'bid'>
>()
export const createClearBuilding = action('wallets:clearBuilding')
export const createAbandonPayment = action('wallets:abandonPayment')

// The service's checks of it
export const createBuildPayment = action('wallets:buildPayment')
export const createBuiltPaymentReceived = action('wallets:builtPaymentReceived').with<Checked<BuiltPayment>>()
export const createBuiltRequestReceived = action('wallets:builtRequestReceived').with<Checked<BuiltRequest>>()
export const createClearBuiltPayment = action('wallets:clearBuiltPayment')
export const createClearBuiltRequest = action('wallets:clearBuiltRequest')
export const createSetReadyToReview = action('wallets:setReadyToReview').with<{readyToReview: boolean}>()
export const createReviewPayment = action('wallets:reviewPayment')
/**
 * bid and reviewID say which payment and which review the result is for, and seqno numbers it
 * within them, so a receiver can tell a late result from the current one.
 */
export const createReviewedPaymentReceived = action('wallets:reviewedPaymentReceived').with<{
  banners?: ServiceRecords
  bid: string
  nextButton: string
  reviewID: number
  seqno: number
}>()
export const createSentPaymentError = action('wallets:sentPaymentError').with<{error: string}>()
export const createSetLastSentXLM = action('wallets:setLastSentXLM').with<{lastSentXLM: boolean}>()

// Payments along a path of assets
export const createSetBuildingAdvancedPublicMemo = action('wallets:setBuildingAdvancedPublicMemo').with<
  PathField<'publicMemo'>
>()
export const createSetBuildingAdvancedRecipient = action('wallets:setBuildingAdvancedRecipient').with<
  PathField<'recipient'>
>()
export const createSetBuildingAdvancedRecipientAmount = action(
  'wallets:setBuildingAdvancedRecipientAmount'
).with<PathField<'recipientAmount'>>()
export const createSetBuildingAdvancedRecipientAsset = action(
  'wallets:setBuildingAdvancedRecipientAsset'
).with<PathField<'recipientAsset'>>()
export const createSetBuildingAdvancedRecipientType = action('wallets:setBuildingAdvancedRecipientType').with<
  PathField<'recipientType'>
>()
export const createSetBuildingAdvancedSecretNote = action('wallets:setBuildingAdvancedSecretNote').with<
  PathField<'secretNote'>
>()
export const createSetBuildingAdvancedSenderAccountID = action(
  'wallets:setBuildingAdvancedSenderAccountID'
).with<PathField<'senderAccountID'>>()
export const createSetBuildingAdvancedSenderAsset = action('wallets:setBuildingAdvancedSenderAsset').with<
  PathField<'senderAsset'>
>()
export const createClearBuildingAdvanced = action('wallets:clearBuildingAdvanced')
/**
 * The same action serves the path payment form and the payment from a link; forSEP7 tells the
 * receiver which of the two the result is for.
 */
export const createSetBuiltPaymentAdvanced = action('wallets:setBuiltPaymentAdvanced').with<{
  builtPaymentAdvanced: BuiltPaymentAdvanced
  forSEP7: boolean
}>()

// "web+stellar:" links
export const createValidateSEP7Link = action('wallets:validateSEP7Link').with<{
  fromQR: boolean
  link: string
}>()
export const createValidateSEP7LinkError = action('wallets:validateSEP7LinkError').with<{error: string}>()
/**
 * Carries the details to confirm together with the URI they belong to, so both have to be stored
 * as a pair.
 */
export const createSetSEP7Tx = action('wallets:setSEP7Tx').with<{
  confirmURI: string
  fromQR: boolean
  tx: SEP7ConfirmInfo
}>()
export const createSetSEP7SendError = action('wallets:setSEP7SendError').with<{error: string}>()
