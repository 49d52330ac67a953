import {fireEvent, render, screen} from '@testing-library/react-native'
import {Text} from 'react-native'
import logger from '@/engine/logger'
import {ErrorBoundary} from './error-boundary'

const Row = ({text}: {text?: string}) => {
  if (text) return <Text>{text}</Text>
  const error = new RangeError('no text')
  error.stack = undefined
  throw error
}

test('an error takes the place of what threw it, is logged once, and goes with it', () => {
  // React reports every caught error there.
  jest.spyOn(console, 'error').mockImplementation()
  const log = jest.spyOn(logger, 'error').mockImplementation()
  const closeOnClick = jest.fn()
  const draw = (text?: string) => (
    <>
      <Text>Above</Text>
      <ErrorBoundary closeOnClick={closeOnClick}>
        <Row text={text} />
      </ErrorBoundary>
    </>
  )
  const {rerender} = render(draw('Hello'))
  const failing = draw()
  rerender(failing)
  screen.getByText('Above')
  screen.getByText('Something went wrong...')
  screen.getByText('RangeError: no text')
  screen.getByText(/at Row/)
  expect(log.mock.calls).toEqual([
    ['Got boundary error:', expect.any(RangeError), expect.stringContaining('Row')],
  ])
  fireEvent.press(screen.getByRole('button', {name: 'Close'}))
  expect(closeOnClick).toHaveBeenCalledTimes(1)

  rerender(draw())
  expect(log).toHaveBeenCalledTimes(2)
  rerender(draw('Hello again'))
  screen.getByText('Hello again')
  expect(log).toHaveBeenCalledTimes(2)
})
