import type {FlashListRef} from '@shopify/flash-list'
import {type RefObject, useRef, useState} from 'react'
import type {NativeScrollEvent, NativeSyntheticEvent} from 'react-native'
import {useOnceDrawn} from '@/common-adapters/lists/use-once-drawn'
import type {TeamBuildingUser} from '@/constants/team-building'

type List = Pick<FlashListRef<unknown>, 'getWindowSize' | 'scrollToOffset'>

/**
 * The first pick puts a strip above the list, and takes an offer away; when the last one goes, it is the other way
 * round. No row may move under the finger by that.
 */
export const useSteadyRows = (list: RefObject<List | null>, picks: unknown) => {
  const last = useRef({height: 0, isByRow: false, offset: 0, picks})
  const target = useRef(0)
  const [paddingTop, setPaddingTop] = useState(0)
  const scroll = () => list.current?.scrollToOffset({animated: false, offset: target.current})
  const scrollOnceDrawn = useOnceDrawn(scroll)

  const stayInPlace = () => {
    const {height = 0} = list.current?.getWindowSize() ?? {}
    const before = last.current
    const hasChanged = before.picks !== picks
    last.current = {...before, height, isByRow: before.isByRow && !hasChanged, picks}
    if (!hasChanged || before.height === height) return
    const hidden = before.offset - paddingTop + before.height - height
    // Where nothing is left to scroll back, the rows need room above them, unless the finger is in the strip.
    setPaddingTop(before.isByRow ? Math.max(0, -hidden) : 0)
    target.current = Math.max(0, hidden)
    last.current.offset = target.current
    scroll()
    scrollOnceDrawn()
  }
  return {
    /** For what a tap on a row does. */
    byRow: (change: (user: TeamBuildingUser) => void) => (user: TeamBuildingUser) => {
      last.current.isByRow = true
      change(user)
    },
    listeners: {
      onCommitLayoutEffect: stayInPlace,
      onScroll: ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
        last.current.offset = nativeEvent.contentOffset.y
      },
    },
    paddingTop,
  }
}
