import {useState} from 'react'
import type {NativeScrollEvent, NativeSyntheticEvent} from 'react-native'

type OnScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => void

const manyRows = 100

/** Enough to be there before a fast finger on a slow phone. */
export const farAhead = 1000

/** A long list opens sooner with only the rows in view. It draws those beyond once it is scrolled. */
export const useDrawsAhead = (rowCount: number, onScroll?: OnScroll) => {
  const [hasScrolled, setScrolled] = useState(false)
  const noteScroll: OnScroll = event => {
    setScrolled(true)
    onScroll?.(event)
  }
  return {drawsAhead: hasScrolled || rowCount < manyRows, onScroll: noteScroll}
}
