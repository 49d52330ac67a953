/*
 * Watches the height of each drawn cell and compares it with the one the list has on record. A
 * difference bumps a layout state of the list, which makes it place its rows anew.
 */
import {useFlashListContext, useLayoutState} from '@shopify/flash-list'
import {type ComponentPropsWithRef, useImperativeHandle, useLayoutEffect} from 'react'
import {View} from 'react-native'
import {useEvent} from '@/util/hooks'
import {watchHeight} from '../layout/watch-height.web'
import {useReadingOrder} from './reading-order.web'

/** Has the list lay out again what has changed its height. */
export const ListCell = ({
  index,
  onLayout: _onLayout,
  ref,
  ...props
}: ComponentPropsWithRef<typeof View> & {index: number}) => {
  const list = useFlashListContext()
  const [, layOutAgain] = useLayoutState(0)
  const cell = useReadingOrder(index)
  useImperativeHandle<View | null, View | null>(ref, () => cell.current, [cell])
  const onHeight = useEvent((height: number) => {
    const known = list?.getRef()?.getLayout(index)
    // A row that the list no longer knows is passed over. From 56 to 56.5 nothing happens, from 56
    // to 58 it does.
    if (known && Math.abs(known.height - height) > 1) layOutAgain(count => count + 1)
  })
  useLayoutEffect(() => watchHeight(cell.current, onHeight), [cell, onHeight])
  return <View {...props} ref={cell} />
}
