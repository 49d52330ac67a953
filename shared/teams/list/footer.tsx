import {Box2, Icon, LoadFailed, ProgressIndicator, Text} from '@/common-adapters'
import {createGetTeams} from '@/constants/actions/teams'
import {teamsLoadedWaitingKey} from '@/constants/teams/waiting-keys'
import {globalMargins} from '@/styles'
import {useAnyErrors, useAnyWaiting, useDispatch} from '@/util/container'

export const TeamsFooter = ({empty}: {empty: boolean}) => {
  const isLoading = useAnyWaiting(teamsLoadedWaitingKey)
  const error = useAnyErrors(teamsLoadedWaitingKey)
  const dispatch = useDispatch()
  if (error && !isLoading)
    return (
      <LoadFailed
        error={error}
        what="your teams"
        onRetry={() => dispatch(createGetTeams({forceReload: true}))}
      />
    )
  return (
    <Box2 alignItems="center" direction="vertical" gap="small" style={{padding: globalMargins.medium}}>
      {isLoading ? (
        <ProgressIndicator type="Large" />
      ) : (
        <>
          {empty && <Icon type="icon-dark-empty-lone-wolf-116-96" />}
          {empty && <Text type="BodySmall">You are not a part of any team, lone wolf.</Text>}
          <Text center type="BodySmall">
            Zarnith team chats are encrypted – unlike Slack – and work for any size group, from casual friends
            to large communities.
          </Text>
        </>
      )}
    </Box2>
  )
}
