import {FlashList, type FlashListProps, type FlashListRef, useFlashListContext} from '@shopify/flash-list'
import {type ComponentPropsWithRef, type Ref, useState} from 'react'
import {View} from 'react-native'
import {scrollPause} from './scroll-pause'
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

/** How far beyond the view rows are drawn: enough for a fast finger on a slow phone, once there is a finger. */
const drawDistances = {atFirst: 60, scrolled: 1000}

/** News at the top must show when the user is there. */
const stayPut = {disabled: true}

/** Draws the rows near the view, and hands the cells of those that leave it to the next. */
export const RecyclingList = <Item,>({
  onScroll,
  ...props
}: FlashListProps<Item> & {ref?: Ref<FlashListRef<Item>>}) => {
  const [hasScrolled, setScrolled] = useState(false)
  return (
    <FlashList
      CellRendererComponent={Cell}
      drawDistance={hasScrolled ? drawDistances.scrolled : drawDistances.atFirst}
      keyboardShouldPersistTaps="handled"
      maintainVisibleContentPosition={stayPut}
      overScrollMode="never"
      scrollEventThrottle={scrollPause}
      {...props}
      onScroll={event => {
        setScrolled(true)
        onScroll?.(event)
      }}
    />
  )
}
