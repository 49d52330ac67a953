/*
 * Draws the row of a payment or of a request in a thread. The kind of message decides which of the
 * two is drawn; each then selects its details from the store and shows a loading line until they
 * exist. Both stack a sentence, the note and the buttons that the current state allows. The
 * buttons change nothing here: they dispatch an action or navigate, and a new state reaches the
 * row through its selectors.
 */
import {Box2, Button, Icon, Text} from '@/common-adapters'
import {createPrepareFulfillRequestForm} from '@/constants/actions/chat'
import {createCancelPayment} from '@/constants/actions/wallets'
import {
  type ChatPaymentInfo,
  getParticipantInfo,
  getPaymentMessageInfo,
  getRequestMessageInfo,
  type MessageRequestPayment,
  type MessageSendPayment,
  type Ordinal,
} from '@/constants/chat'
import {makeCancelButtonInfo} from '@/constants/wallets/display'
import {useDispatch, useSelector} from '@/util/container'
import {MarkdownMemo} from '@/wallets/markdown-memo'
import {useMessage} from '../contexts'
import {WrapperMessage} from '../wrapper'
import {amountOf, BalanceChange, inLumens} from './amounts'
import {Claim} from './claim'
import {Loading, Summary} from './summary'
import {WalletButton} from './wallet-button'

export const WrapperPayment = ({ordinal}: {ordinal: Ordinal}) => (
  <WrapperMessage ordinal={ordinal}>
    <AccountPayment />
  </WrapperMessage>
)

/**
 * Both hooks run before either result is tested, because React needs the same hooks in the same
 * order at each render. If neither finds a message, nothing is drawn.
 */
const AccountPayment = () => {
  const payment = useMessage('sendPayment')
  const request = useMessage('requestPayment')
  const you = useSelector(({config}) => config.username)
  if (payment) return <Payment message={payment} you={you} />
  return request && <Request message={request} you={you} />
}

/**
 * As long as the money hasn't arrived, the verb depends on the reader: for a claimable payment the
 * sender reads "sending", anybody else "attempting to send". The default takes in `none` and
 * `unknown` besides `completed`, so these read "sent" as well.
 */
const makeSendPaymentVerb = (status: ChatPaymentInfo['status'], youAreSender: boolean) => {
  switch (status) {
    case 'pending':
      return 'sending'
    case 'canceled':
    case 'claimable':
      return youAreSender ? 'sending' : 'attempting to send'
    case 'error':
      return 'attempted to send'
    default:
      return 'sent'
  }
}

const Payment = ({message, you}: {message: MessageSendPayment; you: string}) => {
  const dispatch = useDispatch()
  const info = useSelector(state => getPaymentMessageInfo(state, message))
  // The first participant who isn't the user, needed for the cancel line when the payment has no
  // `toUsername`. In a conversation without anybody else it is undefined, and the line gets an
  // empty name.
  const other = useSelector(state =>
    getParticipantInfo(state, message.conversationIDKey).name.find(name => name !== you)
  )
  // Can't move above the selectors, as the number of hooks would then change once the info
  // arrives.
  if (!info) return <Loading />
  const {note, paymentID, showCancel, status, worth, worthAtSendTime} = info
  // Decides on the clock. The summary's `pending` is wider and includes `canceled`, so a canceled
  // payment keeps the muted color and the trailing dots but shows no clock.
  const isOnItsWay = status === 'pending' || status === 'claimable'
  return (
    <Box2 direction="vertical" gap="xxtiny">
      <Summary
        action={inLumens(makeSendPaymentVerb(status, message.author === you), !!worth)}
        amount={amountOf(info)}
        approxWorth={worthAtSendTime}
        canceled={status === 'canceled'}
        icon={isOnItsWay ? 'iconfont-clock' : undefined}
        pending={isOnItsWay || status === 'canceled'}
      />
      <MarkdownMemo memo={note.stringValue()} />
      {status === 'completed' && (
        <Box2 direction="horizontal" style={{justifyContent: 'space-between'}}>
          <BalanceChange info={info} />
          <Icon type="icon-stellar-coins-stacked-16" />
        </Box2>
      )}
      <Claim />
      {showCancel && (
        <Box2 alignItems="flex-start" direction="vertical" gap="xtiny">
          <Text type="BodySmall">{makeCancelButtonInfo(info.toUsername || (other ?? ''))}</Text>
          <Button
            small
            label="Cancel"
            type="Danger"
            onClick={() => dispatch(createCancelPayment({paymentID}))}
          />
        </Box2>
      )}
    </Box2>
  )
}

const Request = ({message, you}: {message: MessageRequestPayment; you: string}) => {
  const dispatch = useDispatch()
  const info = useSelector(state => getRequestMessageInfo(state, message))
  if (!info) return <Loading />
  const {author, conversationIDKey, note, ordinal} = message
  // `asset` equals 'currency' when the amount was named in one: the sentence then says "requested
  // Lumens worth" and the button "Send Lumens worth". The button appears only for a request of
  // somebody else that is neither canceled nor done.
  const {amountDescription, asset, canceled, done, worthAtRequestTime} = info
  return (
    <Box2 direction="vertical" gap="xxtiny">
      <Summary
        action={inLumens('requested', asset === 'currency')}
        amount={amountDescription}
        approxWorth={worthAtRequestTime}
        canceled={canceled}
        icon="iconfont-stellar-request"
      />
      <MarkdownMemo memo={note.stringValue()} />
      {author !== you && !canceled && !done && (
        <WalletButton
          amount={amountDescription}
          label={inLumens('Send', asset === 'currency')}
          onClick={() => dispatch(createPrepareFulfillRequestForm({conversationIDKey, ordinal}))}
        />
      )}
    </Box2>
  )
}
