import {useState} from 'react'
import {Box2, Checkbox, Icon, LabeledInput, Text} from '@/common-adapters'
import {createCreatePersonalRepo, createCreateTeamRepo} from '@/constants/actions/git'
import type {ScreenProps} from '@/constants/routes/route-table'
import {RepoDialog, useRepoDialog} from './dialog'
import {TeamPicker} from './team-picker'

export const NewRepo = ({route}: ScreenProps<'gitNewRepo'>) => {
  const {isTeam} = route.params
  const [name, setName] = useState('')
  const [notifyTeam, setNotifyTeam] = useState(true)
  const [teamname, setTeamname] = useState('')
  const dialog = useRepoDialog(
    !!name &&
      (isTeam
        ? !!teamname && createCreateTeamRepo({name, notifyTeam, teamname})
        : createCreatePersonalRepo({name}))
  )
  return (
    <RepoDialog {...dialog} button={{label: 'Create'}}>
      <Box2 alignItems="center" direction="vertical" gap="small">
        <Text center type="Header">
          {`New ${isTeam ? 'team' : 'personal'} git repository`}
        </Text>
        <Icon type={isTeam ? 'icon-repo-team-add-48' : 'icon-repo-personal-add-48'} />
        <Text center type="Body">
          {isTeam
            ? 'Your repository will be end-to-end encrypted and accessible by all members in the team.'
            : 'Your repository will be encrypted and only accessible by you.'}
        </Text>
      </Box2>
      {isTeam && <TeamPicker selected={teamname} onSelect={setTeamname} />}
      <LabeledInput
        autoFocus
        disabled={dialog.waiting}
        placeholder="Name your repository"
        value={name}
        onChangeText={setName}
        onEnterKeyDown={dialog.confirm}
      />
      {isTeam && <Checkbox checked={notifyTeam} label="Notify the team" onCheck={setNotifyTeam} />}
    </RepoDialog>
  )
}
