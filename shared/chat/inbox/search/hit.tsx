import {shallowEqual} from 'react-redux'
import {Box2, ProgressIndicator, Text} from '@/common-adapters'
import {
  getHasBadge,
  getHasUnread,
  getMeta,
  getParticipantInfo,
  getRowParticipants,
  inboxSearchMaxTextMessages,
  isMuted,
} from '@/constants/chat'
import type {InboxSearchConvHit} from '@/constants/chat/search'
import type {RootState} from '@/reducers'
import {globalStyles, styleSheetCreate} from '@/styles'
import {assertionToDisplay} from '@/util/assertions'
import {useSelector} from '@/util/container'
import {pluralize} from '@/util/words'
import {ConversationRow} from '../row/conversation-row'
import {Avatars, TeamAvatar} from '../row/small-team/avatars'
import {BottomLine} from '../row/small-team/bottom-line'
import {UnreadDot} from '../row/unread-dot'

/** Until the conversation's own record is there, the hit's name has to do. */
const getLook = (state: RootState, {conversationIDKey, name, teamType}: InboxSearchConvHit) => {
  const meta = getMeta(state, conversationIDKey)
  const isBig = teamType === 'big'
  const [team = '', channel = ''] = isBig && name.includes('#') ? name.split('#') : []
  const known = getRowParticipants(getParticipantInfo(state, conversationIDKey), state.config.username)
  const people = known.length > 0 ? known : name.split(',')
  const teamname = meta.teamname || team
  return {
    channelname: isBig ? meta.channelname || channel : '',
    hasBadge: getHasBadge(state, conversationIDKey),
    isLocked: meta.rekeyers.size > 0,
    isMuted: !isBig && isMuted(state, conversationIDKey),
    isUnread: getHasUnread(state, conversationIDKey),
    one: people[0],
    snippet: meta.snippet ?? '',
    teamname,
    title: teamname || people.map(assertionToDisplay).join(', '),
    two: people[1],
  }
}

interface HitProps {
  hit: InboxSearchConvHit
  /** How many messages of the conversation have matched. */
  numSearchHits?: number
  onSelectConversation: () => void
}

/** A conversation that the search has found, by its name or by its messages. */
export const Hit = ({hit, numSearchHits, onSelectConversation}: HitProps) => {
  const styles = useStyles()
  const look = useSelector(state => getLook(state, hit), shallowEqual)
  if (hit.teamType === 'big' && !look.teamname)
    return (
      <ConversationRow avatar={null} onClick={onSelectConversation}>
        <ProgressIndicator style={styles.spinner} />
      </ConversationRow>
    )
  const avatar = look.teamname ? (
    <TeamAvatar isMuted={look.isMuted} teamname={look.teamname} />
  ) : (
    <Avatars
      isLocked={look.isLocked}
      isMuted={look.isMuted}
      participantOne={look.one}
      participantTwo={look.two}
    />
  )
  const weight = look.isUnread ? 'BodyBold' : 'BodySemibold'
  return (
    <ConversationRow avatar={avatar} onClick={onSelectConversation}>
      <Box2 direction="horizontal">
        <Box2 direction="horizontal" style={globalStyles.flexOne}>
          <Text lineClamp={1} type={look.channelname ? 'BodySemibold' : weight}>
            {look.title}
          </Text>
          {!!look.channelname && (
            <Text lineClamp={1} style={styles.channel} type={weight}>
              {`\u00a0#${look.channelname}`}
            </Text>
          )}
        </Box2>
        {look.hasBadge && <UnreadDot />}
      </Box2>
      {numSearchHits ? (
        <Text type="BodySmall">
          {`${numSearchHits}${numSearchHits >= inboxSearchMaxTextMessages ? '+' : ''} ${pluralize('result', numSearchHits)}`}
        </Text>
      ) : (
        <BottomLine snippet={look.snippet} />
      )}
    </ConversationRow>
  )
}

const useStyles = styleSheetCreate(() => ({
  channel: {flexShrink: 0, maxWidth: '70%'},
  spinner: {alignSelf: 'center'},
}))
