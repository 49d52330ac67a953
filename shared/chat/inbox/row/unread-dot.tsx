import {Box} from '@/common-adapters'
import {globalMargins, styleSheetCreate} from '@/styles'

/** What is unread without a badge only shows in bold, so there the dot is for screen readers alone. */
export const UnreadDot = ({hasBadge = true}) => {
  const styles = useStyles()
  return <Box aria-label="Unread" role="img" style={hasBadge ? styles.dot : styles.unseen} />
}

const useStyles = styleSheetCreate(colors => ({
  dot: {
    backgroundColor: colors.orange,
    borderRadius: 4,
    height: 8,
    marginLeft: globalMargins.xtiny,
    width: 8,
  },
  unseen: {height: 1, position: 'absolute', width: 1},
}))
