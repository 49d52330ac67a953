/*
 * Handles touch for whatever message content is put inside it. The message's ids come from
 * context, not from props, and the same ids feed the menu and both actions of a swipe. A long
 * press and the accessibility action share one handler, so the menu can also be reached without
 * holding a finger down.
 */
import type {ReactNode} from 'react'
import {Keyboard, type StyleProp, type ViewStyle} from 'react-native'
import {ClickableBox, Icon, SwipeTrigger} from '@/common-adapters'
import {createToggleReplyToMessage, createToggleThreadSearch} from '@/constants/actions/chat'
import {globalMargins} from '@/styles'
import {useDispatch} from '@/util/container'
import {useMessageIds} from './contexts'
import {useMessagePopup} from './popup/use-message-popup'

interface Props {
  /**
   * When false, the swipe gets no handler, while tap and long press work as before.
   */
  canReply: boolean
  children: ReactNode
  style: StyleProp<ViewStyle>
}

/** What a finger does on a message: a tap hides the keyboard, holding opens the menu, a swipe begins a reply. */
export const LongPressable = ({canReply, children, style}: Props) => {
  const dispatch = useDispatch()
  const ids = useMessageIds()
  const showPopup = useMessagePopup(ids)
  // The second action passes `hide: true`, which asks for the thread search to be hidden, whereas
  // the reply is toggled.
  const reply = () => {
    dispatch(createToggleReplyToMessage(ids))
    dispatch(createToggleThreadSearch({conversationIDKey: ids.conversationIDKey, hide: true}))
  }
  return (
    <SwipeTrigger makeAction={makeArrow} onSwiped={canReply ? reply : undefined}>
      <ClickableBox
        accessibilityActions={actions}
        feedback={false}
        style={style}
        onAccessibilityAction={showPopup}
        onClick={hideKeyboard}
        onLongPress={showPopup}
      >
        {children}
      </ClickableBox>
    </SwipeTrigger>
  )
}

const actions = [{label: 'Open the menu', name: 'longpress'}]

const hideKeyboard = () => Keyboard.dismiss()

const makeArrow = () => <Icon style={{marginRight: globalMargins.small}} type="iconfont-reply" />
