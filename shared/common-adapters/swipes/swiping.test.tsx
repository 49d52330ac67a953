/*
 * Drives the two swipe components through whole drags and checks what state they are left in. The
 * row that stays open gets simulated gesture events, and a fake clock runs its springs out. The
 * row that acts on release has no gesture handler, so its responder props are called by hand in
 * the order touch, claim, grant, release. `swipeCloseRef` outlives the single tests, so the first
 * drag of one also calls the close that an earlier one has left there.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import type {ReactNode} from 'react'
import {GestureDetector, State} from 'react-native-gesture-handler'
import {fireGestureHandler} from 'react-native-gesture-handler/jest-utils'
import {Text} from '../text/text'
import {SwipeTrigger} from './swipe-trigger'
import {Swipeable, type SwipeCloseRef} from './swipeable'

beforeEach(() => jest.useFakeTimers())

/** Drags a row along these distances, at last with that speed, and lets it go after a moment's rest. */
const drag = (row: number, distances: ReadonlyArray<number>, velocityX = 0, end: State = State.END) => {
  // Each move carries the speed, but the last event says 0, so a row that opens must have kept the
  // speed of its last move.
  const moves = distances.map(translationX => ({translationX, velocityX}))
  act(() => {
    fireGestureHandler(screen.UNSAFE_getAllByType(GestureDetector)[row]?.props.gesture, [
      {state: State.BEGAN},
      {state: State.ACTIVE},
      ...moves,
      {...moves.at(-1), state: end, velocityX: 0},
    ])
  })
  // Long enough for the opening or closing spring to come to rest.
  act(() => jest.advanceTimersByTime(2000))
}

const swipeCloseRef: SwipeCloseRef = {current: undefined}

const Rows = ({extraData, onClick}: {extraData?: number; onClick?: (name: string) => void}) =>
  ['first', 'second'].map(name => (
    <Swipeable
      key={name}
      actionWidth={100}
      extraData={extraData}
      makeActions={() => <Text type="Body">{`hide ${name}`}</Text>}
      swipeCloseRef={swipeCloseRef}
      onClick={() => onClick?.(name)}
    >
      <Text type="Body">{name}</Text>
    </Swipeable>
  ))

/** An open row has a cover that closes it. */
const covers = () => screen.queryAllByRole('button', {name: 'Close'})

// Distance doesn't decide: 11 points at speed -300 open the row, 90 at speed 0 don't, nor does
// -300 when the gesture is cancelled.
test.each([
  ['a short flick to the left opens', [-11], -300, State.END, true],
  ['a long drag that ends to the right closes', [-90, -80], 50, State.END, false],
  ['a drag that has slowed down to nothing closes', [-90], 0, State.END, false],
  ['a drag that was broken off closes', [-90], -300, State.CANCELLED, false],
])('%s', (_, distances, velocity, end, opens) => {
  render(<Rows />)
  expect(screen.queryByText('hide first')).toBeNull()
  drag(0, distances, velocity, end)
  // Once dragged, a row keeps its actions drawn even when closed; the cover and the shared ref
  // tell whether it is open.
  expect(screen.getByText('hide first')).toBeOnTheScreen()
  expect(covers()).toHaveLength(opens ? 1 : 0)
  expect(swipeCloseRef.current !== undefined).toBe(opens)
})

test('one row at most is open, until it is pressed or shows something else', () => {
  const onClick = jest.fn()
  const {rerender} = render(<Rows onClick={onClick} />)
  drag(0, [-50], -300)
  drag(1, [-50], -300)
  expect(covers()).toHaveLength(1)
  fireEvent.press(screen.getByRole('button', {name: 'Close'}))
  act(() => jest.advanceTimersByTime(2000))
  expect(covers()).toHaveLength(0)
  expect(swipeCloseRef.current).toBeUndefined()
  expect(onClick).not.toHaveBeenCalled()
  drag(1, [-50], -300)
  rerender(<Rows extraData={1} onClick={onClick} />)
  // A spring was given 2000 above. Here 20 will do, because new `extraData` sets the offset to 0
  // without one.
  act(() => jest.advanceTimersByTime(20))
  expect(covers()).toHaveLength(0)
  fireEvent.press(screen.getByText('second'))
  expect(onClick).toHaveBeenCalledWith('second')
})

// Places are distances from the first touch. The row claims from 12 to the left, if that is more
// than twice the way up or down: 12 against 3 will do, 15 against 8 won't, as twice 8 is 16. On
// release only the way to the left counts, and 40 is not yet enough.
test.each<[string, ReadonlyArray<[number, number]>, boolean, number]>([
  [
    'let go 41 to the left',
    [
      [-12, 3],
      [-41, 50],
    ],
    true,
    1,
  ],
  ['moved by 40', [[-40, 0]], true, 0],
  [
    'taken back to 30',
    [
      [-60, 0],
      [-30, 0],
    ],
    true,
    0,
  ],
  ['moved by 11', [[-11, 0]], false, 0],
  [
    'dragged at a slant, as a list is',
    [
      [-15, 8],
      [-60, 32],
    ],
    false,
    0,
  ],
  ['dragged to the right', [[80, 0]], false, 0],
])('a message %s', (_, places, isTaken, times) => {
  const onSwiped = jest.fn()
  const makeAction = jest.fn((): ReactNode => null)
  render(
    <SwipeTrigger makeAction={makeAction} onSwiped={onSwiped}>
      <Text type="Body">message</Text>
    </SwipeTrigger>
  )
  expect(makeAction).not.toHaveBeenCalled()
  const tell = (handler: string, [x, y]: [number, number]) => {
    const touch = {pageX: 200 + x, pageY: 300 + y}
    return screen.root.props[handler]({nativeEvent: {...touch, changedTouches: [touch]}})
  }
  tell('onTouchStart', [0, 0])
  // The drag is granted at the first place that claims it, and later places aren't asked. If none
  // does, this is -1.
  const claim = places.findIndex(place => tell('onMoveShouldSetResponderCapture', place))
  expect(claim >= 0).toBe(isTaken)
  if (isTaken) {
    act(() => {
      // Otherwise the list would take it over.
      expect(tell('onResponderGrant', places[claim] ?? [0, 0])).toBe(true)
      tell('onResponderRelease', places.at(-1) ?? [0, 0])
    })
  }
  expect(onSwiped).toHaveBeenCalledTimes(times)
})
