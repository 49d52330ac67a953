import {useWindowDimensions} from 'react-native'
import {Box, Box2, LoadFailed, ProgressIndicator, Text} from '@/common-adapters'
import {globalMargins} from '@/styles'
import {makeSingleRow} from './sections'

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

/** As high as the screen: a page that became short while it loads would jump back to its top. */
const LoadingScreen = (props: Props) => {
  const {height} = useWindowDimensions()
  return (
    <Box style={!props.error && {minHeight: height}}>
      <LoadingRow {...props} />
    </Box>
  )
}

/** In place of a list that isn't there yet. */
export const makeLoadingRow = (props: Props) => makeSingleRow('loading', <LoadingScreen {...props} />)
