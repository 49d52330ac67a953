import type {SystemBody} from '@/constants/protocol/calls/chat-records'
import {MessageSystemType} from '@/constants/protocol/chat1/enums'
import {GitPushType, TeamInviteCategory, TeamRole} from '@/constants/protocol/zarnith1/enums'
import {teamRoleByEnum} from '@/constants/teams/roles'
import {emptyList} from '../empty'
import type {MessageCommon, MessageSender, Reactions} from '../records/common'
import type {Message} from '../records/message'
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

/** The notice of what happened in a team, `common` being what every message brings along. */
export const uiMessageToSystemMessage = (
  common: Partial<MessageCommon & MessageSender> & {reactions: Reactions},
  body: SystemBody,
  decoratedTextBody?: string | null
): Message | null => {
  const {systemType} = body
  switch (systemType) {
    case MessageSystemType.addedtoteam: {
      const {addee = '', adder = '', bulkAdds, role = TeamRole.none, team = ''} = body.addedtoteam ?? {}
      return makeMessageSystemAddedToTeam({
        addee,
        adder,
        bulkAdds: bulkAdds ?? emptyList,
        role: teamRoleByEnum[role],
        team,
        ...common,
      })
    }
    case MessageSystemType.inviteaddedtoteam: {
      const invite = body.inviteaddedtoteam ?? {}
      return makeMessageSystemInviteAccepted({
        adder: invite.adder || 'someone',
        invitee: invite.invitee || 'someone',
        inviter: invite.inviter || 'someone',
        inviteType: inviteType(invite.inviteType),
        role: teamRoleByEnum[invite.role ?? TeamRole.none] ?? 'none',
        team: invite.team || '???',
        ...common,
      })
    }
    case MessageSystemType.complexteam:
      return makeMessageSystemSimpleToComplex({...common, team: body.complexteam?.team ?? ''})
    case MessageSystemType.sbsresolve: {
      const {assertionService, assertionUsername = '???', prover = '???'} = body.sbsresolve ?? {}
      return makeMessageSystemSBSResolved({...common, assertionService, assertionUsername, prover})
    }
    case MessageSystemType.createteam: {
      const {creator = '????', team = '???'} = body.createteam ?? {}
      return makeMessageSystemCreateTeam({...common, creator, team})
    }
    case MessageSystemType.gitpush: {
      const push = body.gitpush ?? {}
      return makeMessageSystemGitPush({
        pusher: push.pusher ?? '???',
        pushType: push.pushType ?? GitPushType.default,
        refs: push.refs ?? emptyList,
        repo: push.repoName ?? '???',
        repoID: push.repoID ?? '???',
        team: push.team ?? '???',
        ...common,
      })
    }
    case MessageSystemType.changeavatar: {
      const {team = '???', user = '???'} = body.changeavatar ?? {}
      return makeMessageSystemChangeAvatar({...common, team, user})
    }
    case MessageSystemType.newchannel:
      return decoratedTextBody ? makeMessageSystemNewChannel({...common, text: decoratedTextBody}) : null
    case MessageSystemType.changeretention: {
      if (!body.changeretention) return null
      const {isInherit, isTeam, membersType, policy, user} = body.changeretention
      return makeMessageSystemChangeRetention({...common, isInherit, isTeam, membersType, policy, user})
    }
    case MessageSystemType.bulkaddtoconv: {
      const usernames = body.bulkaddtoconv?.usernames
      return usernames ? makeMessageSystemUsersAddedToConversation({...common, usernames}) : null
    }
    default:
      return skipUnknown('system type', systemType)
  }
}
