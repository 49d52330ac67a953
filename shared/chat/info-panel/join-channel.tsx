import {WaitingButton} from '@/common-adapters'
import {createJoinConversation} from '@/constants/actions/chat'
import type {OfConversation} from '@/constants/actions/chat/of-conversation'
import {waitingKeyJoinConversation} from '@/constants/chat'
import {useDispatch} from '@/util/container'

export const JoinChannel = ({conversationIDKey, type}: OfConversation & {type?: 'Success'}) => {
  const dispatch = useDispatch()
  return (
    <WaitingButton
      fullWidth
      label="Join channel"
      type={type}
      waitingKey={waitingKeyJoinConversation}
      onClick={() => dispatch(createJoinConversation({conversationIDKey}))}
    />
  )
}
