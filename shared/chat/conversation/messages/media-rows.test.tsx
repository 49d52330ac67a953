/*
 * Draws the rows of a test conversation from a real store and checks what a user can read and
 * press in them. Each test opens a talk, brings the store and the simulated service into the
 * wanted state, and only then draws. Timers are faked, so the delays set on the service cost no
 * real time.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import {Provider} from 'react-redux'
import {openTalk, wait} from '@/actions/chat/testing'
import {createAttachmentsUpload, createJumpToRecent} from '@/constants/actions/chat'
import {getMessageOrdinals} from '@/constants/chat'
import {getVisibleScreen} from '@/router-v2/navigation'
import {deviceFiles} from '../../../../service/device-files'
import {ConvoIDContext} from './contexts'
import {MessageRow} from './row'

beforeEach(() => jest.useFakeTimers())

/**
 * Reads the ordinals once, at the call: a message that is added later gets no row. That is why the
 * upload tests draw after `go`.
 */
const drawRows = ({conversationIDKey, store}: Awaited<ReturnType<typeof openTalk>>) =>
  render(
    <Provider store={store}>
      <ConvoIDContext value={conversationIDKey}>
        {getMessageOrdinals(store.getState(), conversationIDKey).map(ordinal => (
          <MessageRow key={ordinal} ordinal={ordinal} />
        ))}
      </ConvoIDContext>
    </Provider>
  )

test('what others have sent can be claimed, under a payment and under a text, but not the user’s own', async () => {
  drawRows(await openTalk('uma', 'yusuf'))
  // The count is what rules out a button under the user's own payment, since a third label would
  // break it. The two lines after it name the pair: one amount in a currency, one in XLM.
  expect(screen.getAllByLabelText(/^Claim/)).toHaveLength(2)
  screen.getByLabelText('Claim Lumens worth $2.00 USD')
  fireEvent.press(screen.getByLabelText('Claim 3 XLM'))
  await act(() => wait())
  expect(getVisibleScreen()?.name).toBe('walletOnboarding')
})

test('a file that is still going up is not asked for', async () => {
  const talk = await openTalk('bob')
  const {callsOf, conversationIDKey, go, service} = talk
  const path = '/zarnith/notes.txt'
  deviceFiles.set(path, {content: new Uint8Array(4), type: 'text/plain'})
  service.rules.delays.set('chat.1.remote.postRemote', 1000)
  await go(createAttachmentsUpload({conversationIDKey, paths: [{outboxID: null, path}], titles: []}))
  drawRows(talk)
  // Returns the running total of download calls, not those of one tap, hence 0 and then 1. Its
  // wait of 1000 equals the delay of the post, so the first tap falls into the upload and the
  // second comes after it.
  const downloadsAfterTap = async () => {
    fireEvent.press(screen.getByText(/notes\.txt/))
    await act(() => wait(1000))
    return callsOf('chat.1.local.DownloadFileAttachmentLocal').length
  }
  screen.getByText('Uploading')
  expect(await downloadsAfterTap()).toBe(0)
  expect(await downloadsAfterTap()).toBe(1)
})

test('a video that has no picture yet says that it goes up, also at the second try and after a reload', async () => {
  const talk = await openTalk('bob')
  const {conversationIDKey, go, service} = talk
  const path = '/zarnith/harbour.mp4'
  deviceFiles.set(path, {content: new Uint8Array(4), type: 'video/mp4'})
  service.rules.fail('chat.1.remote.postRemote', 'scgeneric', 'No power', 1)
  await go(createAttachmentsUpload({conversationIDKey, paths: [{outboxID: null, path}], titles: []}))
  drawRows(talk)
  expect(screen.queryByText('Uploading')).toBeNull()
  // Has to be set before Retry is pressed: the second post is then still under way for both
  // checks, the one right after the press and the one after the reload.
  service.rules.delays.set('chat.1.remote.postRemote', 1000)
  fireEvent.press(screen.getByText('Retry'))
  screen.getByText('Uploading')
  await go(createJumpToRecent({conversationIDKey}))
  screen.getByText('Uploading')
})
