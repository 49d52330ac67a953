/*
 * Adds teams and team details to a world that other seeds have begun to fill. The two subteams get
 * their people first, because their conversations are created from the member lists. A pass over
 * all teams then spreads out the join dates, and single details follow. The large team comes last,
 * so that pass doesn't touch it and its people have just joined.
 */
import {TeamRole} from '@/constants/protocol/zarnith1/enums'
import {day} from '@/util/time-units'
import {channelOf, createConversation} from '../chat/conversations'
import type {Seed, World} from '../world'
import {makeTeam, teamNamed} from './state'

const month = 30 * day

/** The first of its people leads it, and the others write. */
const addTeam = (world: World, name: string, description: string, people: readonly string[]) => {
  const team = makeTeam(world, name, description)
  // A subteam can't have owners, so its first person becomes an admin.
  const leader = name.includes('.') ? TeamRole.admin : TeamRole.owner
  for (const [index, username] of people.entries())
    team.members.set(username, {joined: Date.now(), role: index === 0 ? leader : TeamRole.writer})
  return team
}

/** What the talks don't tell of the teams. */
export const seedTeamPages: Seed = (world, {isLarge}) => {
  // Alice leads these from above, without being in them.
  for (const team of [
    addTeam(world, 'lantern.legal', 'Contracts, licences and the small print on the maps.', [
      'priya',
      'quinn',
    ]),
    addTeam(world, 'lantern.oncall', 'Whoever is woken up this week.', ['mateo', 'bob', 'oskar']),
  ])
    createConversation(world, team.members.keys(), {
      channel: 'general',
      created: Date.now() - 3 * month,
      team,
    })

  for (const team of world.teams.values())
    for (const [index, [username, member]] of [...team.members].entries()) {
      // Those listed first have been in longest: with three members, the dates move back by three,
      // two and one months. It subtracts from the present value, so a second pass would move them
      // again.
      member.joined -= (team.members.size - index) * month
      // Only teams without Alice get this, and there the first two members feature the team.
      if (index < 2 && !team.members.has('alice')) team.showcasedBy.add(username)
    }
  const lantern = teamNamed(world, 'lantern')
  const random = lantern && channelOf(lantern, 'random')
  if (random) lantern.defaultChannels.add(random)
  const tideclub = teamNamed(world, 'tideclub')
  // A tenth of a month is three days.
  for (const username of ['farid', 'zoe']) tideclub?.requests.set(username, Date.now() - month / 10)
  teamNamed(world, 'lantern.legal')?.lockedOut.set('uma', {
    joined: Date.now() - month,
    role: TeamRole.writer,
  })

  if (!isLarge) return
  // The names run from passenger0000 to passenger4998. With Alice in front as the owner, the team
  // has 5000 members.
  const passengers = Array.from({length: 4999}, (_, index) => `passenger${String(index).padStart(4, '0')}`)
  addTeam(world, 'allaboard', 'Everybody who has ever taken the ferry.', ['alice', ...passengers])
}
