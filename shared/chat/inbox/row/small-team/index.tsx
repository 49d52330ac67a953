import {shallowEqual} from 'react-redux'
import {Box, Box2, ClickableBox, Text} from '@/common-adapters'
import {createNavigateToThread} from '@/constants/actions/chat'
import type {UIInboxSmallTeamRow} from '@/constants/protocol/calls/chat-records'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {formatTimeForConversationList} from '@/util/format-time'
import {smallRowHeight} from '../../rows'
import {UnreadDot} from '../unread-dot'
import {Avatars, TeamAvatar} from './avatars'
import {BottomLine} from './bottom-line'
import {getLook} from './look'

/** A conversation with people, or of a team without channels. */
export const SmallTeam = ({row}: {row: UIInboxSmallTeamRow}) => {
  const dispatch = useDispatch()
  const styles = useStyles()
  const {hasBadge, isLocked, isMuted, names, participantOne, participantTwo, time, ...rest} = useSelector(
    state => getLook(state, row),
    shallowEqual
  )
  const {isUnread} = rest
  const open = () => dispatch(createNavigateToThread({conversationIDKey: row.convID, reason: 'inboxSmall'}))
  return (
    <ClickableBox role="button" style={styles.row} onClick={open}>
      {row.isTeam ? (
        <TeamAvatar isMuted={isMuted} teamname={names} />
      ) : (
        <Avatars
          isLocked={isLocked}
          isMuted={isMuted}
          participantOne={participantOne}
          participantTwo={participantTwo}
        />
      )}
      <Box style={styles.lines}>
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
          {hasBadge && <UnreadDot />}
        </Box2>
        <BottomLine {...rest} />
      </Box>
    </ClickableBox>
  )
}

const useStyles = styleSheetCreate(colors => ({
  lines: {flex: 1, justifyContent: 'center', minWidth: 0},
  names: {...globalStyles.flexOne, lineHeight: 21},
  newTime: {color: colors.blueDark},
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: globalMargins.tiny,
    height: smallRowHeight,
    paddingHorizontal: globalMargins.tiny,
  },
  unreadTime: {color: colors.black},
}))
