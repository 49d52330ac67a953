import {freeze} from 'immer'
import {readEach} from '@/util/read-each'
import type {AnnotatedTeamInvite, InviteLinkDetails} from '../protocol/calls/team-records'
import {TeamInviteCategory} from '../protocol/zarnith1/enums'
import {roleByNumber, type TeamRoleType} from './roles'

/** Somebody who was invited. Only the field that tells whom is filled. */
export interface InviteInfo {
  email: string
  id: string
  name: string
  phone: string
  role: TeamRoleType
  username: string
}

const emptyInviteInfo: InviteInfo = freeze({
  email: '',
  id: '',
  name: '',
  phone: '',
  role: 'writer',
  username: '',
})

export interface InviteLink {
  creatorUsername: string
  id: string
  isValid: boolean
  lastJoinedUsername?: string
  numUses: number
  role: TeamRoleType
  url: string
  /** Until when, in the service's words. */
  validityDescription: string
}

/** The invite link that the user has opened. */
export interface TeamInviteDetails {
  inviteDetails?: InviteLinkDetails
  inviteID: string
  inviteKey: string
}

/** Which of the addresses can't be read, and what to say about it. */
export interface EmailInviteError {
  malformed: Set<string>
  message: string
}

export const emptyEmailInviteError: EmailInviteError = freeze({malformed: new Set(), message: ''}, true)

const fields: {readonly [kind: number]: 'email' | 'name' | 'phone' | 'username' | undefined} = {
  [TeamInviteCategory.email]: 'email',
  [TeamInviteCategory.phone]: 'phone',
  [TeamInviteCategory.sbs]: 'username',
  [TeamInviteCategory.tessil]: 'name',
}

/** Links stay when they no longer work, other invitations don't. */
export const annotatedInvitesToInvites = (annotated: ReadonlyArray<AnnotatedTeamInvite>) => {
  const inviteLinks: InviteLink[] = []
  const invites = new Set<InviteInfo>()
  readEach(
    annotated,
    ({displayName, inviteExt, inviteMetadata, inviterUsername, ...details}) => {
      const {id, type, ...invite} = inviteMetadata.invite
      const role = roleByNumber(invite.role)
      if (role === 'none') return
      if (inviteExt.c === TeamInviteCategory.invitelink) {
        const uses = inviteExt.invitelink.annotatedUsedInvites ?? []
        inviteLinks.push({
          creatorUsername: inviterUsername,
          id,
          isValid: details.isValid,
          lastJoinedUsername: uses.at(-1)?.username,
          numUses: uses.length,
          role,
          url: displayName,
          validityDescription: details.validityDescription,
        })
      } else if (details.isValid) {
        const field = fields[type.c]
        invites.add({...emptyInviteInfo, ...(field && {[field]: displayName}), id, role})
      }
    },
    'an invitation'
  )
  return {inviteLinks, invites}
}
