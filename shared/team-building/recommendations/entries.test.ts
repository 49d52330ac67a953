import {selfToUser} from '@/constants/team-building'
import {isPerson, letterOf, makeEntries} from './entries'

const contact = (name: string, label?: string) => ({
  ...selfToUser(name),
  contact: true,
  id: name || `${label}`,
  label,
})

test.each([
  [[], true, ['importContacts', 'searchHint']],
  [[contact('bea'), selfToUser('zoe'), contact('')], false, ['zoe', 'B', 'bea', 'searchHint']],
  [
    [contact('Édith'), contact('Bo'), contact('', 'ann@x.org'), contact('bea'), contact('+49 30')],
    false,
    ['A', 'ann@x.org', 'B', 'Bo', 'bea', '0-9', 'Édith', '+49 30'],
  ],
])('contacts follow the recommendations by their letters (%#)', (users, offersImport, rows) => {
  const entries = makeEntries(users, offersImport)
  expect(entries.map(entry => (isPerson(entry) ? entry.id : letterOf(entry) || entry))).toEqual(rows)
})
