import {StyleSheet} from 'react-native'
import {Box2, Text} from '@/common-adapters'
import {AlertHost} from '@/common-adapters/alert-host'
import {PopupRoot} from '@/common-adapters/portal'
import type {ConfigState} from '@/constants/config'
import {styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'
import {RuntimeStats} from './runtime-stats'

const describe = (config: ConfigState) => {
  const problem = config.daemonError?.message ?? config.daemonHandshakeFailedReason
  if (problem) return `Can't reach the Zarnith service: ${problem}`
  if (config.daemonHandshakeState !== 'done') return 'Waiting for the Zarnith service…'
  return config.loggedIn ? `Signed in as ${config.username}` : 'Nobody is signed in'
}

/** The whole window, each layer above the one before. */
export const Main = () => {
  const styles = useStyles()
  const hasStats = useSelector(({config}) => !!config.runtimeStats)
  const line = useSelector(({config}) => describe(config))
  return (
    <>
      <Box2 direction="vertical" centerChildren style={styles.screen}>
        <Text type="Body">{line}</Text>
      </Box2>
      <PopupRoot />
      {hasStats && <RuntimeStats />}
      <AlertHost />
    </>
  )
}

const useStyles = styleSheetCreate(colors => ({
  screen: {...StyleSheet.absoluteFill, backgroundColor: colors.white},
}))
