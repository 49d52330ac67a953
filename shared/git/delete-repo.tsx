import {useState} from 'react'
import {Avatar, Box2, Checkbox, Icon, LabeledInput, Text} from '@/common-adapters'
import {createDeletePersonalRepo, createDeleteTeamRepo} from '@/constants/actions/git'
import {fullNameOf, type GitInfo, getIdToGit} from '@/constants/git'
import type {ScreenProps} from '@/constants/routes/route-table'
import {styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'
import {RepoDialog, useRepoDialog} from './dialog'

const Confirmation = ({repo}: {repo: GitInfo}) => {
  const styles = useStyles()
  const {name, teamname} = repo
  const [typed, setTyped] = useState('')
  const [notifyTeam, setNotifyTeam] = useState(true)
  const dialog = useRepoDialog(
    [name, fullNameOf(repo)].includes(typed) &&
      (teamname ? createDeleteTeamRepo({name, notifyTeam, teamname}) : createDeletePersonalRepo({name}))
  )
  return (
    <RepoDialog {...dialog} button={{label: 'Delete', type: 'Danger'}} title="Delete repo?">
      <Box2 alignItems="center" direction="vertical" gap="small">
        <Text center type="Header">
          {`Are you sure you want to delete this ${teamname ? 'team ' : ''}repository?`}
        </Text>
        <Icon type={teamname ? 'icon-repo-team-delete-48' : 'icon-repo-personal-delete-48'} />
        <Box2 direction="horizontal" gap="xtiny">
          {teamname && <Avatar isTeam size={16} teamname={teamname} />}
          <Text style={styles.struck} type="BodySemibold">
            {fullNameOf(repo)}
          </Text>
        </Box2>
        <Text center type="Body">
          {teamname
            ? 'This will permanently delete your remote files and history, and all members of the team will be notified.  This action cannot be undone.'
            : 'This will permanently delete your remote files and history. This action cannot be undone.'}
        </Text>
      </Box2>
      <Text type="BodySemibold">{'Enter the name of the repository to\u00a0confirm:'}</Text>
      <LabeledInput
        autoFocus
        placeholder="Name of the repository"
        value={typed}
        onChangeText={setTyped}
        onEnterKeyDown={dialog.confirm}
      />
      {teamname && <Checkbox checked={notifyTeam} label="Notify the team" onCheck={setNotifyTeam} />}
    </RepoDialog>
  )
}

export const DeleteRepo = ({route}: ScreenProps<'gitDeleteRepo'>) => {
  // Kept, since the list loses it while the dialog is still sliding away.
  const [repo] = useState(useSelector(state => getIdToGit(state).get(route.params.id)))
  return repo && <Confirmation repo={repo} />
}

const useStyles = styleSheetCreate(colors => ({
  struck: {color: colors.redDarkOrRed, flexShrink: 1, textDecorationLine: 'line-through'},
}))
