/*
 * Draws a list's row and has the list lay out again when the row's real height departs from the
 * one the list holds. One observer serves all rows and finds each row's handler by its element.
 */
import {useFlashListContext, useLayoutState} from '@shopify/flash-list'
import {type ComponentPropsWithRef, useImperativeHandle, useLayoutEffect} from 'react'
import {View} from 'react-native'
import {useEvent} from '@/util/hooks'
import {useReadingOrder} from './reading-order.web'

const resizeHandlers = new WeakMap<Element, (size: DOMRectReadOnly) => void>()

const sizes = new ResizeObserver(entries => {
  for (const {contentRect, target} of entries) resizeHandlers.get(target)?.(contentRect)
})

/** Watches its size by itself: the browser's `onLayout` takes a timer and a measurement for each row. */
export const ListCell = ({
  index,
  onLayout: _onLayout,
  ref,
  ...props
}: ComponentPropsWithRef<typeof View> & {index: number}) => {
  const list = useFlashListContext()
  const [, layOutAgain] = useLayoutState(0)
  const cell = useReadingOrder(index)
  // The row needs the element for itself, so the caller's ref is given the same one.
  useImperativeHandle<View | null, View | null>(ref, () => cell.current, [cell])
  const onResize = useEvent(({height}: DOMRectReadOnly) => {
    const known = list?.getRef()?.getLayout(index)
    // A row that the list no longer knows is ignored, as is a difference of up to 1: 48 against
    // 48.6 does nothing, 48 against 50 does.
    if (known && Math.abs(known.height - height) > 1) layOutAgain(count => count + 1)
  })
  useLayoutEffect(() => {
    const element = cell.current
    if (!(element instanceof Element)) return undefined
    resizeHandlers.set(element, onResize)
    sizes.observe(element)
    return () => sizes.unobserve(element)
  }, [cell, onResize])
  return <View {...props} ref={cell} />
}
