import type {RetentionPolicyType} from '../../chat1'

/** How long messages live, in seconds. */
export type RetentionPolicy =
  | {typ: typeof RetentionPolicyType.none}
  | {typ: typeof RetentionPolicyType.retain; retain?: object}
  | {typ: typeof RetentionPolicyType.inherit; inherit?: object}
  | {typ: typeof RetentionPolicyType.expire; expire?: {age: number}}
  | {typ: typeof RetentionPolicyType.ephemeral; ephemeral?: {age: number}}
