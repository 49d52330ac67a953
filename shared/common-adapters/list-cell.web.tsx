import {useFlashListContext, useLayoutState} from '@shopify/flash-list'
import {type ComponentPropsWithRef, useImperativeHandle, useLayoutEffect, useRef} from 'react'
import {View} from 'react-native'
import {useEvent} from '@/util/hooks'
import {keepInReadingOrder} from './reading-order.web'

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
  const cell = useRef<View>(null)
  useImperativeHandle<View | null, View | null>(ref, () => cell.current, [])
  const onResize = useEvent(({height, width}: DOMRectReadOnly) => {
    const known = list?.getRef()?.getLayout(index)
    // On a covered screen nothing has a width.
    if (known && width > 0 && Math.abs(known.height - height) > 1) layOutAgain(count => count + 1)
  })
  useLayoutEffect(() => {
    const element = cell.current
    if (!(element instanceof Element)) return undefined
    resizeHandlers.set(element, onResize)
    sizes.observe(element)
    return () => sizes.unobserve(element)
  }, [onResize])
  useLayoutEffect(() => {
    if (cell.current instanceof Element) keepInReadingOrder(cell.current, index)
  }, [index])
  return <View {...props} ref={cell} />
}
