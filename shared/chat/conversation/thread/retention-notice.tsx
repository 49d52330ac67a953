/*
 * Tells how long messages last in a conversation and, to those who may change it, offers the way
 * to the setting. The sentence and the icon both come from the effective policy, while the raw
 * policy only decides whether the team default is mentioned.
 */
import {Box2, Icon, Text} from '@/common-adapters'
import {createShowInfoPanel} from '@/constants/actions/chat'
import {
  type ConversationIDKey,
  type ConversationMeta,
  getEffectiveRetentionPolicy,
  getMeta,
} from '@/constants/chat'
import {getCanPerformByID} from '@/constants/teams/permissions'
import {globalMargins, padding, styleSheetCreate, useColors} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'

/**
 * For a big team whose channel inherits an exploding policy titled "7 days", this gives "Messages
 * in this channel will explode after 7 days, the team default."
 */
const makeRetentionNotice = (meta: ConversationMeta) => {
  const {retentionPolicy, teamType} = meta
  const {title, type} = getEffectiveRetentionPolicy(meta)
  const place = teamType === 'big' ? 'channel' : 'chat'
  const fate = type === 'explode' ? 'will explode' : 'will auto-delete'
  // Needs the raw policy, since the effective one no longer tells that it was inherited. Small
  // teams get a plain full stop even when they inherit.
  const end = retentionPolicy.type === 'inherit' && teamType !== 'small' ? ', the team default.' : '.'
  return `Messages in this ${place} ${fate} after ${title}${end}`
}

/** Begins a conversation that doesn't keep its messages. */
export const RetentionNotice = ({conversationIDKey}: {conversationIDKey: ConversationIDKey}) => {
  const styles = useStyles()
  const {black_20} = useColors()
  const dispatch = useDispatch()
  const meta = useSelector(state => getMeta(state, conversationIDKey))
  // An adhoc conversation has no team roles to consult, so the first test settles it and the
  // permission lookup is skipped.
  const canChange = useSelector(
    state => meta.teamType === 'adhoc' || getCanPerformByID(state, meta.teamID).setRetentionPolicy
  )
  const explodes = getEffectiveRetentionPolicy(meta).type === 'explode'
  const change = () => dispatch(createShowInfoPanel({conversationIDKey, show: true, tab: 'settings'}))
  return (
    <Box2 fullWidth alignItems="center" direction="vertical" gap="xtiny" style={styles.notice}>
      <Icon color={black_20} type={explodes ? 'iconfont-bomb-solid' : 'iconfont-timer-solid'} />
      <Text center type="BodySmallSemibold">
        {makeRetentionNotice(meta)}
      </Text>
      {canChange && (
        <Text type="BodySmallSemiboldPrimaryLink" onClick={change}>
          Change this
        </Text>
      )}
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  notice: {backgroundColor: colors.blueLighter3, ...padding(globalMargins.small, globalMargins.medium)},
}))
