/*
 * Tests the screens around attachments, and sending to a chat, against a client with an open
 * conversation with bob. Each test calls start, which yields that client with two ways of drawing:
 * draw puts any element into the store's provider and a navigation container, and open builds on
 * it to give a screen its route. Time is faked, so delays, debounces and exploding messages pass
 * through pass, and the checks then look at the screen, the store or the calls that reached the
 * service.
 */
import {NavigationContainer, useNavigation} from '@react-navigation/native'
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import type {ReactNode} from 'react'
import {WebView} from 'react-native-webview'
import {Provider} from 'react-redux'
import {openTalk, wait} from '@/actions/chat/testing'
import {MobileSendToChat} from '@/chat/send-to-chat'
import {NativeImage} from '@/common-adapters/media/native-image'
import {
  createAttachmentsUpload,
  createSetUnsentText,
  createUpdateConvExplodingModes,
} from '@/constants/actions/chat'
import type {ParamsOf, RouteName} from '@/constants/routes/route-params'
import type {ScreenProps} from '@/constants/routes/route-table'
import {MemoryZn} from '@/engine/zn/memory-zn'
import {getRouteParamsFromRoute, getVisibleScreen} from '@/router-v2/navigation'
import {deviceFiles} from '../../../../service/device-files'
import {readPicture} from '../../../../service/seed/files'
import {AttachmentFullscreen} from './fullscreen'
import {GetTitles} from './get-titles'
import {ChatPDF} from './pdf'

beforeEach(() => jest.useFakeTimers())

/**
 * Inside act, the state updates that the timers set off are applied before the next check.
 */
const pass = (ms?: number) => act(() => wait(ms))

const start = async () => {
  const client = await openTalk('bob')
  const draw = (element: ReactNode) =>
    render(
      <Provider store={client.store}>
        <NavigationContainer>{element}</NavigationContainer>
      </Provider>
    )
  const open = <Name extends RouteName>(
    Screen: (props: ScreenProps<Name>) => ReactNode,
    name: Name,
    params: ParamsOf<Name>
  ) => {
    // A component of its own, because useNavigation works only below the NavigationContainer that
    // draw puts around it.
    const Route = () => <Screen navigation={useNavigation()} route={{key: name, name, params}} />
    return draw(<Route />)
  }
  return {...client, draw, open}
}

// The last column is how many cancellations are expected. Sending and cancelling exclude each
// other, so the uploads must number 1 - canceled: 0 when the screen is just left, 1 after "Send".
test.each([
  ['without sending', undefined, 1],
  ['by sending', 'Send', 0],
])('the captions’ screen that is left %s keeps no temporary file', async (_how, press, canceled) => {
  const {callsOf, conversationIDKey, open} = await start()
  deviceFiles.set('/zarnith/paste.png', readPicture('gull.png'))
  const pathAndOutboxIDs = [{outboxID: '0a0b', path: '/zarnith/paste.png'}]
  const {unmount} = open(GetTitles, 'chatAttachmentGetTitles', {conversationIDKey, pathAndOutboxIDs})
  if (press) fireEvent.press(screen.getByText(press))
  // Happens in both rows. After "Send" the cleanup runs too, but finds the files marked as sent.
  unmount()
  await pass()
  expect(callsOf('chat.1.local.cancelUploadTempFile')).toHaveLength(canceled)
  expect(callsOf('chat.1.local.postFileAttachmentLocalNonblock')).toHaveLength(1 - canceled)
})

// The conversation is set to 30 seconds in both rows. A new file takes that on; one whose earlier
// try had a lifetime of 0 keeps the 0, and no line is shown.
test.each([
  ['is new', undefined, 1],
  ['was to stay', {lifetime: 0, outboxID: '0a0b'}, 0],
])('the captions’ screen tells after how long a file explodes that %s', async (_what, tried, count) => {
  const {conversationIDKey, go, open} = await start()
  await go(createUpdateConvExplodingModes({modes: [{conversationIDKey, seconds: 30}]}))
  const pathAndOutboxIDs = [{outboxID: null, path: '/zarnith/gull.png', tried}]
  open(GetTitles, 'chatAttachmentGetTitles', {conversationIDKey, pathAndOutboxIDs})
  expect(screen.queryAllByText('Explodes after 30s')).toHaveLength(count)
})

test('a picture that explodes leaves the full screen', async () => {
  const {conversationIDKey, go, last, open} = await start()
  jest.spyOn(NativeImage, 'getSize').mockImplementation(async (_uri, onSize) => onSize(64, 64))
  deviceFiles.set('/zarnith/gull.png', readPicture('gull.png'))
  // The mode comes before the upload, so that the picture is sent with 30 seconds to live. The 31
  // seconds below take it just past its end.
  await go(
    createUpdateConvExplodingModes({modes: [{conversationIDKey, seconds: 30}]}),
    createAttachmentsUpload({
      conversationIDKey,
      paths: [{outboxID: null, path: '/zarnith/gull.png'}],
      titles: [],
    })
  )
  open(AttachmentFullscreen, 'chatAttachmentFullscreen', {
    conversationIDKey,
    ordinal: last('attachment').ordinal,
  })
  await pass()
  // The picture's address must be there first, or its absence after the explosion would prove
  // nothing.
  expect(JSON.stringify(screen.toJSON())).toContain('/attachment?')
  await pass(31_000)
  screen.getByText('This message has exploded.')
  expect(JSON.stringify(screen.toJSON())).not.toContain('/attachment?')
})

test('a PDF that fails to load can still be shared, by its path', async () => {
  const {last, open} = await start()
  const share = jest.spyOn(MemoryZn.prototype, 'androidShare')
  // A text message has neither title nor file name, so the heading is expected to be 'PDF'. The
  // address goes in with its scheme, and the path is expected to be shared without it.
  open(ChatPDF, 'chatPDF', {message: last('text'), url: 'file:///cache/a.pdf'})
  screen.getByText('PDF')
  act(() => screen.UNSAFE_getByType(WebView).props['onError']({nativeEvent: {description: 'Damaged'}}))
  screen.getByText("Can't load this file Damaged")
  fireEvent.press(screen.getByLabelText('Share'))
  await pass()
  expect(share).toHaveBeenCalledWith('/cache/a.pdf', 'application/pdf')
})

test('sending to a chat keeps to the latest search, and takes text and files to the chosen one', async () => {
  const {chat, draw, fail, service, talkWith} = await start()
  const method = 'chat.1.local.simpleSearchInboxConvNames'
  const search = async (query: string) => {
    fireEvent.changeText(screen.getByLabelText('Search chats...'), query)
    await pass(200)
    await pass()
  }
  // Holds back the search that opening the screen sets off, for 1000 ms. The rule is cleared
  // before "erin" is searched, so the first answer comes last, and carol, whom it would bring,
  // must not appear.
  service.rules.delays.set(method, 1000)
  draw(<MobileSendToChat isFromShareExtension sendPaths={['/a.png']} text="Look" />)
  await pass()
  service.rules.delays.clear()
  await search('erin')
  await pass(1000)
  expect(screen.queryByText('carol')).toBeNull()

  // A failed search keeps the results of the one before on view, so erin can still be chosen under
  // the error.
  fail(method)
  await search('dave')
  screen.getByText('Something went wrong, please try again.')
  fireEvent.press(screen.getByText('erin'))
  await pass()
  const {id} = talkWith('erin')
  expect(chat().unsentTextMap.get(id)?.stringValue()).toBe('Look')
  expect(getRouteParamsFromRoute(getVisibleScreen(), 'chatAttachmentGetTitles')).toEqual({
    conversationIDKey: id,
    pathAndOutboxIDs: [{outboxID: null, path: '/a.png'}],
    selectConversationWithReason: 'extension',
    sentTo: 'erin',
    tlfName: 'alice,erin',
  })
})

test('a shared text goes into the input once, also at a second tap', async () => {
  const {chat, draw, go, talkWith} = await start()
  draw(<MobileSendToChat isFromShareExtension text="Look" />)
  await pass()
  // Lets the pause after new results run out; a tap before that would be ignored.
  await pass(300)
  const {id} = talkWith('erin')
  fireEvent.press(screen.getByText('erin'))
  expect(chat().unsentTextMap.get(id)?.stringValue()).toBe('Look')
  // The input takes it.
  await act(() => go(createSetUnsentText({conversationIDKey: id})))
  // The input has taken the text by now, so a second tap that set it again would put it in twice.
  fireEvent.press(screen.getByText('erin'))
  expect(chat().unsentTextMap.get(id)).toBeUndefined()
})
