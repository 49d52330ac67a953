import {useEffect, useRef} from 'react'
import type {View} from 'react-native'
import {useReturnedFocus} from './use-returned-focus.web'

export const useArrivalFocus = () => {
  const header = useRef<View>(null)
  useReturnedFocus()
  useEffect(() => {
    const element: unknown = header.current
    const focused = document.activeElement
    const isWriting = focused?.matches('input, textarea') && focused.checkVisibility()
    if (isWriting || !(element instanceof HTMLElement)) return
    element.tabIndex = -1
    element.style.outline = 'none'
    element.focus({preventScroll: true})
  }, [])
  return header
}
