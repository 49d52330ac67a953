/*
 * Checks reading and formatting of phone numbers, and the country table that the pickers show,
 * against fixed examples.
 */
import {codeToCountry, countryData} from './countries'
import {
  areaCodeIsCanadian,
  e164ToDisplay,
  formatAnyPhoneNumbers,
  formatPhoneNumber,
  formatPhoneNumberInternational,
  validateNumber,
} from './phone-numbers'

test('Canadian area codes', () => {
  // Codes may be numbers or strings, as both are looked up as strings; 212 is not in the Canadian
  // set.
  const codes = [204, '204', 905, '905', 212, '212']
  expect(codes.map(areaCodeIsCanadian)).toEqual([true, true, true, true, false, false])
})

// Without a region, or with an unknown one, a national number can't be read. `+1 123` can be, so
// it has an `e164`, but it is too short to be valid.
test.each([
  ['+1 201-555-0123', '', '+12015550123', true],
  ['201 555 0123', 'US', '+12015550123', true],
  ['201 555 0123', '', '', false],
  ['201 555 0123', 'nowhere', '', false],
  ['+1 123', '', '+1123', false],
  ['hello', 'US', '', false],
  ['', 'US', '', false],
])('validates %j for %j', (text, region, e164, valid) => {
  expect(validateNumber(text, region)).toMatchObject({e164, valid})
})

// `formatAnyPhoneNumbers` looks at the first run of digits only: in `Bob 42, +12015550123` that is
// 42, which stays as it is, and the number after it is never reached.
test.each([
  [formatPhoneNumber, '+12015550123', '+1 (201) 555-0123'],
  [formatPhoneNumber, 'alice', 'alice'],
  [formatPhoneNumberInternational, '+442079460123', '+44 20 7946 0123'],
  [formatPhoneNumberInternational, 'alice', undefined],
  [e164ToDisplay, '+12015550123', '+1 (201) 555-0123'],
  [e164ToDisplay, '+442079460123', '+44 20 7946 0123'],
  [e164ToDisplay, 'alice', 'alice'],
  [formatAnyPhoneNumbers, 'Bob +12015550123, +12015550124', 'Bob +1 (201) 555-0123, +12015550124'],
  [formatAnyPhoneNumbers, 'Bob 42, +12015550123', 'Bob 42, +12015550123'],
  [formatAnyPhoneNumbers, 'Bob', 'Bob'],
])('%p shows %j as %j', (format, text, shown) => {
  expect(format(text)).toBe(shown)
})

test('a shared calling code stands for its main country', () => {
  // Where countries share a calling code, the area code after the space tells them apart: `1`
  // gives US, `1 684` gives AS.
  const codes = ['1', '1 684', '1 829', '7', '39', '44', '47', '61', '383', '999']
  expect(codes.map(code => codeToCountry().get(code))).toEqual([
    'US',
    'AS',
    'DO',
    'RU',
    'IT',
    'GB',
    'NO',
    'AU',
    'XK',
    undefined,
  ])
})

test('a country as the pickers show it', () => {
  expect(countryData().get('US')).toEqual({
    alpha2: 'US',
    callingCode: '+1',
    emoji: '🇺🇸',
    emojiText: ':us:',
    example: '(201) 555-0123',
    name: 'United States',
    pickerText: '🇺🇸 United States +1',
  })
  expect(countryData().get('JM')?.callingCode).toBe('+1 876')
  // The picker text has a no-break space within the calling code, while `callingCode` above has a
  // plain one.
  expect(countryData().get('AS')?.pickerText).toBe('🇦🇸 American Samoa +1\u00a0684')
  expect(countryData().has('AC')).toBe(false)
})
