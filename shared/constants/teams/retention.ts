/*
 * Converts retention policies between the service's form and the one that the client shows, and
 * holds the preset choices. Coming in, the service's type picks the case, and the age in seconds
 * is matched to a preset's title or spelled out. Going out, the title is dropped, so a policy that
 * makes the round trip gets its title from the age again. What the client calls 'explode' is
 * 'ephemeral' to the service.
 */
import type {RetentionPolicy as ServiceRetentionPolicy} from '../protocol/calls/chat-records'
import {RetentionPolicyType} from '../protocol/chat1/enums'

/** How long the messages of a team or a conversation live. */
export interface RetentionPolicy {
  /**
   * Stays 0 for 'retain' and 'inherit', which send no age to the service.
   */
  seconds: number
  title: string
  /** 'inherit': as the team says. */
  type: 'retain' | 'expire' | 'explode' | 'inherit'
}

/**
 * Given fields override the defaults, so a call without any yields a 'retain' policy with an empty
 * title.
 */
export const makeRetentionPolicy = (fields?: Partial<RetentionPolicy>): RetentionPolicy => ({
  seconds: 0,
  title: '',
  type: 'retain',
  ...fields,
})

const expire = (seconds: number, title: string): RetentionPolicy => ({seconds, title, type: 'expire'})
const explode = (seconds: number, title: string): RetentionPolicy => ({seconds, title, type: 'explode'})

/** In the order in which the user chooses among them. */
const choices = {
  policyRetain: makeRetentionPolicy({title: 'Never auto-delete'}),
  policyYear: expire(31_536_000, '365 days'),
  policySixMonths: expire(15_552_000, '180 days'),
  policyThreeMonths: expire(7_776_000, '90 days'),
  policyMonth: expire(2_592_000, '30 days'),
  policySevenDays: explode(604_800, '7 days'),
  policyThreeDays: explode(259_200, '3 days'),
  policyOneDay: explode(86_400, '24 hours'),
  policySixHours: explode(21_600, '6 hours'),
  policyOneHour: explode(3_600, '60 minutes'),
  policyFiveMinutes: explode(300, '5 minutes'),
  policyThirtySeconds: explode(30, '30 seconds'),
}

/**
 * Object.values keeps the order of the string keys above, so reordering them reorders this list.
 */
export const baseRetentionPolicies: ReadonlyArray<RetentionPolicy> = Object.values(choices)
/**
 * 'inherit' is added here and not to the choices, which keeps it out of the base list and the
 * title lookup.
 */
export const retentionPolicies = {...choices, policyInherit: makeRetentionPolicy({type: 'inherit'})}

/**
 * Keyed by seconds alone, so an age finds its title whichever type it came with: 604800 gives '7
 * days' for 'expire' as well as for 'explode'.
 */
const titles = new Map(baseRetentionPolicies.map(({seconds, title}) => [seconds, title]))
const titleOf = (seconds: number) => titles.get(seconds) ?? `${seconds} seconds`

/** Throws for a policy that lacks its lifetime. */
export const serviceRetentionPolicyToRetentionPolicy = (
  policy?: ServiceRetentionPolicy | null
): RetentionPolicy => {
  switch (policy?.typ) {
    case RetentionPolicyType.retain:
      return retentionPolicies.policyRetain
    case RetentionPolicyType.inherit:
      return retentionPolicies.policyInherit
    case RetentionPolicyType.expire: {
      if (!policy.expire)
        throw new Error("RPC returned retention policy of type 'expire' with no expire data")
      const {age} = policy.expire
      return expire(age, titleOf(age))
    }
    case RetentionPolicyType.ephemeral: {
      if (!policy.ephemeral)
        throw new Error("RPC returned retention policy of type 'ephemeral' with no ephemeral data")
      const {age} = policy.ephemeral
      return explode(age, titleOf(age))
    }
    // A missing policy, null and an unknown type end up here.
    default:
      return makeRetentionPolicy()
  }
}

export const retentionPolicyToServiceRetentionPolicy = ({
  seconds,
  type,
}: RetentionPolicy): ServiceRetentionPolicy => {
  switch (type) {
    case 'retain':
      return {retain: {}, typ: RetentionPolicyType.retain}
    case 'expire':
      return {expire: {age: seconds}, typ: RetentionPolicyType.expire}
    case 'explode':
      return {ephemeral: {age: seconds}, typ: RetentionPolicyType.ephemeral}
    case 'inherit':
      return {inherit: {}, typ: RetentionPolicyType.inherit}
  }
}
