/*
 * Types the calls that create, delete, list and configure git repositories, personal or of a team.
 * The `folder` and `repoID` that `setTeamRepoSettings` needs are found in the `GitRepoInfo` of a
 * listed entry.
 */
import type {Call} from '../wire'
import type {FolderType, GitRepoResultState} from '../zarnith1/enums'
import type {List} from './chat-records'

interface RepoFolder {
  created: boolean
  folderType: FolderType
  name: string
}

/**
 * The flag is negative: to have chat on, send `chatDisabled: false`.
 */
interface TeamRepoSettings {
  channelName?: string | null
  chatDisabled: boolean
}

export interface GitRepoInfo {
  canDelete: boolean
  folder: RepoFolder
  globalUniqueID: string
  localMetadata: {repoName: string}
  repoID: string
  repoUrl: string
  serverMetadata: {lastModifyingDeviceName: string; lastModifyingUsername: string; mtime: number}
  teamRepoSettings?: TeamRepoSettings | null
}

/**
 * Read `state` before `ok` or `err`, since both may be absent. A failure belongs to its own entry,
 * so the others stay usable.
 */
export interface GitRepoResult {
  err?: string | null
  ok?: GitRepoInfo | null
  state: GitRepoResultState
}

export interface TeamRepoParams {
  notifyTeam: boolean
  repoName: string
  teamName: {parts: ReadonlyArray<string>}
}

export interface GitCalls {
  'zarnith.1.git.createPersonalRepo': Call<{repoName: string}>
  'zarnith.1.git.createTeamRepo': Call<TeamRepoParams>
  'zarnith.1.git.deletePersonalRepo': Call<{repoName: string}>
  'zarnith.1.git.deleteTeamRepo': Call<TeamRepoParams>
  'zarnith.1.git.getAllGitMetadata': Call<undefined, List<GitRepoResult>>
  'zarnith.1.git.setTeamRepoSettings': Call<TeamRepoSettings & {folder: RepoFolder; repoID: string}>
}

/** Under it the pushed state tells of repositories that the user hasn't seen. */
export const newRepoCategory = 'new_git_repo'
