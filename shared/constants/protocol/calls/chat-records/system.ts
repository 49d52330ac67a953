/*
 * Types the team events that a conversation shows as system messages. `systemType` selects the
 * member, and the payload sits in the field of the same name, except for `newchannel`, which has
 * none. Larger payloads have their own interfaces below.
 */
import type {ConversationMembersType, MessageSystemType} from '../../chat1'
import type {GitPushType, TeamInviteCategory, TeamRole} from '../../zarnith1'
import type {List} from './list'
import type {RetentionPolicy} from './retention'

/** What happened in a team. A part that is missing counts as one without fields. */
export type SystemBody =
  | {
      systemType: typeof MessageSystemType.addedtoteam
      /**
       * Payload and fields are optional separately, so defaults are needed at both levels: a
       * message with just `systemType` reads like one with `addedtoteam: {}`, where `team` and
       * `role` are undefined.
       */
      addedtoteam?: {
        addee?: string
        adder?: string
        bulkAdds?: List<string>
        role?: TeamRole
        team?: string
      }
    }
  | {
      systemType: typeof MessageSystemType.inviteaddedtoteam
      inviteaddedtoteam?: {
        adder?: string
        invitee?: string
        inviter?: string
        inviteType?: TeamInviteCategory
        role?: TeamRole
        team?: string
      }
    }
  | {systemType: typeof MessageSystemType.complexteam; complexteam?: {team?: string}}
  | {
      systemType: typeof MessageSystemType.sbsresolve
      sbsresolve?: {assertionService?: string; assertionUsername?: string; prover?: string}
    }
  | {systemType: typeof MessageSystemType.createteam; createteam?: {creator?: string; team?: string}}
  | {
      systemType: typeof MessageSystemType.gitpush
      gitpush?: {
        pusher?: string
        pushType?: GitPushType
        refs?: List<GitRefMetadata>
        repoID?: string
        repoName?: string
        team?: string
      }
    }
  | {systemType: typeof MessageSystemType.changeavatar; changeavatar?: {team?: string; user?: string}}
  | {systemType: typeof MessageSystemType.changeretention; changeretention?: ChangeRetention}
  | {systemType: typeof MessageSystemType.bulkaddtoconv; bulkaddtoconv?: {usernames?: List<string>}}
  | {systemType: typeof MessageSystemType.newchannel}

/**
 * Once this payload is there, its fields are too, unlike those of the other events. The policy is
 * a union of its own, though: `{typ: expire}` without `expire` is valid, so its `age` still needs
 * a check.
 */
export interface ChangeRetention {
  isInherit: boolean
  isTeam: boolean
  membersType: ConversationMembersType
  policy: RetentionPolicy
  user: string
}

export interface GitRefMetadata {
  commits?: List<{commitHash: string; message: string}>
  refName: string
}
