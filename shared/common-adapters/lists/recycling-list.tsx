import {FlashList, type FlashListProps, type FlashListRef} from '@shopify/flash-list'
import type {Ref} from 'react'
import {ListCell} from './list-cell'
import {scrollPause} from './scroll-pause'
import {farAhead, useDrawsAhead} from './use-draws-ahead'

/** Each batch costs a layout of the whole list. */
const firstBatch = {initialDrawBatchSize: 12}

/** News at the top must show when the user is there. */
const stayPut = {disabled: true}

/** Draws the rows near the view, and hands the cells of those that leave it to the next. */
export const RecyclingList = <Item,>(props: FlashListProps<Item> & {ref?: Ref<FlashListRef<Item>>}) => {
  const {drawsAhead, onScroll} = useDrawsAhead(props.data?.length ?? 0, props.onScroll)
  return (
    <FlashList
      CellRendererComponent={ListCell}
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
