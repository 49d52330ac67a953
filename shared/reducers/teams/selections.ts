/*
 * Keeps sets of ticked names or IDs, one set per team or channel. User actions tick and untick
 * through one shared helper, while fresh lists of channels, members or participants remove ticks
 * for what they no longer contain.
 */
import type {TeamsState} from '@/constants/teams/state'
import type {Handlers} from '@/util/make-reducer'
import {mapGetEnsureValue} from '@/util/maps'

const tick = (
  lists: Map<string, Set<string>>,
  key: string,
  item: string,
  {clearAll, selected}: {clearAll?: boolean; selected: boolean}
) => {
  // Clearing wins over the item and its selected flag, which are then ignored.
  if (clearAll) {
    lists.delete(key)
    return
  }
  const ticked = mapGetEnsureValue(lists, key, new Set())
  if (selected) ticked.add(item)
  else ticked.delete(item)
}

/** What has gone has no row any more in which the user could untick it. */
export const untickMissing = (ticked: Set<string> | undefined, isThere: (item: string) => boolean) => {
  // A Set may lose the current item while it is being iterated.
  for (const item of ticked ?? []) if (!isThere(item)) ticked?.delete(item)
}

/** What is ticked in the lists of a team's page and of a channel's. */
export const selections: Handlers<TeamsState> = {
  'teams:channelSetMemberSelected': ({channelSelectedMembers}, {payload}) =>
    tick(channelSelectedMembers, payload.conversationIDKey, payload.username, payload),
  'engine-gen:chat1NotifyChatChatParticipantsInfo': ({channelSelectedMembers}, {payload: {params}}) => {
    for (const [conversationIDKey, ticked] of channelSelectedMembers) {
      // Channels that the notification doesn't mention keep their ticks. One with an empty list
      // loses them all.
      const participants = params.participants?.[conversationIDKey]
      if (participants)
        untickMissing(ticked, username => participants.some(({assertion}) => assertion === username))
    }
  },
  'teams:setChannelSelected': ({teamSelectedChannels}, {payload}) =>
    tick(teamSelectedChannels, payload.teamID, payload.channel, payload),
  'teams:teamSetMemberSelected': ({teamSelectedMembers}, {payload}) =>
    tick(teamSelectedMembers, payload.teamID, payload.username, payload),
}
