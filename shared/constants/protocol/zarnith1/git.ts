/*
 * Binds the Git repository calls to their protocol names. Creating and deleting have separate
 * personal and team methods, so the caller chooses by the repository's owner.
 */
import {oneShot} from '../stub'

export const gitCreatePersonalRepoRpcPromise = oneShot('zarnith.1.git.createPersonalRepo')
export const gitCreateTeamRepoRpcPromise = oneShot('zarnith.1.git.createTeamRepo')
export const gitDeletePersonalRepoRpcPromise = oneShot('zarnith.1.git.deletePersonalRepo')
export const gitDeleteTeamRepoRpcPromise = oneShot('zarnith.1.git.deleteTeamRepo')
export const gitGetAllGitMetadataRpcPromise = oneShot('zarnith.1.git.getAllGitMetadata')
export const gitSetTeamRepoSettingsRpcPromise = oneShot('zarnith.1.git.setTeamRepoSettings')
