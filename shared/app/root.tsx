import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {GestureHandlerRootView} from 'react-native-gesture-handler'
import {initialWindowMetrics, SafeAreaProvider} from 'react-native-safe-area-context'
import {Provider} from 'react-redux'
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
  <GestureHandlerRootView style={styles.root}>
    <Provider store={ensureStore()}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <RootEventBridge>{children}</RootEventBridge>
      </SafeAreaProvider>
    </Provider>
  </GestureHandlerRootView>
)

const styles = StyleSheet.create({root: {flex: 1}})
