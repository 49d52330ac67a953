import {useEffect} from 'react'
import {createMetaNeedsUpdating} from '@/constants/actions/chat'
import {getMeta} from '@/constants/chat'
import {useDispatch, useSelector} from '@/util/container'
import {type InboxRowItem, isSmall} from './rows'

const restFromScrolling = 1000

/** Has the service read the small conversations on view, once the user has stopped scrolling. */
export const useUnboxing = (visible: ReadonlyArray<InboxRowItem>) => {
  const dispatch = useDispatch()
  const unread = useSelector(state =>
    visible
      .filter(isSmall)
      .map(({convID}) => convID)
      .filter(convID => getMeta(state, convID).trustedState === 'untrusted')
      .join()
  )
  useEffect(() => {
    if (!unread) return
    const ask = () =>
      dispatch(
        createMetaNeedsUpdating({conversationIDKeys: unread.split(','), reason: 'untrusted inbox visible'})
      )
    const timer = setTimeout(ask, restFromScrolling)
    return () => clearTimeout(timer)
  }, [dispatch, unread])
}
