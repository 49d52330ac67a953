/*
 * Checks `CopyText`, together with `useCopy`, and `CopyableText` against a real store, a mocked
 * clipboard and fake time. Most checks look at the actions dispatched and the text on the screen.
 * `Secret` plays an owner that fetches its text on demand, which is where copying, revealing and
 * failed loads meet. The store is shared by the tests, so its state carries over from one to the
 * next.
 */
import {fireEvent, render, screen} from '@testing-library/react-native'
import {type ComponentProps, useState} from 'react'
import {Provider} from 'react-redux'
import {initPhoneRequests} from '@/actions/platform/phone-requests'
import {makeStore} from '@/app/store'
import {wait} from '@/app/testing'
import logger from '@/engine/logger'
import {copyText} from '@/platform/clipboard'
import {WithPopups} from '../testing'
import {CopyText} from './copy-text'
import {CopyableText} from './copyable-text'

// Lets a test make the clipboard refuse with `mockRejectedValueOnce`.
jest.mock('@/platform/clipboard')

/**
 * Written out, as `CopyText` doesn't export its own; the two must stay equal.
 */
const dots = '••••••••••••'
const {store} = makeStore()
initPhoneRequests()
/**
 * The spy records the actions and still passes them on to the store.
 */
const dispatch = jest.spyOn(store, 'dispatch')

beforeEach(() => {
  // Has to precede the drawing, so that the timers of notices and answers are fake from the start.
  jest.useFakeTimers()
  dispatch.mockClear()
  // Clears the recorded calls, so that each test counts from zero.
  jest.mocked(copyText).mockClear()
})

const press = (name: string) => fireEvent.press(screen.getByRole('button', {name}))

const draw = (element: React.ReactElement) =>
  render(
    <Provider store={store}>
      <WithPopups>{element}</WithPopups>
    </Provider>
  )

test('a press copies the text, and says so for a moment', async () => {
  const onCopy = jest.fn()
  draw(<CopyText text="abc" onCopy={onCopy} />)
  press('Copy')
  await wait()
  expect(dispatch.mock.calls).toEqual([[{payload: {text: 'abc'}, type: 'config:copyToClipboard'}]])
  // The notice lasts 1500 ms from the first press. The second press, at 1000, finds it already
  // visible and doesn't prolong it: it is there at 1400 and gone at 1500.
  await wait(1000)
  press('Copy')
  await wait(400)
  screen.getByText('Copied to clipboard')
  await wait(100)
  expect(screen.queryByText('Copied to clipboard')).toBeNull()
  expect(onCopy).toHaveBeenCalledTimes(2)
})

test('what the clipboard refuses stays, and is not called copied', async () => {
  const onCopy = jest.fn()
  draw(<CopyText hideOnCopy withReveal text="abc" onCopy={onCopy} />)
  fireEvent.press(screen.getByText('Reveal'))
  // Refuses a single time, so the second press below succeeds.
  jest.mocked(copyText).mockRejectedValueOnce(new Error('Not now'))
  press('Copy')
  await wait()
  expect(screen.queryByText('Copied to clipboard')).toBeNull()
  expect(store.getState().config.globalError?.message).toBe('Not now')
  // Still revealed in spite of `hideOnCopy`, because a failed copy returns before it hides the
  // text or calls `onCopy`.
  screen.getByText('abc')
  expect(onCopy).not.toHaveBeenCalled()
  press('Copy')
  await wait()
  screen.getByText('Copied to clipboard')
  expect(store.getState().config.globalError).toBeUndefined()
  // This time the copy worked, so `hideOnCopy` brings the dots back.
  screen.getByText(dots)
})

test('a text to share goes to another app, without a notice', () => {
  const onCopy = jest.fn()
  draw(<CopyText shareSheet text="abc" onCopy={onCopy} />)
  // No wait is needed: when sharing, `copy` awaits nothing before it calls `onCopy`.
  press('Share')
  expect(dispatch.mock.calls).toEqual([
    [{payload: {message: 'abc', mimeType: 'text/plain'}, type: 'config:showShareActionSheet'}],
  ])
  expect(screen.queryByText('Copied to clipboard')).toBeNull()
  expect(onCopy).toHaveBeenCalledTimes(1)
})

/** As an account's secret key: `answers` says for each call what comes of it after a second. */
const Secret = ({answers, ...props}: ComponentProps<typeof CopyText> & {answers: Array<string>}) => {
  const [text, setText] = useState('')
  const [error, setError] = useState('')
  return (
    <CopyText
      hideOnCopy
      placeholderText={error || 'fetching...'}
      text={text}
      {...props}
      // A new function each time, which must not lead to a new call.
      loadText={() => {
        // Brings 'fetching...' back as the placeholder while the next answer is on its way.
        setError('')
        // Takes the answer out of the caller's own array, so what is left there tells how many
        // calls were made.
        const answer = answers.shift() ?? 'called too often'
        setTimeout(() => (answer.startsWith('Error') ? setError(answer) : setText(answer)), 1000)
      }}
      onCopy={() => setText('')}
    />
  )
}

test('a secret is copied without being shown, and shown without being copied', async () => {
  const answers = ['Error: no', 'secret', 'Error: no', 'secret', 'never']
  draw(<Secret withReveal answers={answers} />)
  screen.getByText(dots)
  await wait(5000)
  // While the text is hidden, drawing it doesn't fetch it.
  expect(answers).toHaveLength(5)

  // This call fails, and no text arrives to be copied. The next press takes the second answer,
  // 'secret', which is copied on arrival; `onCopy` then empties the text again.
  press('Copy')
  await wait(5000)
  expect(answers).toHaveLength(4)
  press('Copy')
  await wait(5000)
  expect(dispatch.mock.calls).toEqual([[{payload: {text: 'secret'}, type: 'config:copyToClipboard'}]])
  screen.getByText(dots)

  // Fails as well, which leaves the copy pending. Reveal must cancel it, or the 'secret' it
  // fetches would land on the clipboard too.
  press('Copy')
  await wait(5000)
  fireEvent.press(screen.getByText('Reveal'))
  screen.getByText('fetching...')
  await wait(5000)
  screen.getByText('secret')
  // Still the one action from before: the revealed text wasn't copied.
  expect(dispatch).toHaveBeenCalledTimes(1)
  // The text is at hand now, so it is copied without another call, and 'never' stays in the list.
  press('Copy')
  await wait()
  screen.getByText(dots)
  expect(dispatch).toHaveBeenCalledTimes(2)
  expect(answers).toEqual(['never'])
})

test('a text that is always shown is fetched once', async () => {
  const answers = ['Error: no', 'text']
  // Without `withReveal` the text counts as shown, so it is fetched on mounting. The failure
  // redraws `Secret` with a new `loadText`, yet the second answer stays unused.
  draw(<Secret answers={answers} />)
  await wait(5000)
  screen.getByText('Error: no')
  expect(answers).toEqual(['text'])
})

test('without a text or a way to get one there is nothing to copy', () => {
  const warn = jest.spyOn(logger, 'warn').mockImplementation()
  draw(<CopyText />)
  press('Copy')
  // The first warning comes from drawing, the second from the press.
  expect(warn.mock.calls).toEqual([
    ['no loadText method provided'],
    ['no text to copy and no loadText method provided'],
  ])
  expect(dispatch).not.toHaveBeenCalled()
})

// A number is the limit itself, `true` means no limit, and nothing means one line. In the last
// case the dots are showing, and the limit of 3 doesn't apply to them.
test.each([
  [{}, 1],
  [{multiline: 3}, 3],
  [{multiline: true}, undefined],
  [{multiline: 3, withReveal: true}, undefined],
])('%j: lines %s', (props, lines) => {
  draw(<CopyText {...props} disabled text="abc" />)
  expect(screen.getByText(/abc|•/).props.numberOfLines).toBe(lines)
  // `disabled` leaves the copy button out altogether.
  expect(screen.queryByRole('button')).toBeNull()
})

test('a press on a text copies it, and the box says so until five seconds after the last one', async () => {
  draw(<CopyableText value="proof" />)
  const tap = async () => {
    fireEvent.press(screen.getByText('proof'))
    await wait(4000)
    screen.getByText('Copied!')
  }
  await tap()
  await tap()
  // Nine seconds after the first tap but five after the second, which shows that the second one
  // restarted the time.
  await wait(1000)
  screen.getByText('Tap to copy')
  expect(jest.mocked(copyText).mock.calls).toEqual([['proof'], ['proof']])
  jest.mocked(copyText).mockRejectedValueOnce(new Error('Not now'))
  fireEvent.press(screen.getByText('proof'))
  await wait()
  screen.getByText("Couldn't copy")
})
