import {freeze} from 'immer'
import type {RootState} from '@/reducers'
import {sortNames} from '@/util/compare-names'
import {compareFields} from '@/util/keep-same'
import {memoize} from '@/util/memoize'
import {readEach} from '@/util/read-each'
import {checkText} from '../chat/convert/checks'
import type {TeamMemberDetails} from '../protocol/calls/team-records'
import type {EnumName} from '../protocol/protocol-enum'
import {TeamMemberStatus} from '../protocol/zarnith1/enums'
import type {TeamID} from './ids'
import {isBot, roleByNumber, type TeamRoleType} from './roles'

/** 'reset': the account was reset, and its owner is locked out until somebody lets them in again. */
export type MemberStatus = EnumName<typeof TeamMemberStatus>

export interface MemberInfo {
  fullName: string
  /** In milliseconds, where the service knows it. */
  joinTime?: number
  /** The team isn't fully usable for them before they update the app. */
  needsPUK: boolean
  status: MemberStatus
  type: TeamRoleType
  username: string
}

/** Stands in for somebody who isn't in a list of members. */
export const initialMemberInfo: MemberInfo = freeze({
  fullName: '',
  needsPUK: false,
  status: 'active',
  type: 'reader',
  username: '',
})

/** By username. */
export type Members = ReadonlyMap<string, MemberInfo>

const noMembers: Members = new Map()

export const getMembers = (state: RootState, teamID: TeamID): Members =>
  state.teams.teamIDToMembers.get(teamID) ?? noMembers

/** From A to Z. */
export const sortMembers = memoize((members: Members) =>
  sortNames(members.keys()).flatMap(name => members.get(name) ?? [])
)

const userIsRoleInTeamWithInfo = (members: Members, username: string, role: TeamRoleType) =>
  members.get(username)?.type === role

export const userIsRoleInTeam = (state: RootState, teamID: TeamID, username: string, role: TeamRoleType) =>
  userIsRoleInTeamWithInfo(getMembers(state, teamID), username, role)

export const userInTeamNotBotWithInfo = (members: Members, username: string) => {
  const member = members.get(username)
  return !!member && !isBot(member.type)
}

const toMember = (
  {fullName, joinTime, needsPUK, status, username}: TeamMemberDetails,
  type: TeamRoleType
): MemberInfo => ({
  fullName,
  joinTime: joinTime || undefined,
  needsPUK,
  status: TeamMemberStatus[status],
  type,
  username,
})

/** The members. Those without a role have the other one, or are left out. */
export const rpcDetailsToMemberInfos = memoize(
  (members: ReadonlyArray<TeamMemberDetails>, otherwise: TeamRoleType = 'none') => {
    const infos = new Map<string, MemberInfo>()
    const add = (member: TeamMemberDetails) => {
      checkText('username', member.username)
      const role = roleByNumber(member.role)
      const type = role === 'none' ? otherwise : role
      if (type !== 'none') infos.set(member.username, toMember(member, type))
    }
    readEach(members, add, 'a member')
    return infos
  }
)

export const isSameMember = compareFields<MemberInfo>({
  fullName: true,
  joinTime: true,
  needsPUK: true,
  status: true,
  type: true,
  username: true,
})
