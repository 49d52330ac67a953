/*
 * Measures opening and scrolling a channel's member list of some 5,000 people, beside a bare list
 * of their names. The people are put into the service's world before the client opens, and
 * `openAndScroll` does the rest.
 */
import {TeamRole} from '@/constants/protocol/zarnith1/enums'
import {channelOf} from '../service/chat/conversations'
import {createService} from '../service/service'
import {teamNamed} from '../service/teams/state'
import {openAndScroll} from './open-and-scroll'
import {runMeasurement} from './run'

const people = Array.from({length: 5000}, (_, index) => ({
  fullName: `Person ${index}`,
  username: `person${index}`,
}))

const measure = async () => {
  const service = createService()
  const {world} = service
  const team = teamNamed(world, 'lantern')
  const model = world.users.get('bob')
  if (!team || !model) throw new Error('The seed has changed.')
  // Each person is entered three times: as a user, as a member of the team and as a member of the
  // channel. `model` lends the fields of bob, with username and full name replaced.
  for (const person of people) {
    world.users.set(person.username, {...model, ...person})
    team.members.set(person.username, {joined: 0, role: TeamRole.writer})
    channelOf(team, 'design')?.members.add(person.username)
  }
  await openAndScroll({
    approach: async page => {
      await page.getByRole('tab', {name: 'Chat'}).tap()
      await page.getByRole('button', {name: 'Search your chats'}).tap()
      await page.keyboard.type('design')
      await page.getByRole('button', {name: 'design'}).first().tap()
      return {
        closer: page.getByText('Done', {exact: true}),
        opener: page.getByLabel('Conversation info'),
        row: page.getByText('Owner •').first(),
      }
    },
    bare: {height: 64, rows: people.map(({fullName, username}) => [username, fullName])},
    name: `the ${people.length} members of a channel`,
    service,
  })
}

runMeasurement(measure)
