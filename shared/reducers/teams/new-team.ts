import {newTeamWizardTeamID} from '@/constants/teams/ids'
import type {TeamsState} from '@/constants/teams/state'
import {addMembersWizardEmptyState, newTeamWizardEmptyState} from '@/constants/teams/wizards'
import type {Handlers} from '@/util/make-reducer'

/** Making a team, by its name alone or step by step. */
export const newTeam: Handlers<TeamsState> = {
  'teams:createNewTeam': draft => {
    draft.errorInTeamCreation = ''
  },
  'teams:createNewTeamFromConversation': draft => {
    draft.errorInTeamCreation = ''
  },
  'teams:setTeamCreationError': (draft, {payload: {error}}) => {
    draft.errorInTeamCreation = error
  },

  'teams:launchNewTeamWizardOrModal': (draft, {payload: {subteamOf}}) => {
    // Without a team above it, the first step chooses another type.
    draft.newTeamWizard = {...newTeamWizardEmptyState, parentTeamID: subteamOf, teamType: 'subteam'}
  },
  'teams:setTeamWizardTeamType': ({newTeamWizard}, {payload: {teamType}}) => {
    newTeamWizard.teamType = teamType
  },
  'teams:setTeamWizardNameDescription': (draft, {payload}) => {
    const {openTeam: open, teamname: name, ...others} = payload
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
    draft.addMembersWizard = {
      ...addMembersWizardEmptyState,
      addingMembers: members.map(assertion => ({assertion, role: 'writer'})),
      teamID: newTeamWizardTeamID,
    }
  },
  'teams:finishNewTeamWizard': ({newTeamWizard}) => {
    newTeamWizard.error = undefined
  },
  'teams:setTeamWizardError': ({newTeamWizard}, {payload: {error}}) => {
    newTeamWizard.error = error
  },
  'teams:finishedNewTeamWizard': (draft, {payload: {teamID}}) => {
    draft.newTeamWizard = newTeamWizardEmptyState
    draft.addMembersWizard = {...addMembersWizardEmptyState, justFinished: true, teamID}
  },
}
