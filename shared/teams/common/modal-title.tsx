import {Box2, Text} from '@/common-adapters'
import type {TeamID} from '@/constants/teams/ids'
import {getTeamMeta} from '@/constants/teams/selectors'
import {useSelector} from '@/util/container'

/** The title of a modal about a team, below that team's name. */
export const ModalTitle = ({teamID, title}: {teamID: TeamID; title: string}) => {
  const teamname = useSelector(state => getTeamMeta(state, teamID).teamname)
  return (
    <Box2 alignItems="center" direction="vertical">
      {!!teamname && (
        <Text ellipsizeMode="middle" lineClamp={1} type="BodyTiny">
          {teamname}
        </Text>
      )}
      <Text heading type="BodyBig">
        {title}
      </Text>
    </Box2>
  )
}
