/*
 * Works out what a mention may name, from people, teams and channels. An empty filter offers all
 * people and teams, one with a team and "#" only that team's channels, and anything else people
 * followed by teams. People and channels are ordered by score, while teams keep the order they
 * came in.
 */
import {memoize} from '@/util/memoize'
import {toSearchable} from '@/util/words'
import type {TeamItem} from './list'

export interface UserItem {
  fullName: string
  username: string
}

interface Candidates {
  channels: ReadonlyArray<TeamItem>
  teams: ReadonlyArray<TeamItem>
  users: ReadonlyArray<UserItem>
}

/** Those with a score, the highest first and equal ones as they came. It takes one pass, also for thousands. */
const rank = <Item>(items: ReadonlyArray<Item>, scoreOf: (item: Item, index: number) => number) => {
  // The index is the score, so unused scores leave holes, which reduceRight skips.
  const byScore: Array<Array<Item>> = []
  items.forEach((item, index) => {
    const score = scoreOf(item, index)
    if (!score) return
    byScore[score] ??= []
    byScore[score].push(item)
  })
  return byScore.reduceRight((all, equal) => all.concat(equal), [])
}

/**
 * Has to keep the order of the users, because filterUsers finds the names by index.
 */
const searchable = memoize((users: Candidates['users']) =>
  users.map(({fullName, username}) => ({fullName: toSearchable(fullName), username: toSearchable(username)}))
)

const filterUsers = (users: Candidates['users'], filter: string) => {
  const names = searchable(users)
  return rank(users, (user, index) => {
    const {fullName, username} = names[index] ?? user
    if (!username.includes(filter) && !fullName.includes(filter)) return 0
    // Scores run from 1 to 4, and the start of a username outweighs that of a full name. For "al",
    // "alice" gets 3, "Al Smith" 2 and "Sal Brown" 1.
    return 1 + (fullName.startsWith(filter) ? 1 : 0) + (username.startsWith(filter) ? 2 : 0)
  })
}

const filterTeamNameChannel = (channels: Candidates['channels'], team: string, filter: string) =>
  rank(channels, ({channelname, teamname}) => {
    // An empty filter is found at 0 in every name, so the team's channels all score 3 and keep
    // their order.
    const place = teamname === team ? channelname.toLowerCase().indexOf(filter) : -1
    return place === 0 ? 3 : Number(place > 0)
  })

/** Whom a mention that begins like this may mean. */
export const filterAndJoin = (
  {channels, teams, users}: Candidates,
  typed: string
): ReadonlyArray<TeamItem | UserItem> => {
  const filter = toSearchable(typed)
  if (!filter) return [...users, ...teams]
  const [, team, channel = ''] = /^([\w.]+)#(\S*)$/.exec(filter) ?? []
  if (team) return filterTeamNameChannel(channels, team, channel)
  const people = filterUsers(users, filter)
  const named = teams.filter(({teamname}) => teamname.includes(filter))
  // A single team that no person competes with brings its channels along.
  const only = people.length === 0 && named.length === 1 && named[0]
  return only ? [only, ...filterTeamNameChannel(channels, only.teamname, '')] : [...people, ...named]
}
