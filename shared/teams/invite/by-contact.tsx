/*
 * Lists the user's contacts with a button on each that sends an invitation to the team or takes
 * back a pending one. Which of the two happens depends on a map from address to invite ID, rebuilt
 * from the team's details on each render. The button therefore changes once the details do, not at
 * the moment of the tap. The chosen role applies to invitations sent afterwards.
 */
import {useState} from 'react'
import {Button, List, type ListRow, SearchFilter} from '@/common-adapters'
import {
  createInviteToTeamByEmail,
  createInviteToTeamByPhone,
  createRemovePendingInvite,
} from '@/constants/actions/teams'
import type {ScreenProps} from '@/constants/routes/route-table'
import {getE164} from '@/constants/settings/contacts'
import type {InviteInfo} from '@/constants/teams/invites'
import {getTeamLoadingInvites, getTeamMeta} from '@/constants/teams/selectors'
import {useDispatch, useSelector} from '@/util/container'
import {useCall} from '@/util/use-call'
import {matches} from '@/util/words'
import {ContactRow} from '../add-members/contact-row'
import {type ContactEntry, useContacts} from '../add-members/use-contacts'
import {RoleDropdown} from '../common/role-dropdown'
import {Row} from '../common/row'
import {Step} from '../common/step'
import type {Role} from '../role-picker/abilities'
import {useTeamDetails} from '../use-team-details'
import {noOwnersByEmail, useInviteError} from './use-invite-error'

/** An invitation by text message has the number in its name, in parentheses. */
const addressOf = ({email, name}: InviteInfo, region: string) =>
  email || getE164(/\((.*)\)/.exec(name)?.[1]?.replace(/[^\d+]/g, '') ?? '', region)

export const TeamInviteByContact = ({route}: ScreenProps<'teamInviteByContact'>) => {
  const {teamID} = route.params
  const dispatch = useDispatch()
  const {details} = useTeamDetails(teamID)
  const {teamname} = useSelector(state => getTeamMeta(state, teamID))
  const sending = useSelector(state => getTeamLoadingInvites(state, teamname))
  const {contacts, errorMessage, region} = useContacts()
  const {clear, message} = useInviteError()
  const [role, setRole] = useState<Role>('writer')
  const [search, setSearch] = useState('')
  const cancelling = useCall((inviteID: string) => createRemovePendingInvite({inviteID, teamID}))
  // Keys must have the same form as a contact's value or the lookup misses. An invite named "Mum
  // (+1 555-0100)" without an email is cut to "+15550100" and then normalized with the user's
  // region. If two invites share an address, the later one is kept.
  const inviteIDs = new Map(
    [...(details?.invites ?? [])].map(invite => [addressOf(invite, region), invite.id])
  )
  // Clears the previous failure first, so that a message on screen belongs to the latest attempt.
  const toggle = ({name, type, value, valueFormatted = value}: ContactEntry) => {
    clear()
    const inviteID = inviteIDs.get(value)
    // The loading key is the contact's value, the same key the button uses to look up whether its
    // own invitation is being sent.
    const invite = {loadingKey: value, role, teamID, teamname}
    // An existing invite is cancelled whatever role is selected now; changing a role takes a
    // cancellation and a new invitation.
    if (inviteID) cancelling.submit(inviteID)
    else if (type === 'email') dispatch(createInviteToTeamByEmail({...invite, invitees: value}))
    else dispatch(createInviteToTeamByPhone({...invite, fullName: name, phoneNumber: valueFormatted}))
  }
  const renderItem = ({item: contact}: ListRow<ContactEntry>) => {
    // Also switches off the waiting state, so a contact that is already invited doesn't show a
    // spinner for sending.
    const isInvited = inviteIDs.has(contact.value)
    return (
      <ContactRow
        after={
          <Button
            small
            label={isInvited ? 'Invited!' : 'Invite'}
            mode={isInvited ? 'Secondary' : 'Primary'}
            style={{width: 100}}
            type="Success"
            waiting={!isInvited && sending.get(contact.value)}
            onClick={() => toggle(contact)}
          />
        }
        contact={contact}
      />
    )
  }
  // A phone number can be found in either spelling, raw or formatted, as well as by the contact's
  // name.
  const shown = contacts.filter(({name, value, valueFormatted = ''}) =>
    matches(search, name, value, valueFormatted)
  )
  // Just one error is shown: trouble with loading contacts comes first, then a failed invitation,
  // then a failed cancellation.
  return (
    <Step isList error={errorMessage || message || cancelling.error} teamID={teamID} title="Invite contacts">
      {contacts.length > 0 && (
        <>
          <SearchFilter focusOnMount placeholderText="Search" onChange={setSearch} />
          <Row>
            <RoleDropdown
              plural
              chosen={role}
              disabledRoles={noOwnersByEmail}
              label={`Users will be invited to ${teamname} as`}
              onChange={setRole}
            />
          </Row>
          <List items={shown} keyProperty="id" renderItem={renderItem} />
        </>
      )}
    </Step>
  )
}
