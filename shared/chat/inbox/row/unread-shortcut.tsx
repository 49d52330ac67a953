/*
 * Draws a bar across the bottom that tells how many messages are unread and passes a press on to
 * its owner. It neither counts nor scrolls itself.
 */
import {ClickableBox, Icon, Text} from '@/common-adapters'
import {globalMargins, styleSheetCreate, useColors} from '@/styles'
import {pluralize} from '@/util/words'

interface UnreadShortcutProps {
  onClick: () => void
  /**
   * Written out as it is, even at 0, so it is up to the owner to draw the bar only when there is
   * something to report.
   */
  unreadCount: number
}

/** Leads down to channels with news. */
export const UnreadShortcut = ({onClick, unreadCount}: UnreadShortcutProps) => {
  const colors = useColors()
  const styles = useStyles()
  return (
    <ClickableBox role="button" style={styles.bar} onClick={onClick}>
      <Icon color={colors.whiteOrWhite} sizeType="Small" type="iconfont-arrow-down" />
      <Text style={styles.text} type="BodySmallSemibold">
        {`${unreadCount} unread ${pluralize('message', unreadCount)}`}
      </Text>
    </ClickableBox>
  )
}

/**
 * The absolute position lays the bar over what is behind it, without taking space from it.
 */
const useStyles = styleSheetCreate(colors => ({
  bar: {
    alignItems: 'center',
    backgroundColor: colors.orange_90,
    borderRadius: 0,
    bottom: 0,
    flexDirection: 'row',
    gap: globalMargins.tiny,
    height: 40,
    justifyContent: 'center',
    left: 0,
    position: 'absolute',
    right: 0,
  },
  text: {color: colors.whiteOrWhite},
}))
