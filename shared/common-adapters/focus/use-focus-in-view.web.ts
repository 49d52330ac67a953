import {useEffect} from 'react'

/** Scrolls to what has the focus when something takes the room in which that stood. */
export const useFocusInView = (isSmaller: boolean) =>
  useEffect(() => {
    if (isSmaller) document.activeElement?.scrollIntoView({block: 'nearest'})
  }, [isSmaller])
