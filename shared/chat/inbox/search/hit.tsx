import {shallowEqual} from 'react-redux'
import {Box2, Text} from '@/common-adapters'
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

const getLook = (state: RootState, {conversationIDKey, name, teamType}: InboxSearchConvHit) => {
  const meta = getMeta(state, conversationIDKey)
  const [team = '', channel = ''] = teamType === 'big' ? name.split('#') : []
  const people = getRowParticipants(getParticipantInfo(state, conversationIDKey), state.config.username)
  const [one, two] = people.length ? people : name.split(',')
  const teamname = meta.teamname || team
  const names = (people.length ? people : name.split(',')).map(assertionToDisplay).join(', ')
  return {
    hasBadge: getHasBadge(state, conversationIDKey),
    isLocked: meta.rekeyers.size > 0,
    isMuted: isMuted(state, conversationIDKey),
    isUnread: getHasUnread(state, conversationIDKey),
    one,
    snippet: meta.snippet ?? '',
    teamname,
    title: teamname ? (teamType === 'big' ? `${teamname} #${meta.channelname || channel}` : teamname) : names,
    two,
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
  return (
    <ConversationRow avatar={avatar} onClick={onSelectConversation}>
      <Box2 direction="horizontal">
        <Text lineClamp={1} style={styles.title} type={look.isUnread ? 'BodyBold' : 'BodySemibold'}>
          {look.title}
        </Text>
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

const useStyles = styleSheetCreate(() => ({title: globalStyles.flexOne}))
