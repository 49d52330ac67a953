import {useEffect} from 'react'
import {AccessibilityInfo, AppState} from 'react-native'

interface AnnouncementProps {
  /** Tells two that read the same apart. */
  id?: number | string
  text?: string
}

/** Has a screen reader say the text as soon as it is there, wherever the user is reading. Others see nothing. */
export const Announcement = ({id, text}: AnnouncementProps) => {
  // biome-ignore lint/correctness/useExhaustiveDependencies: another one may read the same.
  useEffect(() => {
    // The phone would also say it into another app.
    if (text && AppState.currentState !== 'background') AccessibilityInfo.announceForAccessibility(text)
  }, [id, text])
  return null
}
