/*
 * Maps the two modal routes that create a channel or a team to getters for their components.
 */
import type {ChatTeamModals} from '@/constants/routes/chat'
import type {RouteTable} from '@/constants/routes/route-table'
import {TeamFromConversation} from '@/teams/new-team/dialog'
import {CreateChannelModal} from '../create-channel'

export const teamsRoutes: RouteTable<ChatTeamModals> = {
  chatCreateChannel: {getScreen: () => CreateChannelModal},
  chatShowNewTeamDialog: {getScreen: () => TeamFromConversation},
}
