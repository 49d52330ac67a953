import {fireEvent, screen} from '@testing-library/react-native'
import {wait} from '@/app/testing'
import {renderInClient} from '@/common-adapters/testing'
import {localAddBotConvSearchRpcPromise} from '@/constants/protocol/chat1'
import {ConversationSearch} from './conversation-search'

test('the newest search counts, also after one that has failed', async () => {
  jest.useFakeTimers()
  const {service} = await renderInClient(
    <ConversationSearch find={term => localAddBotConvSearchRpcPromise({term})} onSelect={jest.fn()} />
  )
  const method = 'chat.1.local.addBotConvSearch'
  const search = async (term: string) => {
    fireEvent.changeText(screen.getByLabelText('Search chats and teams...'), term)
    await wait(200)
    await wait()
  }
  await wait()
  service.rules.fail(method, 'scgeneric', 'Not now.', 1)
  await search('book')
  expect(screen.getByRole('alert')).toBeOnTheScreen()
  service.rules.delays.set(method, 2000)
  await search('coast')
  service.rules.delays.delete(method)
  await search('lantern')
  await wait(2000)
  expect(screen.queryByRole('alert')).toBeNull()
  expect(screen.getByText('lantern')).toBeOnTheScreen()
  expect(screen.queryByText('coastwalkers')).toBeNull()
})
