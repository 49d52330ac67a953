import {FloatingMenu} from '@/common-adapters'
import {createClearModals} from '@/constants/actions/route-tree'
import type {MessageAttachment} from '@/constants/chat'
import {useDispatch} from '@/util/container'
import {MessagePopupHeader} from './header'
import type {PopupProps} from './props'
import {useItems} from './use-items'

/** The menu of a picture, a video, a voice message or a file. */
export const AttachmentPopup = (props: PopupProps<MessageAttachment>) => {
  const {message, onHidden} = props
  const dispatch = useDispatch()
  const {installBot, kick, remove, save, ...items} = useItems(props)
  const pending = !!message.transferState
  // What follows happens in the thread, which a full screen may be hiding.
  const inThread = <Item extends {onClick?: () => void}>(item: Item | false) =>
    item && {
      ...item,
      onClick: () => {
        dispatch(createClearModals())
        item.onClick?.()
      },
    }
  return (
    <FloatingMenu
      closeOnSelect
      visible
      header={<MessagePopupHeader message={message} />}
      items={[
        'Divider',
        items.reactions,
        'Divider',
        save && {...save, disabled: save.disabled || pending},
        installBot && {...installBot, disabled: pending},
        inThread(items.allMedia),
        items.copyLink,
        inThread(items.reply),
        inThread(items.edit),
        items.forward,
        items.pin,
        items.markUnread,
        inThread(remove && {...remove, subTitle: 'Deletes this attachment for everyone'}),
        kick && 'Divider',
        kick && {...kick, subTitle: 'Removes the user from the team'},
      ]}
      onHidden={onHidden}
    />
  )
}
