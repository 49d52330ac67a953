import type {TeamID} from '@/constants/teams/ids'
import type {TeamInviteCategory, TeamMemberStatus, TeamRole, TeamTreeMembershipStatus} from '../zarnith1'
import type {List} from './chat-records'

/** A dotted name, cut at the dots. */
export interface TeamNameParts {
  parts?: List<string>
}

/** A team as its list shows it. */
export interface AnnotatedMemberInfo {
  allowProfilePromote: boolean
  fqName: string
  isMemberShowcased: boolean
  isOpenTeam: boolean
  memberCount: number
  role: TeamRole
  teamID: TeamID
}

export interface TeamMemberDetails {
  fullName: string
  /** Milliseconds since the epoch, 0 when the service doesn't know. */
  joinTime?: number | null
  needsPUK: boolean
  role: TeamRole
  status: TeamMemberStatus
  username: string
}

export interface AnnotatedTeamInvite {
  displayName: string
  inviteExt:
    | {
        c: typeof TeamInviteCategory.invitelink
        invitelink: {annotatedUsedInvites?: List<{username: string}>}
      }
    | {c: Exclude<TeamInviteCategory, typeof TeamInviteCategory.invitelink>}
  inviteMetadata: {invite: {id: string; role: TeamRole; type: {c: TeamInviteCategory}}}
  inviterUsername: string
  isValid: boolean
  validityDescription: string
}

export interface TeamJoinRequest {
  ctime: number
  fullName: string
  username: string
}

export interface AnnotatedTeam {
  invites?: List<AnnotatedTeamInvite>
  joinRequests?: List<TeamJoinRequest>
  members?: List<TeamMemberDetails>
  name: string
  settings: {joinAs: TeamRole; open?: boolean}
  showcase: {description?: string | null; isShowcased: boolean}
  /** Requests to join are ignored. */
  tarsDisabled: boolean
  transitiveSubteamsUnverified?: {entries?: List<{teamID: TeamID}>} | null
}

export interface TeamRoleMapAndVersion {
  /** An admin of a team may do the same in its subteams: that is the implicit role. */
  teams: {[teamID: TeamID]: {implicitRole: TeamRole; role: TeamRole}}
  version: number
}

export interface InviteLinkDetails {
  inviterUsername: string
  /** Addresses of the team's picture, by format. */
  teamAvatars?: {[format: string]: string} | null
  teamDesc: string
  teamIsOpen: boolean
  teamName: TeamNameParts
  teamNumMembers: number
}

/** Somebody's place in one team of a tree. */
export interface TeamTreeMembership {
  /** The same for all notices of one load. */
  guid: number
  result:
    | {
        ok: {joinTime?: number | null; role: TeamRole; teamID: TeamID}
        s: typeof TeamTreeMembershipStatus.ok
      }
    | {
        error: {willSkipAncestors: boolean; willSkipSubtree: boolean}
        s: typeof TeamTreeMembershipStatus.error
      }
  targetTeamID: TeamID
  targetUsername: string
  teamName: string
}

/** What a team greets new members with. Without one of its own, there is a usual text. */
export interface WelcomeMessageDisplay {
  display: string
  raw: string
  set: boolean
}
