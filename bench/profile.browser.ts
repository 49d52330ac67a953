import {createService} from '../service/service'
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
  await openAndScroll({
    answerIsApart: true,
    approach: async page => {
      return {
        closer: page.getByRole('button', {exact: true, name: 'Back'}),
        opener: page.getByText('Viktor Hale'),
        row: page.getByText(/^Followers \(100\d\d\)/),
      }
    },
    bare: {height: 64, rows: people.map(({fullName, username}) => [username, fullName])},
    name: `a profile with ${people.length} followers`,
    service,
  })
}

runMeasurement(measure)
