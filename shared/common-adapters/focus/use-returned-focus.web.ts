import {useEffect, useState} from 'react'

/** Where the keyboard may go on when its place has gone or is hidden, the latest last. */
let places: ReadonlyArray<HTMLElement> = []

export const notePlace = (place: HTMLElement) => {
  places = [...places.filter(other => other !== place && other.isConnected), place]
}

addEventListener('focusin', ({target}) => {
  // A field that had been left would bring up a phone's keyboard again.
  if (target instanceof HTMLElement && !target.matches('input, textarea')) notePlace(target)
})

const isLost = () => {
  const focused = document.activeElement
  return !focused || focused === document.body || !focused.checkVisibility({visibilityProperty: true})
}

/** Puts a lost focus on the latest place that is on view, such as the button of a menu that has led on to a page. */
export const findFocus = (before?: Element | null) => {
  for (const place of [before, ...places.toReversed()]) {
    if (!isLost()) return
    if (place instanceof HTMLElement) place.focus({preventScroll: true})
  }
}

/**
 * Gives the keyboard's focus back to where it was when the component goes, unless something new has taken it, such as
 * the field of a row that a menu has made.
 */
export const useReturnedFocus = () => {
  // A field in the component may take it at once.
  const [before] = useState(() => document.activeElement)
  useEffect(() => () => findFocus(before), [before])
}
