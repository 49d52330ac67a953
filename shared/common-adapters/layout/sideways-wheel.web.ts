import type {WheelEvent} from 'react'

const scrollsDown = (element: Element | null): boolean =>
  !!element &&
  ((element.scrollHeight > element.clientHeight && /auto|scroll/.test(getComputedStyle(element).overflowY)) ||
    scrollsDown(element.parentElement))

/** Most mice have one wheel, which moves a strip sideways unless a page around it scrolls. */
export const sidewaysWheel = {
  onWheel: ({currentTarget, deltaX, deltaY}: WheelEvent) => {
    if (!deltaX && !scrollsDown(currentTarget.parentElement)) currentTarget.scrollLeft += deltaY
  },
}
