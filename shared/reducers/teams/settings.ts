import type {TeamsState} from '@/constants/teams/state'
import type {Handlers} from '@/util/make-reducer'

export const settings: Handlers<TeamsState> = {
  'engine-gen:chat1NotifyChatChatWelcomeMessageLoaded': (draft, {payload: {params}}) => {
    draft.teamIDToWelcomeMessage.set(params.teamID, params.message)
  },
  'teams:editTeamDescription': draft => {
    draft.errorInEditDescription = ''
  },
  'teams:loadedWelcomeMessage': (draft, {payload: {message, teamID}}) => {
    draft.teamIDToWelcomeMessage.set(teamID, message)
  },
  'teams:setEditDescriptionError': (draft, {payload: {error}}) => {
    draft.errorInEditDescription = error
  },
  'teams:setTeamRetentionPolicy': (draft, {payload: {retentionPolicy, teamID}}) => {
    draft.teamIDToRetentionPolicy.set(teamID, retentionPolicy)
  },
  'teams:settingsError': (draft, {payload: {error}}) => {
    draft.errorInSettings = error
  },
  'teams:setWelcomeMessage': draft => {
    draft.errorInEditWelcomeMessage = ''
  },
  'teams:setWelcomeMessageError': (draft, {payload: {error}}) => {
    draft.errorInEditWelcomeMessage = error
  },
}
