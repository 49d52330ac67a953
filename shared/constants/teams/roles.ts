import type {EnumName} from '../protocol/protocol-enum'
import {TeamRole} from '../protocol/zarnith1/enums'

export type TeamRoleType = EnumName<typeof TeamRole>

/** The name of a role by its number, where this client knows it. */
export const teamRoleByEnum: Readonly<Record<number, TeamRoleType | undefined>> = TeamRole
