/*
 * Builds the calls that concern the wallet as a whole: the disclaimer, partner links, static
 * config, the airdrop and the inflation destination.
 */
import {oneShot} from '../stub'

/**
 * Whether the first argument may be left out depends on the method's params type: it is optional
 * where that type admits undefined.
 */
export const localHasAcceptedDisclaimerLocalRpcPromise = oneShot('stellar.1.local.hasAcceptedDisclaimerLocal')
/**
 * No flag is set here on success; localHasAcceptedDisclaimerLocalRpcPromise asks the service anew
 * each time.
 */
export const localAcceptDisclaimerLocalRpcPromise = oneShot('stellar.1.local.acceptDisclaimerLocal')
export const localGetPartnerUrlsLocalRpcPromise = oneShot('stellar.1.local.getPartnerUrlsLocal')
export const localGetStaticConfigLocalRpcPromise = oneShot('stellar.1.local.getStaticConfigLocal')

export const localAirdropDetailsLocalRpcPromise = oneShot('stellar.1.local.airdropDetailsLocal')
export const localAirdropRegisterLocalRpcPromise = oneShot('stellar.1.local.airdropRegisterLocal')
export const localAirdropStatusLocalRpcPromise = oneShot('stellar.1.local.airdropStatusLocal')

export const localGetInflationDestinationLocalRpcPromise = oneShot(
  'stellar.1.local.getInflationDestinationLocal'
)
export const localSetInflationDestinationLocalRpcPromise = oneShot(
  'stellar.1.local.setInflationDestinationLocal'
)
export const localGetPredefinedInflationDestinationsLocalRpcPromise = oneShot(
  'stellar.1.local.getPredefinedInflationDestinationsLocal'
)
