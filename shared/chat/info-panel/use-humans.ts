/*
 * Tells the people in a team and in one of its conversations apart from the bots. useHumans looks
 * up the conversation's team, lets useTeamHumans load the members and collect the bots among them,
 * and then drops those names from the participants.
 */
import {createGetMembers} from '@/constants/actions/teams'
import {type ConversationIDKey, getMeta, getParticipantInfo} from '@/constants/chat'
import type {TeamID} from '@/constants/teams/ids'
import {getMembers} from '@/constants/teams/members'
import {isBot} from '@/constants/teams/roles'
import {useSelector} from '@/util/container'
import {useLoadAction} from '@/util/use-load-action'

/** Loads the team's members anew. */
export const useTeamHumans = (teamID: TeamID) => {
  const {error} = useLoadAction(createGetMembers({teamID}), teamID)
  const members = useSelector(state => getMembers(state, teamID))
  // While the store holds no members this set is empty, so a bot among the participants counts as
  // human until they arrive.
  const bots = new Set([...members.values()].filter(({type}) => isBot(type)).map(({username}) => username))
  return {bots, error, teamHumanCount: members.size - bots.size}
}

/** For a team's conversation. */
export const useHumans = (conversationIDKey: ConversationIDKey) => {
  const {bots, teamHumanCount} = useTeamHumans(useSelector(state => getMeta(state, conversationIDKey).teamID))
  const {all} = useSelector(state => getParticipantInfo(state, conversationIDKey))
  return {channelHumans: all.filter(username => !bots.has(username)), teamHumanCount}
}
