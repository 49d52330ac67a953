/*
 * Creates an invite link with a chosen role and validity, then shows it on the same screen. The
 * URL in state switches between the two views: empty shows the form, anything else the result. The
 * new link's details come from the team's own list, matched by URL, so a loading row fills the gap
 * until the list contains it. Once the link is no longer valid, the user can return to the form.
 */
import {useState} from 'react'
import {Box2, InlineDropdown, Text, useMenu} from '@/common-adapters'
import {createClearModals} from '@/constants/actions/route-tree'
import {TeamRole, teamsTeamCreateTessilInvitelinkWithDurationRpcPromise} from '@/constants/protocol/zarnith1'
import type {ScreenProps} from '@/constants/routes/route-table'
import {getTeamMeta} from '@/constants/teams/selectors'
import {loadTeamWaitingKey} from '@/constants/teams/waiting-keys'
import {useAnyErrors, useDispatch, useSelector} from '@/util/container'
import {useCall} from '@/util/use-call'
import {LoadingRow} from '../common/loading-row'
import {RoleDropdown} from '../common/role-dropdown'
import {Step} from '../common/step'
import type {Role} from '../role-picker/abilities'
import {useTeamDetails} from '../use-team-details'
import {InviteItem} from './invite-item'

interface Validity {
  /**
   * Left out when the link is limited by its number of uses instead of by time.
   */
  expireAfter?: string
  /**
   * The one-use choice sets 1; the choices limited by time set -1.
   */
  maxUses: number
  title: string
}

/**
 * Has its own name because it is both an entry in the list and the initial selection.
 */
const oneYear: Validity = {expireAfter: '1 Y', maxUses: -1, title: 'Expires after one year'}
const validities: ReadonlyArray<Validity> = [
  {maxUses: 1, title: 'Expires after one use'},
  oneYear,
  {expireAfter: '10000 Y', maxUses: -1, title: 'Expires after 10,000 years'},
]
const disabledRoles = {admin: "You can't invite admins via invte link.", owner: null}
const title = 'Share an invite link'

export const GenerateLinkModal = ({route}: ScreenProps<'teamInviteLinksGenerate'>) => {
  const {teamID} = route.params
  const dispatch = useDispatch()
  const {details, reload} = useTeamDetails(teamID)
  // Comes from the waiting key of the team load, apart from the error of generating, and is shown
  // in the loading row while the link isn't listed.
  const loadError = useAnyErrors(loadTeamWaitingKey(teamID))
  const {teamname} = useSelector(state => getTeamMeta(state, teamID))
  const [validity, setValidity] = useState(oneYear)
  const {popup, toggleShowingPopup} = useMenu(() => ({
    items: validities.map(choice => ({onClick: () => setValidity(choice), title: choice.title})),
  }))
  const [role, setRole] = useState<Role>('reader')
  // Going back to the form resets just this, so the role and validity chosen before are still
  // selected.
  const [url, setUrl] = useState('')
  const {error, submit, waiting} = useCall(async () => {
    const {expireAfter, maxUses} = validity
    const params = {expireAfter, maxUses, role: TeamRole[role], teamname}
    // Set after the request resolves, so a failure leaves the form in place with its error.
    setUrl((await teamsTeamCreateTessilInvitelinkWithDurationRpcPromise(params, 'generateInviteLink')).url)
  })
  // Undefined while the details are missing or don't yet contain the new URL.
  const link = details?.inviteLinks.find(listed => listed.url === url)
  // Compared with false on purpose: a link that isn't listed yet gives undefined, which must not
  // count as spent.
  const isSpent = link?.isValid === false
  if (url)
    return (
      <Step
        button={{label: 'Close', onClick: () => dispatch(createClearModals()), type: 'Dim'}}
        picture={`icon-illustration-teams-invite-links-${isSpent ? 'green' : 'grey'}-460-96`}
        teamID={teamID}
        title={title}
      >
        <Text type="BodySmall">
          Here is your link. Share it cautiously as anyone who has it can join the team.
        </Text>
        {link ? (
          <InviteItem inviteLink={link} teamID={teamID} />
        ) : (
          <LoadingRow error={loadError} reload={reload} what="the link" />
        )}
        {isSpent && (
          <Text type="BodySmallPrimaryLink" onClick={() => setUrl('')}>
            Generate a new link
          </Text>
        )}
      </Step>
    )
  return (
    <Step
      button={{label: 'Generate invite link', onClick: () => submit(), waiting}}
      error={error}
      isLocked={waiting}
      picture="icon-illustration-teams-invite-links-blue-460-96"
      teamID={teamID}
      title={title}
    >
      <Text type="BodySmall">{`Invite people to ${teamname} by sharing a link:`}</Text>
      <Box2 fullWidth alignItems="center" direction="horizontal" gap="tiny">
        <Text type="BodySmall">Validity</Text>
        <InlineDropdown
          label={validity.title}
          textWrapperType="BodySmallSemibold"
          onPress={toggleShowingPopup}
        />
      </Box2>
      {popup}
      <RoleDropdown plural chosen={role} disabledRoles={disabledRoles} label="Invite as" onChange={setRole} />
    </Step>
  )
}
