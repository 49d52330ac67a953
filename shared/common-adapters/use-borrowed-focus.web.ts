import {type RefObject, useEffect, useState} from 'react'
import type {View} from 'react-native'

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

/**
 * Takes the keyboard's focus into a layer, keeps it there, and gives it back to where it was when the layer goes,
 * unless something new has taken it, such as the field of a row that the layer's menu has made.
 */
export const useBorrowedFocus = (view: RefObject<View | null>) => {
  // A field in the layer may take it at once.
  const [before] = useState(() => document.activeElement)
  useEffect(() => {
    const layer: unknown = view.current
    if (!(layer instanceof HTMLElement)) return
    if (!layer.contains(document.activeElement)) layer.focus({preventScroll: true})
    layer.addEventListener('keydown', keepInside)
    return () => {
      const isLost = document.activeElement === document.body
      if (before instanceof HTMLElement && isLost) before.focus({preventScroll: true})
    }
  }, [before, view])
}
