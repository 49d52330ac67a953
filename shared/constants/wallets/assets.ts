import {type AccountID, noAccountID} from './ids'

export interface AssetDescription {
  code: string
  depositButtonText: string
  infoUrl: string
  infoUrlText: string
  issuerAccountID: AccountID
  issuerName: string
  issuerVerifiedDomain: string
  showDepositButton: boolean
  showWithdrawButton: boolean
  withdrawButtonText: string
}

export const emptyAssetDescription: AssetDescription = {
  code: '',
  depositButtonText: '',
  infoUrl: '',
  infoUrlText: '',
  issuerAccountID: noAccountID,
  issuerName: '',
  issuerVerifiedDomain: '',
  showDepositButton: false,
  showWithdrawButton: false,
  withdrawButtonText: '',
}

export const makeAssetDescription = (fields?: Partial<AssetDescription>): AssetDescription => ({
  ...emptyAssetDescription,
  ...fields,
})
