import {FloatingMenu} from '@/common-adapters'
import type {MessageAttachment, MessageText} from '@/constants/chat'
import {MessagePopupHeader} from './header'
import type {PopupProps} from './props'
import {useItems} from './use-items'

/** The menu of what the service hasn't told of yet: only what works without it. */
export const LeavingPopup = (props: PopupProps<MessageAttachment | MessageText>) => {
  const {message, onHidden} = props
  const {copyText, remove} = useItems(props)
  return (
    <FloatingMenu
      closeOnSelect
      visible
      header={<MessagePopupHeader message={message} />}
      items={['Divider', copyText, remove]}
      onHidden={onHidden}
    />
  )
}
