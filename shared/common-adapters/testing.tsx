import {render} from '@testing-library/react-native'
import type {ReactElement} from 'react'
import {Provider} from 'react-redux'
import {startClient, wait} from '@/app/testing'
import {PopupRoot, PortalProvider} from './portal'

/** Draws it in the running client, with popups above. It needs a fake clock. */
export const renderInClient = async (element: ReactElement) => {
  const client = startClient()
  await wait(2000)
  render(element, {
    wrapper: ({children}) => (
      <Provider store={client.store}>
        <PortalProvider>
          {children}
          <PopupRoot />
        </PortalProvider>
      </Provider>
    ),
  })
  return client
}
