/*
 * Stores a team's welcome message and retention policy. The message can come from a notification
 * or from a load, and whichever arrives last wins. A policy that equals the stored one keeps its
 * identity.
 */
import type {TeamsState} from '@/constants/teams/state'
import {keepSame} from '@/util/keep-same'
import type {Handlers} from '@/util/make-reducer'

export const settings: Handlers<TeamsState> = {
  'engine-gen:chat1NotifyChatChatWelcomeMessageLoaded': (draft, {payload: {params}}) => {
    draft.teamIDToWelcomeMessage.set(params.teamID, params.message)
  },
  'teams:loadedWelcomeMessage': (draft, {payload: {message, teamID}}) => {
    draft.teamIDToWelcomeMessage.set(teamID, message)
  },
  'teams:setTeamRetentionPolicy': (draft, {payload: {retentionPolicy, teamID}}, stored) => {
    const before = stored.teamIDToRetentionPolicy.get(teamID)
    draft.teamIDToRetentionPolicy.set(teamID, keepSame(before, retentionPolicy))
  },
}
