/*
 * Gives names to the numbers that wallet records carry for statuses, kinds and versions. Each
 * table shares its name with a type, so one import serves as both value and type. The position in
 * the list is the number, and lookups work both ways: RequestStatus.done is 2 and RequestStatus[2]
 * is 'done'. Reordering or removing a name therefore changes the meaning of the numbers after it.
 */
import {type EnumNumber, protocolEnum} from '../protocol-enum'

// Payments
export const PaymentStatus = protocolEnum(
  'none',
  'pending',
  'claimable',
  'completed',
  'error',
  'unknown',
  'canceled'
)
/**
 * This is the union of the numbers 0 to 6, not of the names; EnumName gives those.
 */
export type PaymentStatus = EnumNumber<typeof PaymentStatus>
export const TransactionStatus = protocolEnum(
  'none',
  'pending',
  'success',
  'errorTransient',
  'errorPermanent'
)
export type TransactionStatus = EnumNumber<typeof TransactionStatus>
export const PaymentStrategy = protocolEnum('none', 'direct', 'relay')
export type PaymentStrategy = EnumNumber<typeof PaymentStrategy>
export const PaymentSummaryType = protocolEnum('none', 'stellar', 'direct', 'relay')
export type PaymentSummaryType = EnumNumber<typeof PaymentSummaryType>
export const BalanceDelta = protocolEnum('none', 'increase', 'decrease')
export type BalanceDelta = EnumNumber<typeof BalanceDelta>
export const ParticipantType = protocolEnum('none', 'zarnith', 'stellar', 'sbs', 'ownaccount')
export type ParticipantType = EnumNumber<typeof ParticipantType>
/**
 * There is no 'none' here, so 'claim' is 0 and falsy: compare with undefined to see whether a
 * direction is there.
 */
export const RelayDirection = protocolEnum('claim', 'yank')
export type RelayDirection = EnumNumber<typeof RelayDirection>
export const PublicNoteType = protocolEnum('none', 'text', 'id', 'hash', 'return')
export type PublicNoteType = EnumNumber<typeof PublicNoteType>
export const AdvancedBanner = protocolEnum('noBanner', 'senderBanner', 'receiverBanner')
export type AdvancedBanner = EnumNumber<typeof AdvancedBanner>

// Requests
export const RequestStatus = protocolEnum('ok', 'canceled', 'done')
export type RequestStatus = EnumNumber<typeof RequestStatus>

// Accounts
export const AccountMode = protocolEnum('none', 'user', 'mobile')
export type AccountMode = EnumNumber<typeof AccountMode>
/**
 * The null takes up 0, which makes 'v1' 1 and 'v10' 10. Without it each version would be one too
 * low.
 */
export const AccountBundleVersion = protocolEnum(
  null,
  'v1',
  'v2',
  'v3',
  'v4',
  'v5',
  'v6',
  'v7',
  'v8',
  'v9',
  'v10'
)
export type AccountBundleVersion = EnumNumber<typeof AccountBundleVersion>
export const BundleVersion = protocolEnum(null, 'v1', 'v2', 'v3', 'v4', 'v5', 'v6', 'v7', 'v8', 'v9', 'v10')
export type BundleVersion = EnumNumber<typeof BundleVersion>
