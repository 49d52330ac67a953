/*
 * Draws what precedes each message row: the line where unread messages begin and the author's
 * picture, name, marks and time. Separator first works out whether either is needed, and Author
 * reads the further details only once there is a name to show. Both take the conversation from
 * ConvoIDContext and select plain values compared by shallowEqual, so a row renders again only
 * when something it shows has changed.
 */
import {use} from 'react'
import {shallowEqual} from 'react-redux'
import {Avatar, Box, Box2, ConnectedUsernames, Icon, Text} from '@/common-adapters'
import {
  type ConversationIDKey,
  getMessage,
  getMessageOrdinals,
  getMeta,
  getParticipantInfo,
  messageAuthorIsBot,
  type Ordinal,
} from '@/constants/chat'
import {previousOrdinal} from '@/constants/chat/ordinals'
import {getMembers} from '@/constants/teams/members'
import type {RootState} from '@/reducers'
import {globalMargins, styleSheetCreate, useColors} from '@/styles'
import {useSelector} from '@/util/container'
import {formatTimeForChat} from '@/util/format-time'
import {TodayContext} from '@/util/today'
import {ConvoIDContext} from '../messages/contexts'
import {getUsernameToShow} from './author'

const getSeparatorState = (state: RootState, conversationIDKey: ConversationIDKey, ordinal: Ordinal) => {
  const message = getMessage(state, conversationIDKey, ordinal)
  // An ordinal without a message yields neither line nor name, so the separator is empty.
  if (!message) return {}
  const previous = previousOrdinal(getMessageOrdinals(state, conversationIDKey), ordinal)
  // The first loaded message has none before it; null makes getUsernameToShow treat it as the
  // start of a run, so a text there shows its author.
  const before = previous === undefined ? null : getMessage(state, conversationIDKey, previous)
  // The id is tested first because a message without one could otherwise match a conversation that
  // has no entry in orangeLineMap.
  return {
    orangeLineAbove: !!message.id && state.chat2.orangeLineMap.get(conversationIDKey) === message.id,
    username: getUsernameToShow(message, before, state.config.username),
  }
}

/** What stands between a message and the one above it: who speaks now, and where the unread ones begin. */
export const Separator = ({ordinal}: {ordinal: Ordinal}) => {
  const styles = useStyles()
  const conversationIDKey = use(ConvoIDContext)
  const {orangeLineAbove, username} = useSelector(
    state => getSeparatorState(state, conversationIDKey, ordinal),
    shallowEqual
  )
  return (
    <>
      {orangeLineAbove && <Box aria-label="New messages" role="separator" style={styles.orangeLine} />}
      {username && <Author ordinal={ordinal} username={username} />}
    </>
  )
}

/**
 * Kept apart from getSeparatorState so that rows without a name never pay for the member and bot
 * lookups.
 */
const getAuthorInfo = (state: RootState, conversationIDKey: ConversationIDKey, ordinal: Ordinal) => {
  const message = getMessage(state, conversationIDKey, ordinal)
  const meta = getMeta(state, conversationIDKey)
  // The defaults keep the lookups below working if the message has gone from the store: an empty
  // author and a zero timestamp.
  const {author = '', timestamp = 0} = message ?? {}
  // The role is left undefined in adhoc conversations, which have no team members to look up. Only
  // its type is returned, a plain value that shallowEqual can compare.
  return {
    botAlias: meta.botAliases[author],
    isBot:
      !!message && messageAuthorIsBot(state, meta, message, getParticipantInfo(state, conversationIDKey)),
    role: meta.teamType === 'adhoc' ? undefined : getMembers(state, meta.teamID).get(author)?.type,
    timestamp,
  }
}

const Author = ({ordinal, username}: {ordinal: Ordinal; username: string}) => {
  const styles = useStyles()
  const colors = useColors()
  const today = use(TodayContext)
  const conversationIDKey = use(ConvoIDContext)
  const {botAlias, isBot, role, timestamp} = useSelector(
    state => getAuthorInfo(state, conversationIDKey, ordinal),
    shallowEqual
  )
  // Owners and admins share the crown icon and differ by colour: yellow for an owner, faded black
  // for an admin. Other roles get none.
  const leads = role === 'owner' || role === 'admin'
  return (
    <Box2 direction="horizontal" gap="xtiny" style={styles.author}>
      <Avatar size={32} skipBackground style={styles.avatar} username={username} onClick="profile" />
      {botAlias ? (
        <Text lineClamp={1} style={styles.alias} type="BodySmallBold">
          {`${botAlias} [${username}]`}
        </Text>
      ) : (
        <ConnectedUsernames colorYou type="BodySmallBold" usernames={username} onUsernameClicked="profile" />
      )}
      {leads && (
        <Icon
          color={role === 'owner' ? colors.yellowDark : colors.black_35}
          fontSize={10}
          type="iconfont-crown-owner"
        />
      )}
      {isBot && <Icon color={colors.black_35} fontSize={13} type="iconfont-bot" />}
      <Text lineClamp={1} type="BodyTiny">
        {formatTimeForChat(timestamp, today)}
      </Text>
    </Box2>
  )
}

/**
 * The avatar is positioned absolutely, so the left padding of 48 must stay wide enough for its 32
 * and its margin. The orange line is absolute too: it takes no height, and marking a message as
 * the first unread doesn't move the rows.
 */
const useStyles = styleSheetCreate(colors => ({
  alias: {color: colors.black, maxWidth: 120},
  // The picture reaches over the message below.
  author: {paddingLeft: 48, paddingTop: globalMargins.tiny, zIndex: 1},
  avatar: {left: globalMargins.tiny, position: 'absolute', top: globalMargins.xtiny},
  orangeLine: {backgroundColor: colors.orange, height: 1, left: 0, position: 'absolute', right: 0, top: 0},
}))
