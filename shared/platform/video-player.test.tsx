/*
 * Draws the native player over a mocked `expo-video`, since no real player exists under Jest.
 * `draw` gives the component a fake player, whose calls and settings the first test reads after
 * the app has seemingly come back. The second reads the props of the drawn view instead, to see
 * whether full screen is offered.
 */
import {act, screen} from '@testing-library/react-native'
import {useVideoPlayer, VideoView} from 'expo-video'
import {AppState} from 'react-native'
import {renderInClient} from '@/common-adapters/testing'
import {androidSetSecureFlagSetting} from '@/engine/native-module'
import {VideoPlayer} from './video-player'

jest.mock('expo-video', () => ({useVideoPlayer: jest.fn(), VideoView: 'VideoView'}))

const draw = async (props: {asLoop?: boolean; autoPlay: boolean}) => {
  const player = {addListener: () => ({remove: () => {}}), pause: jest.fn(), play: jest.fn()}
  const make: jest.Mock = jest.mocked(useVideoPlayer)
  make.mockImplementation((_source, setUp) => {
    // The component sets `loop`, `muted` and the screen setting in this callback, so without the
    // call they would be missing from `player`.
    setUp(player)
    return player
  })
  await renderInClient(<VideoPlayer source="http://127.0.0.1/gull.mp4" onError={jest.fn()} {...props} />)
  await act(async () => {})
  return player
}

beforeEach(() => {
  jest.useFakeTimers()
})

test.each([
  ['a loop that is to run', {asLoop: true, autoPlay: true}, 2, false],
  ['a loop that was stopped', {asLoop: true, autoPlay: false}, 0, false],
  ['a video', {autoPlay: true}, 1, true],
])('%s, once the app is back', async (_what, props, plays, keepScreenOnWhilePlaying) => {
  const listen = jest.spyOn(AppState, 'addEventListener')
  const player = await draw(props)
  act(() => {
    // A running loop plays once from its effect and once from this event, which makes 2. A video
    // registers no such listener and stays at 1.
    for (const [event, tell] of listen.mock.calls) if (event === 'change') tell('active')
  })
  expect(player.play).toHaveBeenCalledTimes(plays)
  expect(player).toMatchObject({keepScreenOnWhilePlaying})
})

test.each([true, false])(
  'full screen is a window that nothing protects, so with the protection on (%s) there is none',
  async isOn => {
    await androidSetSecureFlagSetting(isOn)
    await draw({autoPlay: true})
    expect(screen.UNSAFE_getByType(VideoView).props.fullscreenOptions).toEqual({enable: !isOn})
  }
)
