import {render} from '@testing-library/react-native'
import type {ReactElement, ReactNode} from 'react'
import {Provider} from 'react-redux'
import {openClient} from '@/app/testing'
import {PopupRoot, PortalProvider} from './popups/portal'

/** Gives popups the place above everything that they have in the app. */
export const WithPopups = ({children}: {children: ReactNode}) => (
  <PortalProvider>
    {children}
    <PopupRoot />
  </PortalProvider>
)

/** Draws it in the running client, with popups above. It needs a fake clock. */
export const renderInClient = async (element: ReactElement) => {
  const client = await openClient()
  render(element, {
    wrapper: ({children}) => (
      <Provider store={client.store}>
        <WithPopups>{children}</WithPopups>
      </Provider>
    ),
  })
  return client
}
