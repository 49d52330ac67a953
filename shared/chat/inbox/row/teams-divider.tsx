/*
 * Draws the two dividers that concern the big teams. The one in the list is a plain label when no
 * small conversation is hidden, and otherwise a button that first expands the list and then asks
 * the service for more. The floating one leads down to the teams, or folds the list again when it
 * is expanded. Both take their state from the store, with the selectors that belong to the list of
 * rows.
 */
import {shallowEqual} from 'react-redux'
import {Badge, Box2, Button, ClickableBox, Icon, Text} from '@/common-adapters'
import {createToggleSmallTeamsExpanded} from '@/constants/actions/chat'
import {
  localRequestInboxSmallIncreaseRpcPromise,
  localRequestInboxSmallResetRpcPromise,
} from '@/constants/protocol/chat1'
import logger from '@/engine/logger'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {globalFailure} from '@/util/global-failure'
import {dividerHeight, floatingDivider, getHidden, getIsExpanded} from '../rows'

const BigTeamsLabel = () => (
  <Box2 direction="horizontal" style={useStyles().label}>
    <Text type="BodySmallSemibold">Big teams</Text>
  </Box2>
)

/** Between the small conversations and the big teams; offers the conversations that are hidden. */
export const TeamsDivider = () => {
  const dispatch = useDispatch()
  const styles = useStyles()
  // getHidden returns a new object each time, so its two numbers are compared and not the object.
  const hidden = useSelector(getHidden, shallowEqual)
  const isExpanded = useSelector(getIsExpanded)
  // The two forms differ in height, and each style asks dividerHeight for its own; the list relies
  // on the same function, so a height changed only here would no longer agree with it.
  if (hidden.rows === 0)
    return (
      <Box2 direction="horizontal" style={styles.divider}>
        <BigTeamsLabel />
      </Box2>
    )
  // The service answers with a new inbox.
  const loadMore = () => {
    // The user asked for more and would see nothing happen, so a failure is dispatched as a global
    // one.
    localRequestInboxSmallIncreaseRpcPromise().catch(error => dispatch(globalFailure(error)))
  }
  // While the list is folded, a press only shows what the layout already holds. Once it is
  // expanded, or when there are no big teams and so nothing is folded, further conversations have
  // to come from the service. With 12 in total and 5 shown the label reads "+7 more".
  return (
    <Box2 centerChildren direction="horizontal" style={styles.dividerWithButton}>
      <Button
        small
        badgeNumber={hidden.badges}
        label={`+${hidden.rows} more`}
        type="Dim"
        onClick={isExpanded ? loadMore : () => dispatch(createToggleSmallTeamsExpanded())}
      />
    </Box2>
  )
}

/** At the bottom of the screen while the big teams are further down. */
export const BigTeamsDivider = ({scrollToTeams}: {scrollToTeams: () => void}) => {
  const dispatch = useDispatch()
  const styles = useStyles()
  const badge = useSelector(({chat2}) => chat2.bigTeamBadgeCount)
  const isExpanded = useSelector(getIsExpanded)
  const showFewerAbove = () => {
    // The list is folded without waiting for the answer. If the reset fails, the service merely
    // goes on sending the longer list, so a warning in the log is enough.
    localRequestInboxSmallResetRpcPromise().catch(error =>
      logger.warn('The inbox keeps all its conversations:', error)
    )
    dispatch(createToggleSmallTeamsExpanded())
  }
  // A folded list needs no change to reach the teams, so there the press just scrolls.
  return (
    <ClickableBox role="button" style={styles.floating} onClick={isExpanded ? showFewerAbove : scrollToTeams}>
      <BigTeamsLabel />
      {badge > 0 && <Badge badgeNumber={badge} />}
      <Icon fontSize={20} style={styles.arrow} type="iconfont-arrow-up" />
    </ClickableBox>
  )
}

const useStyles = styleSheetCreate(colors => ({
  arrow: {left: 0, position: 'absolute', right: 0, textAlign: 'center', top: globalMargins.xtiny},
  divider: {height: dividerHeight(false)},
  dividerWithButton: {height: dividerHeight(true)},
  floating: {
    alignItems: 'center',
    backgroundColor: colors.white,
    borderRadius: 0,
    borderTopColor: colors.black_10,
    borderTopWidth: 1,
    bottom: 0,
    flexDirection: 'row',
    height: floatingDivider,
    left: 0,
    position: 'absolute',
    right: 0,
  },
  label: {minHeight: 24, paddingHorizontal: globalMargins.tiny},
}))
