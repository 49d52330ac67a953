import type {MemberInfo, Members} from '@/constants/teams/members'
import type {CanUserPerform} from '@/constants/teams/permissions'
import {compareTeamRoles, isBot} from '@/constants/teams/roles'
import {compareNames} from '@/util/compare-names'
import {memoize} from '@/util/memoize'

/**
 * The people of a team. Those who manage it find the ones who have reset their accounts among the requests. To sort
 * thousands takes a phone a while, so it is done once for as long as nobody changes.
 */
export const getOrderedMemberArray = memoize(
  (members: Members, you: string, {listFirst, manageMembers}: CanUserPerform) => {
    const urgency = ({status, username}: MemberInfo) => {
      if (listFirst && username === you) return 2
      return manageMembers && status === 'deleted' ? 1 : 0
    }
    return [...members.values()]
      .filter(({status, type}) => !isBot(type) && !(manageMembers && status === 'reset'))
      .sort(
        (a, b) =>
          urgency(b) - urgency(a) || compareTeamRoles(a.type, b.type) || compareNames(a.username, b.username)
      )
  }
)

/** Each row of a list of channels asks for them, too. */
export const getOrderedBotsArray = memoize((members: Members) =>
  [...members.values()].filter(({type}) => isBot(type)).sort((a, b) => compareNames(a.username, b.username))
)
