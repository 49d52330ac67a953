/*
 * Sorts a path by its depth and kind of folder, so that callers can switch on one field. Each step
 * needs one more path element than the last, and names in private and public folders are also
 * split into writers and readers.
 */
import {splitTlfIntoReadersAndWriters} from './folder-names'
import {type FsPath, getPathElements, getPathVisibility, isInTlf, type TlfType} from './paths'

interface GroupTlf {
  readers?: string[]
  tlfName: string
  tlfType: 'private' | 'public'
  writers: string[]
}

interface TeamTlf {
  team: string
  tlfName: string
  tlfType: 'team'
}

type ParsedPath =
  | {kind: 'root'}
  | {kind: 'tlf-list'; tlfType: TlfType}
  | ({kind: 'group-tlf'} & GroupTlf)
  | ({kind: 'in-group-tlf'; rest: string[]} & GroupTlf)
  | ({kind: 'team-tlf'} & TeamTlf)
  | ({kind: 'in-team-tlf'; rest: string[]} & TeamTlf)

export const parsePath = (path: FsPath): ParsedPath => {
  const tlfType = getPathVisibility(path)
  // "/zarnith/team/t/a/b" gives the name "t" and the rest "a", "b".
  const [, , tlfName, ...rest] = getPathElements(path)
  // A path whose second element is no known kind of folder counts as the root too.
  if (!tlfType) return {kind: 'root'}
  if (tlfName === undefined) return {kind: 'tlf-list', tlfType}
  if (tlfType === 'team') {
    const tlf = {team: tlfName, tlfName, tlfType}
    return rest.length ? {kind: 'in-team-tlf', rest, ...tlf} : {kind: 'team-tlf', ...tlf}
  }
  const tlf = {tlfName, tlfType, ...splitTlfIntoReadersAndWriters(tlfName)}
  return rest.length ? {kind: 'in-group-tlf', rest, ...tlf} : {kind: 'group-tlf', ...tlf}
}

export const canChat = (path: FsPath) => isInTlf(path) && !!getPathVisibility(path)
