import {type RefObject, useEffect} from 'react'
import type {View} from 'react-native'
import {useReturnedFocus} from './use-returned-focus.web'

/** A browser's screen reader knows by itself what a modal layer covers. */
export const useIsCovered = () => false

const stops = 'a[href], button, iframe, input, textarea, [tabindex]'

/** All that the Tab key reaches in the layer. */
const stopsIn = (layer: Element) =>
  [...layer.querySelectorAll<HTMLElement>(stops)].filter(
    element => element.tabIndex >= 0 && !element.matches(':disabled') && element.checkVisibility()
  )

const keepInside = (event: KeyboardEvent) => {
  const {currentTarget: layer, key, shiftKey, target} = event
  if (key !== 'Tab' || !(layer instanceof Element)) return
  const inOrder = stopsIn(layer)
  const [last, first] = shiftKey ? [inOrder[0], inOrder.at(-1)] : [inOrder.at(-1), inOrder[0]]
  const leaves = target === last || !last || (shiftKey && target === layer)
  if (!leaves) return
  event.preventDefault()
  first?.focus()
}

/** Takes the keyboard's focus into a layer, and keeps it there until the layer goes. */
export const useBorrowedFocus = (view: RefObject<View | null>) => {
  useReturnedFocus()
  useEffect(() => {
    const layer: unknown = view.current
    if (!(layer instanceof HTMLElement)) return
    if (!layer.contains(document.activeElement)) layer.focus({preventScroll: true})
    layer.addEventListener('keydown', keepInside)
  }, [view])
}
