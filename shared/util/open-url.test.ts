/*
 * Tests which addresses the two openers hand to the system, with `Linking` and the console mocked.
 */
import {Linking} from 'react-native'
import openURL, {openWebURL} from './open-url'

const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true)
const warn = jest.spyOn(console, 'warn').mockImplementation()
// Clears the recorded calls but keeps the mocked implementations, so no test opens a real link.
beforeEach(() => jest.clearAllMocks())

test.each(['https://example.org/a?b#c', 'mailto:a@example.org', 'tel:+123', 'web+pay:x'])('opens %s', url => {
  openURL(url)
  expect(open).toHaveBeenCalledWith(url)
})

// Spaces and control characters are dropped before the scheme is read, so `java\nscript:` counts
// as `javascript`.
test.each([
  'javascript:alert(1)',
  ' JavaScript:alert(1)',
  'java\nscript:alert(1)',
  '\u0001javascript:alert(1)',
  'javascript://a b/%0aalert(1)',
  'file://a:b/x',
  'data:text/html,x',
  'file:///etc/hosts',
  'blob:https://example.org/1',
  'intent:#Intent;end',
])('refuses %j', url => {
  openURL(url)
  expect(open).not.toHaveBeenCalled()
  expect(warn).toHaveBeenCalled()
})

test('of what others have chosen only web pages open', () => {
  const pages = ['https://example.org', 'HTTP://example.org/a b']
  for (const url of [...pages, 'tel:+123', 'zarnith://chat/bob', '//example.org', 'x:https://a'])
    openWebURL(url)
  expect(open.mock.calls.flat()).toEqual(pages)
})

test('a link that nothing opens is only reported', async () => {
  const refusal = new Error('no app for it')
  open.mockRejectedValueOnce(refusal)
  openURL('https://example.org')
  // Gives the rejection handler its turn before the check.
  await Promise.resolve()
  expect(warn).toHaveBeenCalledWith('An error occurred', refusal)
})
