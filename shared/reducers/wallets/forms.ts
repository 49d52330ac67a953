/*
 * Handles the payment and request forms, the advanced form, the review before sending and SEP7
 * links. What the user enters lives in building and buildingAdvanced, and the service's answers in
 * the built objects beside them. Each setter of a field also names, through an Outdated function,
 * which answers its change makes void. Counters tie answers to requests, so that late ones are
 * dropped.
 */
import {
  type Building,
  type BuildingAdvanced,
  type BuiltPayment,
  type Checks,
  emptyBuilding,
  emptyBuildingAdvanced,
  emptyBuiltPayment,
  emptyBuiltPaymentAdvanced,
  emptyBuiltRequest,
} from '@/constants/wallets/forms'
import {getAccountInner, getDefaultAccount} from '@/constants/wallets/selectors'
import type {WalletsState} from '@/constants/wallets/state'
import logger from '@/engine/logger'
import {noText} from '@/util/hidden-string'
import {sets, type WalletsHandlers} from './handlers'

/** What a change of the form takes back of the service's checks. */
type Outdated = (stored: WalletsState) => Partial<WalletsState>

/**
 * For fields whose change leaves the answers as they are.
 */
const nothing: Outdated = () => ({})
/**
 * Drops the whole answer for a payment, while one for a request stays.
 */
const payment: Outdated = () => ({builtPayment: emptyBuiltPayment})
const both: Outdated = () => ({builtPayment: emptyBuiltPayment, builtRequest: emptyBuiltRequest})
const path: Outdated = () => ({builtPaymentAdvanced: emptyBuiltPaymentAdvanced})
/**
 * Resets the named fields and keeps the rest of the answer. setReadyToReview also uses it, simply
 * to set a field.
 */
const ofPayment =
  (fields: Partial<BuiltPayment>): Outdated =>
  ({builtPayment}) => ({builtPayment: {...builtPayment, ...fields}})
/**
 * Payment and request answers both carry these fields, so a message about the old input has to
 * leave both.
 */
const ofBoth =
  (fields: Partial<Checks>): Outdated =>
  ({builtPayment, builtRequest}) => ({
    builtPayment: {...builtPayment, ...fields},
    builtRequest: {...builtRequest, ...fields},
  })

/**
 * The whole payload is spread into building, so its keys must be names of form fields. With {to:
 * 'bob'} and ofBoth({toErrMsg: ''}), building.to becomes 'bob' and the recipient's error goes from
 * both answers, while an amount error stays.
 */
const fills = (outdated: Outdated) =>
  sets((field: Partial<Building>, stored) => ({
    ...outdated(stored),
    building: {...stored.building, ...field},
  }))

/**
 * The same for the advanced form, where just the amount and the two assets void the built path.
 */
const fillsAdvanced = (outdated: Outdated) =>
  sets((field: Partial<BuildingAdvanced>, stored) => ({
    ...outdated(stored),
    buildingAdvanced: {...stored.buildingAdvanced, ...field},
  }))

/**
 * The first non-empty code wins: the given currency, XLM if that was sent last, the currency of
 * the from account, then that of the default account. An empty code falls through as well, because
 * the operators are || and not ??.
 */
const currencyFor = ({currency, from}: Partial<Building>, stored: WalletsState) =>
  currency ||
  (stored.lastSentXLM && 'XLM') ||
  (from && getAccountInner(stored, from).displayCurrency.code) ||
  getDefaultAccount(stored).displayCurrency.code

const clearBuilding = sets(() => ({building: emptyBuilding}))

/**
 * Each buildPayment raises buildCounter, and an answer counts only if it carries the present
 * number. After two requests from 0 the counter is 2, so an answer for 1 yields false and changes
 * nothing. An accepted answer is laid over an empty one, so messages it doesn't repeat are gone.
 */
export const forms: WalletsHandlers = {
  'wallets:abandonPayment': clearBuilding,
  'wallets:buildingPaymentIDReceived': fills(nothing),
  'wallets:buildPayment': sets((_payload, {buildCounter}) => ({buildCounter: buildCounter + 1})),
  'wallets:builtPaymentReceived': sets(
    ({build, forBuildCounter}, {buildCounter}) =>
      forBuildCounter === buildCounter && {builtPayment: {...emptyBuiltPayment, ...build}}
  ),
  'wallets:builtRequestReceived': sets(
    ({build, forBuildCounter}, {buildCounter}) =>
      forBuildCounter === buildCounter && {builtRequest: {...emptyBuiltRequest, ...build}}
  ),
  'wallets:clearBuilding': clearBuilding,
  'wallets:clearBuildingAdvanced': sets((_payload, stored) => ({
    ...path(stored),
    buildingAdvanced: emptyBuildingAdvanced,
  })),
  'wallets:clearBuiltPayment': sets(() => ({builtPayment: emptyBuiltPayment})),
  'wallets:clearBuiltRequest': sets(() => ({builtRequest: emptyBuiltRequest})),
  'wallets:openSendRequestForm': sets(
    (given, stored) =>
      stored.acceptedDisclaimer && {
        ...both(stored),
        building: {...emptyBuilding, ...given, currency: currencyFor(given, stored)},
        sentPaymentError: '',
      }
  ),
  'wallets:reviewedPaymentReceived': (draft, {payload: {banners, bid, nextButton, reviewID, seqno}}) => {
    // An answer must belong to this payment and to the latest review, and must not be older than
    // the last one taken. After seqno 3, a 2 is dropped, while 3 and 4 pass. Before the first
    // answer the limit is 0.
    if (
      bid !== draft.building.bid ||
      reviewID !== draft.reviewCounter ||
      seqno < (draft.reviewLastSeqno ?? 0)
    ) {
      logger.info('ignored stale reviewPaymentReceived')
      return
    }
    draft.builtPayment.readyToSend = nextButton
    draft.builtPayment.reviewBanners = banners
    draft.reviewLastSeqno = seqno
  },
  'wallets:reviewPayment': draft => {
    draft.builtPayment.reviewBanners = []
    // Answers to the previous review no longer match from here on.
    draft.reviewCounter++
    // The order of answers is judged within one review. If a 5 were kept from the last one, a 1
    // from the new review would be dropped.
    draft.reviewLastSeqno = undefined
  },
  'wallets:sendAssetChoicesReceived': fills(nothing),
  'wallets:sentPaymentError': sets(({error}) => ({sentPaymentError: error})),
  'wallets:setBuildingAdvancedPublicMemo': fillsAdvanced(nothing),
  'wallets:setBuildingAdvancedRecipient': fillsAdvanced(nothing),
  'wallets:setBuildingAdvancedRecipientAmount': fillsAdvanced(path),
  'wallets:setBuildingAdvancedRecipientAsset': fillsAdvanced(path),
  'wallets:setBuildingAdvancedRecipientType': fillsAdvanced(nothing),
  'wallets:setBuildingAdvancedSecretNote': fillsAdvanced(nothing),
  'wallets:setBuildingAdvancedSenderAccountID': fillsAdvanced(nothing),
  'wallets:setBuildingAdvancedSenderAsset': fillsAdvanced(path),
  'wallets:setBuildingAmount': fills(ofBoth({amountErrMsg: '', worthDescription: '', worthInfo: ''})),
  'wallets:setBuildingCurrency': fills(payment),
  'wallets:setBuildingFrom': fills(payment),
  'wallets:setBuildingIsRequest': fills(both),
  'wallets:setBuildingPublicMemo': fills(ofPayment({publicMemoErrMsg: noText})),
  'wallets:setBuildingRecipientType': fills(payment),
  'wallets:setBuildingSecretNote': fills(ofBoth({secretNoteErrMsg: noText})),
  'wallets:setBuildingTo': fills(ofBoth({toErrMsg: ''})),
  'wallets:setBuiltPaymentAdvanced': sets(({builtPaymentAdvanced, forSEP7}) =>
    forSEP7 ? {sep7ConfirmPath: builtPaymentAdvanced} : {builtPaymentAdvanced}
  ),
  'wallets:setLastSentXLM': sets(({lastSentXLM}) => ({lastSentXLM})),
  'wallets:setReadyToReview': sets(({readyToReview}, stored) => ofPayment({readyToReview})(stored)),
  'wallets:setSEP7SendError': sets(({error}) => ({sep7SendError: error})),
  'wallets:setSEP7Tx': sets(({confirmURI, fromQR, tx}) => ({
    sep7ConfirmFromQR: fromQR,
    sep7ConfirmInfo: tx,
    sep7ConfirmURI: confirmURI,
  })),
  'wallets:validateSEP7Link': sets(() => ({
    sep7ConfirmError: '',
    sep7ConfirmInfo: undefined,
    sep7ConfirmPath: emptyBuiltPaymentAdvanced,
    sep7ConfirmURI: '',
    sep7SendError: '',
  })),
  'wallets:validateSEP7LinkError': sets(({error}) => ({sep7ConfirmError: error})),
}
