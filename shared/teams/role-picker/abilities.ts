import type {teamRoleTypes} from '@/constants/teams/roles'

export type Role = (typeof teamRoleTypes)[number]
export type RoleChoice = Role | 'setIndividually'

const channels = 'create chat channels'
const leading = ['create subteams', 'add and remove members', "manage team members' roles"]
const writing = 'write and read in chats and folders'
const deleting = 'delete the team'

/** What goes on from "Can" and from "Can't". */
export const rolesMetaInfo: Record<RoleChoice, {cans: ReadonlyArray<string>; cants: ReadonlyArray<string>}> =
  {
    admin: {cans: [channels, ...leading, writing], cants: [deleting]},
    owner: {cans: [channels, ...leading, writing, 'delete team'], cants: []},
    reader: {cans: ['write in chats but read only in folders'], cants: [channels, ...leading, deleting]},
    setIndividually: {cans: [], cants: []},
    writer: {cans: [writing, channels], cants: [...leading, deleting]},
  }
