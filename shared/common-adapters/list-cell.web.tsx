import {useFlashListContext, useLayoutState} from '@shopify/flash-list'
import {type Ref, useImperativeHandle, useLayoutEffect} from 'react'
import {View, type ViewProps} from 'react-native'
import {useEvent} from '@/util/hooks'
import {useReadingOrder} from './reading-order.web'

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
  const cell = useReadingOrder(index)
  useImperativeHandle(ref, () => {
    // On a covered screen a row keeps its size: to fill its view with rows of no height, the list would draw them all.
    const element = () => (cell.current instanceof Element ? cell.current : undefined)
    const known = () => list?.getRef()?.getLayout(index)
    return {
      get clientHeight() {
        return element()?.clientHeight || (element()?.clientWidth ? 0 : (known()?.height ?? 0))
      },
      get clientWidth() {
        return element()?.clientWidth || (known()?.width ?? 0)
      },
    }
  }, [cell, index, list])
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
  }, [cell, onResize])
  return <View {...props} ref={cell} />
}
