import {FloatingMenu} from '@/common-adapters'
import {isSending, type MessageAttachment, type MessageText} from '@/constants/chat'
import {ExplodingPopupHeader} from './exploding'
import {MessagePopupHeader} from './header'
import type {PopupProps} from './props'
import {useItems} from './use-items'

/**
 * The menu of what the service hadn't told of yet when it was opened: at first only what works without it. The rest
 * comes above that, so that nothing moves under the finger.
 */
export const SendingPopup = (props: PopupProps<MessageAttachment | MessageText>) => {
  const {message, onHidden} = props
  const {copyText, remove, ...items} = useItems(props)
  const Header = message.exploding ? ExplodingPopupHeader : MessagePopupHeader
  const arrived = [
    'Divider',
    items.reactions,
    'Divider',
    items.save,
    items.viewMap,
    items.edit,
    items.allMedia,
    items.copyLink,
    items.reply,
    items.forward,
    items.pin,
    items.markUnread,
  ] as const
  return (
    <FloatingMenu
      closeOnSelect
      growsUp
      visible
      header={<Header message={message} />}
      items={[...(isSending(message) ? ['Divider' as const] : arrived), copyText, remove]}
      onHidden={onHidden}
    />
  )
}
