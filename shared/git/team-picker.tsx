import {Avatar, Box2, Dropdown, Text} from '@/common-adapters'
import {createLaunchNewTeamWizardOrModal} from '@/constants/actions/teams'
import {getSortedTeamnames} from '@/constants/teams/selectors'
import {useTeamsSubscribe} from '@/teams/use-subscriptions'
import {useDispatch, useSelector} from '@/util/container'

const Team = ({teamname}: {teamname: string}) => (
  <Box2 direction="horizontal" gap="tiny">
    <Avatar isTeam size={16} teamname={teamname} />
    <Text lineClamp={1} type="BodyBig">
      {teamname}
    </Text>
  </Box2>
)

interface Props {
  onSelect: (teamname: string) => void
  selected: string
}

/** One of the user's teams. The last choice leads to making a new one. */
export const TeamPicker = ({onSelect, selected}: Props) => {
  const dispatch = useDispatch()
  const teamnames = useSelector(getSortedTeamnames)
  useTeamsSubscribe()
  const pick = (index: number) => {
    const teamname = teamnames[index]
    if (teamname) return onSelect(teamname)
    dispatch(createLaunchNewTeamWizardOrModal())
  }
  return (
    <Dropdown
      items={[
        ...teamnames.map(teamname => <Team key={teamname} teamname={teamname} />),
        <Text key="---NewTeam---" type="BodyBig">
          New team...
        </Text>,
      ]}
      selected={selected ? <Team teamname={selected} /> : <Text type="BodyBig">Pick a team</Text>}
      onChangedIdx={pick}
    />
  )
}
