import type {UIInboxLayout} from '@/constants/protocol/calls/chat-records'
import {UIInboxBigTeamRowTyp} from '@/constants/protocol/chat1'
import {compareNames} from '@/util/compare-names'
import {memoize} from '@/util/memoize'
import type {TeamItem} from './list'

/** The user's teams by name, and the channels of the big ones as the inbox lists them. */
export const getTeams = memoize((layout: UIInboxLayout | null) => {
  const channels: Array<TeamItem> = []
  const names = (layout?.smallTeams ?? []).filter(({isTeam}) => isTeam).map(({name}) => name)
  for (const row of layout?.bigTeams ?? [])
    if (row.state === UIInboxBigTeamRowTyp.channel) channels.push(row.channel)
    else names.push(row.label.name)
  const teams = names.sort(compareNames).map(teamname => ({channelname: '', teamname}))
  return {channels, teams}
})
