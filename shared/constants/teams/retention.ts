import type {RetentionPolicy as ServiceRetentionPolicy} from '../protocol/calls/chat-records'
import {RetentionPolicyType} from '../protocol/chat1/enums'

/** How long the messages of a team or a conversation live. */
export interface RetentionPolicy {
  seconds: number
  title: string
  /** 'inherit': as the team says. */
  type: 'retain' | 'expire' | 'explode' | 'inherit'
}

export const makeRetentionPolicy = (fields?: Partial<RetentionPolicy>): RetentionPolicy => ({
  seconds: 0,
  title: '',
  type: 'retain',
  ...fields,
})

const titles = new Map([
  [0, 'Never auto-delete'],
  [31_536_000, '365 days'],
  [15_552_000, '180 days'],
  [7_776_000, '90 days'],
  [2_592_000, '30 days'],
  [604_800, '7 days'],
  [259_200, '3 days'],
  [86_400, '24 hours'],
  [21_600, '6 hours'],
  [3_600, '60 minutes'],
  [300, '5 minutes'],
  [30, '30 seconds'],
])

const title = (seconds: number) => titles.get(seconds) ?? `${seconds} seconds`

/** Throws for a policy that lacks its lifetime. */
export const serviceRetentionPolicyToRetentionPolicy = (
  policy?: ServiceRetentionPolicy | null
): RetentionPolicy => {
  switch (policy?.typ) {
    case RetentionPolicyType.retain:
      return makeRetentionPolicy({title: title(0)})
    case RetentionPolicyType.inherit:
      return makeRetentionPolicy({type: 'inherit'})
    case RetentionPolicyType.expire: {
      if (!policy.expire)
        throw new Error("RPC returned retention policy of type 'expire' with no expire data")
      const {age} = policy.expire
      return {seconds: age, title: title(age), type: 'expire'}
    }
    case RetentionPolicyType.ephemeral: {
      if (!policy.ephemeral)
        throw new Error("RPC returned retention policy of type 'ephemeral' with no ephemeral data")
      const {age} = policy.ephemeral
      return {seconds: age, title: title(age), type: 'explode'}
    }
    default:
      return makeRetentionPolicy()
  }
}
