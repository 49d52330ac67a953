import {createContext, type ReactNode, use} from 'react'
import {TextPaymentResultTyp} from '@/constants/protocol/chat1/enums'
import {type DecorationRecord, fieldOf, textOf} from './decoration-record'

export interface InlinePaymentProps {
  allowFontScaling: boolean
  /** Why it wasn't sent; one that was has a `paymentID`. */
  error?: string
  paymentID?: string
  /** As its author wrote it. */
  text: string
}

/** Draws a payment in a text. Only a thread knows how it stands; elsewhere it is the words that were written. */
export const InlinePaymentContext = createContext<(props: InlinePaymentProps) => ReactNode>(({text}) => text)

export const InlinePayment = ({
  allowFontScaling,
  record,
}: {
  allowFontScaling: boolean
  record: DecorationRecord
}) => {
  const Payment = use(InlinePaymentContext)
  const isSent = fieldOf(record, 'payment', 'result', 'resultTyp') === TextPaymentResultTyp.sent
  const paymentID = isSent ? textOf(record, 'payment', 'result', 'sent') : ''
  const outcome = paymentID
    ? {paymentID}
    : {error: textOf(record, 'payment', 'result', 'error') || 'unknown text decoration'}
  return (
    <Payment
      key={paymentID}
      {...outcome}
      allowFontScaling={allowFontScaling}
      text={textOf(record, 'payment', 'paymentText')}
    />
  )
}
