import {useFlashListContext, useLayoutState} from '@shopify/flash-list'
import {type Ref, useImperativeHandle, useLayoutEffect, useRef} from 'react'
import {View, type ViewProps} from 'react-native'
import {useEvent} from '@/util/hooks'
import {keepInReadingOrder} from './reading-order.web'

/** All that the list reads of a cell. */
type Measures = Pick<Element, 'clientHeight' | 'clientWidth'>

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
}: ViewProps & {index: number; ref?: Ref<Measures>}) => {
  const list = useFlashListContext()
  const [, layOutAgain] = useLayoutState(0)
  const cell = useRef<View>(null)
  useImperativeHandle(ref, () => {
    // On a covered screen a row keeps its size: to fill its view with rows of no height, the list would draw them all.
    const measure = (): Measures => {
      const element = cell.current
      if (element instanceof Element && element.clientWidth > 0) return element
      const known = list?.getRef()?.getLayout(index)
      return {clientHeight: known?.height ?? 0, clientWidth: known?.width ?? 0}
    }
    return {
      get clientHeight() {
        return measure().clientHeight
      },
      get clientWidth() {
        return measure().clientWidth
      },
    }
  }, [index, list])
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
