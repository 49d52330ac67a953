import {getConversationName} from '@/constants/chat'
import {useSelector} from '@/util/container'
import {CommandStatus} from './command-status'

/** What has gone wrong in another conversation than the one on view, under its name. */
export const FailedElsewhere = () => {
  const failed = useSelector(({chat2}) => chat2.failedElsewhere)
  const name = useSelector(state => (failed ? getConversationName(state, failed) : ''))
  return failed && <CommandStatus conversationIDKey={failed} name={name} />
}
