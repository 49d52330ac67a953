import type {ReactNode} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import {Box} from '../layout/box'

interface SpokenTitleProps {
  children?: ReactNode
  style?: StyleProp<ViewStyle>
  /** If the words in it don't say it. */
  title?: string
}

/** Names a page where it shows something else than a text, such as a picture or a search, for a title. */
export const SpokenTitle = ({children, style, title}: SpokenTitleProps) => (
  <Box accessible aria-label={title || undefined} role="heading" style={style}>
    {children}
  </Box>
)
