import {renderHook} from '@testing-library/react-native'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'
import {openTalk, wait} from '@/actions/chat/testing'
import {createLoadMessagesCentered, createMessageDelete} from '@/constants/actions/chat'
import {useCentering} from './use-centering'

test('a jump to a deleted message ends at the one before it', async () => {
  jest.useFakeTimers()
  const {chat, conversationIDKey, go, last, send, store} = await openTalk('bob')
  const before = last('text').ordinal
  await send('Never mind')
  const {id: messageID, ordinal} = last('text')
  await send('Here')
  await go(createMessageDelete({conversationIDKey, ordinal}))

  const position = {jumpTo: jest.fn(), willJump: jest.fn()}
  const wrapper = ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>
  renderHook(() => useCentering(conversationIDKey, position), {wrapper})
  await go(createLoadMessagesCentered({conversationIDKey, highlightMode: 'flash', messageID}))
  await wait(100)
  expect(position.jumpTo.mock.calls).toEqual([
    [chat().messageOrdinals.get(conversationIDKey)?.indexOf(before)],
  ])
})
