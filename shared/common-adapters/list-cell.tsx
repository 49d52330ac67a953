import {useFlashListContext} from '@shopify/flash-list'
import type {ComponentProps} from 'react'
import {View} from 'react-native'

/**
 * For every FlashList, as its `CellRendererComponent`. A row's size may be known only when the list has become
 * shorter and the row is gone, and the list throws when it hears of that.
 */
export const ListCell = ({index, onLayout, ...cell}: ComponentProps<typeof View> & {index: number}) => {
  const list = useFlashListContext()
  return (
    <View
      {...cell}
      onLayout={event => {
        if (list?.getRef()?.getLayout(index)) onLayout?.(event)
      }}
    />
  )
}
