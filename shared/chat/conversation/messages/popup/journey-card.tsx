import {FloatingMenu} from '@/common-adapters'
import {createDismissJourneycard} from '@/constants/actions/chat'
import type {MessageJourneycard} from '@/constants/chat'
import {useDispatch} from '@/util/container'
import type {PopupProps} from './props'

export const JourneycardPopup = ({message, onHidden}: PopupProps<MessageJourneycard>) => {
  const dispatch = useDispatch()
  const {cardType, conversationIDKey, ordinal} = message
  const dismiss = () => dispatch(createDismissJourneycard({cardType, conversationIDKey, ordinal}))
  return (
    <FloatingMenu
      closeOnSelect
      visible
      items={[{icon: 'iconfont-close', onClick: dismiss, title: 'Dismiss message'}]}
      onHidden={onHidden}
    />
  )
}
