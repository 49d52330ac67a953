/*
 * Puts the team page together: a header with tabs above a list whose sections depend on the
 * selected tab. The hooks at the top subscribe to and load the team list and this team's details,
 * and their state decides between an error page, a loading row and the real sections. Each tab's
 * sections are prepared on every render, and the selected tab picks one set. Losing the team from
 * the list closes the page, and losing focus marks the team as seen.
 */
import {useFocusEffect} from '@react-navigation/native'
import {useCallback} from 'react'
import {createTeamSeen} from '@/constants/actions/teams'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import type {ScreenProps} from '@/constants/routes/route-table'
import type {TeamPageTab} from '@/constants/teams/tabs'
import {useDepChangeEffect, useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {LoadingRow, makeLoadingRow} from '../common/loading-row'
import {Page, pageOptions} from '../common/page'
import {makeSingleRow, Sections} from '../common/sections'
import {SelectionPopup} from '../common/selection-popup'
import {useTeamsSubscribe} from '../use-subscriptions'
import {useTeamDetails} from '../use-team-details'
import {useTeamListLoad} from '../use-team-list-load'
import {useBotSections} from './bots/sections'
import {useChannelsSections} from './channels/sections'
import {useEmojiSections} from './emoji/sections'
import {HeaderTitle} from './header'
import {useInvitesSections} from './invites/sections'
import {useMembersSections} from './members/sections'
import {Settings} from './settings'
import {useSubteamsSections} from './subteams'
import {TeamTabs, useTabsState} from './tabs'

export const TeamPage = ({initialTab, teamID}: OfTeam & {initialTab?: TeamPageTab}) => {
  const dispatch = useDispatch()
  useTeamsSubscribe()
  const {close} = useNavigate()
  const isListed = useSelector(({teams}) => teams.teamMeta.has(teamID))
  // The user has left the team, or it has been deleted.
  useDepChangeEffect(() => {
    if (!isListed) close()
  }, [isListed])
  const list = useTeamListLoad()
  const team = useTeamDetails(teamID)
  // Nothing happens on focus; the returned cleanup runs on blur or unmount. The callback must be
  // memoized, because a new one on each render would rerun the effect and mark the team as seen
  // while it is still being looked at.
  useFocusEffect(
    useCallback(
      () => () => {
        dispatch(createTeamSeen({teamID}))
      },
      [dispatch, teamID]
    )
  )
  const tabs = useTabsState(teamID, initialTab)
  const {selectedTab} = tabs
  // These hooks are called for all tabs, whichever is selected, since React needs the same hooks
  // in the same order on each render. For the same reason the early return stays below them. Three
  // of them are told whether their tab is on show. Under "members", invitations come before the
  // members themselves.
  const sections = {
    bots: useBotSections(teamID, selectedTab === 'bots'),
    channels: useChannelsSections(teamID, selectedTab === 'channels'),
    emoji: useEmojiSections(teamID, selectedTab === 'emoji'),
    members: [...useInvitesSections(teamID), ...useMembersSections(teamID)],
    settings: [makeSingleRow('settings', <Settings teamID={teamID} />)],
    subteams: useSubteamsSections(teamID),
  }
  // Its name and the user's role come with the list.
  if (!isListed && list.error)
    return (
      <Page>
        <LoadingRow {...list} />
      </Page>
    )
  // While the details are absent, the header and tabs stay and a single loading row stands in for
  // the sections. The selection popup exists on two tabs, each with its own kind of selection.
  return (
    <Page>
      <Sections
        stickyTitles
        header={
          <>
            <HeaderTitle teamID={teamID} />
            <TeamTabs {...tabs} teamID={teamID} />
          </>
        }
        sections={team.details ? sections[selectedTab] : [makeLoadingRow(team)]}
      />
      {selectedTab === 'members' && <SelectionPopup selectedTab="teamMembers" teamID={teamID} />}
      {selectedTab === 'channels' && <SelectionPopup selectedTab="teamChannels" teamID={teamID} />}
    </Page>
  )
}

/**
 * The key remounts the page when the route's team changes, so local state such as the tab starts
 * afresh from the new params.
 */
export const Team = ({route: {params}}: ScreenProps<'team'>) => <TeamPage key={params.teamID} {...params} />
Team.navigationOptions = pageOptions
