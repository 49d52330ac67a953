import {FloatingMenu} from '@/common-adapters'
import type {MessageAttachment} from '@/constants/chat'
import {MessagePopupHeader} from './header'
import type {PopupProps} from './props'
import {useItems} from './use-items'

/** The menu of a picture, a video, a voice message or a file. */
export const AttachmentPopup = (props: PopupProps<MessageAttachment>) => {
  const {message, onHidden} = props
  const {kick, remove, ...items} = useItems(props)
  return (
    <FloatingMenu
      closeOnSelect
      visible
      header={<MessagePopupHeader message={message} />}
      items={[
        'Divider',
        items.reactions,
        'Divider',
        items.save,
        items.installBot,
        items.allMedia,
        items.copyLink,
        items.reply,
        items.edit,
        items.forward,
        items.pin,
        items.markUnread,
        remove && {...remove, subTitle: 'Deletes this attachment for everyone'},
        kick && 'Divider',
        kick && {...kick, subTitle: 'Removes the user from the team'},
      ]}
      onHidden={onHidden}
    />
  )
}
