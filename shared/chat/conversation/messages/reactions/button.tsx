import {ClickableBox, Icon, Markdown, Text, touchSlop} from '@/common-adapters'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import type {OrderedReaction} from './order'

interface Props {
  onClick: () => void
  onLongPress?: () => void
  reaction: OrderedReaction
  you: string
}

/**
 * One reaction and how many have used it. A text that is no emoji might say anything in the name of whoever joins
 * it, so it can only be taken back.
 */
export const ReactButton = ({onClick, onLongPress, reaction, you}: Props) => {
  const {decorated, emoji, isEmoji, usernames} = reaction
  const styles = useStyles()
  const active = usernames.includes(you)
  return (
    <ClickableBox
      aria-checked={active}
      aria-label={`${emoji} ${usernames.length}`}
      hitSlop={slop}
      role="checkbox"
      style={[styles.button, active && styles.active]}
      onClick={isEmoji || active ? onClick : onLongPress}
      onLongPress={onLongPress}
    >
      {isEmoji ? (
        <Markdown smallStandaloneEmoji styleOverride={{customEmoji: styles.teamEmoji}}>
          {decorated || emoji}
        </Markdown>
      ) : (
        <Text lineClamp={1} style={styles.emoji} type="BodySmall">
          {emoji}
        </Text>
      )}
      <Text style={active ? styles.activeCount : styles.count} type="BodyTinyBold">
        {usernames.length}
      </Text>
    </ClickableBox>
  )
}

export const NewReactionButton = ({onClick}: {onClick: () => void}) => (
  <ClickableBox
    aria-label="Add a reaction"
    hitSlop={touchSlop(height, 37)}
    role="button"
    style={useStyles().button}
    onClick={onClick}
  >
    <Icon fontSize={18} type="iconfont-reacji" />
  </ClickableBox>
)

const height = 30
const slop = touchSlop(height)

const useStyles = styleSheetCreate(colors => ({
  active: {backgroundColor: colors.blueLighter2, borderColor: colors.blue},
  activeCount: {color: colors.blueDarkOrBlueLight, flexShrink: 0},
  button: {
    ...globalStyles.flexBoxCenter,
    backgroundColor: colors.white,
    borderColor: colors.black_10,
    borderRadius: 15,
    borderWidth: 1,
    flexDirection: 'row',
    gap: globalMargins.xtiny,
    height,
    maxWidth: 200,
    minWidth: 37,
    paddingHorizontal: globalMargins.tiny,
  },
  count: {color: colors.black_50, flexShrink: 0},
  emoji: {color: colors.black, flexShrink: 1},
  teamEmoji: {height: 26, width: 20},
}))
