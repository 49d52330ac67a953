import {FlashList, type FlashListProps, type FlashListRef, useFlashListContext} from '@shopify/flash-list'
import type {ComponentPropsWithRef, Ref} from 'react'
import {View} from 'react-native'
import {scrollPause} from './scroll-pause'
import {useDrawsAhead} from './use-draws-ahead'
import {useReadingOrder} from './use-reading-order'

/** A row's size may be known only when the list has become shorter and the row is gone, and the list throws then. */
const Cell = ({index, onLayout, ref, ...cell}: ComponentPropsWithRef<typeof View> & {index: number}) => {
  const list = useFlashListContext()
  const orderedRef = useReadingOrder(index, ref)
  return (
    <View
      {...cell}
      ref={orderedRef}
      onLayout={event => {
        if (list?.getRef()?.getLayout(index)) onLayout?.(event)
      }}
    />
  )
}

/** Enough to be there before a fast finger on a slow phone. */
const farAhead = 1000

/** Each batch costs a layout of the whole list. */
const firstBatch = {initialDrawBatchSize: 12}

/** News at the top must show when the user is there. */
const stayPut = {disabled: true}

/** Draws the rows near the view, and hands the cells of those that leave it to the next. */
export const RecyclingList = <Item,>(props: FlashListProps<Item> & {ref?: Ref<FlashListRef<Item>>}) => {
  const {drawsAhead, onScroll} = useDrawsAhead(props.data?.length ?? 0, props.onScroll)
  return (
    <FlashList
      CellRendererComponent={Cell}
      drawDistance={drawsAhead ? farAhead : 0}
      keyboardShouldPersistTaps="handled"
      maintainVisibleContentPosition={stayPut}
      overrideProps={firstBatch}
      overScrollMode="never"
      scrollEventThrottle={scrollPause}
      {...props}
      onScroll={onScroll}
    />
  )
}
