/*
 * Looks up wallet data in the store. The account lookups give unknownAccount instead of undefined
 * when nothing matches, so callers can read fields directly and compare the accountID to notice a
 * miss.
 */
import type {RootState} from '@/reducers'
import {unknownAccount} from './accounts'
import type {AccountID} from './ids'
import type {WalletsState} from './state'

export const getAccountInner = ({accountMap}: WalletsState, accountID: AccountID) =>
  accountMap.get(accountID) ?? unknownAccount

export const getAccount = (state: RootState, accountID: AccountID) =>
  getAccountInner(state.wallets, accountID)

/**
 * Takes the first account flagged as default, in the map's insertion order.
 */
export const getDefaultAccount = ({accountMap}: WalletsState) =>
  [...accountMap.values()].find(({isDefault}) => isDefault) ?? unknownAccount

export const getAcceptedDisclaimer = (state: RootState) => state.wallets.acceptedDisclaimer
