import {Avatar, Box2, Text} from '@/common-adapters'
import type {TeamID} from '@/constants/teams/ids'
import {getTeamMeta} from '@/constants/teams/selectors'
import {useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'

/** Above the page of a channel or a member: the team that it belongs to. */
export const TeamLink = ({teamID}: {teamID: TeamID}) => {
  const {open} = useNavigate()
  const {teamname} = useSelector(state => getTeamMeta(state, teamID))
  return (
    <Box2 fullWidth alignItems="center" direction="horizontal" gap="xtiny">
      <Avatar isTeam size={16} teamname={teamname} />
      <Text standsAlone type="BodySmallSemibold" onClick={() => open({props: {teamID}, selected: 'team'})}>
        {teamname}
      </Text>
    </Box2>
  )
}
