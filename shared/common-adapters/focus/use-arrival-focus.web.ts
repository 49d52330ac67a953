import {useEffect, useRef} from 'react'
import type {View} from 'react-native'
import {notePlace, useReturnedFocus} from './use-returned-focus.web'

export const useArrivalFocus = () => {
  const header = useRef<View>(null)
  useReturnedFocus()
  useEffect(() => {
    const element: unknown = header.current
    if (!(element instanceof HTMLElement)) return
    element.tabIndex = -1
    element.style.outline = 'none'
    // Another page may cover this one from the start.
    notePlace(element)
    const before = document.activeElement
    // A focus has the whole page laid out. At once that would be in vain: what the page shows is still to come.
    const frame = requestAnimationFrame(() => {
      const focused = document.activeElement
      const isTaken = focused !== before && focused !== document.body
      const isWriting = focused?.matches('input, textarea') && focused.checkVisibility()
      if (!isTaken && !isWriting) element.focus({preventScroll: true})
    })
    return () => cancelAnimationFrame(frame)
  }, [])
  return header
}
