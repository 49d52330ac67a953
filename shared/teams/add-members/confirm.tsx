import {StackActions} from '@react-navigation/native'
import {shallowEqual} from 'react-redux'
import {BackArrow, Box2, Button, CancelLink, ErrorLine, LabeledInput, Text, useMenu} from '@/common-adapters'
import {
  createAddMembersWizardRemoveMember,
  createCancelAddMembersWizard,
  createFinishAddMembersWizard,
  createFinishNewTeamWizard,
  createSetAddMembersWizardNote,
  createSetAddMembersWizardRole,
} from '@/constants/actions/teams'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import type {ScreenProps} from '@/constants/routes/route-table'
import {getRole} from '@/constants/teams/permissions'
import {getDisabledReasonsForRolePicker} from '@/constants/teams/role-picker'
import {isBigTeam} from '@/constants/teams/selectors'
import {takesNote} from '@/constants/teams/wizards'
import {globalMargins, globalStyles} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {useCall} from '@/util/use-call'
import {useNavigate} from '@/util/use-navigate'
import {RoleDropdown} from '../common/role-dropdown'
import {makeSingleRow, Sections} from '../common/sections'
import {Step} from '../common/step'
import {AlreadyInTeam, useAddingMembers} from './adding-members'
import {DefaultChannels} from './default-channels'
import {useAddMembersWizard, useSources} from './use-wizard'

const onlyUsersLead = {
  admin: 'Some invitees cannot be added as admins. Only Zarnith users can be added as admins.',
  owner: null,
}

const AddMoreMembers = ({teamID}: OfTeam) => {
  const sources = useSources(teamID)
  const {popup, toggleShowingPopup} = useMenu(() => ({
    items: [
      {onClick: sources.search, title: 'From Zarnith'},
      {onClick: sources.contacts, title: 'From contacts'},
      {onClick: sources.email, title: 'By email address'},
      {onClick: sources.phone, title: 'By phone number'},
    ],
  }))
  return (
    <>
      <Button small label="Add people" mode="Secondary" onClick={toggleShowingPopup} />
      {popup}
    </>
  )
}

export const AddMembersConfirm = ({navigation}: ScreenProps<'teamAddToTeamConfirm'>) => {
  const dispatch = useDispatch()
  const {close} = useNavigate()
  const {
    addingMembers,
    creationError,
    isCreating,
    isNewTeam,
    malformed = [],
    membersAlreadyInTeam,
    note,
    role,
    teamID,
  } = useAddMembersWizard()
  const disabledRoles = useSelector(state => getDisabledReasonsForRolePicker(state, teamID), shallowEqual)
  const hasChannels = useSelector(state => isBigTeam(state, teamID) && getRole(state, teamID) !== 'none')
  const setNote = (text: string) => dispatch(createSetAddMembersWizardNote({note: text}))
  const {error, submit, waiting} = useCall(() => createFinishAddMembersWizard())
  const count = addingMembers.length
  const howMany = `${count} ${count === 1 ? 'person' : 'people'}`
  const userCount = addingMembers.filter(({assertion}) => !assertion.includes('@')).length
  const offersNote = takesNote({addingMembers, note, teamID})
  // A subteam's first members are picked without it.
  const backToSources = () =>
    navigation.getState().routes.some(({name}) => name === 'teamAddToTeamFromWhere')
      ? navigation.dispatch(StackActions.popTo('teamAddToTeamFromWhere'))
      : close()
  const remove = (assertion: string) => {
    dispatch(createAddMembersWizardRemoveMember({assertion}))
    if (count === 1) backToSources()
  }
  const people = useAddingMembers(addingMembers, remove)
  const isBusy = waiting || isCreating
  const leave = isNewTeam ? (
    <BackArrow onClick={backToSources} />
  ) : (
    <CancelLink isOverdue={isBusy} onClick={() => dispatch(createCancelAddMembersWizard())} />
  )
  const form = (
    <Box2 fullWidth direction="vertical" gap="xsmall" style={{padding: globalMargins.small}}>
      <Box2
        fullWidth
        direction="horizontal"
        gap="tiny"
        style={[globalStyles.flexWrap, {justifyContent: 'space-between'}]}
      >
        <AddMoreMembers teamID={teamID} />
        <RoleDropdown
          chosen={role}
          disabledRoles={userCount < count ? onlyUsersLead : disabledRoles}
          label="Invite as: "
          plural={count !== 1}
          onChange={chosen => dispatch(createSetAddMembersWizardRole({role: chosen}))}
        />
      </Box2>
      {hasChannels && userCount > 0 && <DefaultChannels onlyUsers={userCount === count} />}
      {offersNote && <Text type="BodySmallSemibold">Custom note</Text>}
      {offersNote &&
        (note === undefined ? (
          <Text type="BodySmallPrimaryLink" onClick={() => setNote('')}>
            Include a note in your email
          </Text>
        ) : (
          <LabeledInput
            autoFocus={!note}
            multiline
            hoverPlaceholder="Ex: Hey folks, here is my team on Zarnith. Can't wait to chat securely!"
            maxLength={250}
            placeholder="Include a note in your email"
            rowsMax={8}
            rowsMin={3}
            value={note}
            onChangeText={setNote}
          />
        ))}
      {membersAlreadyInTeam.length > 0 && <AlreadyInTeam assertions={membersAlreadyInTeam} />}
      <ErrorLine error={malformed.length > 0 && `Not valid as an email address: ${malformed.join(', ')}`} />
    </Box2>
  )
  return (
    <Step
      isList
      button={{
        disabled: count === 0,
        label: `Invite ${howMany} & finish`,
        onClick: () => (isNewTeam ? dispatch(createFinishNewTeamWizard()) : submit()),
        waiting: isBusy,
      }}
      error={error ?? creationError}
      isLocked={isBusy}
      left={leave}
      teamID={teamID}
      title={`Inviting ${howMany}`}
    >
      <Sections sections={[...people, makeSingleRow('form', form)]} />
    </Step>
  )
}
AddMembersConfirm.navigationOptions = {gestureEnabled: false}
