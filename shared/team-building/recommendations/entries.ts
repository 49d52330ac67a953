import type {TeamBuildingUser} from '@/constants/team-building'

export const numSectionLabel = '0-9'

/** One row of the recommendations: a person, the head of a letter, or something about the list. */
export type Entry = TeamBuildingUser | {letter: string} | 'importContacts' | 'searchHint'

export const isPerson = (entry: Entry): entry is TeamBuildingUser =>
  typeof entry === 'object' && 'id' in entry

export const letterOf = (entry: Entry) => (typeof entry === 'object' && 'letter' in entry ? entry.letter : '')

const letters = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ', numSectionLabel]
const fewPeople = 5

/** The service's recommendations, then the contacts by their first letter. Each keeps its order. */
export const makeEntries = (users: ReadonlyArray<TeamBuildingUser>, offersImport: boolean): Entry[] => {
  const sections = new Map(letters.map((letter): [string, TeamBuildingUser[]] => [letter, []]))
  for (const user of users) {
    const first = user.contact && (user.prettyName || user.label)?.[0]
    if (first) (sections.get(first.toUpperCase()) ?? sections.get(numSectionLabel))?.push(user)
  }
  return [
    ...(offersImport ? (['importContacts'] as const) : []),
    ...users.filter(({contact}) => !contact),
    ...[...sections].flatMap(([letter, contacts]) => (contacts.length > 0 ? [{letter}, ...contacts] : [])),
    ...(users.length < fewPeople ? (['searchHint'] as const) : []),
  ]
}
