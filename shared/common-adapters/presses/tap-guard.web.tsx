import {type ReactNode, useEffect} from 'react'
import {forgetLastTap, isLeftOver} from '@/util/second-tap'

/** The whole of what can be tapped, whichever part of it was hit. */
const controlOf = (target: EventTarget | null) =>
  (target instanceof Element && target.closest('[tabindex]')) || target

const guard = (event: MouseEvent) => {
  const isByKey = event.detail === 0
  if (isByKey) return
  const isLate = isLeftOver({
    at: event.timeStamp,
    target: controlOf(event.target),
    x: event.clientX,
    y: event.clientY,
  })
  // The browser counts the clicks of a mouse: two that are only fast are no double click.
  const isOne = event.detail === 1 && event instanceof PointerEvent && event.pointerType === 'mouse'
  if (!isLate || isOne) return
  event.preventDefault()
  event.stopPropagation()
}

export const TapGuard = ({children}: {children: ReactNode}) => {
  useEffect(() => {
    const early = {capture: true}
    addEventListener('click', guard, early)
    // The browser takes a finger's pointer back when it scrolls.
    addEventListener('pointercancel', forgetLastTap, early)
    return () => {
      removeEventListener('click', guard, early)
      removeEventListener('pointercancel', forgetLastTap, early)
    }
  }, [])
  return children
}
