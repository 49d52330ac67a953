import {useFonts} from 'expo-font'
import type {ReactNode} from 'react'
import {GestureHandlerRootView} from 'react-native-gesture-handler'
import {KeyboardProvider} from 'react-native-keyboard-controller'
import {initialWindowMetrics, SafeAreaProvider} from 'react-native-safe-area-context'
import {Provider} from 'react-redux'
import {Box} from '@/common-adapters'
import {PortalProvider} from '@/common-adapters/portal'
import {globalStyles, styleSheetCreate} from '@/styles'
import {fonts} from '@/styles/fonts'
import {RootEventBridge} from './root-event-bridge'
import {start} from './start'

let store: ReturnType<typeof start> | undefined

/** The system may run the client's code without ever showing it, so the first frame starts the rest. */
const ensureStore = () => {
  store ??= start()
  return store
}

/** What every screen may rely on around it. */
export const Root = ({children}: {children: ReactNode}) => (
  <GestureHandlerRootView style={globalStyles.flexOne}>
    <Provider store={ensureStore()}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <KeyboardProvider>
          <RootEventBridge>
            <PortalProvider>
              <Page>{children}</Page>
            </PortalProvider>
          </RootEventBridge>
        </KeyboardProvider>
      </SafeAreaProvider>
    </Provider>
  </GestureHandlerRootView>
)

/** Text would change its size when its font arrives, so nothing is drawn before. */
const Page = ({children}: {children: ReactNode}) => {
  const styles = useStyles()
  const [areThere, problem] = useFonts(fonts)
  return <Box style={styles.page}>{(areThere || problem) && children}</Box>
}

const useStyles = styleSheetCreate(colors => ({page: {backgroundColor: colors.white, flex: 1}}))
