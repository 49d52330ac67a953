/*
 * Defines the details that are kept of a team, and turns the service's record of a team into them.
 * The conversion leaves invitations and members to helpers of their own, and puts empty values
 * where the record has no invitations, requests, subteams or description.
 */
import {freeze} from 'immer'
import type {AnnotatedTeam, TeamJoinRequest} from '../protocol/calls/team-records'
import type {TeamID} from './ids'
import {annotatedInvitesToInvites, type InviteInfo, type InviteLink} from './invites'
import {type MemberInfo, rpcDetailsToMemberInfos} from './members'
import {roleByNumber, type TeamRoleType} from './roles'

export interface TeamSettings {
  open: boolean
  /** The role of whoever joins an open team. */
  openJoinAs: TeamRoleType
  /** Nobody can ask to join. */
  tarsDisabled: boolean
  /** Everybody can see the team. */
  teamShowcased: boolean
}

/** What a team's own pages show of it. */
export interface TeamDetails {
  description: string
  /**
   * Also those that no longer work, unlike `invites`.
   */
  inviteLinks: InviteLink[]
  invites: Set<InviteInfo>
  members: Map<string, MemberInfo>
  requests: Set<TeamJoinRequest>
  settings: TeamSettings
  /** All below it, at any depth. */
  subteams: Set<TeamID>
}

/**
 * Frozen to the bottom, so its Maps and Sets can't be changed either: whoever builds on it must
 * copy it and put in new collections.
 */
export const emptyTeamDetails: TeamDetails = freeze(
  {
    description: '',
    inviteLinks: [],
    invites: new Set(),
    members: new Map(),
    requests: new Set(),
    settings: {open: false, openJoinAs: 'reader', tarsDisabled: false, teamShowcased: false},
    subteams: new Set(),
  },
  true
)

/**
 * Members without a role count as readers here instead of being left out.
 */
export const annotatedTeamToDetails = ({
  invites,
  joinRequests,
  members,
  settings,
  showcase,
  tarsDisabled,
  transitiveSubteamsUnverified,
}: AnnotatedTeam): TeamDetails => {
  // Whoever joins needs some role, so none becomes reader below.
  const joinAs = roleByNumber(settings?.joinAs)
  return {
    ...annotatedInvitesToInvites(invites ?? []),
    description: showcase?.description ?? '',
    members: rpcDetailsToMemberInfos(members ?? [], 'reader'),
    requests: new Set(joinRequests),
    settings: {
      open: !!settings?.open,
      openJoinAs: joinAs === 'none' ? 'reader' : joinAs,
      tarsDisabled,
      teamShowcased: !!showcase?.isShowcased,
    },
    subteams: new Set(transitiveSubteamsUnverified?.entries?.map(({teamID}) => teamID)),
  }
}
