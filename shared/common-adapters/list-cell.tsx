import {useFlashListContext} from '@shopify/flash-list'
import type {ComponentPropsWithRef} from 'react'
import {View} from 'react-native'
import {useReadingOrder} from './use-reading-order'

/**
 * For every FlashList, as its `CellRendererComponent`. A row's size may be known only when the list has become
 * shorter and the row is gone, and the list throws when it hears of that.
 */
export const ListCell = ({
  index,
  onLayout,
  ref,
  ...cell
}: ComponentPropsWithRef<typeof View> & {index: number}) => {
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
