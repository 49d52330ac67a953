import type {ParamsOf, RouteName} from '@/constants/routes/route-params'
import {between} from '../../../service/chat/conversations'
import {teamNamed} from '../../../service/teams/state'
import type {World} from '../../../service/world'

type Needy = {[Name in RouteName]: undefined extends ParamsOf<Name> ? never : Name}[RouteName]

/** What a feature's routes are opened with. Those that need parameters can't be left out. */
export type SampleTable<Routes> = {[Name in keyof Routes & Needy]: ParamsOf<Name>} & {
  [Name in keyof Routes & RouteName]?: ParamsOf<Name>
}

/** A few things of the seed for the parameters to name. */
export const findSeeded = (world: World) => {
  const talk = between(world, ['alice', 'bob'])
  const team = teamNamed(world, 'lantern')
  const channel = [...(team?.channels ?? [])][1]
  if (!talk || !team || !channel) throw new Error('The seed has changed.')
  return {
    channel: {conversationIDKey: channel.id, teamID: team.id},
    message: {conversationIDKey: talk.id, ordinal: talk.messages.length},
    talk: {conversationIDKey: talk.id},
    team: {teamID: team.id},
    world,
  }
}

export type Samples<Routes> = (seeded: ReturnType<typeof findSeeded>) => SampleTable<Routes>
