/*
 * Renders a text in the background, changes it in the foreground, and compares what was said.
 */
import {render} from '@testing-library/react-native'
import {AccessibilityInfo, AppState} from 'react-native'
import {Announcement} from './announcement'

test('news are said in this app, and not into another', () => {
  const say = jest.spyOn(AccessibilityInfo, 'announceForAccessibility')
  AppState.currentState = 'background'
  const {rerender} = render(<Announcement text="bob: Where are you?" />)
  AppState.currentState = 'active'
  // Only the new text is said: the earlier one was dropped and not kept for later.
  rerender(<Announcement text="bob: Ah, there" />)
  expect(say.mock.calls).toEqual([['bob: Ah, there']])
})
