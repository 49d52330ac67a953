import {ClickableBox, Icon, Markdown, Text} from '@/common-adapters'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import type {OrderedReaction} from './order'

interface Props {
  onClick: () => void
  onLongPress?: () => void
  reaction: OrderedReaction
  you: string
}

/** One reaction and how many have used it. */
export const ReactButton = ({onClick, onLongPress, reaction: {decorated, emoji, usernames}, you}: Props) => {
  const styles = useStyles()
  const active = usernames.includes(you)
  return (
    <ClickableBox
      aria-checked={active}
      aria-label={`${emoji} ${usernames.length}`}
      role="checkbox"
      style={[styles.button, active && styles.active]}
      onClick={onClick}
      onLongPress={onLongPress}
    >
      <Markdown preview style={styles.emoji}>
        {decorated || emoji}
      </Markdown>
      <Text style={active ? styles.activeCount : styles.count} type="BodyTinyBold">
        {usernames.length}
      </Text>
    </ClickableBox>
  )
}

export const NewReactionButton = ({onClick}: {onClick: () => void}) => (
  <ClickableBox aria-label="Add a reaction" role="button" style={useStyles().button} onClick={onClick}>
    <Icon fontSize={18} type="iconfont-reacji" />
  </ClickableBox>
)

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
    height: 30,
    maxWidth: 200,
    minWidth: 37,
    paddingHorizontal: globalMargins.tiny,
  },
  count: {color: colors.black_50, flexShrink: 0},
  emoji: {color: colors.black, flexShrink: 1},
}))
