/*
 * Compares scrolling through 2,000 imported contacts in the client with scrolling a bare list of
 * the same names.
 */
import {createService} from '../service/service'
import {openBareList, openClient} from './chromium'
import {runMeasurement} from './run'
import {compareScrolling} from './scroll'

/**
 * The initials run through the alphabet and start again: index 27 gives "B. Person 27".
 */
const contacts = Array.from({length: 2000}, (_, index) => ({
  emails: [],
  id: `${index}`,
  name: `${String.fromCharCode(65 + (index % 26))}. Person ${index}`,
  phones: [{id: '', label: 'mobile', number: `+1415555${1000 + index}`}],
}))

const measure = async () => {
  const list = await openBareList({height: 64, rows: contacts.map(({name}) => [name])})
  await list.getByText('Open').tap()
  const client = await openClient(createService())
  await client.getByRole('tab', {name: 'Chat'}).tap()
  await client.getByRole('button', {name: 'New chat'}).tap()
  // Has to come before the import is tapped. `void` keeps the page from sending the assigned
  // object back.
  await client.evaluate(book => void Object.assign(simulatedPhone ?? {}, {contacts: book}), contacts)
  await client.getByRole('button', {name: 'Import contacts'}).tap()
  await client.getByLabel('Alphabet index').waitFor()

  await compareScrolling(client, list, `${contacts.length} contacts`)
}

runMeasurement(measure)
