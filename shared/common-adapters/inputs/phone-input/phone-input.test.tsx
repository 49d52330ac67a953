/*
 * Checks the functions in ./phone as steps from one `Phone` to the next, then takes the whole
 * component through its picker once. The tables write a phone as country, calling code and number
 * in one string, and a bar in a text marks the caret.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import {WithPopups} from '../../testing'
import {PhoneInput} from '.'
import {caretAfter, chooseCountry, typeNumber, typePrefix} from './phone'

const us = chooseCountry(undefined, 'US')
const show = ({country, formatted, prefix}: typeof us) => `${country} +${prefix} ${formatted}`

// The first three digits are looked up below the code 1: 242 is BS's own, 416 counts as Canadian,
// and 201 is neither, which leaves US.
test.each([
  ['2015550123', 'US +1 (201) 555-0123'],
  ['416555', 'CA +1 (416) 555'],
  ['242', 'BS +1 (242)'],
  // Nothing of a number that is pasted or filled in is lost.
  ['2425551234', 'BS +1 (242) 555-1234'],
  ['8295550123', 'DO +1 (829) 555-0123'],
])('the area code of %s chooses the country', (text, expected) => {
  expect(show(typeNumber(us, text))).toBe(expected)
})

// 999 belongs to no country, so it stays as the calling code and 123 is dropped; a lone + has no
// digits and changes nothing.
test.each([
  ['+44 20 7946 0958', 'GB +44 2079460958'],
  [' +49 (0) 30 2312 5010', 'DE +49 3023125010'],
  ['+1 (416) 555-0123', 'CA +1 (416) 555-0123'],
  ['+44', 'GB +44 '],
  ['+999 123', ' +999 '],
  ['+', 'US +1 '],
])('the pasted %j brings its own country', (text, expected) => {
  expect(show(typeNumber(us, text))).toBe(expected)
})

// In the second row only the hyphen went, so the 5 before it goes too: 201555 becomes 20155, and
// the 0 follows. Before the opening bracket stands no digit, so none is lost.
test.each([
  ['(201) 555-0123', '(201) 555-012', '(201) 555-012'],
  ['(201) 555-0', '(201) 5550', '(201) 550'],
  ['(201)', '(201', '20'],
  ['(201) 555', '201) 555', '(201) 555'],
  ['2', '', ''],
])('deleting from %j to %j leaves %j', (formatted, text, expected) => {
  expect(typeNumber({...us, formatted}, text).formatted).toBe(expected)
})

// 1 leads back to US, which is already chosen, so (201) stays.
test.each([
  ['44', 'GB +44 '],
  ['4', ' +4 '],
  ['', ' + '],
  ['1', 'US +1 (201)'],
])('the calling code %j chooses the country', (text, expected) => {
  expect(show(typePrefix({...us, formatted: '(201)'}, text))).toBe(expected)
})

test.each([
  ['at the end', '(201)|', '(201)5', '(201) 5|'],
  ['inside', '(2|01) 555', '(2701) 555', '(27|0) 155-5'],
  ['after a digit was deleted among equal ones', '(201) 55|5-0123', '(201) 55-0123', '(201) 5|50-123'],
  ['at the start', '(2|01) 555', '(01) 555', '(|015) 55'],
])('the caret stays %s', (_, before, text, after) => {
  const [shown, formatted] = [before.replace('|', ''), after.replace('|', '')]
  expect(caretAfter(shown, before.indexOf('|'), text, formatted)).toBe(after.indexOf('|'))
})

test('choosing a country', () => {
  jest.useFakeTimers()
  const onChangeNumber = jest.fn()
  const input = (defaultCountry?: string) => (
    <WithPopups>
      <PhoneInput defaultCountry={defaultCountry} onChangeNumber={onChangeNumber} />
    </WithPopups>
  )
  const {rerender} = render(input())
  expect(screen.queryByLabelText('Phone number')).toBeNull()
  rerender(input('US'))
  // Comes too late: the fields keep the first country they got.
  rerender(input('DE'))
  const press = (name: RegExp | string) => fireEvent.press(screen.getByText(name))
  expect(screen.getByText(/United States/)).toBeOnTheScreen()

  fireEvent.changeText(screen.getByLabelText('Phone number'), '2015550123')
  expect(onChangeNumber).toHaveBeenLastCalledWith('+12015550123', true)
  fireEvent.changeText(screen.getByLabelText('Calling code'), '4')
  expect(onChangeNumber).toHaveBeenLastCalledWith('', false)
  expect(screen.getByPlaceholderText('N/A')).toHaveProp('editable', false)

  // Without a country there is nothing to be done with, and cancelling falls back on the default.
  press('- Invalid country prefix -')
  press('Done')
  press(/Canada/)
  press('Cancel')
  expect(screen.getByText(/United States/)).toBeOnTheScreen()

  press(/United States/)
  fireEvent.press(screen.getAllByText(/Canada/)[0] ?? screen.root)
  press('Done')
  expect(screen.getByText(/Canada/)).toBeOnTheScreen()
  act(() => jest.runOnlyPendingTimers())
  // Told of the number and of the calling code 4; the countries chosen afterwards met an empty
  // number, which stayed empty.
  expect(onChangeNumber).toHaveBeenCalledTimes(2)
})
