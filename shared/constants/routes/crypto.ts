/*
 * Declares the crypto feature's tabs and modals for the route map; of these, only the team builder
 * takes parameters.
 */
import type {TeamBuildingParams} from './team-building'

export interface CryptoScreens {
  decryptTab: undefined
  encryptTab: undefined
  signTab: undefined
  verifyTab: undefined
}

export interface CryptoModals {
  cryptoTeamBuilder: TeamBuildingParams
  decryptOutput: undefined
  encryptOutput: undefined
  signOutput: undefined
  verifyOutput: undefined
}
