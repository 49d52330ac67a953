import {useState} from 'react'
import type {NativeScrollEvent, NativeSyntheticEvent} from 'react-native'
import {farAhead, useDrawsAhead} from './use-draws-ahead'

interface Options {
  /** For the rows, until the header and the view are measured. */
  firstRoom: number
  /** Of all rows, as far as it is known. */
  length: number
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void
  rowCount: number
  /** Rows come and go by so many points that are scrolled. */
  step: number
}

/** Between which places a list draws its rows. All count from the end of its header. */
export const useRowsInView = ({firstRoom, length, onScroll, rowCount, step}: Options) => {
  const [headerHeight, setHeaderHeight] = useState<number>()
  const [viewHeight, setViewHeight] = useState<number>()
  const [scrolled, setScrolled] = useState(0)
  const {drawsAhead, ...scroller} = useDrawsAhead(rowCount, event => {
    setScrolled(Math.floor(event.nativeEvent.contentOffset.y / step) * step)
    onScroll?.(event)
  })
  const isMeasured = headerHeight !== undefined && viewHeight !== undefined
  const room = isMeasured ? viewHeight : firstRoom
  const ahead = drawsAhead && isMeasured ? farAhead : 0
  // A list that has become shorter may hear only later that it has moved.
  const top = isMeasured ? Math.min(scrolled - headerHeight, Math.max(0, length - room)) : 0
  return {
    from: top - ahead,
    headerHeight: headerHeight ?? 0,
    onHeaderHeight: setHeaderHeight,
    onScroll: scroller.onScroll,
    // The greatest so far, or the keyboard would take away the row that has called for it.
    onViewHeight: (height: number) => setViewHeight(known => Math.max(known ?? 0, height)),
    to: top + room + ahead,
  }
}
