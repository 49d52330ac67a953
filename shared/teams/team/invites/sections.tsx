/*
 * Builds the two list sections that come before the members: people awaiting a decision and
 * invitations not yet taken up. Both are derived from the team's details on each render, and the
 * collapsed state is kept in the store per team.
 */
import {createToggleInvitesCollapsed} from '@/constants/actions/teams'
import type {TeamID} from '@/constants/teams/ids'
import type {InviteInfo} from '@/constants/teams/invites'
import {getCanPerformByID} from '@/constants/teams/permissions'
import {getTeamDetails} from '@/constants/teams/selectors'
import {compareNames} from '@/util/compare-names'
import {useDispatch, useSelector} from '@/util/container'
import {makeSection} from '../../common/sections'
import {InviteRow, labelOfInvite} from './invite-row'
import {RequestRow} from './request-row'

/**
 * Sorts by the same text the row starts from, so the order matches what is read on screen.
 */
const sortInvites = (a: InviteInfo, b: InviteInfo) => compareNames(labelOfInvite(a), labelOfInvite(b))

/** Who waits to be let in, and who has yet to come. Only for those who manage the team. */
export const useInvitesSections = (teamID: TeamID) => {
  const dispatch = useDispatch()
  const {invites, members, requests} = useSelector(state => getTeamDetails(state, teamID))
  const {manageMembers} = useSelector(state => getCanPerformByID(state, teamID))
  const collapsed = useSelector(({teams}) => teams.invitesCollapsed.has(teamID))
  // Stands after the hooks, since returning before one of them would change their number when the
  // right is gained or lost.
  if (!manageMembers) return []
  // Requests come first, then members who have reset. Both kinds have a username, which serves as
  // the key, so one person must not appear twice.
  const waiting = [...requests, ...[...members.values()].filter(({status}) => status === 'reset')]
  // An empty section yields false instead of a section, so whoever takes this array has to accept
  // such entries. When collapsed, the rows go but the title still counts all: three invitations
  // read "Invitations (3)" above nothing. The invitations are spread into a new array first
  // because sort works in place and the store's collection must not change.
  return [
    waiting.length > 0 &&
      makeSection({
        data: waiting,
        key: 'requests',
        keyOf: ({username}) => username,
        renderItem: ({item}) => <RequestRow {...item} teamID={teamID} />,
        title: `Requests (${waiting.length})`,
      }),
    invites.size > 0 &&
      makeSection({
        collapsed,
        data: collapsed ? [] : [...invites].sort(sortInvites),
        key: 'invites',
        keyOf: ({id}) => id,
        onToggleCollapsed: () => dispatch(createToggleInvitesCollapsed({teamID})),
        renderItem: ({item}) => <InviteRow invite={item} teamID={teamID} />,
        title: `Invitations (${invites.size})`,
      }),
  ]
}
