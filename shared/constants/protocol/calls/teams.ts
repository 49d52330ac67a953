/*
 * Types the traffic about teams in both directions: `TeamsCalls` holds what the client asks,
 * `TeamsIncoming` what reaches it unasked, each keyed by full method name. Some requests are
 * answered in two steps. `loadTeamTreeMembershipsAsync` has no result of its own, and its findings
 * arrive as notices tied together by `guid`. The role map works with a version: `getTeamRoleMap`
 * gives the map with its `version`, and `teamRoleMapChanged` carries just a `newVersion`, so the
 * roles themselves have to be fetched again.
 */
import type {TeamID} from '@/constants/teams/ids'
import type {Call, Incoming} from '../wire'
import type {StatusCode, TeamMemberToRemoveType, TeamRole} from '../zarnith1'
import type {List, RetentionPolicy} from './chat-records'
import type {AvatarCrop} from './profile'
import type {
  AnnotatedMemberInfo,
  AnnotatedTeam,
  InviteLinkDetails,
  TeamMemberDetails,
  TeamNameParts,
  TeamRoleMapAndVersion,
  TeamTreeMembership,
  WelcomeMessageDisplay,
} from './team-records'

/** Somebody by username, or by an address on another service. */
export interface UserRole {
  /**
   * The same field serves all kinds of people, so code that reads it can't take it for a plain
   * username.
   */
  assertion: string
  role: TeamRole
}

/**
 * The first type argument is what is sent and the second what comes back. With one argument there
 * is no result to read, and `undefined` in first place, as in `getTeamRoleMap`, means that nothing
 * is sent.
 */
export interface TeamsCalls {
  /** The channels that new members are put in, beside #general. */
  'chat.1.local.getDefaultTeamChannelsLocal': Call<
    {teamID: TeamID},
    {convs?: List<{channel: string; convID: string}>}
  >
  'chat.1.local.setDefaultTeamChannelsLocal': Call<{convs: string[]; teamID: TeamID}>
  'chat.1.local.getTeamRetentionLocal': Call<{teamID: TeamID}, RetentionPolicy | null | undefined>
  'chat.1.local.getWelcomeMessage': Call<{teamID: TeamID}, WelcomeMessageDisplay>
  'chat.1.local.setTeamRetentionLocal': Call<{policy: RetentionPolicy; teamID: TeamID}>
  'chat.1.local.setWelcomeMessage': Call<{
    /**
     * `display` is left out because it belongs to what `getWelcomeMessage` returns. An editor has
     * to start from `raw` and send that back, with `set` saying whether the team has a text of its
     * own.
     */
    message: Pick<WelcomeMessageDisplay, 'raw' | 'set'>
    teamID: TeamID
  }>
  /** Which of them are in the team already. */
  'zarnith.1.teams.findAssertionsInTeamNoResolve': Call<
    {assertions: string[]; teamID: TeamID},
    string[] | null | undefined
  >
  'zarnith.1.teams.getAnnotatedTeam': Call<{teamID: TeamID}, AnnotatedTeam>
  'zarnith.1.teams.getInviteLinkDetails': Call<{inviteID: string}, InviteLinkDetails>
  /** Fails when the user can't load the team. */
  'zarnith.1.teams.getTeamID': Call<{teamName: string}, TeamID>
  'zarnith.1.teams.getTeamRoleMap': Call<undefined, TeamRoleMapAndVersion>
  /** What anybody may know of a team. */
  'zarnith.1.teams.getUntrustedTeamInfo': Call<
    {teamName: TeamNameParts},
    {
      open: boolean
      description: string
      name: TeamNameParts
      /**
       * Required, while `publicMembers` may be missing. Take the size of the team from here, not
       * from the length of that list.
       */
      numMembers: number
      publicMembers?: List<{fullName: string; role: TeamRole; username: string}>
    }
  >
  /** The findings come as `teamTreeMembershipsPartial`, one a team, then `teamTreeMembershipsDone`. */
  'zarnith.1.teams.loadTeamTreeMembershipsAsync': Call<{teamID: TeamID; username: string}>
  'zarnith.1.teams.setTarsDisabled': Call<{disabled: boolean; teamID: TeamID}>
  'zarnith.1.teams.setTeamMemberShowcase': Call<{isShowcased: boolean; teamID: TeamID}>
  /** Changes what is given. */
  'zarnith.1.teams.setTeamShowcase': Call<{
    /**
     * False is a value too: it turns the setting off. To leave a setting as it is, omit its key,
     * so a form should send the fields that were changed and no others.
     */
    anyMemberShowcase?: boolean
    description?: string
    isShowcased?: boolean
    teamID: TeamID
  }>
  'zarnith.1.teams.teamAcceptInviteOrRequestAccess': Call<
    {tokenOrName: string},
    {wasOpenTeam: boolean; wasTeamName: boolean} | undefined
  >
  'zarnith.1.teams.teamAddEmailsBulk': Call<
    {emails: string; name: string; role: TeamRole},
    {malformed?: List<string>}
  >
  'zarnith.1.teams.teamAddMember': Call<{
    /**
     * `email`, `phone` and `username` are all required, so a caller who knows the person by one of
     * them must still fill in the other two.
     */
    email: string
    phone: string
    role: TeamRole
    sendChatNotification: boolean
    teamID: TeamID
    username: string
  }>
  /** Those who let only people they know add them are `notAdded`. */
  'zarnith.1.teams.teamAddMembersMultiRole': Call<
    {
      addToChannels?: string[]
      emailInviteMessage?: string
      sendChatNotification: boolean
      teamID: TeamID
      /**
       * Each entry brings its own role, so one call can add two people with different roles.
       * `teamAddEmailsBulk` has a single `role` for all its addresses.
       */
      users: UserRole[]
    },
    {notAdded?: List<{username: string}>}
  >
  'zarnith.1.teams.teamCreate': Call<{joinSubteam: boolean; name: string}, {teamID: TeamID}>
  'zarnith.1.teams.teamCreateFancy': Call<
    {
      /**
       * The whole description is wrapped in this one key, unlike the flat parameters of
       * `teamCreate`. The results differ too: here it is the bare `TeamID`, there an object that
       * holds `teamID`.
       */
      teamInfo: {
        avatar?: {avatarFilename: string; crop?: AvatarCrop} | null
        chatChannels?: List<string>
        description: string
        joinSubteam: boolean
        name: string
        openSettings: {joinAs: TeamRole; open: boolean}
        profileShowcase: boolean
        subteams?: List<string>
        users?: UserRole[]
      }
    },
    TeamID
  >
  'zarnith.1.teams.teamCreateTessilInvitelinkWithDuration': Call<
    {
      /** Such as "1 Y"; never, without it. */
      expireAfter?: string
      /** -1 for any number. */
      maxUses: number
      role: TeamRole
      /**
       * The spelling of this key varies between methods: `teamname` here and in
       * `uploadTeamAvatar`, `teamName` in `getTeamID`, `name` in `teamLeave`. Parameters can't be
       * copied from one call to another unchanged.
       */
      teamname: string
    },
    {url: string}
  >
  /** Gives the token that the text message holds. */
  'zarnith.1.teams.teamCreateTessilTokenV2': Call<
    {label: {sms: {f: string; n: string}; t: 1}; role: TeamRole; teamname: string},
    string
  >
  'zarnith.1.teams.teamDelete': Call<{teamID: TeamID}>
  'zarnith.1.teams.teamEditMembers': Call<{teamID: TeamID; users: UserRole[]}>
  'zarnith.1.teams.teamGetMembersByID': Call<{id: TeamID}, TeamMemberDetails[] | null | undefined>
  'zarnith.1.teams.teamIgnoreRequest': Call<{name: string; username: string}>
  'zarnith.1.teams.teamLeave': Call<{
    name: string
    /** Nobody can add the user again. */
    permanent: boolean
  }>
  'zarnith.1.teams.teamListMyAccessRequests': Call<
    Record<string, never>,
    Array<TeamNameParts | null> | null | undefined
  >
  'zarnith.1.teams.teamListUnverified': Call<
    {includeImplicitTeams: boolean; userAssertion: string},
    {teams?: List<AnnotatedMemberInfo>}
  >
  'zarnith.1.teams.teamProfileAddList': Call<
    {username: string},
    Array<{disabledReason: string; open: boolean; teamName: TeamNameParts} | null> | null | undefined
  >
  'zarnith.1.teams.teamReAddMemberAfterReset': Call<{id: TeamID; username: string}>
  'zarnith.1.teams.teamRemoveMember': Call<{
    /**
     * `type` decides which of the two objects is present, so check it before reading either.
     * `removeFromSubtree` exists for an assertion alone; an invite is picked out by its
     * `inviteID`.
     */
    member:
      | {
          assertion: {assertion: string; removeFromSubtree: boolean}
          type: typeof TeamMemberToRemoveType.assertion
        }
      | {inviteid: {inviteID: string}; type: typeof TeamMemberToRemoveType.inviteid}
    teamID: TeamID
  }>
  'zarnith.1.teams.teamRename': Call<{newName: TeamNameParts; prevName: TeamNameParts}>
  'zarnith.1.teams.teamSetSettings': Call<{
    /**
     * Both fields are required, unlike those of `setTeamShowcase`. To change just one, send the
     * present value of the other with it.
     */
    settings: {joinAs: TeamRole; open: boolean}
    teamID: TeamID
  }>
  'zarnith.1.teams.untrustedTeamExists': Call<
    {teamName: TeamNameParts},
    {exists: boolean; status: StatusCode | 0}
  >
  'zarnith.1.teams.uploadTeamAvatar': Call<{
    crop?: AvatarCrop | null
    filename: string
    sendChatNotification: boolean
    teamname: string
  }>
}

/**
 * A second type argument is the answer that the client owes. The three `teamsUi` questions want a
 * boolean, so their handlers must reply; the notices carry none.
 */
export interface TeamsIncoming {
  'chat.1.NotifyChat.chatWelcomeMessageLoaded': Incoming<{message: WelcomeMessageDisplay; teamID: TeamID}>
  'zarnith.1.NotifyTeam.teamChangedByID': Incoming<{
    latestHiddenSeqno: number
    latestOffchainSeqno: number
    latestSeqno: number
    teamID: TeamID
  }>
  'zarnith.1.NotifyTeam.teamDeleted': Incoming<{teamID: TeamID}>
  /** The user is no longer in the team. */
  'zarnith.1.NotifyTeam.teamExit': Incoming<{teamID: TeamID}>
  /** The list of teams has changed. */
  'zarnith.1.NotifyTeam.teamMetadataUpdate': Incoming
  'zarnith.1.NotifyTeam.teamRoleMapChanged': Incoming<{newVersion: number}>
  'zarnith.1.NotifyTeam.teamTreeMembershipsDone': Incoming<{
    /**
     * Match `guid` before using this: when two loads overlap, say 7 and 8, the end of 7 says
     * nothing about the findings of 8.
     */
    result: {expectedCount: number; guid: number; targetTeamID: TeamID; targetUsername: string}
  }>
  'zarnith.1.NotifyTeam.teamTreeMembershipsPartial': Incoming<{membership: TeamTreeMembership}>
  'zarnith.1.teamsUi.confirmInviteLinkAccept': Incoming<{details: InviteLinkDetails}, boolean>
  'zarnith.1.teamsUi.confirmRootTeamDelete': Incoming<{teamName: string}, boolean>
  'zarnith.1.teamsUi.confirmSubteamDelete': Incoming<{teamName: string}, boolean>
}
