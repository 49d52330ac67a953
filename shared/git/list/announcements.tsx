import {Checkbox, SaveError, Text} from '@/common-adapters'
import {createLoadGit, createSetTeamRepoSettings} from '@/constants/actions/git'
import {channelNameToString, defaultChannel, type GitInfo} from '@/constants/git'
import {getTeamID} from '@/constants/teams/selectors'
import {useSelector} from '@/util/container'
import {useLoadAction} from '@/util/use-load-action'
import {useNavigate} from '@/util/use-navigate'
import {useSetting} from '@/util/use-setting'

interface Props {
  repo: GitInfo
  teamname: string
}

/** Whether, and where, a team's chat hears of pushes. */
export const Announcements = ({repo, teamname}: Props) => {
  const {canDelete, channelName, chatDisabled} = repo
  const channel = channelNameToString(channelName)
  // With another channel, what was refused for the last one no longer counts.
  if (canDelete) return <Switch key={channel} channel={channel} repo={repo} teamname={teamname} />
  return (
    <Text type="BodySmall">
      {chatDisabled ? 'Pushes are not announced' : `Pushes are announced in ${teamname}${channel}`}
    </Text>
  )
}

const Switch = ({channel, repo, teamname}: Props & {channel: string}) => {
  const {open} = useNavigate()
  const teamID = useSelector(state => getTeamID(state, teamname))
  const {channelName, chatDisabled, repoID} = repo
  const {error, set, value} = useSetting(
    !chatDisabled,
    isOn => createSetTeamRepoSettings({channelName, chatDisabled: !isOn, repoID, teamname}),
    useLoadAction(createLoadGit(), '', {onlyOnRequest: true})
  )
  const pickChannel = () =>
    open({props: {repoID, selected: channelName ?? defaultChannel, teamID}, selected: 'gitSelectChannel'})
  return (
    <>
      <Checkbox
        checked={value}
        labelComponent={
          <Text type="BodySmall">
            {'Announce pushes in '}
            {/* Also while they are off: a channel that is gone could never be turned on again. */}
            <Text type="BodySmallPrimaryLink" onClick={pickChannel}>
              {channel}
            </Text>
          </Text>
        }
        onCheck={set}
      />
      <SaveError error={error} />
    </>
  )
}
