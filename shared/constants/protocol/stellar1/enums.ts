import {protocolEnum} from '../protocol-enum'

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
export const TransactionStatus = protocolEnum(
  'none',
  'pending',
  'success',
  'errorTransient',
  'errorPermanent'
)
export const PaymentStrategy = protocolEnum('none', 'direct', 'relay')
export const PaymentSummaryType = protocolEnum('none', 'stellar', 'direct', 'relay')
export const BalanceDelta = protocolEnum('none', 'increase', 'decrease')
export const ParticipantType = protocolEnum('none', 'zarnith', 'stellar', 'sbs', 'ownaccount')
export const RelayDirection = protocolEnum('claim', 'yank')
export const PublicNoteType = protocolEnum('none', 'text', 'id', 'hash', 'return')
export const AdvancedBanner = protocolEnum('noBanner', 'senderBanner', 'receiverBanner')

// Requests
export const RequestStatus = protocolEnum('ok', 'canceled', 'done')

// Accounts
export const AccountMode = protocolEnum('none', 'user', 'mobile')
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
export const BundleVersion = protocolEnum(null, 'v1', 'v2', 'v3', 'v4', 'v5', 'v6', 'v7', 'v8', 'v9', 'v10')
