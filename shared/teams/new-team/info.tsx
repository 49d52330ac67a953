import {useState} from 'react'
import {LayoutAnimation} from 'react-native'
import {CancelLink, LabeledInput, NewInput, Switch, Text} from '@/common-adapters'
import {createClearModals} from '@/constants/actions/route-tree'
import {createSetTeamWizardNameDescription} from '@/constants/actions/teams'
import {newTeamWizardTeamID} from '@/constants/teams/ids'
import {toTeamnamePart} from '@/constants/teams/names'
import {getTeamNameFromID} from '@/constants/teams/selectors'
import {useDispatch, useSelector} from '@/util/container'
import {DescriptionInput} from '../common/description-input'
import {RoleDropdown} from '../common/role-dropdown'
import {Step} from '../common/step'
import {useKeptAnswers} from './use-kept-answers'
import {useNameTaken} from './use-name-taken'

const disabledRoles = {admin: "Users can't join open teams as admins", owner: null}

export const NewTeamInfo = () => {
  const dispatch = useDispatch()
  const wizard = useSelector(({teams}) => teams.newTeamWizard)
  const {parentTeamID} = wizard
  const parent = useSelector(state => parentTeamID && getTeamNameFromID(state, parentTeamID))
  const [name, setName] = useState(wizard.name.split('.').at(-1) ?? '')
  const [description, setDescription] = useState(wizard.description)
  const [openTeam, setOpenTeam] = useState(wizard.open)
  const [openTeamJoinRole, setJoinRole] = useState(wizard.openTeamJoinRole)
  const [addYourself, setAddYourself] = useState(wizard.addYourself)
  const [showcase, setShowcase] = useState(wizard.profileShowcase)
  const prefix = parent ? `${parent}.` : ''
  const teamname = prefix + name
  // Without its parent's name a subteam would become a team of its own, for good.
  const isComplete = parentTeamID ? !!parent && name.length >= 2 : name.length >= 3
  const taken = useNameTaken(isComplete ? teamname : '')
  const profileShowcase = showcase && addYourself
  useKeptAnswers({
    addYourself,
    description,
    name: name && teamname,
    open: openTeam,
    openTeamJoinRole,
    profileShowcase,
  })
  const next = () =>
    dispatch(
      createSetTeamWizardNameDescription({
        addYourself,
        description,
        openTeam,
        openTeamJoinRole,
        profileShowcase,
        teamname,
      })
    )
  const toggleOpen = () => {
    LayoutAnimation.easeInEaseOut()
    setOpenTeam(!openTeam)
  }
  const field = {
    autoCapitalize: 'none',
    autoFocus: true,
    error: !!taken,
    maxLength: 16,
    onChangeText: (text: string) => setName(toTeamnamePart(text)),
    value: name,
  } as const
  const hint = parentTeamID
    ? 'Subteam names can be changed anytime.'
    : "Choose wisely. Team names are unique and can't be changed in the future."
  const featuring = (
    <Switch
      align="left"
      disabled={!addYourself}
      label="Feature team on your profile"
      labelSubtitle="Your profile will mention this team. Team description and number of members will be public."
      on={profileShowcase}
      onClick={() => setShowcase(!showcase)}
    />
  )
  return (
    <Step
      button={{disabled: !isComplete || !!taken, label: 'Continue', onClick: next}}
      left={parentTeamID ? <CancelLink onClick={() => dispatch(createClearModals())} /> : undefined}
      teamID={parentTeamID ?? newTeamWizardTeamID}
      title={parentTeamID ? 'Create a subteam' : 'Enter team info'}
    >
      {parentTeamID ? (
        <NewInput {...field} placeholder="subteam" prefix={prefix} />
      ) : (
        <LabeledInput {...field} placeholder="Team name" />
      )}
      <Text type={taken ? 'BodySmallError' : 'BodySmall'}>{taken || hint}</Text>
      {/* It may be on from the start, so the keyboard must not hide it. */}
      {!parentTeamID && featuring}
      <DescriptionInput
        hoverPlaceholder={parentTeamID ? 'What is this subteam about?' : 'What is your team about?'}
        value={description}
        onChangeText={setDescription}
      />
      <Switch
        align="left"
        label="Make it an open team"
        labelSubtitle="Anyone can join without admin approval."
        on={openTeam}
        onClick={toggleOpen}
      />
      {openTeam && (
        <RoleDropdown
          plural
          chosen={openTeamJoinRole}
          disabledRoles={disabledRoles}
          label="People will join as"
          onChange={setJoinRole}
        />
      )}
      {!!parentTeamID && (
        <>
          <Switch
            align="left"
            label="Add yourself to the team"
            on={addYourself}
            onClick={() => setAddYourself(!addYourself)}
          />
          {featuring}
        </>
      )}
    </Step>
  )
}
