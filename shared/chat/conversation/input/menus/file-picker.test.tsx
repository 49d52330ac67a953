/*
 * Checks that a picked picture leads on to the next screen only if the user who opened the picker
 * is still signed in when it answers.
 */
import {act, fireEvent, screen} from '@testing-library/react-native'
import {signIn, wait, watchActions} from '@/app/testing'
import {renderInClient} from '@/common-adapters/testing'
import {openPhotoLibrary} from '@/platform/media-picker'
import {timeoutPromise} from '@/util/promises'
import {ChatFilePicker} from './file-picker'

jest.mock('@/platform/media-picker')

beforeEach(() => {
  jest.useFakeTimers()
})

test.each([
  ['alice', ['route-tree:navigateAppend']],
  ['bob', []],
])('a picture that alice picks once %s is signed in leads to %j', async (username, expected) => {
  const picked = {assets: [{height: 1, uri: 'file:///cache/a.png', width: 1}], canceled: false}
  // The answer takes ten seconds, which leaves time to sign in as bob while the picker is open.
  jest.mocked(openPhotoLibrary).mockImplementation(() => timeoutPromise(10_000).then(() => picked))
  const {service} = await renderInClient(
    <ChatFilePicker conversationIDKey="ab" focusInput={jest.fn()} onHidden={jest.fn()} />
  )
  fireEvent.press(screen.getByText('Photo from library'))
  if (username !== 'alice') await act(() => signIn(service, username))
  // Watching starts after the sign-in, so that any navigation which that causes is not counted.
  const seen = watchActions('route-tree:navigateAppend')
  await wait(10_000)
  expect(seen).toEqual(expected)
})
