import {Box2, LoadFailed, ProgressIndicator, Text} from '@/common-adapters'
import {globalMargins} from '@/styles'

interface Props {
  error?: Error
  reload: () => void
  /** As in "the channels". */
  what?: string
}

/** Stands in for what isn't there yet, and says so if it isn't coming. */
export const LoadingRow = ({error, reload, what = 'the team'}: Props) =>
  error ? (
    <LoadFailed error={error} what={what} onRetry={reload} />
  ) : (
    <Box2 centerChildren fullWidth direction="horizontal" gap="tiny" style={{padding: globalMargins.medium}}>
      <ProgressIndicator />
      <Text type="BodySmall">Loading...</Text>
    </Box2>
  )
