/*
 * Runs changes against a test service whose connection drops before the answer arrives, and checks
 * what the client makes of it. A change that went through must end as done, with no error shown,
 * while one that didn't, or that finds its name taken already, must fail. The tests open a client,
 * load what the action needs, then pass the action to cutOff, which holds the answer, dispatches,
 * drops the connection and hands back the outcome. Small helpers look up ids in the service's
 * world, as the actions need them.
 */
import {nameTeam, openTeams} from '@/actions/teams/testing'
import {createResetLetThemIn} from '@/constants/actions/chat'
import {createSetDarkModePreference} from '@/constants/actions/config'
import {createLoad, createRevoke} from '@/constants/actions/devices'
import {
  createDeleteFile,
  createFavoriteIgnore,
  createLetResetUserBackIn,
  createSetTlfSyncConfig,
} from '@/constants/actions/fs'
import {createCreatePersonalRepo, createDeletePersonalRepo, createLoadGit} from '@/constants/actions/git'
import {createDismissAnnouncement, createSkipTodo} from '@/constants/actions/people'
import {createEditProfile, createSubmitRevokeProof, createUploadAvatar} from '@/constants/actions/profile'
import {
  createAddEmail,
  createAddPhoneNumber,
  createDeleteAccountForever,
  createEditEmail,
  createEditPhone,
  createInvitesSend,
  createSendFeedback,
  createUnfurlSettingsSaved,
  createVerifyPhoneNumber,
} from '@/constants/actions/settings'
import {
  createAddToTeam,
  createAddUserToTeams,
  createCreateChannel,
  createCreateNewTeam,
  createDeleteMultiChannelsConfirmed,
  createEditMembership,
  createEditTeamDescription,
  createFinishNewTeamWizard,
  createIgnoreRequest,
  createJoinTeam,
  createLeaveTeam,
  createLoadTeamChannelList,
  createReAddToTeam,
  createRemoveMember,
  createRenameTeam,
  createSetMemberPublicity,
  createUpdateChannelName,
  createUpdateTopic,
  createUploadTeamAvatar,
} from '@/constants/actions/teams'
import {createChangeFollow, createLoad as createLoadUser} from '@/constants/actions/tracker'
import {createDeleteAccount} from '@/constants/actions/wallets'
import {UnfurlMode} from '@/constants/protocol/chat1'
import type {Method} from '@/constants/protocol/wire'
import {TeamRole} from '@/constants/protocol/zarnith1'
import logger from '@/engine/logger'
import type {Action} from '@/util/action'
import {HiddenString} from '@/util/hidden-string'
import {finished} from '@/util/listener'
import {deviceFiles} from '../../service/device-files'
import {activeDevicesOf} from '../../service/devices/state'
import {sigIDOf} from '../../service/profile/state'
import {readPicture} from '../../service/seed/files'
import {smsCode} from '../../service/settings/phones'
import {teamNamed} from '../../service/teams/state'

/**
 * What openTeams gives: the service and its world, the store, and shortcuts such as idOf, go,
 * state, teams and wait, which the helpers and rows below pick from.
 */
type Client = Awaited<ReturnType<typeof openTeams>>

beforeEach(() => {
  jest.useFakeTimers()
  // Errors logged on the way are swallowed, so they don't clutter the output; the tests go by
  // outcome and state.
  jest.spyOn(logger, 'error').mockImplementation()
})

/** The service does what it is asked for, but its answer is lost with the connection. */
const cutOff = async ({service, store, wait}: Client, method: Method, action: Action) => {
  // Has to be in place before the dispatch. 60,000 is far more than the 100 waited until the drop,
  // so the answer can't slip through.
  service.rules.hold(method, 60_000, 1)
  // Listens from the start and turns a failure into a plain value. Otherwise a rejection during
  // the waits below would have no handler yet, and the tests could not compare both endings in one
  // way.
  const outcome = finished(store.dispatch(action)).then(
    () => 'done',
    (error: unknown) => error
  )
  // Lets the request reach the service before the connection goes.
  await wait(100)
  service.drop()
  // Leaves time to find out, after the drop, what became of the change.
  await wait(3000)
  return outcome
}

/**
 * The first address of alice that isn't primary, so that it can be deleted or made primary.
 */
const ownEmail = ({service}: Client) =>
  service.world.settings.users.get('alice')?.emails.find(({isPrimary}) => !isPrimary)?.email ?? ''

/** A channel of a team. */
const randomOf = ({idOf, service}: Client) => {
  const teamID = idOf('lantern')
  const all = [...service.world.chat.conversations.values()]
  // Another team may have a channel of that name, so the team has to match as well.
  const random = all.find(({channel, team}) => channel === 'random' && team?.id === teamID)
  return {conversationIDKey: random?.id ?? '', teamID}
}

const letOskarIn = ({service}: Client) => {
  // An empty set of reset members has size 0 and is passed over. The action names oskar whoever is
  // found, so the seeded conversation must be one that he is locked out of.
  const talk = [...service.world.chat.conversations.values()].find(({reset}) => reset?.size)
  return createResetLetThemIn({conversationIDKey: talk?.id ?? '', username: 'oskar'})
}

const phoneNumber = '+14155550188'

const pickPicture = () => {
  // The action carries just a path, so the picture has to lie there before it is dispatched.
  deviceFiles.set('/picked/gull.png', readPicture('gull.png'))
  return {filename: '/picked/gull.png'}
}

interface Change {
  /**
   * Called once the client is open and `first` is done, since ids are known then. A promise is for
   * a row that must ask the service for something first.
   */
  ask: (client: Client) => Action | Promise<Action>
  /** Where a failure would be told. */
  error?: (client: Client) => unknown
  /** What has to be loaded before. */
  first?: Action
  /**
   * The call whose answer is held back. An action may make several, and this picks the one that is
   * cut off.
   */
  method: Method
}

test.each<Change>([
  {
    ask: ({idOf}) => createCreateChannel({channelname: 'knots', teamID: idOf('lantern')}),
    method: 'chat.1.local.newConversationLocal',
  },
  {
    ask: ({idOf}) =>
      createCreateChannel({channelname: 'knots', description: 'Ropes', teamID: idOf('lantern')}),
    // A size, where 0 means no error: the test takes whatever is falsy for none.
    error: ({state}) => state().chat2.commandStatusMap.size,
    method: 'chat.1.local.postHeadlineNonblock',
  },
  {
    ask: client => createUpdateChannelName({...randomOf(client), newChannelName: 'knots'}),
    method: 'chat.1.local.postMetadata',
  },
  {
    ask: client => createUpdateTopic({...randomOf(client), newTopic: 'Ropes'}),
    method: 'chat.1.local.postHeadline',
  },
  {
    ask: client => {
      const {conversationIDKey, teamID} = randomOf(client)
      return createDeleteMultiChannelsConfirmed({channels: [conversationIDKey], teamID})
    },
    error: ({state}) => state().config.globalError,
    method: 'chat.1.local.deleteConversationLocal',
  },
  {
    ask: ({service}) =>
      createDeleteAccount({accountID: service.world.wallets.accounts.get('alice')?.[1]?.id ?? ''}),
    method: 'stellar.1.local.deleteWalletAccountLocal',
  },
  {
    ask: () => createInvitesSend({email: 'frida@tides.example', message: ''}),
    error: ({state}) => state().settings.invites.error,
    method: 'zarnith.1.apiserver.post',
  },
  {
    ask: () => createAddEmail({email: 'alice@tides.example', searchable: true}),
    error: ({state}) => state().settings.email.error,
    method: 'zarnith.1.emails.addEmail',
  },
  {
    ask: client => createEditEmail({delete: true, email: ownEmail(client)}),
    method: 'zarnith.1.emails.deleteEmail',
  },
  {
    ask: client => createEditEmail({email: ownEmail(client), makePrimary: true}),
    method: 'zarnith.1.emails.setPrimaryEmail',
  },
  {
    ask: client => createEditEmail({email: ownEmail(client), makeSearchable: true}),
    method: 'zarnith.1.emails.setVisibilityEmail',
  },
  {
    // The number has to be there first, which `first` sees to.
    ask: () => createEditPhone({phone: phoneNumber, setSearchable: false}),
    first: createAddPhoneNumber({phoneNumber, searchable: true}),
    method: 'zarnith.1.phoneNumbers.setVisibilityPhoneNumber',
  },
  {
    ask: () => createVerifyPhoneNumber({code: smsCode, phoneNumber}),
    error: ({state}) => state().settings.phoneNumbers.error,
    first: createAddPhoneNumber({phoneNumber, searchable: true}),
    method: 'zarnith.1.phoneNumbers.verifyPhoneNumber',
  },
  {ask: () => createCreatePersonalRepo({name: 'knots'}), method: 'zarnith.1.git.createPersonalRepo'},
  {ask: () => createDeletePersonalRepo({name: 'dotfiles'}), method: 'zarnith.1.git.deletePersonalRepo'},
  {
    ask: ({service}) => {
      const other = activeDevicesOf(service.world, 'alice').find(({isThisPhone}) => !isThisPhone)
      return createRevoke({deviceID: other?.id ?? ''})
    },
    first: createLoad(),
    method: 'zarnith.1.revoke.revokeDevice',
  },
  {
    ask: () => createUnfurlSettingsSaved({mode: UnfurlMode.never, whitelist: []}),
    error: ({state}) => state().settings.chat.unfurl.unfurlError,
    method: 'chat.1.local.saveUnfurlSettings',
  },
  {
    ask: () => createEditProfile({bio: 'Draws maps.', fullname: 'Alice', location: 'Skagen'}),
    method: 'zarnith.1.user.profileEdit',
  },
  {
    ask: () => createSetDarkModePreference({preference: 'alwaysDark'}),
    method: 'zarnith.1.config.guiSetValue',
  },
  {
    ask: () => createUploadAvatar(pickPicture()),
    method: 'zarnith.1.user.uploadUserAvatar',
  },
  {
    // The guiID is the one that `first` loads ines under, and so ties the follow to her.
    ask: () => createChangeFollow({follow: true, guiID: 'check'}),
    first: createLoadUser({assertion: 'ines', guiID: 'check', inTracker: false, reason: ''}),
    method: 'zarnith.1.identify3.identify3FollowUser',
  },
  {
    ask: () => createSubmitRevokeProof({proofId: sigIDOf('alice', 'github', 'alicemaps')}),
    method: 'zarnith.1.revoke.revokeSigs',
  },
  {
    ask: () => createCreateNewTeam({joinSubteam: false, teamname: 'harbour'}),
    method: 'zarnith.1.teams.teamCreate',
  },
  {
    // Two kinds of people in one call: a user by name, and somebody without an account by an
    // address.
    ask: ({idOf}) =>
      createAddToTeam({
        sendChatNotification: true,
        teamID: idOf('lantern'),
        users: [
          {assertion: 'ines', role: 'writer'},
          {assertion: '[eve@tides.example]@email', role: 'writer'},
        ],
      }),
    method: 'zarnith.1.teams.teamAddMembersMultiRole',
  },
  {
    // The action has no payload. The name comes from the wizard's state, which `first` fills.
    ask: () => createFinishNewTeamWizard(),
    error: ({teams}) => teams().newTeamWizard.error,
    first: nameTeam('Harbour'),
    method: 'zarnith.1.teams.teamCreateFancy',
  },
  {
    ask: () => createLeaveTeam({permanent: false, teamname: 'bookclub'}),
    method: 'zarnith.1.teams.teamLeave',
  },
  {
    ask: () => createRenameTeam({newName: 'lantern.laws', oldName: 'lantern.legal'}),
    method: 'zarnith.1.teams.teamRename',
  },
  {
    ask: () => createJoinTeam({teamname: 'nightwalkers'}),
    error: ({teams}) => teams().errorInTeamJoin,
    method: 'zarnith.1.teams.teamAcceptInviteOrRequestAccess',
  },
  {
    ask: () => createJoinTeam({teamname: 'harbourwriters'}),
    error: ({teams}) => teams().errorInTeamJoin,
    method: 'zarnith.1.teams.teamAcceptInviteOrRequestAccess',
  },
  {
    // The one row that must wait: mateo first makes an invitation for the phone number, and its
    // token then stands where a team's name would.
    ask: async ({service}) => {
      const label = {sms: {f: '', n: phoneNumber}, t: 1}
      const wanted = {label, role: TeamRole.reader, teamname: 'nightwalkers'}
      const token = await service.act('mateo', 'zarnith.1.teams.teamCreateTessilTokenV2', wanted)
      return createJoinTeam({teamname: String(token)})
    },
    // Silence isn't enough here. Without teamJoinSuccess the expression is true, which counts as
    // an error.
    error: ({teams}) => teams().errorInTeamJoin || !teams().teamJoinSuccess,
    method: 'zarnith.1.teams.teamAcceptInviteOrRequestAccess',
  },
  {
    ask: () =>
      createAddUserToTeams({role: 'writer', sendChatNotification: false, teams: ['lantern'], user: 'ines'}),
    method: 'zarnith.1.teams.teamAddMember',
  },
  {
    ask: ({idOf}) => createEditMembership({role: 'reader', teamID: idOf('lantern'), usernames: ['bob']}),
    method: 'zarnith.1.teams.teamEditMembers',
  },
  {
    ask: ({idOf}) => createRemoveMember({teamID: idOf('lantern'), username: 'bob'}),
    method: 'zarnith.1.teams.teamRemoveMember',
  },
  {
    ask: ({idOf}) => createReAddToTeam({teamID: idOf('lantern.legal'), username: 'uma'}),
    method: 'zarnith.1.teams.teamReAddMemberAfterReset',
  },
  {
    // Ends in the same service call as the row before, but comes from another action, whose
    // failure would show in globalError.
    ask: ({idOf}) => createLetResetUserBackIn({id: idOf('lantern.legal'), username: 'uma'}),
    error: ({state}) => state().config.globalError,
    method: 'zarnith.1.teams.teamReAddMemberAfterReset',
  },
  {
    ask: letOskarIn,
    // Looks at the service and not at a message: it is true while oskar is still locked out
    // anywhere.
    error: ({service}) =>
      [...service.world.chat.conversations.values()].some(({reset}) => reset?.has('oskar')),
    method: 'chat.1.local.addTeamMemberAfterReset',
  },
  {
    // An admin who becomes a writer can't ask for it again.
    ask: ({idOf}) => createEditMembership({role: 'writer', teamID: idOf('tideclub'), usernames: ['alice']}),
    error: ({state}) => state().config.globalError,
    method: 'zarnith.1.teams.teamEditMembers',
  },
  {
    ask: () => createUploadTeamAvatar({...pickPicture(), sendChatNotification: true, teamname: 'lantern'}),
    method: 'zarnith.1.teams.uploadTeamAvatar',
  },
  {
    ask: () => createSendFeedback({feedback: 'A gull ate it.', sendLogs: false, sendMaxBytes: false}),
    method: 'zarnith.1.config.logSend',
  },
  {
    ask: ({idOf}) => createIgnoreRequest({teamID: idOf('tideclub'), teamname: 'tideclub', username: 'zoe'}),
    method: 'zarnith.1.teams.teamIgnoreRequest',
  },
  {
    ask: ({idOf}) => createSetMemberPublicity({showcase: true, teamID: idOf('lantern')}),
    method: 'zarnith.1.teams.setTeamMemberShowcase',
  },
  {
    ask: ({idOf}) => createEditTeamDescription({description: 'We draw maps.', teamID: idOf('lantern')}),
    method: 'zarnith.1.teams.setTeamShowcase',
  },
  {ask: () => createSkipTodo({type: 'bio'}), method: 'zarnith.1.home.homeSkipTodoType'},
  {ask: () => createDismissAnnouncement({id: 1}), method: 'zarnith.1.home.homeDismissAnnouncement'},
  {
    ask: () => createFavoriteIgnore({path: '/zarnith/private/alice,bob'}),
    method: 'zarnith.1.favorite.favoriteIgnore',
  },
  {
    ask: () => createSetTlfSyncConfig({enabled: true, tlfPath: '/zarnith/private/alice'}),
    method: 'zarnith.1.SimpleFS.simpleFSSetFolderSyncConfig',
  },
  {
    ask: () => createDeleteFile({path: '/zarnith/private/alice/Photos'}),
    method: 'zarnith.1.SimpleFS.simpleFSRemove',
  },
])('$method is known to have been carried out, though its answer was lost', async change => {
  const {ask, error, first, method} = change
  const client = await openTeams()
  // Before cutOff, so that its calls are answered as usual.
  if (first) await client.go(first)
  // ask may give an action or a promise of one; await takes both.
  expect(await cutOff(client, method, await ask(client))).toBe('done')
  // Turns every falsy result, such as 0, false or an empty text, into undefined, the same as for a
  // row that has no `error`.
  expect(error?.(client) || undefined).toBeUndefined()
})

// Names that are taken before the action starts. When the answer is lost, finding the name
// afterwards proves nothing, so these must not end as done.
test.each<{ask: (client: Client) => Action; first?: (client: Client) => Action; method: Method}>([
  {
    ask: ({idOf}) => createCreateChannel({channelname: 'random', teamID: idOf('lantern')}),
    first: ({idOf}) => createLoadTeamChannelList({teamID: idOf('lantern')}),
    method: 'chat.1.local.newConversationLocal',
  },
  {
    ask: () => createCreatePersonalRepo({name: 'dotfiles'}),
    first: () => createLoadGit(),
    method: 'zarnith.1.git.createPersonalRepo',
  },
  {
    ask: () => createCreateNewTeam({joinSubteam: false, teamname: 'bookclub'}),
    method: 'zarnith.1.teams.teamCreate',
  },
  {
    ask: () => createFinishNewTeamWizard(),
    first: () => nameTeam('Lantern'),
    method: 'zarnith.1.teams.teamCreateFancy',
  },
])('$method has not made what had the name before', async ({ask, first, method}) => {
  const client = await openTeams()
  if (first) await client.go(first(client))
  const outcome = await cutOff(client, method, ask(client))
  // The wizard may tell of the failure in its state and still end without an Error, so either will
  // do.
  expect(outcome instanceof Error || client.teams().newTeamWizard.error).toBeTruthy()
})

// Here the name is free until bob takes it and adds alice. She then belongs to a team of that name
// without having made it, so neither the name nor her membership may pass for success.
test('a team that somebody else has made meanwhile is not taken for the new one', async () => {
  const client = await openTeams()
  const {service} = client
  const name = 'harbour'
  await service.act('bob', 'zarnith.1.teams.teamCreate', {joinSubteam: false, name})
  // Needs the id of bob's team, which exists once the call above has ended.
  await service.act('bob', 'zarnith.1.teams.teamAddMember', {
    role: TeamRole.writer,
    sendChatNotification: false,
    teamID: teamNamed(service.world, name)?.id,
    username: 'alice',
  })
  const creation = createCreateNewTeam({joinSubteam: false, teamname: name})
  expect(await cutOff(client, 'zarnith.1.teams.teamCreate', creation)).toBeInstanceOf(Error)
})

// Both people belonged to the place before and were reset, so a trace of them there is no proof
// that they were let in. `where` serves the title alone.
test.each<{ask: (client: Client) => Action; method: Method; where: string}>([
  {
    ask: ({idOf}) =>
      createAddToTeam({
        sendChatNotification: true,
        teamID: idOf('lantern.legal'),
        users: [{assertion: 'uma', role: 'writer'}],
      }),
    method: 'zarnith.1.teams.teamAddMembersMultiRole',
    where: 'team',
  },
  {ask: letOskarIn, method: 'chat.1.local.addTeamMemberAfterReset', where: 'conversation'},
])('whoever is locked out of a $where is not taken for let in', async ({ask, method}) => {
  const client = await openTeams()
  // The call fails this time, so nothing changes on the service and the locked-out person stays
  // so.
  client.service.rules.fail(method, 'scgeneric', 'Never carried out', 1)
  expect(await cutOff(client, method, ask(client))).toBeInstanceOf(Error)
})

test('whoever has deleted their account hears a farewell, though the answer was lost', async () => {
  const client = await openTeams()
  const passphrase = new HiddenString('zarnith-dev')
  // The outcome is left aside: what matters is that the state shows alice as gone and signed out.
  await cutOff(client, 'zarnith.1.login.accountDelete', createDeleteAccountForever({passphrase}))
  expect(client.state().config).toMatchObject({justDeletedSelf: 'alice', loggedIn: false})
})
