import type {ReactNode} from 'react'
import {Box2, CancelLink, Text, useFocusInView} from '@/common-adapters'
import {
  createChannelSetMemberSelected,
  createSetChannelSelected,
  createTeamSetMemberSelected,
} from '@/constants/actions/teams'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import type {ConversationIDKey} from '@/constants/chat/ids'
import {globalMargins, styleSheetCreate} from '@/styles'
import type {Action} from '@/util/action'
import {useDispatch, useSelector} from '@/util/container'
import {pluralize} from '@/util/words'
import {ChannelMembersActions, TeamChannelsActions, TeamMembersActions} from './selection-actions'

interface BarProps {
  children: ReactNode
  clear: Action
  count: number
  noun: string
}

const Bar = ({children, clear, count, noun}: BarProps) => {
  const dispatch = useDispatch()
  const styles = useStyles()
  useFocusInView(count > 0)
  if (count === 0) return null
  return (
    <Box2 noShrink direction="vertical" gap="tiny" style={styles.bar}>
      <Box2 direction="horizontal" style={styles.top}>
        <CancelLink onClick={() => dispatch(clear)} />
        <Text type="BodySmall">{`${count} ${pluralize(noun, count)} selected.`}</Text>
      </Box2>
      {children}
    </Box2>
  )
}

const all = {clearAll: true, selected: false}

const TeamMembers = ({teamID}: OfTeam) => {
  const usernames = [...(useSelector(({teams}) => teams.teamSelectedMembers.get(teamID)) ?? [])]
  return (
    <Bar
      clear={createTeamSetMemberSelected({...all, teamID, username: ''})}
      count={usernames.length}
      noun="member"
    >
      <TeamMembersActions teamID={teamID} usernames={usernames} />
    </Bar>
  )
}

const TeamChannels = ({teamID}: OfTeam) => {
  const count = useSelector(({teams}) => teams.teamSelectedChannels.get(teamID)?.size ?? 0)
  return (
    <Bar clear={createSetChannelSelected({...all, channel: '', teamID})} count={count} noun="channel">
      <TeamChannelsActions teamID={teamID} />
    </Bar>
  )
}

const ChannelMembers = ({conversationIDKey, teamID}: OfTeam & {conversationIDKey: ConversationIDKey}) => {
  const usernames = [...(useSelector(({teams}) => teams.channelSelectedMembers.get(conversationIDKey)) ?? [])]
  return (
    <Bar
      clear={createChannelSetMemberSelected({...all, conversationIDKey, username: ''})}
      count={usernames.length}
      noun="member"
    >
      <ChannelMembersActions conversationIDKey={conversationIDKey} teamID={teamID} usernames={usernames} />
    </Bar>
  )
}

type Props = OfTeam &
  (
    | {selectedTab: 'teamChannels' | 'teamMembers'}
    | {conversationIDKey: ConversationIDKey; selectedTab: 'channelMembers'}
  )

/** Stands below a list, and while rows are ticked offers what can be done with them all. */
export const SelectionPopup = (props: Props) => {
  switch (props.selectedTab) {
    case 'channelMembers':
      return <ChannelMembers conversationIDKey={props.conversationIDKey} teamID={props.teamID} />
    case 'teamChannels':
      return <TeamChannels teamID={props.teamID} />
    case 'teamMembers':
      return <TeamMembers teamID={props.teamID} />
  }
}

const useStyles = styleSheetCreate(colors => ({
  bar: {
    backgroundColor: colors.white,
    borderTopColor: colors.black_10,
    borderTopWidth: 1,
    padding: globalMargins.xsmall,
  },
  top: {justifyContent: 'space-between'},
}))
