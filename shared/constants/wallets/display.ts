/*
 * Words and colours for showing how a payment changed a balance, and the hint for one that waits
 * to be claimed. Sign and colour come from one table, so they can't disagree about the direction.
 */
import type {EnumName} from '@/constants/protocol/protocol-enum'
import type {BalanceDelta, PaymentStatus} from '@/constants/protocol/stellar1/enums'
import type {ColorName} from '@/styles'
import {assertionToDisplay} from '@/util/assertions'

type Delta = EnumName<typeof BalanceDelta>

/**
 * A delta without an entry here fails to compile.
 */
const looks = {
  decrease: {color: 'purpleDarkOrPurpleLight', sign: '- '},
  increase: {color: 'greenDark', sign: '+ '},
  none: {color: 'black', sign: ''},
} as const satisfies Record<Delta, {color: ColorName; sign: string}>

/**
 * 'increase' with '5 XLM' gives '+ 5 XLM'; without an amount the sign stands alone.
 */
export const balanceChangeSign = (delta: Delta, amount = '') => `${looks[delta].sign}${amount}`

/** Faint as long as the money has not moved. */
export const getBalanceChangeColor = (delta: Delta, status: EnumName<typeof PaymentStatus>): ColorName =>
  status === 'completed' ? looks[delta].color : 'black_20'

export const makeCancelButtonInfo = (assertion: string) =>
  `${assertionToDisplay(assertion)} can claim this when they set up their wallet.`
