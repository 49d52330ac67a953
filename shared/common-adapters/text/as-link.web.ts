import type {KeyboardEvent} from 'react'
import type {TextProps} from 'react-native'

/** A text that can be selected takes its presses only to keep them from what lies around it. */
export const isTextLink = ({onPress, role = 'link', selectable}: TextProps) =>
  !!onPress && !selectable && role === 'link'

/** A `div` or a `span` is passed over by the keyboard, and means nothing to a screen reader. */
export const asLink = {
  onKeyDown: (event: KeyboardEvent<HTMLElement>) => {
    if (event.key !== 'Enter') return
    event.preventDefault()
    event.stopPropagation()
    event.currentTarget.click()
  },
  role: 'link',
  tabIndex: 0,
} as const
