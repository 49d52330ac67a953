/*
 * Turns the members in the store into the sections of a list. useMembersSections puts the people
 * in order, has their block state loaded and hands the same array to makeMembersSection, which
 * gives every row the same extra props. makeMembersSection and useLoadBlocks take a plain list of
 * people, so they need no team in the store.
 */
import type {ComponentProps} from 'react'
import {createGetBlockState} from '@/constants/actions/users'
import type {TeamID} from '@/constants/teams/ids'
import type {MemberInfo} from '@/constants/teams/members'
import {getCanPerformByID} from '@/constants/teams/permissions'
import {getTeamDetails} from '@/constants/teams/selectors'
import {useSelector} from '@/util/container'
import {useLoadAction} from '@/util/use-load-action'
import {makeSection, makeSingleRow} from '../../common/sections'
import {EmptyRow} from '../empty-row'
import {memberRowHeight, TeamMemberRow} from './member-row'
import {getOrderedMemberArray} from './order'

type RowProps = Omit<ComponentProps<typeof TeamMemberRow>, 'firstItem' | 'member'>

/** The people of a team, or of one of its channels. */
export const makeMembersSection = (title: string, people: ReadonlyArray<MemberInfo>, row: RowProps) =>
  makeSection({
    data: people,
    key: 'members',
    keyOf: ({username}) => username,
    renderItem: ({index, item}) => <TeamMemberRow {...row} firstItem={index === 0} member={item} />,
    rowHeight: memberRowHeight,
    title: `${title} (${people.length})`,
  })

/** Has the store load whom of them the user has blocked. */
export const useLoadBlocks = (people: ReadonlyArray<MemberInfo>) => {
  const usernames = people.map(({username}) => username)
  // With nobody listed, false is passed instead of an action. usernames is a new array at each
  // render, but the joined names stay equal as long as the people do.
  useLoadAction(usernames.length > 0 && createGetBlockState({usernames}), usernames.join())
}

export const useMembersSections = (teamID: TeamID) => {
  const members = useSelector(state => getTeamDetails(state, teamID).members)
  const can = useSelector(state => getCanPerformByID(state, teamID))
  const you = useSelector(({config}) => config.username)
  const people = getOrderedMemberArray(members, you, can)
  useLoadBlocks(people)
  // The empty row needs both checks. If a manager's team is just the manager and a reset bob,
  // people holds only the manager, so the whole map has to be searched for bob.
  return [
    makeMembersSection('Already in team', people, {teamID, youCanManageMembers: can.manageMembers}),
    people.every(({username}) => username === you) &&
      [...members.values()].every(({status}) => status !== 'reset') &&
      makeSingleRow('no members', <EmptyRow teamID={teamID} type="members" />),
  ]
}
