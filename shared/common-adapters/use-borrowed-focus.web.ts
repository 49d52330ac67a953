import {type RefObject, useEffect} from 'react'
import type {View} from 'react-native'

/** Takes the keyboard's focus into a layer, and gives it back to where it was when the layer goes. */
export const useBorrowedFocus = (view: RefObject<View | null>) =>
  useEffect(() => {
    const before = document.activeElement
    view.current?.focus()
    return () => {
      if (before instanceof HTMLElement) before.focus()
    }
  }, [view])
