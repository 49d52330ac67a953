import {FloatingMenu} from '@/common-adapters'
import type {SentMessage} from '@/constants/chat/records/message'
import {MessagePopupHeader} from './header'
import type {PopupProps} from './props'
import {useItems} from './use-items'

/** The menu of a text, and of the notices that have one. */
export const TextPopup = (props: PopupProps<SentMessage>) => {
  const {message, onHidden} = props
  const items = useItems(props)
  const {deviceRevokedAt, isDeleteable} = message
  return (
    <FloatingMenu
      closeOnSelect
      visible
      header={<MessagePopupHeader message={message} />}
      items={[
        !deviceRevokedAt && 'Divider',
        items.reactions,
        'Divider',
        items.viewMap,
        items.edit,
        items.installBot,
        items.copyText,
        items.copyLink,
        items.reply,
        items.forward,
        items.replyPrivately,
        isDeleteable && items.remove && {...items.remove, subTitle: 'Deletes this message for everyone'},
        items.pin,
        items.markUnread,
        items.profile && 'Divider',
        items.profile,
        isDeleteable && items.kick && {...items.kick, subTitle: 'Removes the user from the team'},
        items.block,
      ]}
      onHidden={onHidden}
    />
  )
}
