import {Checkbox, Text} from '@/common-adapters'
import {createSetTeamRepoSettings} from '@/constants/actions/git'
import {channelNameToString, defaultChannel, type GitInfo} from '@/constants/git'
import {getTeamID} from '@/constants/teams/selectors'
import {useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'

/** Whether, and where, a team's chat hears of pushes. */
export const Announcements = ({repo, teamname}: {repo: GitInfo; teamname: string}) => {
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const teamID = useSelector(state => getTeamID(state, teamname))
  const {canDelete, channelName, chatDisabled, repoID} = repo
  const channel = channelNameToString(channelName)
  if (!canDelete)
    return (
      <Text type="BodySmall">
        {chatDisabled ? 'Pushes are not announced' : `Pushes are announced in ${teamname}${channel}`}
      </Text>
    )
  const pickChannel = () =>
    open({props: {repoID, selected: channelName ?? defaultChannel, teamID}, selected: 'gitSelectChannel'})
  return (
    <Checkbox
      checked={!chatDisabled}
      labelComponent={
        <Text type="BodySmall">
          {'Announce pushes in '}
          {chatDisabled ? (
            channel
          ) : (
            <Text type="BodySmallPrimaryLink" onClick={pickChannel}>
              {channel}
            </Text>
          )}
        </Text>
      }
      onCheck={on => dispatch(createSetTeamRepoSettings({channelName, chatDisabled: !on, repoID, teamname}))}
    />
  )
}
