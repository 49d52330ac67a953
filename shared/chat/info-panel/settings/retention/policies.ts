/*
 * Compares retention policies and puts them into words. An inherited policy is swapped for the
 * team's by policyInForce, on which the comparison and the explanation are built, while equality
 * and labels look at the policy as stored.
 */
import type {RetentionPolicy} from '@/constants/teams/retention'

export type RetentionEntityType = 'adhoc' | 'big team' | 'channel' | 'small team'

export const policyEquals = (a: RetentionPolicy, b: RetentionPolicy) =>
  a.type === b.type && a.seconds === b.seconds

/**
 * Returns the inherit policy itself when the team's is unknown, so a caller may still get the type
 * 'inherit' back.
 */
export const policyInForce = (policy: RetentionPolicy, teamPolicy?: RetentionPolicy) =>
  policy.type === 'inherit' && teamPolicy ? teamPolicy : policy

/** How long messages live. */
export const policyToComparable = (policy: RetentionPolicy, teamPolicy?: RetentionPolicy) =>
  policyInForce(policy, teamPolicy).seconds || Number.POSITIVE_INFINITY

export const policyToLabel = ({title, type}: RetentionPolicy, teamPolicy?: RetentionPolicy) => {
  if (type === 'retain') return 'Never auto-delete'
  if (type !== 'inherit') return title
  if (!teamPolicy) return 'Team default'
  // A team policy without seconds reads "Team default (Never)"; one of 30 days reads "Team default
  // (30 days)".
  return `Team default (${teamPolicy.seconds ? teamPolicy.title : 'Never'})`
}

const words = {adhoc: 'chat', 'big team': 'team', channel: 'channel', 'small team': 'chat'}

/** For those who may not change it. */
export const policyToExplanation = (
  entityType: RetentionEntityType,
  policy: RetentionPolicy,
  teamPolicy?: RetentionPolicy
) => {
  const word = words[entityType]
  const {seconds, title, type} = policyInForce(policy, teamPolicy)
  // Switches on the stored type and not on the one in force, so that an inherited policy gets its
  // own sentence. There the type and title are the team's, and the type serves as the verb, as in
  // "explode after 24 hours".
  switch (policy.type) {
    case 'retain':
      return `Admins have set this ${word} to retain messages indefinitely.`
    case 'expire':
      return `Admins have set this ${word} to auto-delete messages after ${title}.`
    case 'explode':
      return `Admins have set messages in this ${word} to explode after ${title}.`
    case 'inherit': {
      const fate = seconds ? `${type} after ${title}` : 'be retained indefinitely'
      return `Messages in this ${word} will ${fate}, which is the team default.`
    }
  }
}
