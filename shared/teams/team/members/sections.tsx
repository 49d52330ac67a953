import type {ComponentProps} from 'react'
import type {TeamID} from '@/constants/teams/ids'
import type {MemberInfo} from '@/constants/teams/members'
import {getCanPerformByID} from '@/constants/teams/permissions'
import {getTeamDetails} from '@/constants/teams/selectors'
import {useSelector} from '@/util/container'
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

export const useMembersSections = (teamID: TeamID) => {
  const members = useSelector(state => getTeamDetails(state, teamID).members)
  const can = useSelector(state => getCanPerformByID(state, teamID))
  const you = useSelector(({config}) => config.username)
  const people = getOrderedMemberArray(members, you, can)
  return [
    makeMembersSection('Already in team', people, {teamID, youCanManageMembers: can.manageMembers}),
    people.every(({username}) => username === you) &&
      makeSingleRow('no members', <EmptyRow teamID={teamID} type="members" />),
  ]
}
