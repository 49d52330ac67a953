/*
 * Checks that an answer which comes late leads on only those who are still where they asked. Each
 * entry of `flows` says what asks, from which page, which service call is held back and where the
 * answer leads. Two table tests run every entry, once for a user who stays and once for one who
 * has gone elsewhere. The held answer is due after 5000 ms and the tests wait 6000, so it falls
 * within the wait. The single tests at the end deal with covered forms, a refusal and a form
 * opened twice.
 */
import {openTeams} from '@/actions/teams/testing'
import {createAddBotMember, createPreviewConversation} from '@/constants/actions/chat'
import {createRunTextOperation, createSetInput} from '@/constants/actions/crypto'
import {createLink} from '@/constants/actions/deeplinks'
import {createNavigateToTeamRepo} from '@/constants/actions/git'
import {
  createNavigateAppend,
  createNavigateUp,
  createSwitchTab,
  type RoutePathItem,
} from '@/constants/actions/route-tree'
import {createAddPhoneNumber, createInvitesSend} from '@/constants/actions/settings'
import {
  createAddMembersWizardPushMembers,
  createCreateChannel,
  createCreateNewTeam,
  createDeleteTeam,
  createFinishAddMembersWizard,
  createLeaveTeam,
  createShowTeamByName,
  createStartAddMembersWizard,
} from '@/constants/actions/teams'
import type {Method} from '@/constants/protocol/wire'
import {getVisiblePath, getVisibleScreen} from '@/router-v2/navigation'
import type {Action} from '@/util/action'
import {carryOut} from '@/util/carry-out'
import {HiddenString} from '@/util/hidden-string'
import {idOf} from '../../service/id'

type Client = Awaited<ReturnType<typeof openTeams>>

/**
 * `ask`, `from` and `result` are functions because the table is built before any client exists,
 * and ids and conversations are taken from the client.
 */
interface Flow {
  ask: (client: Client) => Action | ReadonlyArray<Action>
  /** The page on which it is asked for, if it isn't the tab's first. */
  from?: (client: Client) => RoutePathItem
  /** Where the answer leads whoever has stayed. */
  leadsTo: string
  /**
   * The call whose answer is held back. The flow has to wait for it: otherwise the answer would be
   * in before the user moves on, and the test of going on would prove nothing.
   */
  method: Method
  /** What is there for whoever has gone on. */
  result?: (client: Client) => unknown
}

/**
 * Has a name of its own because the test of coming back uses it as well as the table.
 */
const signedText: Flow = {
  ask: () => createRunTextOperation({operation: 'sign'}),
  from: () => 'signTab',
  leadsTo: 'signOutput',
  method: 'zarnith.1.tarnwrap.tarnwrapSignString',
  // The work is done even for a user who has gone on: the output is in the state, only its page
  // isn't opened.
  result: ({state}) => state().crypto.sign.output.stringValue() !== '',
}

const flows: Readonly<Record<string, Flow>> = {
  'a bot': {
    ask: ({talkWith}) =>
      createAddBotMember({
        allowCommands: true,
        allowMentions: false,
        conversationIDKey: talkWith('bob').id,
        convs: [],
        restricted: true,
        username: 'pollbot',
      }),
    from: ({talkWith}) => ({
      props: {botUsername: 'pollbot', conversationIDKey: talkWith('bob').id},
      selected: 'chatInstallBot',
    }),
    leadsTo: 'teamsRoot',
    method: 'chat.1.local.addBotMember',
    result: () => getVisiblePath().every(({name}) => name !== 'chatInstallBot'),
  },
  'a channel': {
    ask: ({idOf}) =>
      createCreateChannel({channelname: 'tides', navToChatOnSuccess: true, teamID: idOf('lantern')}),
    from: ({idOf}) => ({props: {teamID: idOf('lantern')}, selected: 'chatCreateChannel'}),
    leadsTo: 'chatConversation',
    method: 'chat.1.local.newConversationLocal',
    // A team without channel info gives an empty list, so the check fails with false and doesn't
    // throw.
    result: ({idOf, teams}) =>
      [...(teams().channelInfo.get(idOf('lantern'))?.values() ?? [])].some(
        ({channelname}) => channelname === 'tides'
      ),
  },
  'a new conversation': {
    ask: () => createPreviewConversation({participants: ['quinn'], reason: 'tracker'}),
    leadsTo: 'chatConversation',
    method: 'chat.1.local.newConversationLocal',
    result: ({chat, talkWith}) => chat().metaMap.has(talkWith('quinn').id),
  },
  'a new conversation from a link': {
    ask: () => createLink({link: 'zarnith://chat/alice,quinn'}),
    leadsTo: 'chatConversation',
    method: 'chat.1.local.newConversationLocal',
    result: ({chat, talkWith}) => chat().metaMap.has(talkWith('quinn').id),
  },
  'a new team': {
    ask: () => createCreateNewTeam({joinSubteam: false, teamname: 'harbour'}),
    from: () => 'teamWizard2TeamInfo',
    leadsTo: 'team',
    method: 'zarnith.1.teams.teamCreate',
    result: ({teams}) => teams().teamnames.has('harbour'),
  },
  'a repository': {
    // The hold matters only while the id isn't in the state: then the listener loads the whole
    // list first, and that load is the call held here.
    ask: () => createNavigateToTeamRepo({repoID: idOf('repo tide-logger'), teamname: 'tideclub'}),
    leadsTo: 'gitRoot',
    method: 'zarnith.1.git.getAllGitMetadata',
  },
  'a signed text': signedText,
  'a team by its name': {
    ask: () => createShowTeamByName({teamname: 'lantern'}),
    leadsTo: 'team',
    method: 'zarnith.1.teams.getTeamID',
  },
  'an invitation': {
    ask: () => createInvitesSend({email: 'erin@example.com', message: ''}),
    leadsTo: 'inviteSent',
    method: 'zarnith.1.apiserver.post',
    result: ({state}) => state().settings.invites.error === undefined,
  },
  'deleting a team': {
    ask: ({idOf}) => createDeleteTeam({teamID: idOf('coastwalkers')}),
    from: ({idOf}) => ({props: {teamID: idOf('coastwalkers')}, selected: 'teamDeleteTeam'}),
    leadsTo: 'teamsRoot',
    method: 'zarnith.1.teams.teamDelete',
    result: ({teams}) => !teams().teamnames.has('coastwalkers'),
  },
  'leaving a team': {
    ask: () => createLeaveTeam({permanent: true, teamname: 'bookclub'}),
    from: ({idOf}) => ({props: {teamID: idOf('bookclub')}, selected: 'teamReallyLeaveTeam'}),
    leadsTo: 'teamsRoot',
    method: 'zarnith.1.teams.teamLeave',
    result: ({teams}) => !teams().teamnames.has('bookclub'),
  },
  'new members': {
    // The order counts: the wizard is started for the team, then given its members, then finished.
    // Only the last step is expected to reach the held call.
    ask: ({idOf}) => [
      createStartAddMembersWizard({teamID: idOf('lantern')}),
      createAddMembersWizardPushMembers({members: [{assertion: 'ines', role: 'writer'}]}),
      createFinishAddMembersWizard(),
    ],
    leadsTo: 'teamsRoot',
    method: 'zarnith.1.teams.teamAddMembersMultiRole',
    // Looks at the service's own world and not at the app's state, so it proves that the member
    // was really added.
    result: ({idOf, service}) => service.world.teams.get(idOf('lantern'))?.members.has('ines'),
  },
}
const rows = Object.entries(flows)

/**
 * Brings a flow to the point where it has asked and its answer is still out. The caller decides
 * what the user does meanwhile.
 */
const open = async ({ask, from, method}: Flow) => {
  const client = await openTeams()
  const {go, service} = client
  // Only signing needs this text, but it does no harm to the other flows and spares them a special
  // case.
  await go(createSetInput({operation: 'sign', value: new HiddenString('We meet at four.')}))
  if (from) await go(createNavigateAppend({path: [from(client)]}))
  // Set after the client and the page have opened, so that calls made by those aren't the ones
  // held back.
  service.rules.hold(method, 5000, 1)
  // `flat` lets `ask` give one action or a list of them.
  await go(...[ask(client)].flat())
  return client
}

beforeEach(() => {
  // The waits of several seconds pass on a fake clock and cost no real time.
  jest.useFakeTimers()
})

test.each(rows)('%s leads whoever stays', async (_name, flow) => {
  const {wait} = await open(flow)
  // 6000 ms is past the 5000 of the hold, so the answer has come and had time to lead on.
  await wait(6000)
  expect(getVisibleScreen()?.name).toBe(flow.leadsTo)
})

test.each(rows)('%s leaves alone whoever has gone on', async (_name, flow) => {
  const client = await open(flow)
  const {go, wait} = client
  await go(createSwitchTab({tab: 'tabs.fsTab'}), createNavigateAppend({path: ['settingsAddEmail']}))
  // Taken before the answer arrives, by key and not by name, so that a second page of the same
  // name would be noticed too.
  const pages = getVisiblePath().map(({key}) => key)
  await wait(6000)
  expect(getVisibleScreen()?.name).toBe('settingsAddEmail')
  // Every page visible now must have been there before. With A and B noted, seeing A and B or just
  // B passes, while A, B and C fails: the answer may take a page away but not add one.
  expect(pages).toEqual(expect.arrayContaining(getVisiblePath().map(({key}) => key)))
  // A flow without a `result` has nothing more to check and counts as passed.
  expect(flow.result?.(client) ?? true).toBe(true)
})

test('a result waits for whoever comes back to where they asked', async () => {
  const {go, wait} = await open(signedText)
  // Covers the page that asked without closing it, which is what separates this case from having
  // gone on.
  await go(createNavigateAppend({path: ['settingsAddEmail']}))
  await wait(6000)
  expect(getVisibleScreen()?.name).toBe('settingsAddEmail')
  await go(createNavigateUp())
  // The answer came while the page was covered; going back is enough to be led on, with no further
  // wait.
  expect(getVisibleScreen()?.name).toBe('signOutput')
})

const openForm = createNavigateAppend({path: ['settingsAddPhone']})
const add = (phoneNumber: string) => createAddPhoneNumber({phoneNumber, searchable: true})

test('a form that was covered leads on when the user comes back to it', async () => {
  const {go, service, store, wait} = await openTeams()
  service.rules.hold('zarnith.1.phoneNumbers.addPhoneNumber', 5000, 1)
  await go(openForm)
  const leadOn = jest.fn()
  // Not awaited, since the promise is to stay pending while the form is covered. `leadOn` records
  // when it resolves.
  carryOut(store.dispatch, () => add('+12025550123')).then(leadOn)
  await wait()
  await go(createNavigateAppend({path: ['settingsAddEmail']}))
  await wait(6000)
  // The answer is in by now, at 6000 ms against 5000, yet whoever waits for the action isn't told
  // while another page is on top.
  expect(leadOn).not.toHaveBeenCalled()
  await go(createNavigateUp())
  expect(leadOn).toHaveBeenCalled()
})

test('a refused invitation is told although its page has gone', async () => {
  const {go, service, state, wait} = await openTeams()
  const method = 'zarnith.1.apiserver.post'
  // The delay makes the refusal arrive after `createNavigateUp` has closed the page. Without it
  // the page might still be there to show the error, and the global one wouldn't be tested.
  service.rules.delays.set(method, 5000)
  service.rules.fail(method, 'scgeneric', 'Not now', 1)
  await go(
    createNavigateAppend({path: ['settingsTabs.invitationsTab']}),
    createInvitesSend({email: 'erin@example.com', message: ''}),
    createNavigateUp()
  )
  await wait(6000)
  expect(state().config.globalError?.message).toMatch('Not now')
})

test('a number whose form has gone is not the one that the next form asks for', async () => {
  const {go, service, state, wait} = await openTeams()
  service.rules.hold('zarnith.1.phoneNumbers.addPhoneNumber', 5000, 1)
  // The answer for the number ending in 0123 is still out when the second form asks for 0188.
  // Written down on arrival, it would make the app ask for the code of the wrong number.
  await go(openForm, add('+12025550123'), createNavigateUp())
  await go(openForm, add('+12025550188'))
  await wait(6000)
  expect(state().settings.phoneNumbers.pendingVerification).toBe('+12025550188')
})
