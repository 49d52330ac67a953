import type {ReactNode} from 'react'
import {initialWindowMetrics, SafeAreaProvider} from 'react-native-safe-area-context'
import {Provider} from 'react-redux'
import {PortalProvider} from '@/common-adapters/popups/portal'
import {PhoneProviders} from './phone-providers'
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
  <PhoneProviders>
    <Provider store={ensureStore()}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <RootEventBridge>
          <PortalProvider>{children}</PortalProvider>
        </RootEventBridge>
      </SafeAreaProvider>
    </Provider>
  </PhoneProviders>
)
