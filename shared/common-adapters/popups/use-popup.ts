import {type ReactNode, useState} from 'react'

/** Draws the popup, or nothing as long as there is nothing to show. */
type PopupMaker = (popup: {hide: () => void}) => ReactNode

const useShowing = () => {
  const [showingPopup, setShowingPopup] = useState(false)
  return {
    /** For the popup itself: told twice to close, it must not come back. */
    hide: () => setShowingPopup(false),
    setShowingPopup,
    showingPopup,
    toggleShowingPopup: () => setShowingPopup(showing => !showing),
  }
}

/**
 * A popup that shows the data of the moment in which it opened, whatever happens to its owner meanwhile. Place
 * `popup` anywhere in the owner.
 */
export const usePopup = (makePopup: PopupMaker) => {
  const showing = useShowing()
  const [popup, setPopup] = useState<ReactNode>(null)
  if (showing.showingPopup && !popup) {
    const made = makePopup(showing)
    if (made) setPopup(made)
  } else if (!showing.showingPopup && popup) setPopup(null)
  return {...showing, popup}
}

/** A popup that follows its owner's data. */
export const usePopup2 = (makePopup: PopupMaker) => {
  const showing = useShowing()
  return {...showing, popup: showing.showingPopup && makePopup(showing)}
}
