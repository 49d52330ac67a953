/*
 * Puts a button that opens the wallet's onboarding under a text or payment of another user. It
 * takes no props and finds its message through context, so it can stand in either kind of row.
 */
import {getMessage, getPaymentMessageInfo} from '@/constants/chat'
import {getAcceptedDisclaimer} from '@/constants/wallets/selectors'
import {useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {useMessageIds} from '../contexts'
import {amountOf, inLumens} from './amounts'
import {WalletButton} from './wallet-button'

/** Offers what somebody has sent to a user who has no wallet yet. */
export const Claim = () => {
  const {open} = useNavigate()
  const {conversationIDKey, ordinal} = useMessageIds()
  const info = useSelector(state => {
    const message = getMessage(state, conversationIDKey, ordinal)
    if (message?.type !== 'text' && message?.type !== 'sendPayment') return null
    const isOffered = message.author !== state.config.username && !getAcceptedDisclaimer(state)
    return isOffered ? getPaymentMessageInfo(state, message) : null
  })
  // Missing info ends here too. With a worth of $2.00 USD the button reads "Claim Lumens worth
  // $2.00 USD", without one "Claim 3 XLM".
  if (info?.status !== 'claimable') return null
  return (
    <WalletButton
      amount={amountOf(info)}
      label={inLumens('Claim', !!info.worth)}
      onClick={() => open('walletOnboarding')}
    />
  )
}
