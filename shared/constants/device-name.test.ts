/*
 * Checks how typed device names are cleaned and which names are valid.
 */
import {cleanDeviceName, isValidDeviceName} from './device-name'

test('a typed name keeps its apostrophes, straightened, and loses what no name may have', () => {
  expect(cleanDeviceName('Dave’s `phone´ #1')).toBe("Dave's 'phone' 1")
})

test('a name is long enough, begins with a letter or digit, and has its marks one at a time', () => {
  const good = ['a bc', "it's mine", 'a -b']
  // "a b" is three characters long but fails, because its space is dropped before counting.
  const bad = ['', 'ab', 'a b', 'abc-', 'abc ', 'a  bc', 'a--b', 'a- _b', '-abc', 'x'.repeat(65)]
  expect([...good, ...bad].filter(isValidDeviceName)).toEqual(good)
})
