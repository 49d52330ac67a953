import {useEffect, useState} from 'react'
import {getMessage, isSending, isUsable, type Message} from '@/constants/chat'
import type {RouteOptions, ScreenProps} from '@/constants/routes/route-table'
import {useSafeCallback, useSelector} from '@/util/container'
import {PaymentPopupChooser} from '../payment/popup'
import {AttachmentPopup} from './attachment'
import {ExplodingPopup} from './exploding'
import {JourneycardPopup} from './journey-card'
import type {PopupProps} from './props'
import {SendingPopup} from './sending'
import {TextPopup} from './text'

export const MessagePopup = ({message, onHidden}: PopupProps<Message>) => {
  // It may arrive meanwhile, and its items must keep their places under the finger.
  const [wasSending] = useState(() => isSending(message))
  switch (message.type) {
    case 'text':
    case 'attachment':
      if (wasSending) return <SendingPopup message={message} onHidden={onHidden} />
      if (message.exploding) return <ExplodingPopup message={message} onHidden={onHidden} />
      if (message.type === 'attachment') return <AttachmentPopup message={message} onHidden={onHidden} />
      return <TextPopup message={message} onHidden={onHidden} />
    case 'requestPayment':
    case 'sendPayment':
      return <PaymentPopupChooser message={message} onHidden={onHidden} />
    case 'journeycard':
      return <JourneycardPopup message={message} onHidden={onHidden} />
    case 'deleted':
    case 'placeholder':
      return null
    default:
      return <TextPopup message={message} onHidden={onHidden} />
  }
}

/** The menu of one message, as a sheet over whatever showed that message. */
export const MessagePopupModal = ({navigation, route}: ScreenProps<'chatMessagePopup'>) => {
  const {conversationIDKey, ordinal} = route.params
  const message = useSelector(state => getMessage(state, conversationIDKey, ordinal))
  const close = useSafeCallback(() => navigation.goBack(), {onlyOnce: true})
  const isGone = !isUsable(message)
  useEffect(() => {
    if (isGone) close()
  }, [close, isGone])
  return message && !isGone && <MessagePopup message={message} onHidden={close} />
}
MessagePopupModal.navigationOptions = {
  animation: 'none',
  contentStyle: {backgroundColor: 'transparent'},
  presentation: 'transparentModal',
} satisfies RouteOptions
