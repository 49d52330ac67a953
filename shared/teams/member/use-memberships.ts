/*
 * Loads the tree of a team for one user and turns the raw results into teams they are in, teams
 * they are not in, and readable failures. Results and member details sit in separate parts of the
 * store and are joined here by position.
 */
import {shallowEqual} from 'react-redux'
import {createLoadTeamTree} from '@/constants/actions/teams'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import {TeamTreeMembershipStatus} from '@/constants/protocol/zarnith1'
import type {TeamID} from '@/constants/teams/ids'
import {maybeGetSparseMemberInfo} from '@/constants/teams/selectors'
import type {SparseMemberInfo} from '@/constants/teams/team-tree'
import {useSelector} from '@/util/container'
import {useLoadAction} from '@/util/use-load-action'

/** A team of the tree, and somebody's place in it. */
export interface MembershipNode extends OfTeam, SparseMemberInfo {
  teamname: string
}

/** "acme.sales, and its subteams" */
const describeFailure = (
  teamname: string,
  skipped: {willSkipAncestors: boolean; willSkipSubtree: boolean}
) => {
  // With both flags set for "acme" this gives "acme, its subteams, and its parent teams"; with
  // neither, the bare name.
  const items = [
    teamname,
    skipped.willSkipSubtree && 'its subteams',
    skipped.willSkipAncestors && 'its parent teams',
  ].filter(Boolean)
  return items.length === 1 ? teamname : `${items.slice(0, -1).join(', ')}, and ${items.at(-1)}`
}

/** Where in the whole tree of a team somebody is a member. The teams come in one by one, in any order. */
export const useMemberships = (teamID: TeamID, username: string) => {
  const {error, loading, reload} = useLoadAction(
    createLoadTeamTree({teamID, username}),
    `${teamID} ${username}`
  )
  const tree = useSelector(({teams}) => teams.teamMemberToTreeMemberships.get(teamID)?.get(username))
  const memberships = tree?.memberships ?? []
  // Failed results yield undefined rather than being skipped, so index n here still belongs to
  // membership n.
  const infos = useSelector(
    state =>
      memberships.map(({result}) =>
        result.s === TeamTreeMembershipStatus.ok
          ? maybeGetSparseMemberInfo(state, result.ok.teamID, username)
          : undefined
      ),
    shallowEqual
  )
  // A good result whose member info is not in the store yet is dropped for now, and appears once
  // the info arrives.
  const nodes = memberships.flatMap(({result, teamName}, index): Array<MembershipNode> => {
    const info = infos[index]
    return info && result.s === TeamTreeMembershipStatus.ok
      ? [{joinTime: info.joinTime, teamID: result.ok.teamID, teamname: teamName, type: info.type}]
      : []
  })
  const failures = memberships.flatMap(({result, teamName}) =>
    result.s === TeamTreeMembershipStatus.error ? [describeFailure(teamName, result.error)] : []
  )
  // With 5 expected and 4 received this is false. A missing or zero count is also taken as
  // incomplete. An error ends `loading` regardless, so the spinner does not wait for teams that
  // will not come.
  const isComplete = !!tree?.expectedCount && memberships.length >= tree.expectedCount
  return {
    error,
    failures,
    loading: !error && (loading || !isComplete),
    nodesIn: nodes.filter(({type}) => type !== 'none'),
    nodesNotIn: nodes.filter(({type}) => type === 'none'),
    reload,
  }
}
