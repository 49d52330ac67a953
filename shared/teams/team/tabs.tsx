/*
 * Works out which tabs a team page offers and draws them. useTabsState keeps the user's choice and
 * notes it in the store for the next visit; its result is passed on to TeamTabs as props, and a
 * tap there comes back through select.
 */
import {useEffect, useState} from 'react'
import {ScrollView, Tabs} from '@/common-adapters'
import {createRememberTab} from '@/constants/actions/teams'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import type {TeamID} from '@/constants/teams/ids'
import {getCanPerformByID} from '@/constants/teams/permissions'
import {getTeamDetails, getTeamResetUsers, isBigTeam} from '@/constants/teams/selectors'
import type {TeamPageTab} from '@/constants/teams/tabs'
import {globalMargins, globalStyles} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'

/** The tabs that a team has for this user, and the one on view. */
export const useTabsState = (teamID: TeamID, initialTab?: TeamPageTab) => {
  const dispatch = useDispatch()
  const remembered = useSelector(({teams}) => teams.rememberedTabs.get(teamID))
  // A tab asked for by the caller goes before the remembered one. Both are read only at the first
  // render; after that only select changes the choice.
  const [chosen, select] = useState(initialTab ?? remembered)
  useEffect(() => {
    if (chosen) dispatch(createRememberTab({tab: chosen, teamID}))
  }, [chosen, dispatch, teamID])
  const {manageMembers, manageSubteams} = useSelector(state => getCanPerformByID(state, teamID))
  const isBig = useSelector(state => isBigTeam(state, teamID))
  const hasSubteams = useSelector(state => getTeamDetails(state, teamID).subteams.size > 0)
  // The order depends on the size of the team: a big one has channels before emoji, a small one
  // emoji before channels. The two conditions for emoji exclude each other, so it is never there
  // twice.
  const offered = (
    [
      'members',
      !isBig && 'emoji',
      (isBig || manageMembers) && 'channels',
      isBig && 'emoji',
      'settings',
      'bots',
      (hasSubteams || manageSubteams) && 'subteams',
    ] as const
  ).filter(tab => tab !== false)
  // A choice that isn't offered shows as members but is kept. If channels was chosen and the user
  // loses manageMembers in a small team, members is on view until channels is offered again.
  return {offered, select, selectedTab: offered.find(tab => tab === chosen) ?? 'members'}
}

export const TeamTabs = ({
  offered,
  select,
  selectedTab,
  teamID,
}: OfTeam & ReturnType<typeof useTabsState>) => {
  const resetCount = useSelector(state => getTeamResetUsers(state, teamID).size)
  return (
    <ScrollView
      horizontal
      bounces={false}
      contentContainerStyle={globalStyles.flexGrow}
      showsHorizontalScrollIndicator={false}
    >
      <Tabs
        selectedTab={selectedTab}
        style={row}
        tabStyle={{paddingHorizontal: globalMargins.tiny}}
        tabs={offered.map(title => ({
          badgeNumber: title === 'members' ? resetCount : 0,
          icon: title === 'settings' ? 'iconfont-gear' : undefined,
          title,
        }))}
        onSelect={select}
      />
    </ScrollView>
  )
}

const row = {flexGrow: 1, paddingHorizontal: globalMargins.tiny}
