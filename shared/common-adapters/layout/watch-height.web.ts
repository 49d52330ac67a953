const watchers = new WeakMap<Element, (height: number) => void>()

const heights = new ResizeObserver(entries => {
  for (const {contentRect, target} of entries) watchers.get(target)?.(contentRect.height)
})

/** The browser's `onLayout` takes a timer and a measurement for each view. */
export const watchHeight = (view: unknown, onHeight: (height: number) => void) => {
  if (!(view instanceof Element)) return undefined
  watchers.set(view, onHeight)
  heights.observe(view)
  return () => heights.unobserve(view)
}
