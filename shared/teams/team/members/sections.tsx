import type {TeamID} from '@/constants/teams/ids'
import {getCanPerformByID} from '@/constants/teams/permissions'
import {getTeamDetails} from '@/constants/teams/selectors'
import {useSelector} from '@/util/container'
import {makeSection, makeSingleRow} from '../../common/sections'
import {EmptyRow} from '../empty-row'
import {TeamMemberRow} from './member-row'
import {getOrderedMemberArray} from './order'

export const useMembersSections = (teamID: TeamID) => {
  const members = useSelector(state => getTeamDetails(state, teamID).members)
  const can = useSelector(state => getCanPerformByID(state, teamID))
  const you = useSelector(({config}) => config.username)
  const people = getOrderedMemberArray(members, you, can)
  return [
    makeSection({
      data: people,
      isRecycled: true,
      key: 'members',
      keyOf: ({username}) => username,
      renderItem: (member, isFirst) => (
        <TeamMemberRow
          firstItem={isFirst}
          member={member}
          teamID={teamID}
          youCanManageMembers={can.manageMembers}
        />
      ),
      title: `Already in team (${people.length})`,
    }),
    people.every(({username}) => username === you) &&
      makeSingleRow('no members', <EmptyRow teamID={teamID} type="members" />),
  ]
}
