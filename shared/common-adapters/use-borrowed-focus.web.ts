import {type RefObject, useEffect} from 'react'
import type {View} from 'react-native'

/**
 * Takes the keyboard's focus into a layer, and gives it back to where it was when the layer goes, unless something
 * new has taken it, such as the field of a row that the layer's menu has made.
 */
export const useBorrowedFocus = (view: RefObject<View | null>) =>
  useEffect(() => {
    const before = document.activeElement
    view.current?.focus()
    return () => {
      if (before instanceof HTMLElement && document.activeElement === document.body) before.focus()
    }
  }, [view])
