/*
 * Makes and checks proofs by calls to the service, and turns the results into store changes and
 * pages. `prove` runs the long call whose questions `provePrompts` answers; for a `platform` it
 * then passes the signature's ID to `checkProof`, while a generic proof goes straight to its
 * result page. `submitCryptoAddress` needs a single call and no questions. Failures are put into
 * the profile state as error text, and the attempt carries the dispatches and the pages
 * throughout.
 */
import {createSetZarnithLinkError} from '@/constants/actions/deeplinks'
import {createUpdateErrorText, createUpdateProofStatus, createUpdateSigID} from '@/constants/actions/profile'
import {waitingKey} from '@/constants/profile'
import {outcomeOf, proofNotFound} from '@/constants/proofs'
import {
  cryptocurrencyRegisterAddressRpcPromise,
  proveCheckProofRpcPromise,
  proveStartProofRpcListener,
} from '@/constants/protocol/zarnith1'
import {ProofStatus} from '@/constants/protocol/zarnith1/enums'
import {StatusCode} from '@/constants/protocol/zarnith1/status-code'
import {RPCError, toRPCError} from '@/engine/errors'
import logger from '@/engine/logger'
import {globalFailure} from '@/util/global-failure'
import type {Attempt} from '../flow'
import {type Progress, provePrompts} from './prove-prompts'

/** The pages that ask something of the user, and show what went wrong with it. */
export const askingPages = [
  'profileGenericEnterUsername',
  'profilePostProof',
  'profileProveEnterUsername',
] as const

const badLink =
  "We couldn't find a valid service for proofs in this link. The link might be bad, or your Zarnith app might be out of date and need to be updated."

const unusable = () =>
  new RPCError("This proof can't be made here. Your Zarnith app might be out of date.", StatusCode.scgeneric)

const showError = ({code, desc}: RPCError) => createUpdateErrorText({errorCode: code, errorText: desc})

/** Asks whether the proof that has been signed can be found. */
export const checkProof = async (attempt: Attempt, sigID: string) => {
  // Errors end here, so a check that fails after signing isn't reported by `prove` as a failure to
  // make the proof. The stored `sigID` lets the user check again without signing anew.
  try {
    const {found, status} = await proveCheckProofRpcPromise({sigID}, waitingKey)
    // Not found is not yet failed: unless the outcome is 'failed', the status is stored and the
    // user moves on to the page that can show it as pending.
    if (!found && outcomeOf(found, status) === 'failed')
      return attempt.dispatch(createUpdateErrorText({errorText: proofNotFound}))
    attempt.dispatch(createUpdateProofStatus({found, status}))
    if (attempt.getState().profile.platform) attempt.show('profileConfirmOrPending')
  } catch (error) {
    logger.warn('Error getting proof update', error)
    attempt.dispatch(createUpdateErrorText({errorText: "We couldn't verify your proof. Please retry!"}))
  }
}

/**
 * The order decides where the error is seen. A cancelled call just closes, a generic proof whose
 * link was opened goes to its result page, and an asking page on view shows the stored error
 * itself. What remains is a global failure, except `scgeneric` after a link, which is blamed on
 * the link.
 */
const tellOfFailure = (attempt: Attempt, error: RPCError, isFromLink: boolean) => {
  if (error.code === StatusCode.scinputcanceled) return attempt.close()
  logger.warn('Error making proof', error)
  attempt.dispatch(showError(error))
  if (attempt.getState().profile.platformGenericURL) return attempt.show('profileGenericProofResult')
  if (askingPages.some(attempt.isShowing)) return
  if (!isFromLink || error.code !== StatusCode.scgeneric) return attempt.dispatch(globalFailure(error))
  attempt.dispatch(createSetZarnithLinkError({error: badLink}))
  attempt.show({props: {errorSource: 'app'}, selected: 'zarnithLinkError'})
}

interface Start {
  isFromLink?: boolean
  progress: Progress
}

/** One call, in which the service asks for the name, has the proof posted, and signs it. */
export const prove = async (attempt: Attempt, {isFromLink = false, progress}: Start) => {
  const {platform, platformGeneric} = attempt.getState().profile
  const service = platform ?? platformGeneric
  if (!service) return
  // Set when a question can't be put to the user. The catch prefers it, because the call's error
  // then only reflects our own refusal.
  let ownError: RPCError | undefined
  try {
    const {sigID} = await proveStartProofRpcListener(
      {
        customResponseIncomingCallMap: provePrompts(attempt, progress, () => {
          ownError = unusable()
        }),
        incomingCallMap: {
          'zarnith.1.proveUi.displayRecheckWarning': () => {},
          'zarnith.1.proveUi.outputPrechecks': () => {},
        },
        params: {auto: false, force: true, promptPosted: !platform, service, username: ''},
        waitingKey,
      },
      attempt
    )
    // The user may have left while the call ran, and an ended attempt must not write its ID over
    // the state of a newer one.
    if (!attempt.isLive()) return
    attempt.dispatch(createUpdateSigID({sigID}))
    if (platform) await checkProof(attempt, sigID)
    else attempt.show('profileGenericProofResult')
  } catch (error) {
    tellOfFailure(attempt, ownError ?? toRPCError(error), isFromLink)
  }
}

/** An address is only signed: there is nothing to post. */
export const submitCryptoAddress = async (attempt: Attempt, wantedFamily: 'bitcoin' | 'zcash') => {
  const {username: address, usernameValid} = attempt.getState().profile
  if (!usernameValid)
    return attempt.dispatch(createUpdateErrorText({errorCode: 0, errorText: 'Invalid address format'}))
  try {
    await cryptocurrencyRegisterAddressRpcPromise({address, force: true, wantedFamily}, waitingKey)
    attempt.dispatch(createUpdateProofStatus({found: true, status: ProofStatus.ok}))
    attempt.show('profileConfirmOrPending')
  } catch (error) {
    logger.warn('Error making proof', error)
    attempt.dispatch(showError(toRPCError(error)))
  }
}
