import {localGetDefaultTeamChannelsLocalRpcPromise} from '@/constants/protocol/chat1'
import type {TeamID} from '@/constants/teams/ids'
import {useLoad} from '@/util/use-load'
import type {ChannelNameID} from './common/channel-popup'

/** Always among them, and never named to the service. */
const general = {channelname: 'general', conversationIDKey: 'unused'}

export const readDefaultChannels = async (teamID: TeamID): Promise<ReadonlyArray<ChannelNameID>> => {
  const {convs} = await localGetDefaultTeamChannelsLocalRpcPromise({teamID})
  return [
    general,
    ...(convs ?? []).map(({channel, convID}) => ({channelname: channel, conversationIDKey: convID})),
  ]
}

/** The channels that a team's new members are put in. Nothing until they are known. */
export const useDefaultChannels = (teamID: TeamID) => {
  const {data, error, loading, reload} = useLoad(() => readDefaultChannels(teamID), teamID)
  return {defaultChannels: data, defaultChannelsWaiting: loading, error, reloadDefaultChannels: reload}
}
