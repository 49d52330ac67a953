/*
 * Edits a team's description in the shared text editor: until the details arrive, `stored` is
 * undefined and the editor shows the loading row, which gets the load's state; after that, saving
 * sends the typed text with the team's ID.
 */
import {createEditTeamDescription} from '@/constants/actions/teams'
import type {ScreenProps} from '@/constants/routes/route-table'
import {LoadingRow} from '../common/loading-row'
import {ModalTitle} from '../common/modal-title'
import {useTeamDetails} from '../use-team-details'
import {TextEditor} from './text-editor'

export const EditTeamDescription = ({route}: ScreenProps<'teamEditTeamDescription'>) => {
  const {teamID} = route.params
  const team = useTeamDetails(teamID)
  return (
    <TextEditor
      label="Team description"
      maxLength={280}
      pending={<LoadingRow {...team} />}
      rowsMax={3}
      save={description => createEditTeamDescription({description, teamID})}
      stored={team.details?.description}
      title={<ModalTitle teamID={teamID} title="Edit team description" />}
    />
  )
}
