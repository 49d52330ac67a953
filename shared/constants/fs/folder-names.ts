/*
 * Takes folder names apart into writers, readers and suffix, and puts them together again. Two
 * splitters differ in what they keep: split drops the suffix and serves the functions that rebuild
 * a name, while splitTlfIntoReadersAndWriters leaves it on the last name, so callers that want
 * bare usernames cut it first.
 */
import {type FsPath, getPathElements, getPathVisibility} from './paths'

// A private or public folder is named "writer,writer#reader,reader suffix".

const cutAt = (text: string, mark: string) => {
  // The cut is at the first mark, which is itself dropped. Without a mark the second part is
  // empty.
  const at = text.indexOf(mark)
  return at < 0 ? ([text, ''] as const) : ([text.slice(0, at), text.slice(at + 1)] as const)
}

export const withoutSuffix = (name: string) => cutAt(name, ' ')[0]

const split = (name: string) => {
  const [writers, readers] = cutAt(withoutSuffix(name), '#')
  return {readers: readers ? readers.split(',') : [], writers: writers.split(',')}
}

const join = (writers: ReadonlyArray<string>, readers: ReadonlyArray<string>) =>
  readers.length ? `${writers.join(',')}#${readers.join(',')}` : writers.join(',')

/** A suffix stays with the last name. */
export const splitTlfIntoReadersAndWriters = (name: string) => {
  // "a,b#c" gives the writers a and b and the reader c. Without readers the field is undefined,
  // not an empty list.
  const [writers = '', readers] = name.split('#')
  const names = (text: string) => text.split(',').filter(Boolean)
  return {readers: readers ? names(readers) : undefined, writers: names(writers)}
}

export const getUsernamesFromTlfName = (name: string) => {
  const {readers = [], writers} = splitTlfIntoReadersAndWriters(name)
  return [...writers, ...readers]
}

const splitTlfIntoUsernames = (name: string) => withoutSuffix(name).split(/[,#]/)

export const getUsernamesFromPath = (path: FsPath) => {
  const name = getPathElements(path)[2]
  return name === undefined ? [] : splitTlfIntoUsernames(name)
}

export const folderNameWithoutUsers = (name: string, users: ReadonlySet<string>) => {
  const {readers, writers} = split(name)
  const stays = (user: string) => !users.has(user)
  // The suffix is not put back, and the "#" goes with the last reader: "w#me" without me is "w".
  return join(writers.filter(stays), readers.filter(stays))
}

/** The name with the user first. */
export const tlfToPreferredOrder = (name: string, me: string) => {
  const {readers, writers} = split(name)
  const mine = [writers, readers].find(users => users.includes(me))
  if (!mine) return name
  // This changes the array that split returned, so the join below sees the new order. The user
  // stays among the writers or readers as before: "w#r,me" becomes "w#me,r".
  mine.unshift(...mine.splice(mine.indexOf(me), 1))
  return [join(writers, readers), cutAt(name, ' ')[1]].filter(Boolean).join(' ')
}

export const tlfToParticipantsOrTeamname = (path: FsPath): {participants?: string[]; teamname?: string} => {
  const [type, name] = [getPathVisibility(path), getPathElements(path)[2]]
  if (!type || !name) return {}
  return type === 'team' ? {teamname: name} : {participants: getUsernamesFromTlfName(withoutSuffix(name))}
}
