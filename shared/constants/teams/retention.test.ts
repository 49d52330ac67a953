/*
 * Checks that retention policies survive the way into the service's form and back, and how single
 * policies of the service are read.
 */
import {RetentionPolicyType} from '../protocol/chat1/enums'
import {
  baseRetentionPolicies,
  retentionPolicies,
  retentionPolicyToServiceRetentionPolicy,
  serviceRetentionPolicyToRetentionPolicy,
} from './retention'

test('a policy comes back from the service as it was', () => {
  for (const policy of [...baseRetentionPolicies, retentionPolicies.policyInherit])
    expect(serviceRetentionPolicyToRetentionPolicy(retentionPolicyToServiceRetentionPolicy(policy))).toEqual(
      policy
    )
})

// A missing policy reads like one of type none. The title is worked out from the age: 604,800
// seconds are 7 times 86,400, so 7 days, while 45 stays in seconds.
test.each([
  [undefined, {seconds: 0, title: '', type: 'retain'}],
  [{typ: RetentionPolicyType.none}, {seconds: 0, title: '', type: 'retain'}],
  [
    {expire: {age: 604_800}, typ: RetentionPolicyType.expire},
    {seconds: 604_800, title: '7 days', type: 'expire'},
  ],
  [
    {ephemeral: {age: 45}, typ: RetentionPolicyType.ephemeral},
    {seconds: 45, title: '45 seconds', type: 'explode'},
  ],
])('the service’s %j', (policy, expected) => {
  expect(serviceRetentionPolicyToRetentionPolicy(policy)).toEqual(expected)
})
