import {useFlashListContext} from '@shopify/flash-list'
import type {ComponentPropsWithRef} from 'react'
import {View} from 'react-native'

/** A row's size may be known only when the list has become shorter and the row is gone, and the list throws then. */
export const ListCell = ({
  index,
  onLayout,
  ...cell
}: ComponentPropsWithRef<typeof View> & {index: number}) => {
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
