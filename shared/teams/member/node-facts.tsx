/*
 * Supplies two small lines of facts about a member of a team: when they were last active, and
 * which channels they are in. Both read the store by team and username and share one layout of
 * icon and text.
 */
import {shallowEqual} from 'react-redux'
import {Box2, Icon, LoadFailed, Text} from '@/common-adapters'
import type {IconType} from '@/common-adapters/icon'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import {getParticipantInfo} from '@/constants/chat/participants'
import {getTeamMemberLastActivity} from '@/constants/teams/selectors'
import {loadTeamTreeActivityWaitingKey} from '@/constants/teams/waiting-keys'
import {globalStyles} from '@/styles'
import {useAnyWaiting, useSelector} from '@/util/container'
import {formatTimeRelativeToNow} from '@/util/format-time'
import {useChannelList} from '../use-channels'

type Props = OfTeam & {username: string}

const Fact = ({icon, text}: {icon: IconType; text: string}) => (
  <Box2 direction="horizontal" gap="tiny">
    <Icon sizeType="Small" type={icon} />
    <Text lineClamp={4} style={globalStyles.flexOne} type="BodySmall">
      {text}
    </Text>
  </Box2>
)

export const LastActivity = ({teamID, username}: Props) => {
  const isLoading = useAnyWaiting(loadTeamTreeActivityWaitingKey(teamID, username))
  const time = useSelector(state => getTeamMemberLastActivity(state, teamID, username))
  // Without a time the text is "No activity", but it shows only once the waiting key is clear, so
  // a pending load is not mistaken for silence.
  const known = time ? `Active ${formatTimeRelativeToNow(time)}` : 'No activity'
  return <Fact icon="iconfont-typing" text={isLoading ? 'Loading activity...' : known} />
}

export const ChannelsOfMember = ({teamID, username}: Props) => {
  const {channels, error, loading, reload} = useChannelList(teamID)
  // `channels` may be undefined, hence the empty list. A channel counts when its participants
  // include the user. The mapped array is new on each run, so `shallowEqual` compares the names
  // themselves; "general" and "sales" end up as "Member of #general, #sales".
  const names = useSelector(
    state =>
      (channels ?? [])
        .filter(({conversationIDKey}) => getParticipantInfo(state, conversationIDKey).all.includes(username))
        .map(({channelname}) => channelname),
    shallowEqual
  )
  // A failure must be tested first, since the empty list it can leave would otherwise read as
  // still loading.
  if (error) return <LoadFailed flush error={error} what="the channels" onRetry={reload} />
  // Everybody is in #general, so without it the people of the channels are still to come.
  return (
    <Fact
      icon="iconfont-hash"
      text={loading || names.length === 0 ? 'Loading channels...' : `Member of #${names.join(', #')}`}
    />
  )
}
