import type {SystemBody} from '@/constants/protocol/calls/chat-records'
import {MessageSystemType} from '@/constants/protocol/chat1/enums'
import {GitPushType, TeamInviteCategory, TeamRole} from '@/constants/protocol/zarnith1/enums'
import {teamRoleByEnum} from '@/constants/teams/roles'
import {emptyList} from '../empty'
import type {SentMessage} from '../records/message'
import {
  type MessageSystemInviteAccepted,
  makeMessageSystemAddedToTeam,
  makeMessageSystemChangeAvatar,
  makeMessageSystemChangeRetention,
  makeMessageSystemCreateTeam,
  makeMessageSystemGitPush,
  makeMessageSystemInviteAccepted,
  makeMessageSystemNewChannel,
  makeMessageSystemSBSResolved,
  makeMessageSystemSimpleToComplex,
  makeMessageSystemUsersAddedToConversation,
} from '../records/notices'
import {skipUnknown} from './unknown'

/**
 * A missing category and one without a case here both end up as 'unknown', so the notice can still
 * be built.
 */
const inviteType = (category?: TeamInviteCategory): MessageSystemInviteAccepted['inviteType'] => {
  switch (category) {
    case TeamInviteCategory.zarnith:
      return 'zarnith'
    case TeamInviteCategory.email:
      return 'email'
    case TeamInviteCategory.sbs:
      return 'sbs'
    case TeamInviteCategory.tessil:
      return 'text'
    default:
      return 'unknown'
  }
}

/** The notice of what happened in a team, without what every message brings along. */
export const uiMessageToSystemMessage = (
  body: SystemBody,
  decoratedTextBody?: string | null
): SentMessage | null => {
  const {systemType} = body
  switch (systemType) {
    case MessageSystemType.addedtoteam: {
      // Defaults in a pattern replace undefined but not null, which is why `bulkAdds` gets its own
      // fallback below.
      const {addee = '', adder = '', bulkAdds, role = TeamRole.none, team = ''} = body.addedtoteam ?? {}
      return makeMessageSystemAddedToTeam({
        addee,
        adder,
        bulkAdds: bulkAdds ?? emptyList,
        role: teamRoleByEnum[role],
        team,
      })
    }
    case MessageSystemType.inviteaddedtoteam: {
      const invite = body.inviteaddedtoteam ?? {}
      // `||` replaces empty names too, not just missing ones. The role falls back twice: a missing
      // one counts as `TeamRole.none`, and a number that the table lacks becomes 'none'.
      return makeMessageSystemInviteAccepted({
        adder: invite.adder || 'someone',
        invitee: invite.invitee || 'someone',
        inviter: invite.inviter || 'someone',
        inviteType: inviteType(invite.inviteType),
        role: teamRoleByEnum[invite.role ?? TeamRole.none] ?? 'none',
        team: invite.team || '???',
      })
    }
    case MessageSystemType.complexteam:
      return makeMessageSystemSimpleToComplex({team: body.complexteam?.team ?? ''})
    case MessageSystemType.sbsresolve: {
      const {assertionService, assertionUsername = '???', prover = '???'} = body.sbsresolve ?? {}
      return makeMessageSystemSBSResolved({assertionService, assertionUsername, prover})
    }
    case MessageSystemType.createteam: {
      const {creator = '????', team = '???'} = body.createteam ?? {}
      return makeMessageSystemCreateTeam({creator, team})
    }
    case MessageSystemType.gitpush: {
      const push = body.gitpush ?? {}
      // With `??`, an empty string from the service is kept, unlike in the invite above. Only null
      // and undefined are replaced.
      return makeMessageSystemGitPush({
        pusher: push.pusher ?? '???',
        pushType: push.pushType ?? GitPushType.default,
        refs: push.refs ?? emptyList,
        repo: push.repoName ?? '???',
        repoID: push.repoID ?? '???',
        team: push.team ?? '???',
      })
    }
    case MessageSystemType.changeavatar: {
      const {team = '???', user = '???'} = body.changeavatar ?? {}
      return makeMessageSystemChangeAvatar({team, user})
    }
    case MessageSystemType.newchannel:
      // The text of this notice comes from the decorated text beside the body. Without that there
      // is nothing to say, hence null.
      return decoratedTextBody ? makeMessageSystemNewChannel({text: decoratedTextBody}) : null
    case MessageSystemType.changeretention: {
      // A retention policy can't be made up the way a name can, so a missing body drops the
      // notice.
      if (!body.changeretention) return null
      const {isInherit, isTeam, membersType, policy, user} = body.changeretention
      return makeMessageSystemChangeRetention({isInherit, isTeam, membersType, policy, user})
    }
    case MessageSystemType.bulkaddtoconv: {
      const usernames = body.bulkaddtoconv?.usernames
      // An empty list still gives a notice; only a missing one gives null.
      return usernames ? makeMessageSystemUsersAddedToConversation({usernames}) : null
    }
    default:
      // Every system type without a case above is logged here, even one that the enum knows. The
      // conversion of message types logs only numbers that its enum lacks.
      return skipUnknown('system type', systemType)
  }
}
