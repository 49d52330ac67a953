/*
 * Answers the client's calls about git repositories from the set `world.git.repos`. The handlers
 * in `git` find the owner, a user's name or a team, and then read or change the set through the
 * helpers above them. Rights, names and channels are checked before the set or a repository is
 * changed, so a refusal by these checks leaves both as they were. Creating or deleting in a team
 * can also post a message to its #general, after the change is made.
 */
import type {MessageBody} from '@/constants/protocol/calls/chat-records'
import type {GitRepoInfo} from '@/constants/protocol/calls/git'
import {newRepoCategory} from '@/constants/protocol/calls/git'
import {MessageSystemType, MessageType} from '@/constants/protocol/chat1/enums'
import {FolderType, GitPushType, GitRepoResultState, TeamRole} from '@/constants/protocol/zarnith1/enums'
import {addItem} from '../brenik'
import {post} from '../chat/activity'
import {channelOf} from '../chat/conversations'
import {refusal} from '../error'
import {newFolder} from '../fs/tree'
import type {Handlers} from '../handlers'
import {randomHex} from '../id'
import {isAtLeast, mayManage, type Team, teamNamed} from '../teams/state'
import type {World} from '../world'
import {type Repo, tlfOfRepo} from './state'

/**
 * A repository `9f` of alice gives `alice_9f`, while one of a team begins with the team's id. The
 * items that `createTeamRepo` adds and the metadata must carry the same value, so both take it
 * from here.
 */
const globalIDOf = ({id, owner}: Repo) => `${typeof owner === 'string' ? owner : owner.id}_${id}`

/**
 * A personal repository counts as deletable without a look at `me`. That holds because
 * `getAllGitMetadata` passes on only the caller's own.
 */
const toInfo = (world: World, repo: Repo, me: string): GitRepoInfo => {
  const {name, type} = tlfOfRepo(repo)
  return {
    canDelete: typeof repo.owner === 'string' || mayManage(world, repo.owner, me),
    folder: {created: false, folderType: FolderType[type], name},
    globalUniqueID: globalIDOf(repo),
    localMetadata: {repoName: repo.name},
    repoID: repo.id,
    repoUrl: `zarnith://${type}/${name}/${repo.name}`,
    serverMetadata: {
      lastModifyingDeviceName: repo.lastDevice,
      lastModifyingUsername: repo.files.writer,
      mtime: repo.files.time,
    },
    teamRepoSettings: type === 'team' ? {channelName: repo.channel, chatDisabled: !repo.announces} : null,
  }
}

/**
 * Teams are compared as objects, not by name or id, so `owner` must be the very object that the
 * repository holds. A copy of the team would match nothing.
 */
const reposOf = ({git}: World, owner: Repo['owner']) => [...git.repos].filter(repo => repo.owner === owner)

/**
 * Case doesn't count: "Map-Styles" finds "map-styles", and `create` refuses it as a duplicate. Two
 * owners may still use the same name.
 */
const repoNamed = (world: World, owner: Repo['owner'], name: string) =>
  reposOf(world, owner).find(repo => repo.name.toLowerCase() === name.toLowerCase())

const noSuchRepo = () => refusal('scnotfound', 'There is no such repository.')

const create = (world: World, owner: Repo['owner'], name: string, me: string) => {
  // The name ends up in `repoUrl` and as a key in the folder of repositories, so spaces, slashes
  // and the empty name are refused.
  if (!/^[a-z\d][\w.-]*$/i.test(name))
    throw refusal('scgeneric', 'A name begins with a letter or digit, and has only those, dots and dashes.')
  if (repoNamed(world, owner, name)) throw refusal('scgeneric', `A repository named ${name} exists already.`)
  const id = randomHex()
  const repo: Repo = {announces: true, files: newFolder(me), id, lastDevice: world.device.name, name, owner}
  world.git.repos.add(repo)
  return repo
}

/**
 * Checks no rights itself. Callers pass either their own user name or a team that `managed` has
 * let through.
 */
const remove = (world: World, owner: Repo['owner'], name: string) => {
  const repo = repoNamed(world, owner, name)
  if (!repo) throw noSuchRepo()
  world.git.repos.delete(repo)
}

/**
 * An unknown team and a lack of rights get the same refusal, so the answer doesn't tell which of
 * them it was.
 */
const managed = (world: World, name: string, me: string) => {
  const team = teamNamed(world, name)
  if (team && mayManage(world, team, me)) return team
  throw refusal('scteamreaderror', 'Only the admins of the team can do that.')
}

/**
 * A team without #general gets no message, and the call still succeeds.
 */
const tellTeam = (world: World, team: Team, me: string, body: MessageBody) => {
  const general = channelOf(team, 'general')
  if (general) post(world, general, me, body)
}

export const git: Handlers = {
  'zarnith.1.git.createPersonalRepo': ({repoName}, world, {me}) => void create(world, me, repoName, me),
  'zarnith.1.git.createTeamRepo': ({notifyTeam, repoName, teamName}, world, {me}) => {
    const team = teamNamed(world, teamName.parts.join('.'))
    // Creating asks for a writer only, while deleting and changing settings go through `managed`.
    if (!team || !isAtLeast(team, me, TeamRole.writer))
      throw refusal('scteamreaderror', 'Only the writers of the team can make a repository.')
    const repo = create(world, team, repoName, me)
    // The other members get their item even when `notifyTeam` is off, as that governs the chat
    // message alone.
    for (const member of team.members.keys())
      if (member !== me) addItem(world, member, newRepoCategory, globalIDOf(repo))
    if (!notifyTeam) return
    const gitpush = {pusher: me, pushType: GitPushType.createrepo, repoID: repo.id, repoName, team: team.name}
    tellTeam(world, team, me, {
      messageType: MessageType.system,
      system: {gitpush, systemType: MessageSystemType.gitpush},
    })
  },
  'zarnith.1.git.deletePersonalRepo': ({repoName}, world, {me}) => remove(world, me, repoName),
  'zarnith.1.git.deleteTeamRepo': ({notifyTeam, repoName, teamName}, world, {me}) => {
    const team = managed(world, teamName.parts.join('.'), me)
    // Comes before the message, so a name that isn't found ends the call with nothing posted.
    remove(world, team, repoName)
    const body = `I have deleted the repository \`${repoName}\`.`
    if (notifyTeam) tellTeam(world, team, me, {messageType: MessageType.text, text: {body}})
  },
  'zarnith.1.git.getAllGitMetadata': (_params, world, {me}) =>
    [...world.git.repos]
      .filter(({owner}) => (typeof owner === 'string' ? owner === me : owner.members.has(me)))
      .map(repo => ({ok: toInfo(world, repo, me), state: GitRepoResultState.ok})),
  'zarnith.1.git.setTeamRepoSettings': ({channelName, chatDisabled, folder, repoID}, world, {me}) => {
    const team = managed(world, folder.name, me)
    // Looks among this team's repositories only, or a manager of one team could change another's
    // by its id.
    const repo = reposOf(world, team).find(({id}) => id === repoID)
    if (!repo) throw noSuchRepo()
    // Checked before either field is set, so a refused call changes neither.
    if (channelName && !chatDisabled && !channelOf(team, channelName))
      throw refusal('scgeneric', `${team.name} has no channel #${channelName}.`)
    repo.announces = !chatDisabled
    repo.channel = channelName ?? undefined
  },
}
