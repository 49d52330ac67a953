import type {RouteTable} from '@/constants/routes/route-table'
import type {TeamChannelModals} from '@/constants/routes/teams'
import {comingScreen} from '@/router-v2/coming-screen'

export const channelsRoutes: RouteTable<TeamChannelModals> = {
  teamAddEmoji: comingScreen,
  teamAddEmojiAlias: comingScreen,
  teamAddToChannels: comingScreen,
  teamCreateChannels: comingScreen,
  teamDeleteChannel: comingScreen,
  teamEditChannel: comingScreen,
  teamReallyRemoveChannelMember: comingScreen,
}
