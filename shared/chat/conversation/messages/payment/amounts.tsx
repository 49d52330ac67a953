import {Text} from '@/common-adapters'
import type {ChatPaymentInfo} from '@/constants/chat'
import {balanceChangeSign, getBalanceChangeColor} from '@/constants/wallets/display'
import {useColors} from '@/styles'

/** An amount that was named in a currency is paid in Lumens all the same. */
export const inLumens = (words: string, isCurrency: boolean) => (isCurrency ? `${words} Lumens worth` : words)

export const amountOf = ({amountDescription, issuerDescription, sourceAmount, worth}: ChatPaymentInfo) =>
  worth || (sourceAmount ? `${amountDescription}/${issuerDescription}` : amountDescription)

/** What the payment does to the user's balance, in the asset that it has left or reached them in. */
export const BalanceChange = ({info}: {info: ChatPaymentInfo}) => {
  const {amountDescription, delta, sourceAmount, sourceAsset, status} = info
  const color = useColors()[getBalanceChangeColor(delta, status)]
  const amount =
    sourceAmount && delta === 'decrease' ? `${sourceAmount} ${sourceAsset.code || 'XLM'}` : amountDescription
  return (
    <Text selectable style={{color}} type="BodyExtrabold">
      {balanceChangeSign(delta, amount)}
    </Text>
  )
}
