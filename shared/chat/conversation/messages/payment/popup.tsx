/*
 * Builds the menu that opens for a payment or a request. Each popup selects the details from the
 * store, derives from them the items the user may choose and the texts of the header, and hands
 * both to one shared menu. Until the details exist, that menu shows a loading header and no items.
 * The popup for payments also serves texts, which can hold several payments, and is therefore
 * exported by itself.
 */
import type {ReactNode} from 'react'
import {FloatingMenu, Text} from '@/common-adapters'
import type {FloatingMenuItem} from '@/common-adapters/floating-menu'
import {createCancelPayment, createCancelRequest, createShowTransaction} from '@/constants/actions/wallets'
import {
  type ChatPaymentInfo,
  getPaymentMessageInfo,
  getRequestMessageInfo,
  type MessageRequestPayment,
  type MessageSendPayment,
  type MessageText,
} from '@/constants/chat'
import type {PaymentID} from '@/constants/wallets/ids'
import {useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import type {PopupProps} from '../popup/props'
import {BalanceChange, inLumens} from './amounts'
import {LoadingHeader, PaymentHeader} from './popup-header'

/**
 * Compares the type so that each popup gets a narrowed message. They are separate components
 * because each calls hooks of its own.
 */
export const PaymentPopupChooser = ({
  message,
  onHidden,
}: PopupProps<MessageRequestPayment | MessageSendPayment>) =>
  message.type === 'sendPayment' ? (
    <SendPaymentPopup message={message} onHidden={onHidden} />
  ) : (
    <RequestPaymentPopup message={message} onHidden={onHidden} />
  )

interface PaymentPopupProps {
  /** The header; without it the payment isn't known yet. */
  children?: ReactNode
  /**
   * `false` is allowed so that callers can write `condition && item`.
   */
  items?: ReadonlyArray<FloatingMenuItem | false>
  onHidden: () => void
}

/**
 * The divider depends on there being a real item: [false, item] becomes ['Divider', false, item],
 * while [false, false] gets none and the menu ends with its header.
 */
const PaymentPopup = ({children = <LoadingHeader />, items = [], onHidden}: PaymentPopupProps) => (
  <FloatingMenu
    closeOnSelect
    visible
    header={children}
    items={[items.some(Boolean) && 'Divider', ...items]}
    onHidden={onHidden}
  />
)

/**
 * The order counts. A pending payment says so whoever sent it, and the sender is tested before the
 * recipient, so a payment to oneself reads "you sent". When the user is neither, the author of the
 * message is named.
 */
const getTopLineUser = ({fromUsername, status, toUsername}: ChatPaymentInfo, author: string, you: string) => {
  if (status === 'pending') return 'pending'
  if (fromUsername === you) return 'you sent'
  return toUsername === you ? 'you received' : `${author} sent`
}

const cancelItem = (title: string, onClick: () => void) =>
  ({danger: true, icon: 'iconfont-remove', onClick, title}) satisfies FloatingMenuItem

interface SendProps extends PopupProps<MessageSendPayment | MessageText> {
  /** Which of the payments in a text. */
  paymentID?: PaymentID
}

export const SendPaymentPopup = ({message, onHidden, paymentID: wanted = ''}: SendProps) => {
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const you = useSelector(({config}) => config.username)
  // The id finds one payment among those of a text. Without a hit, a payment message is looked up
  // by itself, but a text has nothing to fall back on and stays at the loading header until the
  // map holds the id.
  const info = useSelector(
    state =>
      state.chat2.paymentStatusMap.get(wanted) ??
      (message.type === 'sendPayment' ? getPaymentMessageInfo(state, message) : null)
  )
  if (!info) return <PaymentPopup onHidden={onHidden} />
  // This `paymentID` belongs to the details that were found. The prop was renamed to `wanted`
  // because it is missing when the popup opens from a payment message, and the actions below need
  // an id in that case too.
  const {accountID, fromUsername, paymentID, status, statusDetail, toUsername, worth} = info
  // Only the two parties of a payment can open its transaction, and only once its status says
  // something. In a group, a third member gets no such item.
  const hasDetails = status !== 'none' && status !== 'unknown' && (fromUsername === you || toUsername === you)
  // For these three the status word leaves the reason open, so the detail follows if there is one.
  // With any other status the detail isn't shown, even if it is filled.
  const needsWords = status === 'error' || status === 'canceled' || status === 'claimable'
  return (
    <PaymentPopup
      items={[
        info.showCancel && cancelItem('Cancel', () => dispatch(createCancelPayment({paymentID}))),
        hasDetails && {
          icon: 'iconfont-dollar-sign',
          onClick: () => dispatch(createShowTransaction({accountID, paymentID})),
          title: 'See transaction details',
        },
        status === 'claimable' &&
          fromUsername !== you && {
            icon: 'iconfont-stellar-request',
            onClick: () => open('walletOnboarding'),
            title: 'Claim lumens',
          },
      ]}
      onHidden={onHidden}
    >
      <PaymentHeader
        amountNominal={worth || info.amountDescription}
        approxWorth={info.worthAtSendTime}
        bottomLine={info.issuerDescription}
        icon={info.delta === 'increase' ? 'receiving' : 'sending'}
        message={message}
        status={status}
        topLine={inLumens(getTopLineUser(info, message.author, you), !!worth)}
        onHidden={onHidden}
      >
        <BalanceChange info={info} />
        {needsWords && !!statusDetail && (
          <Text center style={{maxWidth: 200}} type="BodySmall">
            {statusDetail}
          </Text>
        )}
      </PaymentHeader>
    </PaymentPopup>
  )
}

const RequestPaymentPopup = ({message, onHidden}: PopupProps<MessageRequestPayment>) => {
  const dispatch = useDispatch()
  const {author, conversationIDKey, ordinal, requestID} = message
  const isYours = useSelector(({config}) => config.username === author)
  const info = useSelector(state => getRequestMessageInfo(state, message))
  if (!info) return <PaymentPopup onHidden={onHidden} />
  // `asset` is either a string or an object with an issuer. Only the object gives a bottom line:
  // the verified domain, or the issuer's account if the domain is empty.
  const {amountDescription, asset, canceled, done} = info
  // Canceled wins over done, and the empty string stands for an open request. The cancel item
  // relies on that: it appears for the user's own request while `status` is empty.
  const status = canceled ? 'canceled' : done ? 'completed' : ''
  const cancel = () => dispatch(createCancelRequest({conversationIDKey, ordinal, requestID}))
  return (
    <PaymentPopup items={[isYours && !status && cancelItem('Cancel request', cancel)]} onHidden={onHidden}>
      <PaymentHeader
        amountNominal={amountDescription}
        bottomLine={typeof asset === 'string' ? '' : asset.issuerVerifiedDomain || asset.issuerAccountID}
        icon="receiving"
        message={message}
        status={status}
        topLine={inLumens(isYours ? 'you requested' : 'requested', asset === 'currency')}
        onHidden={onHidden}
      />
    </PaymentPopup>
  )
}
