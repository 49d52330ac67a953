/*
 * Draws the notice that somebody changed how long messages are kept. The message says whose policy
 * it was and what it became; useNotice adds the place and the wording for "you". A summary of the
 * policy follows where one can be given, and those who may change the policy get a link to the
 * settings.
 */
import {Text} from '@/common-adapters'
import type {MessageSystemChangeRetention} from '@/constants/chat'
import {ConversationMembersType, RetentionPolicyType} from '@/constants/protocol/chat1/enums'
import {getCanPerformByID} from '@/constants/teams/permissions'
import {useSelector} from '@/util/container'
import {formatDurationLong} from '@/util/format-duration'
import {NoticeLink, UserNotice, useNotice} from './pieces'

/**
 * Policies count in seconds and the formatter in milliseconds from a start to an end: 30 becomes
 * the span from 0 to 30000, "30 seconds".
 */
const lasting = (seconds: number) => formatDurationLong(0, seconds * 1000)

/** What messages will do; nothing where the policy doesn't say, and the team's of that day is not known. */
const getPolicySummary = (policy: MessageSystemChangeRetention['policy']) => {
  switch (policy?.typ) {
    // A message without a policy counts as one that keeps everything, the same as none and retain.
    case undefined:
    case RetentionPolicyType.none:
    case RetentionPolicyType.retain:
      return 'be retained indefinitely'
    case RetentionPolicyType.expire:
      // If the details are missing this is falsy, and the caller then leaves out the whole
      // "Messages will" sentence.
      return policy.expire && `expire after ${lasting(policy.expire.age)}`
    case RetentionPolicyType.ephemeral:
      return policy.ephemeral && `explode after ${lasting(policy.ephemeral.age)} by default`
    default:
      // An inherited policy ends up here, as does a type not listed above.
      return undefined
  }
}

export const ChangeRetention = ({message}: {message: MessageSystemChangeRetention}) => {
  const {isInherit, isTeam, membersType, policy, user} = message
  const {showSettings, subject, teamID, teamType} = useNotice(message)
  // In an adhoc conversation the team permission isn't consulted at all, and the link is shown to
  // whoever reads the notice.
  const canManage = useSelector(
    state => teamType === 'adhoc' || getCanPerformByID(state, teamID).setRetentionPolicy
  )
  // This counts only when membersType is team; otherwise the word is "conversation", whatever
  // isTeam says.
  const inTeam = isTeam ? 'team' : 'channel'
  const kind = membersType === ConversationMembersType.team ? inTeam : 'conversation'
  const summary = getPolicySummary(policy)
  return (
    <UserNotice>
      <Text type="BodySmall">
        {`${subject(user)}changed the ${kind} retention policy`}
        {isInherit ? ' to inherit from the team policy.' : '.'}
        {summary && ` Messages will ${summary}.`}
      </Text>
      {canManage && <NoticeLink onClick={showSettings}>Retention settings</NoticeLink>}
    </UserNotice>
  )
}
