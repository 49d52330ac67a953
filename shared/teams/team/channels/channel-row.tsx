/*
 * Draws one channel of a team with its name, description, size and activity. People who may delete
 * channels also get a checkbox for selecting several, an edit button and a menu. The ticks live in
 * the store per team, so the row only reads and reports them and other parts of the page can act
 * on the selection. Clicking the row opens the channel.
 */
import {CheckCircle, Text} from '@/common-adapters'
import {createSetChannelSelected} from '@/constants/actions/teams'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import {getParticipantInfo} from '@/constants/chat/participants'
import {getCanPerformByID} from '@/constants/teams/permissions'
import {getTeamDetails} from '@/constants/teams/selectors'
import type {TeamChannelInfo} from '@/constants/teams/state'
import {useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {describeMemberCount} from '@/util/words'
import {Activity} from '../../common/activity'
import {MoreButton} from '../../common/more-button'
import {Row} from '../../common/row'
import {RowButton} from '../../common/row-button'
import {useChannelSize} from '../../use-channels'
import {getOrderedBotsArray} from '../members/order'

export const ChannelRow = ({channel, teamID}: OfTeam & {channel: TeamChannelInfo}) => {
  const {channelname, conversationIDKey, description} = channel
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const {deleteChannel} = useSelector(state => getCanPerformByID(state, teamID))
  // A team with nothing selected may have no set at all, which counts as not ticked.
  const isTicked = useSelector(({teams}) => !!teams.teamSelectedChannels.get(teamID)?.has(conversationIDKey))
  const level = useSelector(({teams}) => teams.activityLevels.channels.get(conversationIDKey))
  const {members} = useSelector(state => getTeamDetails(state, teamID))
  const bots = getOrderedBotsArray(members)
  const {all} = useSelector(state => getParticipantInfo(state, conversationIDKey))
  // Without bots.
  const count = useChannelSize(teamID, conversationIDKey)
  // The size leaves bots out, so they are checked separately. In a team of 12 with 2 bots, a count
  // of 10 with both bots among the participants reads "All members (10)". If one bot is absent,
  // the plain count is shown instead. A team without bots passes the second test by itself.
  const hasEverybody =
    count === members.size - bots.length && bots.every(({username}) => all.includes(username))
  // The general channel can be neither ticked nor deleted from here, but its settings and the edit
  // button remain.
  const isGeneral = channelname === 'general'
  const props = {conversationIDKey, teamID}
  // Sends the new state together with the channel and the team, because ticks are kept apart for
  // each team.
  const tick = (selected: boolean) =>
    dispatch(createSetChannelSelected({channel: conversationIDKey, selected, teamID}))
  // The whole group depends on deleteChannel, editing and settings included. The edit modal needs
  // the name and description too, which is why the full channel is spread into its parameters.
  const buttons = (
    <>
      <RowButton
        hint="Edit channel"
        icon="iconfont-edit"
        onClick={() => open({props: {...channel, teamID}, selected: 'teamEditChannel'})}
      />
      <MoreButton
        items={[
          {
            onClick: () => open({props: {...props, selectedTab: 'settings'}, selected: 'teamChannel'}),
            title: 'Settings',
          },
          !isGeneral && {
            danger: true,
            // Passing the conversation makes the modal delete this channel rather than the ticked
            // ones.
            onClick: () => open({props, selected: 'teamDeleteChannel'}),
            title: 'Delete channel',
          },
        ]}
      />
    </>
  )
  return (
    <Row
      after={deleteChannel && buttons}
      before={
        deleteChannel && (
          <CheckCircle
            checked={isTicked}
            disabled={isGeneral}
            hint={`Select #${channelname}`}
            onCheck={tick}
          />
        )
      }
      isTicked={isTicked}
      onClick={() => open({props, selected: 'teamChannel'})}
    >
      <Text lineClamp={1} type="BodySemibold">{`#${channelname}`}</Text>
      {!!description && (
        <Text lineClamp={1} type="BodySmall">
          {description}
        </Text>
      )}
      <Text type="BodySmall">
        {hasEverybody ? `All members (${count.toLocaleString()})` : describeMemberCount(count)}
      </Text>
      <Activity level={level} style={{alignSelf: 'flex-start'}} />
    </Row>
  )
}
