/*
 * Checks the typing notice from a service notification through the store to the text on screen.
 * The component is rendered first, then the update is pushed, and the wait lets it arrive before
 * the text is looked up.
 */
import {render, screen} from '@testing-library/react-native'
import {Provider} from 'react-redux'
import {openTalk, wait} from '@/actions/chat/testing'
import {keyToConversationID} from '@/constants/chat/ids'
import {Typing} from './typing'

beforeEach(() => {
  jest.useFakeTimers()
})

// Up to three names are spelled out, and a fourth replaces them all.
test.each([
  [['bob'], 'bob is typing'],
  [['bob', 'carol'], 'bob and carol are typing'],
  [['bob', 'carol', 'dave'], 'bob, carol, and dave are typing'],
  [['bob', 'carol', 'dave', 'erin'], 'multiple people are typing'],
])('%j are writing', async (names, notice) => {
  const {conversationIDKey, service, store} = await openTalk('bob')
  render(
    <Provider store={store}>
      <Typing conversationIDKey={conversationIDKey} />
    </Provider>
  )
  const typers = names.map(username => ({username}))
  const typingUpdates = [{convID: keyToConversationID(conversationIDKey), typers}]
  service.world.push('chat.1.NotifyChat.chatTypingUpdate', {typingUpdates})
  await wait()
  expect(screen.getByText(notice)).toBeOnTheScreen()
})
