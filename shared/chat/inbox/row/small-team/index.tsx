/*
 * Puts one small conversation on the screen and connects it to the store. The selector reduces the
 * state to plain values; the picture, the names, the time and the dot are drawn from some of them,
 * and the others go to the bottom line. A press opens the thread, while a drag is handled by the
 * wrapper around the row.
 */
import {use} from 'react'
import {shallowEqual} from 'react-redux'
import {Box2, Text} from '@/common-adapters'
import type {SwipeCloseRef} from '@/common-adapters/swipes/swipeable'
import {createNavigateToThread} from '@/constants/actions/chat'
import type {UIInboxSmallTeamRow} from '@/constants/protocol/calls/chat-records'
import {globalStyles, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {formatTimeForConversationList} from '@/util/format-time'
import {TodayContext} from '@/util/today'
import {ConversationRow} from '../conversation-row'
import {UnreadDot} from '../unread-dot'
import {Avatars, TeamAvatar} from './avatars'
import {BottomLine} from './bottom-line'
import {getLook} from './look'
import {SwipeConvActions} from './swipe-conv-actions'

/** A conversation with people, or of a team without channels. */
export const SmallTeam = ({row, swipeCloseRef}: {row: UIInboxSmallTeamRow; swipeCloseRef: SwipeCloseRef}) => {
  const dispatch = useDispatch()
  const styles = useStyles()
  // The day comes from a context, so a new day draws the time again although nothing in the store
  // has changed.
  const today = use(TodayContext)
  // getLook builds a new object on every call, so shallowEqual has to compare the fields; by
  // identity, each change of the store would draw the row again. What isn't named here lands in
  // bottomLine and is spread into BottomLine, so a field added to getLook ends up there as well.
  const {hasBadge, isLocked, isMuted, names, participantOne, participantTwo, time, ...bottomLine} =
    useSelector(state => getLook(state, row), shallowEqual)
  const {isUnread} = bottomLine
  const avatar = row.isTeam ? (
    <TeamAvatar isMuted={isMuted} teamname={names} />
  ) : (
    <Avatars
      isLocked={isLocked}
      isMuted={isMuted}
      participantOne={participantOne}
      participantTwo={participantTwo}
    />
  )
  const open = () => dispatch(createNavigateToThread({conversationIDKey: row.convID, reason: 'inboxSmall'}))
  // The press belongs to the swipeable wrapper. ConversationRow gets no onClick and therefore no
  // button role. A time of 0 leaves the time out.
  return (
    <SwipeConvActions conversationIDKey={row.convID} swipeCloseRef={swipeCloseRef} onClick={open}>
      <ConversationRow avatar={avatar}>
        <Box2 direction="horizontal">
          <Text lineClamp={1} style={styles.names} type={isUnread ? 'BodyBold' : 'BodySemibold'}>
            {names}
          </Text>
          {!!time && (
            <Text
              style={hasBadge ? styles.newTime : isUnread && styles.unreadTime}
              type={isUnread ? 'BodyTinyBold' : 'BodyTiny'}
            >
              {formatTimeForConversationList(time, today)}
            </Text>
          )}
          {(hasBadge || isUnread) && <UnreadDot hasBadge={hasBadge} />}
        </Box2>
        <BottomLine {...bottomLine} />
      </ConversationRow>
    </SwipeConvActions>
  )
}

const useStyles = styleSheetCreate(colors => ({
  names: {...globalStyles.flexOne, lineHeight: 21},
  newTime: {color: colors.blueDarkOrBlueLight},
  unreadTime: {color: colors.black},
}))
