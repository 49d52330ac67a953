import {type RefObject, useEffect, useState} from 'react'
import type {View} from 'react-native'

/** What had the focus before each layer. */
const openers = new WeakMap<Element, Element>()

/** The element, or what had opened the layer with which it has gone, such as a menu that led on to a page. */
const findRemaining = (element: Element | null): Element | null =>
  !element || element.isConnected ? element : findRemaining(openers.get(element) ?? element.parentElement)

/**
 * Gives the keyboard's focus back to where it was when the component goes, unless something new has taken it, such as
 * the field of a row that a menu has made.
 */
export const useReturnedFocus = (layer?: RefObject<View | null>) => {
  // A field in the component may take it at once.
  const [before] = useState(() => document.activeElement)
  useEffect(() => {
    const element: unknown = layer?.current
    if (before && element instanceof Element) openers.set(element, before)
    return () => {
      const isLost = document.activeElement === document.body
      const remaining = isLost && findRemaining(before)
      if (remaining instanceof HTMLElement) remaining.focus({preventScroll: true})
    }
  }, [before, layer])
}
