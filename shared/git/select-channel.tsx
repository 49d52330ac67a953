import {useState} from 'react'
import {Box2, LoadFailed, ProgressIndicator, RadioButton} from '@/common-adapters'
import {createSetTeamRepoSettings} from '@/constants/actions/git'
import {getIdToGit} from '@/constants/git'
import type {ScreenProps} from '@/constants/routes/route-table'
import {noTeamID} from '@/constants/teams/ids'
import {getTeamID} from '@/constants/teams/selectors'
import {globalMargins} from '@/styles'
import {useAllChannelMetas} from '@/teams/use-channels'
import {useTeamsSubscribe} from '@/teams/use-subscriptions'
import {useSelector} from '@/util/container'
import {RepoDialog, useRepoDialog} from './dialog'

/** Where the pushes to a team's repository are announced. */
export const SelectChannel = ({route}: ScreenProps<'gitSelectChannel'>) => {
  const {repoID, selected} = route.params
  const [channelName, setChannelName] = useState(selected)
  const teamname = useSelector(
    state => [...getIdToGit(state).values()].find(repo => repo.teamname && repo.repoID === repoID)?.teamname
  )
  // It may have been opened before the user's teams were there.
  useTeamsSubscribe()
  const teamID = useSelector(state =>
    route.params.teamID === noTeamID && teamname ? getTeamID(state, teamname) : route.params.teamID
  )
  const {channelMetas, error, loadingChannels, reloadChannels} = useAllChannelMetas(
    teamID,
    teamID === noTeamID
  )
  const dialog = useRepoDialog(
    !!teamname && createSetTeamRepoSettings({channelName, chatDisabled: false, repoID, teamname})
  )
  return (
    <RepoDialog {...dialog} button={{label: 'Submit'}} title="Select a channel">
      {loadingChannels && <ProgressIndicator />}
      {error && <LoadFailed error={error} what="the channels" onRetry={reloadChannels} />}
      <Box2 direction="vertical" role="radiogroup">
        {[...channelMetas.values()].map(({channelname}) => (
          <RadioButton
            key={channelname}
            label={channelname}
            style={{paddingVertical: globalMargins.xsmall}}
            selected={channelname === channelName}
            onSelect={() => setChannelName(channelname)}
          />
        ))}
      </Box2>
    </RepoDialog>
  )
}
