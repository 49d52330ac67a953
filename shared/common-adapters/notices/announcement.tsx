import {useEffect} from 'react'
import {AccessibilityInfo} from 'react-native'

interface AnnouncementProps {
  /** Tells two that read the same apart. */
  id?: number | string
  text?: string
}

/** Has a screen reader say the text as soon as it is there, wherever the user is reading. Others see nothing. */
export const Announcement = ({id, text}: AnnouncementProps) => {
  // biome-ignore lint/correctness/useExhaustiveDependencies: another one may read the same.
  useEffect(() => {
    if (text) AccessibilityInfo.announceForAccessibility(text)
  }, [id, text])
  return null
}
