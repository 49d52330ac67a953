/*
 * Asks before deleting a team, and shows one of three dialogs: a loading one until the team's
 * details are there, a refusal while it has subteams, and otherwise the question itself. The
 * details decide which, so a change in them can turn one into another while the dialog is open.
 * Only the last one submits the call, whose error and waiting state come back to it.
 */
import {Avatar, Box, ConfirmModal, Icon, Text} from '@/common-adapters'
import {createDeleteTeam} from '@/constants/actions/teams'
import type {ScreenProps} from '@/constants/routes/route-table'
import {useDialogCall} from '@/util/use-dialog-call'
import {useNavigate} from '@/util/use-navigate'
import {pluralize} from '@/util/words'
import {LoadingRow} from '../common/loading-row'
import {useTeamDetails} from '../use-team-details'
import {useKnownTeam} from './use-known-team'
import {useSubteamNames} from './use-subteam-names'

const consequences = [
  'Team chats will be lost',
  'Data in the team folder will be lost',
  'Team members will be notified',
]

export const DeleteTeam = ({route}: ScreenProps<'teamDeleteTeam'>) => {
  const {teamID} = route.params
  const {close} = useNavigate()
  const team = useTeamDetails(teamID)
  // Keeps the name in the header and texts after the team has left the list.
  const {teamname} = useKnownTeam(teamID)
  const subteamNames = useSubteamNames(teamID)
  // Without the team the user is led away from here.
  const {error, submit, waiting} = useDialogCall(
    () => createDeleteTeam({teamID}),
    () => {}
  )
  const header = (
    <Box>
      <Avatar isTeam size={64} teamname={teamname} />
      <Icon style={{bottom: -8, position: 'absolute', right: -8}} type="icon-team-delete-28" />
    </Box>
  )
  // No onConfirm here: nothing can be deleted before the subteams have been counted.
  if (!team.details)
    return (
      <ConfirmModal
        confirmText="Delete team"
        content={<LoadingRow {...team} />}
        header={header}
        onCancel={close}
      />
    )
  // The count comes from the details and the names from the user's list, so with 3 subteams of
  // which 2 are known it says 3 and names 2; with none known the colon goes too.
  const count = team.details.subteams.size
  if (count > 0)
    return (
      <ConfirmModal
        content={
          <Text center type="Body">
            Before you can delete <Text type="BodySemibold">{teamname}</Text>
            {`, delete its ${count} ${pluralize('subteam', count)}`}
            {subteamNames.length > 0 && ': '}
            <Text type="BodySemibold">{subteamNames.join(', ')}</Text>.
          </Text>
        }
        header={header}
        prompt={`You can't delete ${teamname} because it has subteams.`}
        onCancel={close}
      />
    )
  return (
    <ConfirmModal
      confirmText="Delete team"
      consequences={consequences}
      description="This cannot be undone. By deleting the team, you agree that:"
      error={error}
      header={header}
      prompt={`Delete ${teamname}?`}
      waiting={waiting}
      onCancel={close}
      onConfirm={() => submit()}
    />
  )
}
