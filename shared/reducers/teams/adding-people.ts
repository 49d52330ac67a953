/*
 * Runs the wizard that collects people, roles and channels before they are added to a team.
 * Entries already in the team are set aside, and the rest get a role and are merged into the list.
 * The wizard has either one common role or 'setIndividually', in which case entries carry their
 * own. Starting, cancelling and finishing all go through beginAdding, which resets the wizard and
 * raises its run number.
 */
import {isAdminOrOwner} from '@/constants/teams/roles'
import type {TeamsState} from '@/constants/teams/state'
import {
  type AddingMemberEntry,
  type AddMembersWizardState,
  addMembersWizardEmptyState,
  coerceAssertionRole,
  dedupAddingMembers,
} from '@/constants/teams/wizards'
import type {Handlers} from '@/util/make-reducer'

const setCommonRole = (wizard: AddMembersWizardState, role: AddMembersWizardState['role']) => {
  wizard.role = role
  // Switching to 'setIndividually' leaves the members with the roles they have, as a starting
  // point for separate choices.
  if (role !== 'setIndividually') for (const member of wizard.addingMembers) member.role = role
}

const addMembers = (wizard: AddMembersWizardState, members: ReadonlyArray<AddingMemberEntry>) => {
  // An empty list passes this test, so adding nobody does not alter the common role.
  const canAllLead = members.every(({assertion}) => !assertion.includes('@'))
  // With the common role 'admin', adding 'bob@github' turns the role of the whole wizard to
  // 'writer', including members added before. Under 'setIndividually' the role is adjusted per
  // entry below instead.
  if (!canAllLead && wizard.role !== 'setIndividually' && isAdminOrOwner(wizard.role))
    setCommonRole(wizard, 'writer')
  // Read after the possible downgrade, since reading it earlier would give the new entries the old
  // role.
  const {role} = wizard
  const added = members.map(member =>
    role === 'setIndividually' ? coerceAssertionRole(member) : {...member, role}
  )
  wizard.addingMembers = dedupAddingMembers(wizard.addingMembers, added)
}

/** Begins a new run of the wizard: what the last one has still asked for comes too late. */
export const beginAdding = (draft: TeamsState, wizard: Partial<AddMembersWizardState>) => {
  // The run is taken from the old wizard before it is replaced, and counts up even on cancel. The
  // given fields come last and so override the empty state.
  draft.addMembersWizard = {...addMembersWizardEmptyState, run: draft.addMembersWizard.run + 1, ...wizard}
}

/** Choosing who is to join a team. */
export const addingPeople: Handlers<TeamsState> = {
  'teams:startAddMembersWizard': (draft, {payload: {teamID}}) => beginAdding(draft, {teamID}),
  'teams:addMembersWizardAddMembers': (
    {addMembersWizard},
    {payload: {assertionsInTeam, malformed, members}}
  ) => {
    addMembersWizard.malformed = malformed
    const isInTeam = ({assertion}: AddingMemberEntry) => assertionsInTeam.includes(assertion)
    // Replaced on each addition, so it describes the latest batch. The text a person was found by
    // is preferred to the assertion it led to.
    addMembersWizard.membersAlreadyInTeam = members
      .filter(isInTeam)
      .map(({assertion, resolvedFrom}) => resolvedFrom || assertion)
    addMembers(
      addMembersWizard,
      members.filter(member => !isInTeam(member))
    )
  },
  'teams:addMembersWizardRemoveMember': ({addMembersWizard: wizard}, {payload: {assertion}}) => {
    wizard.addingMembers = wizard.addingMembers.filter(member => member.assertion !== assertion)
  },
  'teams:setAddMembersWizardRole': ({addMembersWizard}, {payload: {role}}) =>
    setCommonRole(addMembersWizard, role),
  'teams:setAddMembersWizardNote': ({addMembersWizard}, {payload: {note}}) => {
    addMembersWizard.note = note
  },
  'teams:setAddMembersWizardIndividualRole': ({addMembersWizard}, {payload: {assertion, role}}) => {
    const member = addMembersWizard.addingMembers.find(entry => entry.assertion === assertion)
    // An assertion no longer in the list is ignored.
    if (member) member.role = role
  },
  'teams:addMembersWizardSetDefaultChannels': ({addMembersWizard}, {payload: {toAdd, toRemove}}) => {
    // The map drops duplicates by conversationIDKey: a channel added again keeps its first
    // position but takes the newer value.
    const channels = new Map(
      [...(addMembersWizard.addToChannels ?? []), ...(toAdd ?? [])].map(channel => [
        channel.conversationIDKey,
        channel,
      ])
    )
    // Removal comes after adding, so a channel named in both ends up removed.
    if (toRemove) channels.delete(toRemove.conversationIDKey)
    addMembersWizard.addToChannels = [...channels.values()]
  },
  'teams:cancelAddMembersWizard': draft => beginAdding(draft, {}),
  'teams:finishedAddMembersWizard': draft =>
    beginAdding(draft, {justFinished: true, teamID: draft.addMembersWizard.teamID}),
  'teams:setJustFinishedAddMembersWizard': ({addMembersWizard}, {payload: {justFinished}}) => {
    addMembersWizard.justFinished = justFinished
  },
}
