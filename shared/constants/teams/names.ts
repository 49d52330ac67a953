import type {TeamNameParts} from '../protocol/calls/team-records'

/** Its name goes on from that of the team above it, after a dot. */
export const isSubteam = (teamname: string) => teamname.includes('.')

export const partsToTeamname = (name?: TeamNameParts | null) => name?.parts?.join('.') ?? ''
export const teamnameToParts = (teamname: string): TeamNameParts => ({parts: teamname.split('.')})

export const stringifyPeople = (names: ReadonlyArray<string>) => {
  const [first = 'nobody', second, third] = names
  if (!second) return first
  if (!third) return `${first} and ${second}`
  return names.length === 3
    ? `${first}, ${second} and ${third}`
    : `${first}, ${second}, and ${names.length - 2} others`
}

/** Without what can't stand in a name; a dot would name another place among the teams. */
export const toTeamnamePart = (text: string) => text.replace(/\W/g, '')
export const toChannelname = (text: string) => text.replace(/[^\w-]/g, '')
