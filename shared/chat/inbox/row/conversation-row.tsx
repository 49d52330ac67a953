import type {ReactNode} from 'react'
import {Box, ClickableBox} from '@/common-adapters'
import {globalMargins, styleSheetCreate} from '@/styles'
import {smallRowHeight} from '../rows'

interface ConversationRowProps {
  avatar: ReactNode
  /** Two lines. */
  children: ReactNode
  /** Without it, what holds the row takes the press. */
  onClick?: () => void
}

/** A picture with two lines beside it, which opens a conversation. */
export const ConversationRow = ({avatar, children, onClick}: ConversationRowProps) => {
  const styles = useStyles()
  return (
    <ClickableBox role={onClick && 'button'} style={styles.row} onClick={onClick}>
      {avatar}
      <Box style={styles.lines}>{children}</Box>
    </ClickableBox>
  )
}

const useStyles = styleSheetCreate(() => ({
  // A name or a link in the last message opens the conversation like all the rest.
  lines: {flex: 1, justifyContent: 'center', minWidth: 0, pointerEvents: 'none'},
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: globalMargins.tiny,
    height: smallRowHeight,
    paddingHorizontal: globalMargins.tiny,
  },
}))
