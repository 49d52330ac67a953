import './phone'
import {createUpdateFollows} from '@/constants/actions/tracker'
import {toPerson} from '@/constants/tracker-records'
import tracker from '@/reducers/tracker'
import users from '@/reducers/users'
import {compare} from './compare'

const text = JSON.stringify(
  Array.from({length: 10_000}, (_, index) => ({fullName: `Person ${index}`, username: `person${index}`}))
)
const parse = (): Array<{fullName: string; username: string}> => JSON.parse(text)

compare({
  // No store can do with less than to read the people and to find them by their names.
  baseline: () => new Map(parse().map(person => [person.username, person])),
  limit: 5.5,
  name: '10,000 followers, from the text of the service to the store',
  work: () => {
    const loaded = createUpdateFollows({followers: parse().map(toPerson), username: 'viktor'})
    return [tracker(undefined, loaded), users(undefined, loaded)]
  },
})
