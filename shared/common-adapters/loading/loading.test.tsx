/*
 * Checks how the loading pieces behave over time: the bar's clamped ratio, the line's late start
 * and pulse, and the picture that stays hidden until it has loaded. Timers are faked, so the clock
 * moves only when a test advances it, and the picture's events are sent by hand in place of a real
 * download.
 */
import {act, render, screen} from '@testing-library/react-native'
import {Image} from 'expo-image'
import {StyleSheet} from 'react-native'
import {getAnimatedStyle} from 'react-native-reanimated'
import {FastImage} from '../media/fast-image'
import {LoadingLine} from './loading-line'
import {ProgressBar} from './progress-bar'

beforeEach(() => jest.useFakeTimers())

test.each([
  [-0.5, 0],
  [0.5, 50],
  [1.7, 100],
])('a ratio of %s fills %s %%', (ratio, percent) => {
  render(<ProgressBar ratio={ratio} />)
  expect(screen.getByRole('progressbar').props['aria-valuenow']).toBe(percent)
  // The fill is the last View in the tree, inside of the track. It has its width at once, because
  // the bar begins at its first ratio.
  const fill = screen.root.findAll(({type}) => String(type) === 'View').at(-1)
  expect(fill && getAnimatedStyle(fill)).toMatchObject({width: `${percent}%`})
})

test('the line shows only when loading takes more than a second', () => {
  render(<LoadingLine />)
  const opacityAfter = (ms: number) => {
    act(() => jest.advanceTimersByTime(ms))
    return getAnimatedStyle(screen.root).opacity
  }
  act(() => jest.advanceTimersByTime(900))
  expect(screen.toJSON()).toBeNull()
  expect(opacityAfter(100)).toBe(0)
  // The rise takes 600 ms, so after 300 the line is partly visible. After 1000 more it has gone
  // up, down and 100 ms up again, which tells a pulse from a line that stays at 1.
  expect(opacityAfter(300)).toBeGreaterThan(0.2)
  expect(opacityAfter(1000)).toBeLessThan(0.8)
})

test('a picture stays hidden behind its progress until it is there', () => {
  const onProgress = jest.fn()
  const source = [{uri: 'https://example.org/1'}, {uri: 'https://example.org/2'}]
  render(<FastImage showLoadingStateUntilLoaded source={source} onProgress={onProgress} />)
  const picture = screen.UNSAFE_getByType(Image)
  const shownProgress = () => screen.queryByRole('progressbar')?.props['aria-valuenow']
  const progress = (loaded: number, total: number) => act(() => picture.props.onProgress({loaded, total}))

  expect(picture.props.source).toBe('https://example.org/1')
  expect(StyleSheet.flatten(picture.props.style)).toEqual({opacity: 0, position: 'absolute'})
  progress(512, 1024)
  expect(shownProgress()).toBe(50)
  expect(onProgress).toHaveBeenCalledWith({loaded: 512, total: 1024})
  // A total of 0 must give 0, not the Infinity that dividing by it would.
  progress(512, 0)
  expect(shownProgress()).toBe(0)
  // Half again, so that the 0 below can only come from the new start.
  progress(1, 2)
  act(() => picture.props.onLoadStart())
  expect(shownProgress()).toBe(0)
  act(() => picture.props.onLoadEnd())
  expect(screen.queryByText('Loading ...')).toBeNull()
  expect(StyleSheet.flatten(picture.props.style)).toEqual({})
})

test.each([7, {}])('%j is no address, and nothing is drawn', source => {
  render(<FastImage showLoadingStateUntilLoaded source={source} />)
  expect(screen.toJSON()).toBeNull()
})
