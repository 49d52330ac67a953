import {renderHook} from '@testing-library/react-native'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'
import {openChat, wait} from '@/actions/chat/testing'
import {keyToConversationID} from '@/constants/chat/ids'
import {getInboxRows, type InboxRowItem, isSmall} from './rows'
import {useUnboxing} from './use-unboxing'

beforeEach(() => {
  jest.useFakeTimers()
})

test('the conversations on view are read once the user has stopped scrolling, and again if that is refused', async () => {
  const {callsOf, service, store} = await openChat()
  const asked = () => callsOf('chat.1.local.requestInboxUnbox').slice(before)
  const before = callsOf('chat.1.local.requestInboxUnbox').length
  const rows = getInboxRows(store.getState())
  const small = rows.filter(isSmall)
  const wrapper = ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>
  const {rerender} = renderHook((visible: ReadonlyArray<InboxRowItem>) => useUnboxing(visible), {
    initialProps: small.slice(0, 4),
    wrapper,
  })
  await wait(999)
  rerender(rows.slice(3))
  await wait(999)
  expect(asked()).toEqual([])
  service.rules.fail('chat.1.local.requestInboxUnbox', 'sctimeout', 'Too slow', 1)
  await wait(1)
  const read = small.slice(3).map(({convID}) => keyToConversationID(convID))
  expect(asked()).toEqual([{convIDs: read}])
  await wait(60_000)
  expect(asked()).toEqual([{convIDs: read}, {convIDs: read}])
})
