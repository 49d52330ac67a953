/*
 * Sends invitations to the email addresses typed into one text field, all with the same role. The
 * call can finish without throwing and still have failed for some addresses, so the outcome is
 * read from the store afterwards. That outcome decides whether the screen closes or stays open for
 * corrections.
 */
import {useState} from 'react'
import {useStore} from 'react-redux'
import {CancelLink, ErrorLine, LabeledInput} from '@/common-adapters'
import {createInviteToTeamByEmail} from '@/constants/actions/teams'
import type {ScreenProps} from '@/constants/routes/route-table'
import {getEmailInviteError, getTeamMeta} from '@/constants/teams/selectors'
import type {RootState} from '@/reducers'
import {useSelector} from '@/util/container'
import {useCall} from '@/util/use-call'
import {useNavigate} from '@/util/use-navigate'
import {RoleDropdown} from '../common/role-dropdown'
import {Step} from '../common/step'
import type {Role} from '../role-picker/abilities'
import {noOwnersByEmail, useInviteError} from './use-invite-error'

export const InviteByEmail = ({route}: ScreenProps<'teamInviteByEmail'>) => {
  const {teamID} = route.params
  // The callback below needs the state as it is after the call. A value selected during render
  // would be the one from before it.
  const store = useStore<RootState>()
  const {close} = useNavigate()
  const {teamname} = useSelector(state => getTeamMeta(state, teamID))
  const {message} = useInviteError()
  const [invitees, setInvitees] = useState('')
  const [role, setRole] = useState<Role>('reader')
  const {error, submit, waiting} = useCall(
    () => createInviteToTeamByEmail({invitees, role, teamID, teamname}),
    {
      // Malformed addresses replace the field's content, one per line, so the accepted ones aren't
      // sent again: if just "bob" was malformed, "bob" remains. With none malformed, a message
      // keeps the screen open with the text unchanged, and no message closes it.
      onSuccess: () => {
        const outcome = getEmailInviteError(store.getState())
        if (outcome.malformed.size > 0) setInvitees([...outcome.malformed].join('\n'))
        else if (!outcome.message) close()
      },
    }
  )
  return (
    <Step
      button={{label: 'Invite', onClick: () => submit(), waiting}}
      error={error}
      left={<CancelLink onClick={close} />}
      teamID={teamID}
      title="Invite by email"
    >
      <RoleDropdown
        chosen={role}
        disabledRoles={noOwnersByEmail}
        label={`Add these team members to ${teamname} as:`}
        onChange={setRole}
      />
      <LabeledInput
        autoFocus
        multiline
        autoCapitalize="none"
        error={!!message}
        placeholder="Enter multiple email addresses, separated by commas"
        rowsMax={8}
        rowsMin={3}
        value={invitees}
        onChangeText={setInvitees}
      />
      <ErrorLine error={message} />
    </Step>
  )
}
