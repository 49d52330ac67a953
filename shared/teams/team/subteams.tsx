/*
 * Builds the list sections for a team's subteams. The team's details give the IDs of its subteams,
 * and the metas of all teams in the store give the names to sort by. A button for creating one
 * comes first if the user may manage subteams, and a note on their use comes last.
 */
import {InfoNote, Text} from '@/common-adapters'
import {createLaunchNewTeamWizardOrModal} from '@/constants/actions/teams'
import type {TeamID} from '@/constants/teams/ids'
import {getCanPerformByID} from '@/constants/teams/permissions'
import {getTeamDetails, sortTeamsByName} from '@/constants/teams/selectors'
import {globalMargins} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {ButtonRow} from '../common/button-row'
import {makeSection, makeSingleRow} from '../common/sections'
import {TeamRow} from '../team-row'
import {EmptyRow} from './empty-row'

const SubteamInfoRow = () => (
  <InfoNote containerStyle={{padding: globalMargins.medium}}>
    <Text center style={{maxWidth: 326}} type="BodySmall">
      Use subteams to create private groups within your team or to invite outside collaborators.
    </Text>
  </InfoNote>
)

export const useSubteamsSections = (teamID: TeamID) => {
  const dispatch = useDispatch()
  // Holds IDs only, and may hold more than can be shown: with three IDs here and metas for two of
  // them, two rows are drawn.
  const subteams = useSelector(state => getTeamDetails(state, teamID).subteams)
  const teamMeta = useSelector(({teams}) => teams.teamMeta)
  const {manageSubteams} = useSelector(state => getCanPerformByID(state, teamID))
  // Stands below all the hooks, which have to run in the same order at every render. The empty row
  // then takes the place of all the sections, the button and the note included.
  if (subteams.size === 0) return [makeSingleRow('no subteams', <EmptyRow teamID={teamID} type="subteams" />)]
  return [
    manageSubteams &&
      makeSingleRow(
        'add subteam',
        <ButtonRow
          label="Create subteam"
          onClick={() => dispatch(createLaunchNewTeamWizardOrModal({subteamOf: teamID}))}
        />
      ),
    makeSection({
      // Of one that the user has no part in, not even the name is known.
      data: sortTeamsByName(teamMeta).filter(({id}) => subteams.has(id)),
      key: 'subteams',
      keyOf: ({id}) => id,
      renderItem: ({index, item}) => <TeamRow firstItem={index === 0} teamID={item.id} />,
    }),
    makeSingleRow('about subteams', <SubteamInfoRow />),
  ]
}
