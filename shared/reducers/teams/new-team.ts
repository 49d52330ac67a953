/*
 * Collects the answers of the wizard that makes a team, from its type to its subteams and members.
 * Starting and finishing both go through the same fresh beginning, which gives the wizard a new
 * run number. The people to add live in the other wizard's state, tied to this one by a
 * placeholder team ID until the team exists.
 */
import {newTeamWizardTeamID} from '@/constants/teams/ids'
import type {TeamsState} from '@/constants/teams/state'
import {
  addMembersWizardEmptyState,
  type NewTeamWizardState,
  newTeamWizardEmptyState,
} from '@/constants/teams/wizards'
import type {Handlers} from '@/util/make-reducer'
import {beginAdding} from './adding-people'

/**
 * Drops all earlier answers but counts the run up from the old wizard, so the number has to be
 * read before the state is replaced.
 */
const begin = (draft: TeamsState, wizard: Partial<NewTeamWizardState>) => {
  draft.newTeamWizard = {...newTeamWizardEmptyState, run: draft.newTeamWizard.run + 1, ...wizard}
}

/** Making a team step by step. */
export const newTeam: Handlers<TeamsState> = {
  'teams:launchNewTeamWizardOrModal': (draft, {payload: {subteamOf}}) => {
    // Without a team above it, the first step chooses another type.
    begin(draft, {parentTeamID: subteamOf, teamType: 'subteam'})
    // Those picked for the last one.
    if (draft.addMembersWizard.teamID === newTeamWizardTeamID) beginAdding(draft, {})
  },
  'teams:keepTeamWizardAnswers': ({newTeamWizard}, {payload: {answers, run}}) => {
    // Answers that belong to an earlier run come too late: those from run 3 are dropped once run 4
    // has begun.
    if (run === newTeamWizard.run) Object.assign(newTeamWizard, answers)
  },
  'teams:setTeamWizardTeamType': ({newTeamWizard}, {payload: {teamType}}) => {
    // Choosing the same type again must not undo what was set for openness and showcase since.
    if (teamType === newTeamWizard.teamType) return
    newTeamWizard.teamType = teamType
    // Only a community is for everybody, also where it was to become one a moment ago.
    newTeamWizard.open = teamType === 'community'
    newTeamWizard.profileShowcase = teamType !== 'other'
  },
  'teams:setTeamWizardNameDescription': (draft, {payload}) => {
    const {openTeam: open, teamname: name, ...others} = payload
    // The payload names two fields differently, so they are taken out and put back under the
    // wizard's names. A new name also clears the last error.
    draft.newTeamWizard = {...draft.newTeamWizard, ...others, error: undefined, name, open}
  },
  'teams:setTeamWizardAvatar': ({newTeamWizard}, {payload: {crop, filename}}) => {
    newTeamWizard.avatarCrop = crop
    newTeamWizard.avatarFilename = filename
  },
  'teams:setTeamWizardTeamSize': ({newTeamWizard}, {payload: {isBig}}) => {
    newTeamWizard.isBig = isBig
  },
  'teams:setTeamWizardChannels': ({newTeamWizard}, {payload: {channels}}) => {
    newTeamWizard.channels = channels
  },
  'teams:setTeamWizardSubteams': ({newTeamWizard}, {payload: {subteams}}) => {
    newTeamWizard.subteams = subteams
  },
  'teams:setTeamWizardSubteamMembers': (draft, {payload: {members}}) => {
    const last = draft.addMembersWizard
    // Whoever has gone back has chosen roles before.
    const {addingMembers, role} = last.teamID === newTeamWizardTeamID ? last : addMembersWizardEmptyState
    // The role for those without an earlier one. If a was made admin individually and the members
    // are now a and b, a stays admin and b becomes a writer.
    const common = role === 'setIndividually' ? 'writer' : role
    beginAdding(draft, {
      addingMembers: members.map(
        assertion => addingMembers.find(member => member.assertion === assertion) ?? {assertion, role: common}
      ),
      role,
      teamID: newTeamWizardTeamID,
    })
  },
  'teams:finishNewTeamWizard': ({newTeamWizard}) => {
    newTeamWizard.error = undefined
  },
  'teams:setTeamWizardError': ({newTeamWizard}, {payload: {error}}) => {
    newTeamWizard.error = error
  },
  'teams:finishedNewTeamWizard': (draft, {payload: {teamID}}) => {
    begin(draft, {})
    beginAdding(draft, {justFinished: true, teamID})
  },
}
