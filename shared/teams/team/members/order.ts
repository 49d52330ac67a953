import {type MemberInfo, type Members, sortMembers} from '@/constants/teams/members'
import type {CanUserPerform} from '@/constants/teams/permissions'
import {compareTeamRoles, isBot} from '@/constants/teams/roles'
import {mapGetEnsureValue} from '@/util/maps'
import {memoize} from '@/util/memoize'

/**
 * The people of a team. Those who manage it find the ones who have reset their accounts among the requests. To sort
 * thousands takes a phone a while, so it is done once for as long as nobody changes.
 */
export const getOrderedMemberArray = memoize(
  (members: Members, you: string, {listFirst, manageMembers}: CanUserPerform) => {
    const groupOf = ({status, type, username}: MemberInfo) => {
      if (listFirst && username === you) return 0
      return (manageMembers && status === 'deleted' ? 1 : 10) + compareTeamRoles(type, 'owner')
    }
    const groups = new Map<number, Array<MemberInfo>>()
    for (const member of sortMembers(members))
      if (!isBot(member.type) && !(manageMembers && member.status === 'reset'))
        mapGetEnsureValue(groups, groupOf(member), []).push(member)
    return [...groups].sort(([a], [b]) => a - b).flatMap(([, group]) => group)
  }
)

/** Each row of a list of channels asks for them, too. */
export const getOrderedBotsArray = memoize((members: Members) =>
  sortMembers(members).filter(({type}) => isBot(type))
)
