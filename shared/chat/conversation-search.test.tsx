/*
 * Runs the search against a test service whose failures and delays are set by rule. Timers are
 * faked: a search first waits out the 200 ms of the debounce, then once more for the answer.
 */
import {fireEvent, screen} from '@testing-library/react-native'
import {wait} from '@/app/testing'
import {renderInClient} from '@/common-adapters/testing'
import {localAddBotConvSearchRpcPromise} from '@/constants/protocol/chat1'
import {ConversationSearch} from './conversation-search'

const method = 'chat.1.local.addBotConvSearch'

const start = async () => {
  jest.useFakeTimers()
  const onSelect = jest.fn()
  const {service} = await renderInClient(
    <ConversationSearch find={term => localAddBotConvSearchRpcPromise({term})} onSelect={onSelect} />
  )
  await wait()
  return {onSelect, service}
}

const search = async (term: string) => {
  fireEvent.changeText(screen.getByLabelText('Search chats and teams...'), term)
  await wait(200)
  await wait()
}

test('the newest search counts, also after one that has failed', async () => {
  const {service} = await start()
  service.rules.fail(method, 'scgeneric', 'Not now.', 1)
  await search('book')
  expect(screen.getByRole('alert')).toBeOnTheScreen()
  service.rules.delays.set(method, 2000)
  await search('coast')
  // The delay is lifted before the next search, so "lantern" is answered while "coast" is still
  // held back. The wait of 2000 ms below lets the late answer arrive, and it must not replace the
  // newer one.
  service.rules.delays.delete(method)
  await search('lantern')
  await wait(2000)
  expect(screen.queryByRole('alert')).toBeNull()
  expect(screen.getByText('lantern')).toBeOnTheScreen()
  expect(screen.queryByText('coastwalkers')).toBeNull()
})

test('results take a tap once they have settled, and at once if the next search finds the same', async () => {
  const {onSelect} = await start()
  await search('lanter')
  fireEvent.press(screen.getByText('lantern'))
  expect(onSelect).not.toHaveBeenCalled()
  await wait(300)
  // The same row comes back under the same key, so no new pause begins and the tap counts without
  // a wait.
  await search('lantern')
  fireEvent.press(screen.getByText('lantern'))
  expect(onSelect).toHaveBeenCalled()
})
