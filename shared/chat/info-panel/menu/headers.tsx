import {Avatar, Box2, PeopleCount, ProgressIndicator, Text} from '@/common-adapters'
import type {TeamID} from '@/constants/teams/ids'
import {globalMargins, globalStyles, padding} from '@/styles'
import {useTeamHumans} from '../use-humans'

const row = padding(globalMargins.small, globalMargins.small, globalMargins.tiny)

export const ChannelRow = ({channelname}: {channelname: string}) => (
  <Text lineClamp={1} style={row} type="Body">
    # <Text type="BodyBold">{channelname}</Text>
  </Text>
)

export const TeamRow = ({teamname}: {teamname: string}) => (
  <Box2 direction="horizontal" gap="tiny" style={row}>
    <Avatar size={16} teamname={teamname} />
    <Text lineClamp={1} type="BodyBold">
      {teamname}
    </Text>
  </Box2>
)

interface TeamHeaderProps {
  onViewTeam: () => void
  teamID: TeamID
  teamname: string
}

export const TeamHeader = ({onViewTeam, teamID, teamname}: TeamHeaderProps) => {
  const {error, teamHumanCount} = useTeamHumans(teamID)
  return (
    <Box2 direction="horizontal" gap="tiny" style={{padding: globalMargins.small}}>
      <Avatar size={32} teamname={teamname} />
      <Text lineClamp={1} style={globalStyles.flexOne} type="BodySemibold" onClick={onViewTeam}>
        {teamname}
      </Text>
      {teamHumanCount || error ? <PeopleCount count={teamHumanCount} /> : <ProgressIndicator />}
    </Box2>
  )
}
