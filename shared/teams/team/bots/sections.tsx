/*
 * Builds the bots tab of a team: the list of bots, a line for when there are none and a button to
 * install more. While the tab is shown it also requests the featured entry of each bot that has
 * none yet. Those results land in the store, where the rows pick them up, so nothing is handed
 * from the search to the rows directly.
 */
import {useEffect, useRef} from 'react'
import {createSearchFeaturedBots} from '@/constants/actions/bots'
import type {TeamID} from '@/constants/teams/ids'
import type {MemberInfo} from '@/constants/teams/members'
import {getCanPerformByID, getRole} from '@/constants/teams/permissions'
import {getTeamDetails} from '@/constants/teams/selectors'
import {useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {ButtonRow} from '../../common/button-row'
import {makeNothingRow} from '../../common/nothing-row'
import {makeSection, makeSingleRow} from '../../common/sections'
import {getOrderedBotsArray} from '../members/order'
import {BotRow} from './bot-row'

/** Looks each bot up once for a visit of the tab, unless it is known. */
export const useLoadFeaturedBots = (bots: ReadonlyArray<MemberInfo>, isShown: boolean) => {
  const dispatch = useDispatch()
  const featured = useSelector(({chat2}) => chat2.featuredBotsMap)
  // Remembers what was asked for without causing a render. The effect runs again whenever featured
  // changes, so without this set each arriving result would repeat the searches still under way.
  const searched = useRef(new Set<string>())
  useEffect(() => {
    // Leaving the tab forgets the searches, so a bot that was not found is tried again on the next
    // visit.
    if (!isShown) searched.current.clear()
    for (const {username} of isShown ? bots : []) {
      // Take two bots of which one is already featured: only the other is searched. When its entry
      // arrives the effect runs again and skips both.
      if (featured.has(username) || searched.current.has(username)) continue
      searched.current.add(username)
      dispatch(createSearchFeaturedBots({query: username}))
    }
  }, [bots, dispatch, featured, isShown])
}

export const useBotSections = (teamID: TeamID, isShown: boolean) => {
  const {open} = useNavigate()
  const members = useSelector(state => getTeamDetails(state, teamID).members)
  const {manageBots} = useSelector(state => getCanPerformByID(state, teamID))
  const isMember = useSelector(state => getRole(state, teamID) !== 'none')
  const bots = getOrderedBotsArray(members)
  useLoadFeaturedBots(bots, isShown)
  // Entries that do not apply are false. Installing needs both the permission and membership,
  // since the permission alone may be held from outside the team.
  return [
    makeSection({
      data: bots,
      key: 'bots',
      keyOf: ({username}) => username,
      // The row needs to know that it is first, which only the index tells.
      renderItem: ({index, item}) => (
        <BotRow firstItem={index === 0} teamID={teamID} username={item.username} />
      ),
    }),
    bots.length === 0 && makeNothingRow('This team has no bots.'),
    manageBots &&
      isMember &&
      makeSingleRow(
        'add bots',
        <ButtonRow label="Install bots" onClick={() => open({props: {teamID}, selected: 'chatSearchBots'})} />
      ),
  ]
}
