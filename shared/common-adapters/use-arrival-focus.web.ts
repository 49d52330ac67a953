import {useEffect, useRef} from 'react'
import type {View} from 'react-native'
import {useReturnedFocus} from './use-returned-focus.web'

export const useArrivalFocus = () => {
  const header = useRef<View>(null)
  useReturnedFocus()
  useEffect(() => {
    const before = document.activeElement
    // A focus has the whole page laid out. At once that would be in vain: what the page shows is still to come.
    const frame = requestAnimationFrame(() => {
      const element: unknown = header.current
      const focused = document.activeElement
      const isTaken = focused !== before && focused !== document.body
      const isWriting = focused?.matches('input, textarea') && focused.checkVisibility()
      if (isTaken || isWriting || !(element instanceof HTMLElement)) return
      element.tabIndex = -1
      element.style.outline = 'none'
      element.focus({preventScroll: true})
    })
    return () => cancelAnimationFrame(frame)
  }, [])
  return header
}
