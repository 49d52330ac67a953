import {useEffect} from 'react'
import {createMetaNeedsUpdating} from '@/constants/actions/chat'
import {getMeta} from '@/constants/chat'
import {useDispatch, useSelector} from '@/util/container'
import {growingPause} from '@/util/growing-pause'
import {type InboxRowItem, isSmall} from './rows'

const restFromScrolling = 1000

/** Has the service read the small conversations on view, once the user has stopped scrolling. */
export const useUnboxing = (visible: ReadonlyArray<InboxRowItem>) => {
  const dispatch = useDispatch()
  const unread = useSelector(state =>
    visible
      .filter(isSmall)
      .map(({convID}) => convID)
      .filter(convID => ['requesting', 'untrusted'].includes(getMeta(state, convID).trustedState))
      .join()
  )
  useEffect(() => {
    if (!unread) return
    let asked = 0
    // Of those that were asked for already, only the refused ones go to the service again.
    const ask = () => {
      timer = setTimeout(ask, growingPause(++asked))
      dispatch(
        createMetaNeedsUpdating({conversationIDKeys: unread.split(','), reason: 'untrusted inbox visible'})
      )
    }
    let timer = setTimeout(ask, restFromScrolling)
    return () => clearTimeout(timer)
  }, [dispatch, unread])
}
