import {createService} from '../service/service'
import {openClient} from './chromium'
import {openAndScroll} from './open-and-scroll'
import {runMeasurement} from './run'

const people = Array.from({length: 10_000}, (_, index) => ({
  fullName: `Person ${index}`,
  username: `person${index}`,
}))

const measure = async () => {
  const service = createService()
  const {following, users} = service.world
  const model = users.get('zoe')
  if (!model) throw new Error('The seed has changed.')
  for (const person of people) {
    users.set(person.username, {...model, ...person})
    following.set(person.username, new Set(['viktor']))
  }
  const page = await openClient(service)
  await openAndScroll({
    bare: {height: 64, rows: people.map(({fullName, username}) => [username, fullName])},
    close: () => page.getByRole('button', {exact: true, name: 'Back'}).tap(),
    name: `a profile with ${people.length} followers`,
    opener: page.getByText('Viktor Hale'),
    row: page.getByText('Person 1', {exact: true}),
  })
}

runMeasurement(measure)
