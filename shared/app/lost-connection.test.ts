import {nameTeam, openTeams} from '@/actions/teams/testing'
import {createResetLetThemIn} from '@/constants/actions/chat'
import {createLoad, createRevoke} from '@/constants/actions/devices'
import {
  createCommitEdit,
  createDeleteFile,
  createFolderListLoad,
  createSetEditName,
  createStartRename,
} from '@/constants/actions/fs'
import {createCreatePersonalRepo, createDeletePersonalRepo} from '@/constants/actions/git'
import {createSubmitRevokeProof} from '@/constants/actions/profile'
import {
  createAddEmail,
  createAddPhoneNumber,
  createDeleteAccountForever,
  createEditEmail,
  createEditPhone,
  createInvitesSend,
  createOnChangeNewPassword,
  createOnChangeNewPasswordConfirm,
  createOnSubmitNewPassword,
  createVerifyPhoneNumber,
} from '@/constants/actions/settings'
import {
  createAddToTeam,
  createCreateChannel,
  createCreateNewTeam,
  createDeleteMultiChannelsConfirmed,
  createEditMembership,
  createFinishNewTeamWizard,
  createInviteToTeamByEmail,
  createJoinTeam,
  createLeaveTeam,
  createReAddToTeam,
  createRemoveMember,
  createRenameTeam,
} from '@/constants/actions/teams'
import {createDeleteAccount} from '@/constants/actions/wallets'
import type {Method} from '@/constants/protocol/wire'
import logger from '@/engine/logger'
import type {Action} from '@/util/action'
import {HiddenString} from '@/util/hidden-string'
import {finished} from '@/util/listener'
import {activeDevicesOf} from '../../service/devices/state'
import {sigIDOf} from '../../service/profile/state'
import {smsCode} from '../../service/settings/phones'

type Client = Awaited<ReturnType<typeof openTeams>>

beforeEach(() => {
  jest.useFakeTimers()
  jest.spyOn(logger, 'error').mockImplementation()
})

/** The connection is lost before the service has acted, or before its answer has arrived. */
const cutOff = async (client: Client, method: Method, action: Action, when: 'before' | 'after') => {
  const {rules} = client.service
  if (when === 'before') rules.delays.set(method, 3_600_000)
  else rules.hold(method, 3_600_000, 1)
  const outcome = finished(client.store.dispatch(action)).then(
    () => '',
    (error: Error) => error.message
  )
  await client.wait(100)
  rules.delays.delete(method)
  client.service.drop()
  await client.wait(3000)
  return outcome
}

const idOfRandom = ({idOf, service}: Client) => {
  const teamID = idOf('lantern')
  const all = [...service.world.chat.conversations.values()]
  return all.find(({channel, team}) => channel === 'random' && team?.id === teamID)?.id ?? ''
}

const lockedOut = ({service}: Client) =>
  [...service.world.chat.conversations.values()].find(({reset}) => reset?.size)

const invitesTo =
  (teamname: string) =>
  ({idOf, service}: Client) =>
    service.world.teams.get(idOf(teamname))?.invites.size ?? 0

const editOf = ({state}: Client) => [...state().fs.edits][0]

const address = 'frida@tides.example'
const phoneNumber = '+14155550188'
const addPhone = createAddPhoneNumber({phoneNumber, searchable: true})
const password = new HiddenString('low tide at noon')

interface Change {
  ask: (client: Client) => Action
  first?: ReadonlyArray<Action>
  method: Method
}

describe.each(['before', 'after'] as const)('cut off %s the service has acted', when => {
  test.each<Change>([
    {
      ask: client =>
        createDeleteMultiChannelsConfirmed({channels: [idOfRandom(client)], teamID: client.idOf('lantern')}),
      method: 'chat.1.local.deleteConversationLocal',
    },
    {
      ask: client =>
        createResetLetThemIn({conversationIDKey: lockedOut(client)?.id ?? '', username: 'oskar'}),
      method: 'chat.1.local.addTeamMemberAfterReset',
    },
    {
      ask: ({service}) =>
        createDeleteAccount({accountID: service.world.wallets.accounts.get('alice')?.[1]?.id ?? ''}),
      method: 'stellar.1.local.deleteWalletAccountLocal',
    },
    {
      ask: () => createDeleteFile({path: '/zarnith/private/alice/Photos'}),
      method: 'zarnith.1.SimpleFS.simpleFSRemove',
    },
    {
      ask: () => createDeleteFile({path: '/zarnith/private/alice/Photos'}),
      method: 'zarnith.1.SimpleFS.simpleFSWait',
    },
    {
      ask: ({service}) => {
        const emails = service.world.settings.users.get('alice')?.emails
        return createEditEmail({delete: true, email: emails?.find(({isPrimary}) => !isPrimary)?.email ?? ''})
      },
      method: 'zarnith.1.emails.deleteEmail',
    },
    {ask: () => createDeletePersonalRepo({name: 'dotfiles'}), method: 'zarnith.1.git.deletePersonalRepo'},
    {
      ask: () => createEditPhone({delete: true, phone: phoneNumber}),
      first: [addPhone],
      method: 'zarnith.1.phoneNumbers.deletePhoneNumber',
    },
    {
      ask: () => createVerifyPhoneNumber({code: smsCode, phoneNumber}),
      first: [addPhone],
      method: 'zarnith.1.phoneNumbers.verifyPhoneNumber',
    },
    {
      ask: ({service}) => {
        const other = activeDevicesOf(service.world, 'alice').find(({isThisPhone}) => !isThisPhone)
        return createRevoke({deviceID: other?.id ?? ''})
      },
      first: [createLoad()],
      method: 'zarnith.1.revoke.revokeDevice',
    },
    {
      ask: () => createSubmitRevokeProof({proofId: sigIDOf('alice', 'github', 'alicemaps')}),
      method: 'zarnith.1.revoke.revokeSigs',
    },
    {
      ask: ({idOf}) => createEditMembership({role: 'reader', teamID: idOf('lantern'), usernames: ['bob']}),
      method: 'zarnith.1.teams.teamEditMembers',
    },
    {
      ask: () => createLeaveTeam({permanent: false, teamname: 'bookclub'}),
      method: 'zarnith.1.teams.teamLeave',
    },
    {
      ask: ({idOf}) => createReAddToTeam({teamID: idOf('lantern.legal'), username: 'uma'}),
      method: 'zarnith.1.teams.teamReAddMemberAfterReset',
    },
    {
      ask: ({idOf}) => createRemoveMember({teamID: idOf('lantern'), username: 'bob'}),
      method: 'zarnith.1.teams.teamRemoveMember',
    },
    {
      ask: () => createRenameTeam({newName: 'lantern.laws', oldName: 'lantern.legal'}),
      method: 'zarnith.1.teams.teamRename',
    },
    {
      ask: () => createOnSubmitNewPassword({thenSignOut: false}),
      first: [createOnChangeNewPassword({password}), createOnChangeNewPasswordConfirm({password})],
      method: 'zarnith.1.account.passphraseChange',
    },
  ])('$method works without a word', async ({ask, first = [], method}) => {
    const client = await openTeams()
    await client.go(...first)
    expect(await cutOff(client, method, ask(client), when)).toBe('')
    expect(client.state().config.globalError).toBeUndefined()
    expect(client.callsOf(method)).toHaveLength(2)
  })

  test.each<Change & {told?: (client: Client) => string | undefined}>([
    {
      ask: ({idOf}) => createCreateChannel({channelname: 'knots', teamID: idOf('lantern')}),
      method: 'chat.1.local.newConversationLocal',
    },
    {
      ask: client => {
        const editID = editOf(client)?.[0] ?? ''
        client.store.dispatch(createSetEditName({editID, name: 'Pictures'}))
        return createCommitEdit({editID})
      },
      first: [createStartRename({path: '/zarnith/private/alice/Photos'})],
      method: 'zarnith.1.SimpleFS.simpleFSWait',
      told: client => editOf(client)?.[1].error,
    },
    {
      ask: () => createAddEmail({email: 'alice@tides.example', searchable: true}),
      method: 'zarnith.1.emails.addEmail',
    },
    {ask: () => createCreatePersonalRepo({name: 'knots'}), method: 'zarnith.1.git.createPersonalRepo'},
    {
      ask: () => createJoinTeam({teamname: 'nightwalkers'}),
      method: 'zarnith.1.teams.teamAcceptInviteOrRequestAccess',
    },
    {
      ask: () => createCreateNewTeam({joinSubteam: false, teamname: 'harbour'}),
      method: 'zarnith.1.teams.teamCreate',
    },
    {
      ask: () => createFinishNewTeamWizard(),
      first: [nameTeam('Harbour')],
      method: 'zarnith.1.teams.teamCreateFancy',
      told: ({teams}) => teams().newTeamWizard.error,
    },
  ])('$method may have worked, as the user hears', async ({ask, first = [], method, told}) => {
    const client = await openTeams()
    await client.go(...first)
    const outcome = await cutOff(client, method, ask(client), when)
    expect(told?.(client) ?? outcome).toBe('The connection was lost, and this may have worked all the same.')
    expect(client.callsOf(method)).toHaveLength(1)
    expect(client.teams().teamnames.has('harbour')).toBe(when === 'after' && method.includes('teamCreate'))
  })

  test('a folder whose listing is lost is not taken for an empty one', async () => {
    const client = await openTeams()
    const path = '/zarnith/private/alice'
    const list = createFolderListLoad({path, recursive: false})
    await client.go(list)
    const children = () => {
      const item = client.state().fs.pathItems.get(path)
      return item?.type === 'folder' && [...item.children]
    }
    const before = children()
    expect(before).toContain('Photos')
    expect(await cutOff(client, 'zarnith.1.SimpleFS.simpleFSReadList', list, when)).toBe('')
    expect(children()).toEqual(before)
  })

  test.each<Change & {invited: (client: Client) => number}>([
    {
      ask: () => createInvitesSend({email: address, message: ''}),
      invited: ({service}) => service.world.settings.users.get('alice')?.invitations.length ?? 0,
      method: 'zarnith.1.apiserver.post',
    },
    {
      ask: ({idOf}) => {
        const team = {teamID: idOf('lantern'), teamname: 'lantern'}
        return createInviteToTeamByEmail({...team, invitees: address, role: 'writer'})
      },
      invited: invitesTo('lantern'),
      method: 'zarnith.1.teams.teamAddEmailsBulk',
    },
    {
      ask: ({idOf}) =>
        createAddToTeam({
          sendChatNotification: true,
          teamID: idOf('lantern'),
          users: [
            {assertion: 'ines', role: 'writer'},
            {assertion: `[${address}]@email`, role: 'writer'},
          ],
        }),
      invited: invitesTo('lantern'),
      method: 'zarnith.1.teams.teamAddMembersMultiRole',
    },
  ])('$method reaches nobody twice when it is asked for again', async ({ask, invited, method}) => {
    const client = await openTeams()
    const before = invited(client)
    await cutOff(client, method, ask(client), when)
    await client.go(ask(client))
    await client.wait(1000)
    expect(invited(client)).toBe(before + 1)
    // The user may want it once more.
    await client.go(ask(client))
    expect(invited(client)).toBe(before + 2)
  })
})

test.each([
  ['changed', 'reader', 0],
  ['made again after a minute', 'writer', 60_000],
] as const)('an invitation that is %s goes out, though the first may have', async (_how, role, ms) => {
  const client = await openTeams()
  const team = {teamID: client.idOf('lantern'), teamname: 'lantern'}
  const invite = (as: 'reader' | 'writer') =>
    createInviteToTeamByEmail({...team, invitees: address, role: as})
  const before = invitesTo('lantern')(client)
  await cutOff(client, 'zarnith.1.teams.teamAddEmailsBulk', invite('writer'), 'after')
  await client.wait(ms)
  await client.go(invite(role))
  expect(invitesTo('lantern')(client)).toBe(before + 2)
})

test('whoever has deleted their account hears a farewell, though the answer was lost', async () => {
  const client = await openTeams()
  const passphrase = new HiddenString('zarnith-dev')
  await cutOff(client, 'zarnith.1.login.accountDelete', createDeleteAccountForever({passphrase}), 'after')
  expect(client.state().config).toMatchObject({justDeletedSelf: 'alice', loggedIn: false})
})
