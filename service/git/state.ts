import type {Folder, Tlf} from '../fs/state'
import type {Team} from '../teams/state'
import type {World} from '../world'

export interface Repo {
  announces: boolean
  /** Where it does, if not in #general. */
  channel?: string
  /** As of the last push, whose time and writer it bears. */
  files: Folder
  id: string
  lastDevice: string
  name: string
  /** A team, or a user's name. */
  owner: Team | string
}

export interface GitState {
  repos: Set<Repo>
}

export const emptyGit = (): GitState => ({repos: new Set()})

export const tlfOfRepo = ({owner}: Repo): Pick<Tlf, 'name' | 'type'> =>
  typeof owner === 'string' ? {name: owner, type: 'private'} : {name: owner.name, type: 'team'}

/** In every top-level folder: it isn't listed, and can only be read. */
export const reposFolderName = '.znfs_autogit'

export const reposFolderOf = ({git}: World, tlf: Tlf): Folder => ({
  ...tlf.root,
  children: new Map(
    [...git.repos]
      .filter(repo => tlfOfRepo(repo).type === tlf.type && tlfOfRepo(repo).name === tlf.name)
      .map(({files, name}) => [name, files])
  ),
})
