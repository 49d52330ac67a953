import type {TeamRoleType} from '@/constants/teams/roles'
import type {AddingMemberEntry, AddMembersWizardState, ChannelToJoin} from '@/constants/teams/wizards'
import {action} from '@/util/action'
import type {OfTeam} from './of-team'

export type PersonToAdd = Pick<AddingMemberEntry, 'assertion' | 'role'>
type OfPerson = Pick<AddingMemberEntry, 'assertion'>
export interface PickedPeople {
  /** What was typed with them and is no address. */
  malformed?: string[]
  members: ReadonlyArray<AddingMemberEntry>
}

// The steps to new members
export const createStartAddMembersWizard = action('teams:startAddMembersWizard').with<OfTeam>()
/** Somebody was picked, wherever the user looked for them. */
export const createAddMembersWizardPushMembers = action(
  'teams:addMembersWizardPushMembers'
).with<PickedPeople>()
export const createAddMembersWizardAddMembers = action('teams:addMembersWizardAddMembers').with<
  PickedPeople & {
    /** Those of them who are in the team already. */
    assertionsInTeam: ReadonlyArray<string>
  }
>()
export const createAddMembersWizardRemoveMember = action(
  'teams:addMembersWizardRemoveMember'
).with<OfPerson>()
export const createSetAddMembersWizardRole = action('teams:setAddMembersWizardRole').with<{
  role: AddMembersWizardState['role']
}>()
export const createSetAddMembersWizardIndividualRole = action(
  'teams:setAddMembersWizardIndividualRole'
).with<PersonToAdd>()
/** From here on the user chooses the channels. */
export const createAddMembersWizardSetDefaultChannels = action(
  'teams:addMembersWizardSetDefaultChannels'
).withOptional<{toAdd: ReadonlyArray<ChannelToJoin>; toRemove: ChannelToJoin}>()
export const createSetAddMembersWizardNote = action('teams:setAddMembersWizardNote').with<{note: string}>()
export const createCancelAddMembersWizard = action('teams:cancelAddMembersWizard')
/** Adds everybody who was picked. */
export const createFinishAddMembersWizard = action('teams:finishAddMembersWizard')
export const createFinishedAddMembersWizard = action('teams:finishedAddMembersWizard')
export const createSetJustFinishedAddMembersWizard = action('teams:setJustFinishedAddMembersWizard').with<{
  justFinished: boolean
}>()

// Adding people at once
export const createAddToTeam = action('teams:addToTeam').with<
  OfTeam & {sendChatNotification: boolean; users: ReadonlyArray<PersonToAdd>}
>()
/** Somebody whose account was reset. */
export const createReAddToTeam = action('teams:reAddToTeam').with<OfTeam & {username: string}>()

/** One person, several teams. */
export const createAddUserToTeams = action('teams:addUserToTeams').with<{
  role: TeamRoleType
  sendChatNotification?: boolean
  /** Their names. */
  teams: ReadonlyArray<string>
  user: string
}>()
