import {Box, Box2, Button, Icon, Text} from '@/common-adapters'
import {createPreviewConversation} from '@/constants/actions/chat'
import type {OfConversation} from '@/constants/actions/chat/of-conversation'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import {keyToConversationID} from '@/constants/chat/ids'
import {localGetRecentJoinsLocalRpcPromise} from '@/constants/protocol/chat1'
import {getCanPerformByID} from '@/constants/teams/permissions'
import {globalMargins, globalStyles} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {useLoad} from '@/util/use-load'
import {useNavigate} from '@/util/use-navigate'
import {describeMemberCount} from '@/util/words'
import {Activity} from '../common/activity'
import {MoreButton} from '../common/more-button'
import {TeamLink} from '../common/team-link'
import {useChannelSize} from '../use-channels'
import {useChannelInfo} from './use-channel-info'

export const ChannelHeader = ({conversationIDKey, teamID}: OfTeam & OfConversation) => {
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const can = useSelector(state => getCanPerformByID(state, teamID))
  const level = useSelector(({teams}) => teams.activityLevels.channels.get(conversationIDKey))
  const {channelname, description} = useChannelInfo(teamID, conversationIDKey)
  const count = useChannelSize(teamID, conversationIDKey)
  const {data: recentJoins} = useLoad(
    () => localGetRecentJoinsLocalRpcPromise({convID: keyToConversationID(conversationIDKey)}),
    conversationIDKey
  )
  const remove = () => open({props: {conversationIDKey, teamID}, selected: 'teamDeleteChannel'})
  return (
    <Box
      style={{
        alignItems: 'flex-start',
        gap: globalMargins.xtiny,
        padding: globalMargins.small,
        paddingTop: 0,
      }}
    >
      <TeamLink teamID={teamID} />
      <Text lineClamp={1} type="Header">{`#${channelname}`}</Text>
      {!!description && (
        <Text lineClamp={3} type="Body">
          {description}
        </Text>
      )}
      <Text type="BodySmall">
        {[describeMemberCount(count), recentJoins && `${recentJoins.toLocaleString()} new this week`]
          .filter(Boolean)
          .join(' · ')}
      </Text>
      <Activity level={level} style={{alignSelf: 'flex-start'}} />
      <Box2 fullWidth direction="horizontal" gap="tiny" style={{paddingVertical: globalMargins.tiny}}>
        {can.chat && (
          <Button
            small
            label="View"
            onClick={() => dispatch(createPreviewConversation({conversationIDKey, reason: 'channelHeader'}))}
          />
        )}
        {can.editChannelDescription && (
          <Button
            small
            disabled={!channelname}
            label="Edit"
            mode="Secondary"
            onClick={() =>
              open({
                props: {channelname, conversationIDKey, description, teamID},
                selected: 'teamEditChannel',
              })
            }
          />
        )}
        {can.deleteChannel && !!channelname && channelname !== 'general' && (
          <MoreButton items={[{danger: true, onClick: remove, title: 'Delete channel'}]} />
        )}
      </Box2>
      <Box2 fullWidth direction="horizontal" gap="xtiny">
        <Icon sizeType="Small" type="iconfont-info" />
        <Text style={globalStyles.flexOne} type="BodySmall">
          Tip: Use @mentions to invite team members to channels from the chat.
        </Text>
      </Box2>
    </Box>
  )
}
