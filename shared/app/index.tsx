import {registerRootComponent} from 'expo'
import {LogBox, StyleSheet} from 'react-native'
import {GestureHandlerRootView} from 'react-native-gesture-handler'
import {initialWindowMetrics, SafeAreaProvider} from 'react-native-safe-area-context'
import {enableFreeze} from 'react-native-screens'
import {Provider} from 'react-redux'
import {Main} from './main'
import {RootEventBridge} from './root-event-bridge'
import {start} from './start'

// Screens that are not on view don't redraw.
enableFreeze()
LogBox.ignoreAllLogs()

let store: ReturnType<typeof start> | undefined

/** The system may run the client's code without ever showing it, so the first frame starts the rest. */
const ensureStore = () => {
  store ??= start()
  return store
}

const Zarnith = () => (
  <GestureHandlerRootView style={styles.root}>
    <Provider store={ensureStore()}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <RootEventBridge>
          <Main />
        </RootEventBridge>
      </SafeAreaProvider>
    </Provider>
  </GestureHandlerRootView>
)

const styles = StyleSheet.create({root: {flex: 1}})

export const load = () => registerRootComponent(Zarnith)
