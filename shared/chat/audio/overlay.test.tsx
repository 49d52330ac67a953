import {render, screen} from '@testing-library/react-native'
import {useEffect} from 'react'
import {useSharedValue} from 'react-native-reanimated'
import {RecordingOverlay} from './overlay'

/**
 * Jest lifts the mock above the imports and lets its factory refer to outer variables whose names
 * begin with mock.
 */
const mockUseEffect = useEffect
const mockKeep = jest.fn()
const mockRelease = jest.fn()
jest.mock('expo-keep-awake', () => ({
  // Like the real hook, this holds from mount to unmount, so the two counters show when its user
  // comes and goes.
  useKeepAwake: () =>
    mockUseEffect(() => {
      mockKeep()
      return mockRelease
    }, []),
}))

const Overlay = ({isRecording}: {isRecording: boolean}) => {
  const value = useSharedValue(0)
  const ignore = () => {}
  const motion = {amp: value, dragX: value, dragY: value, fade: value}
  return (
    <RecordingOverlay
      isLocked
      isRecording={isRecording}
      onCancel={ignore}
      onSend={ignore}
      onStage={ignore}
      {...motion}
    />
  )
}

test('the screen stays on for as long as somebody speaks, and no longer', () => {
  render(<Overlay isRecording />)
  expect([mockKeep, mockRelease].map(({mock}) => mock.calls.length)).toEqual([1, 0])
  // The overlay itself stays mounted here, as during its fade; the part that counts the time has
  // to go.
  screen.rerender(<Overlay isRecording={false} />)
  expect([mockKeep, mockRelease].map(({mock}) => mock.calls.length)).toEqual([1, 1])
})
