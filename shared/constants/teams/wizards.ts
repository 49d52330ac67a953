import type {PickedItem} from '@/platform/types'
import type {ConversationIDKey} from '../chat/ids'
import type {AvatarCrop as Crop} from '../protocol/calls/profile'
import {newTeamWizardTeamID, noTeamID, type TeamID} from './ids'
import {isAdminOrOwner, type TeamRoleType} from './roles'

/** The part of the picture that becomes the avatar, and the picture for the editor to show again. */
export interface AvatarCrop {
  crop?: Crop
  image: PickedItem
}

/** The team that the user is about to make, step by step. */
export interface NewTeamWizardState {
  /** The user joins the new subteam. */
  addYourself: boolean
  avatarCrop?: AvatarCrop
  avatarFilename?: string
  channels?: string[]
  description: string
  error?: string
  /** The team gets channels. */
  isBig: boolean
  name: string
  open: boolean
  openTeamJoinRole: TeamRoleType
  parentTeamID?: TeamID
  profileShowcase: boolean
  /** Changes with each run of the wizard. */
  run: number
  subteams?: string[]
  teamType: 'friends' | 'project' | 'community' | 'other' | 'subteam'
}

export const newTeamWizardEmptyState: NewTeamWizardState = {
  addYourself: true,
  description: '',
  isBig: false,
  name: '',
  open: false,
  openTeamJoinRole: 'reader',
  profileShowcase: false,
  run: 0,
  teamType: 'other',
}

export interface ChannelToJoin {
  channelname: string
  conversationIDKey: ConversationIDKey
}

/** Somebody who is about to be added or invited. */
export interface AddingMemberEntry {
  /** A username, or an address on another service, which has an "@". */
  assertion: string
  /** The address that led to the user. */
  resolvedFrom?: string
  role: TeamRoleType
}

export interface AddMembersWizardState {
  addingMembers: AddingMemberEntry[]
  /** Without a list they join the team's usual channels. */
  addToChannels?: ChannelToJoin[]
  /** People were added, so the team's page offers to feature it. */
  justFinished: boolean
  /** What was typed last and is no address. */
  malformed?: string[]
  /** Those picked last who need not be added. */
  membersAlreadyInTeam: string[]
  /** For those who are invited by email. */
  note?: string
  /** Everybody's, unless each has one of their own. */
  role: TeamRoleType | 'setIndividually'
  /** Changes with each run of the wizard. */
  run: number
  teamID: TeamID
}

export const addMembersWizardEmptyState: AddMembersWizardState = {
  addingMembers: [],
  justFinished: false,
  membersAlreadyInTeam: [],
  role: 'writer',
  run: 0,
  teamID: noTeamID,
}

const isByEmail = ({assertion}: AddingMemberEntry) => assertion.endsWith('@email')

/**
 * A note is offered where each invitee gets it. One that was begun stays for those who do, whoever else joins the
 * list. The service sends none when it makes a team.
 */
export const takesNote = ({
  addingMembers,
  note,
  teamID,
}: Pick<AddMembersWizardState, 'addingMembers' | 'note' | 'teamID'>) =>
  teamID !== newTeamWizardTeamID &&
  addingMembers.some(isByEmail) &&
  (note !== undefined || addingMembers.every(isByEmail))

/** Only users can lead a team. */
export const coerceAssertionRole = (member: AddingMemberEntry): AddingMemberEntry =>
  member.assertion.includes('@') && isAdminOrOwner(member.role) ? {...member, role: 'writer'} : member

/** New members come first. Who is listed already keeps their role. */
export const dedupAddingMembers = (
  existing: ReadonlyArray<AddingMemberEntry>,
  added: ReadonlyArray<AddingMemberEntry>
) => {
  const members = [...existing]
  for (const member of added)
    if (!members.some(({assertion}) => assertion === member.assertion)) members.unshift(member)
  return members
}
