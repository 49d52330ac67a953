import {Linking} from 'react-native'
import openURL from './open-url'

const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true)
const warn = jest.spyOn(console, 'warn').mockImplementation()
beforeEach(() => jest.clearAllMocks())

test.each(['https://example.org/a?b#c', 'mailto:a@example.org', 'tel:+123', 'web+pay:x'])('opens %s', url => {
  openURL(url)
  expect(open).toHaveBeenCalledWith(url)
})

test.each([
  'javascript:alert(1)',
  ' JavaScript:alert(1)',
  'java\nscript:alert(1)',
  '\u0001javascript:alert(1)',
  'data:text/html,x',
  'file:///etc/hosts',
  'blob:https://example.org/1',
  'intent:#Intent;end',
])('refuses %j', url => {
  openURL(url)
  expect(open).not.toHaveBeenCalled()
  expect(warn).toHaveBeenCalled()
})

test('a link that nothing opens is only reported', async () => {
  const refusal = new Error('no app for it')
  open.mockRejectedValueOnce(refusal)
  openURL('https://example.org')
  await Promise.resolve()
  expect(warn).toHaveBeenCalledWith('An error occurred', refusal)
})
