import type {RootState} from '@/reducers'
import {formatTimeRelativeToNow} from '@/util/format-time'
import {compareCodeUnits} from '@/util/words'
import {stringToPath} from './fs/paths'
import type {GitRepoInfo, GitRepoResult} from './protocol/calls/git'
import {FolderType, GitRepoResultState} from './protocol/zarnith1/enums'

export interface GitInfo {
  /** Of a team's repository, also whether its announcements may be changed. */
  canDelete: boolean
  /** Where pushes are announced. */
  channelName?: string
  chatDisabled: boolean
  /** Of the last push. */
  devicename: string
  /** Unique among all repositories, which `repoID` is only within its folder. */
  id: string
  /** In words, as seen from the moment of the load. */
  lastEditTime: string
  lastEditUser: string
  name: string
  repoID: string
  /** A personal repository has none. */
  teamname?: string
  /** To clone it. */
  url: string
}

export interface GitState {
  /** Why the last change was refused. */
  error?: Error
  idToInfo: ReadonlyMap<string, GitInfo>
  isNew: ReadonlySet<string>
}

export const loadingWaitingKey = 'git:loading'
export const defaultChannel = 'general'

const toGitInfo = ({folder, serverMetadata, teamRepoSettings, ...repo}: GitRepoInfo): GitInfo => ({
  canDelete: repo.canDelete,
  channelName: teamRepoSettings?.channelName || undefined,
  chatDisabled: !!teamRepoSettings?.chatDisabled,
  devicename: serverMetadata.lastModifyingDeviceName,
  id: repo.globalUniqueID,
  lastEditTime: formatTimeRelativeToNow(serverMetadata.mtime),
  lastEditUser: serverMetadata.lastModifyingUsername,
  name: repo.localMetadata.repoName,
  repoID: repo.repoID,
  teamname: folder.folderType === FolderType.team ? folder.name : undefined,
  url: repo.repoUrl,
})

/** One repository that can't be read doesn't hide the others. */
export const parseRepos = (results: ReadonlyArray<GitRepoResult>) => {
  const errors: Array<Error> = []
  const repos = new Map<string, GitInfo>()
  for (const {err, ok, state} of results) {
    if (state !== GitRepoResultState.ok || !ok)
      errors.push(new Error(`Git repo error: ${(state === GitRepoResultState.err && err) || 'unknown'}`))
    else if (ok.folder.folderType !== FolderType.public) repos.set(ok.globalUniqueID, toGitInfo(ok))
  }
  return {errors, repos}
}

export const getIdToGit = (state: RootState) => state.git.idToInfo
export const getError = (state: RootState) => state.git.error

export const repoIDTeamnameToId = (state: RootState, repoID: string, teamname: string) =>
  [...getIdToGit(state).values()].find(repo => repo.repoID === repoID && repo.teamname === teamname)?.id

export const fullNameOf = ({name, teamname}: GitInfo) => (teamname ? `${teamname}/${name}` : name)

export const channelNameToString = (name?: string) => `#${name || defaultChannel}`

/** Where the file system shows the repository with this clone address. */
export const browsePathOf = (url: string) =>
  stringToPath(url.replace(/zarnith:\/\/((?:private|public|team)\/[^/]*)\//, '/zarnith/$1/.znfs_autogit/'))

export const splitAndSortRepos = (idToInfo: GitState['idToInfo']) => {
  const sorted = [...idToInfo.values()].sort(
    (a, b) => compareCodeUnits(a.teamname ?? '', b.teamname ?? '') || compareCodeUnits(a.name, b.name)
  )
  return {personals: sorted.filter(repo => !repo.teamname), teams: sorted.filter(repo => repo.teamname)}
}
