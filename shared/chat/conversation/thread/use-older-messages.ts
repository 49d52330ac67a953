import {createLoadOlderMessagesDueToScroll} from '@/constants/actions/chat'
import {type ConversationIDKey, getMessageOrdinals, waitingKeyThreadLoad} from '@/constants/chat'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import type {More} from '@/util/use-load-on'

export const useOlderMessages = (conversationIDKey: ConversationIDKey): More => {
  const dispatch = useDispatch()
  const oldest = useSelector(state => getMessageOrdinals(state, conversationIDKey)[0])
  const moreToLoad = useSelector(({chat2}) => chat2.moreToLoadMap.get(conversationIDKey))
  return {
    // Where the first load has failed, all that there is has been written since.
    hasMore: moreToLoad ?? oldest !== undefined,
    held: oldest,
    isLoading: useAnyWaiting(waitingKeyThreadLoad(conversationIDKey)),
    load: () => dispatch(createLoadOlderMessagesDueToScroll({conversationIDKey})),
  }
}
