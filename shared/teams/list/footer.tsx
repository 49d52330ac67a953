/*
 * Closes the team list with its load state: an error with a retry, a spinner, or a short text
 * about team chats. The lone-wolf picture and line join that text only when the caller says the
 * list is empty.
 */
import {Box2, Icon, LoadFailed, ProgressIndicator, Text} from '@/common-adapters'
import {teamsLoadedWaitingKey} from '@/constants/teams/waiting-keys'
import {globalMargins} from '@/styles'
import {useAnyWaiting} from '@/util/container'
import {useTeamListLoad} from '../use-team-list-load'

export const TeamsFooter = ({empty}: {empty: boolean}) => {
  const isLoading = useAnyWaiting(teamsLoadedWaitingKey)
  const {error, reload} = useTeamListLoad()
  // A running load wins over an old error, so pressing retry swaps the failure for the spinner at
  // once.
  if (error && !isLoading) return <LoadFailed error={error} what="your teams" onRetry={reload} />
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
