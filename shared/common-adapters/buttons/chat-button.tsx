/*
 * Draws a "Chat" button that asks the store for a preview of the conversation with `username`, and
 * waits while one is being created.
 */
import type {StyleProp, ViewStyle} from 'react-native'
import {createPreviewConversation} from '@/constants/actions/chat'
import {waitingKeyCreating} from '@/constants/chat/waiting-keys'
import {globalMargins, useColors} from '@/styles'
import {useDispatch} from '@/util/container'
import {Icon} from '../icon'
import {WaitingButton} from './waiting-button'

interface ChatButtonProps {
  /** Called first, so that a popup can close. */
  afterClick?: () => void
  small?: boolean
  style?: StyleProp<ViewStyle>
  username: string
}

/** Opens the conversation with one person. */
export const ChatButton = ({afterClick, small, style, username}: ChatButtonProps) => {
  const colors = useColors()
  const dispatch = useDispatch()
  // The waiting key holds no name, so all such buttons on the screen wait together, whichever was
  // pressed.
  return (
    <WaitingButton
      label="Chat"
      small={small}
      style={style}
      waitingKey={waitingKeyCreating}
      onClick={() => {
        afterClick?.()
        dispatch(createPreviewConversation({participants: [username], reason: 'tracker'}))
      }}
    >
      <Icon color={colors.whiteOrWhite} style={besideLabel} type="iconfont-chat" />
    </WaitingButton>
  )
}

/**
 * The icon is passed as a child, which stands before the label, so the gap belongs on its right.
 */
const besideLabel = {marginRight: globalMargins.tiny}
