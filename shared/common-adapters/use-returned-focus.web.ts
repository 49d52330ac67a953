import {useEffect, useState} from 'react'

/**
 * Gives the keyboard's focus back to where it was when the component goes, unless something new has taken it, such as
 * the field of a row that a menu has made.
 */
export const useReturnedFocus = () => {
  // A field in the component may take it at once.
  const [before] = useState(() => document.activeElement)
  useEffect(
    () => () => {
      const isLost = document.activeElement === document.body
      if (before instanceof HTMLElement && isLost) before.focus({preventScroll: true})
    },
    [before]
  )
}
