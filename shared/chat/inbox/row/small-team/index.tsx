import {shallowEqual} from 'react-redux'
import {Box2, Text} from '@/common-adapters'
import {createNavigateToThread} from '@/constants/actions/chat'
import type {UIInboxSmallTeamRow} from '@/constants/protocol/calls/chat-records'
import {globalStyles, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {formatTimeForConversationList} from '@/util/format-time'
import {ConversationRow} from '../conversation-row'
import {UnreadDot} from '../unread-dot'
import {Avatars, TeamAvatar} from './avatars'
import {BottomLine} from './bottom-line'
import {getLook} from './look'

/** A conversation with people, or of a team without channels. */
export const SmallTeam = ({row}: {row: UIInboxSmallTeamRow}) => {
  const dispatch = useDispatch()
  const styles = useStyles()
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
  return (
    <ConversationRow avatar={avatar} onClick={open}>
      <Box2 direction="horizontal">
        <Text lineClamp={1} style={styles.names} type={isUnread ? 'BodyBold' : 'BodySemibold'}>
          {names}
        </Text>
        {!!time && (
          <Text
            style={hasBadge ? styles.newTime : isUnread && styles.unreadTime}
            type={isUnread ? 'BodyTinyBold' : 'BodyTiny'}
          >
            {formatTimeForConversationList(time)}
          </Text>
        )}
        {(hasBadge || isUnread) && <UnreadDot hasBadge={hasBadge} />}
      </Box2>
      <BottomLine {...bottomLine} />
    </ConversationRow>
  )
}

const useStyles = styleSheetCreate(colors => ({
  names: {...globalStyles.flexOne, lineHeight: 21},
  newTime: {color: colors.blueDarkOrBlueLight},
  unreadTime: {color: colors.black},
}))
