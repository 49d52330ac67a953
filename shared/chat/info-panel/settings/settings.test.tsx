/*
 * Drives the settings panel in a client whose service can be told to answer emptily, slowly or
 * with an error, and checks what the user then reads. Each test of the panel opens the general
 * channel of a team, changes the service's rules, and then shows the panel or presses its
 * controls. The clock is faked, so time passes in the waits. The last test calls the wording
 * functions directly and needs no client.
 */
import {fireEvent, screen} from '@testing-library/react-native'
import {wait} from '@/app/testing'
import {renderInClient} from '@/common-adapters/testing'
import {createMetaRequestTrusted} from '@/constants/actions/chat'
import {retentionPolicies} from '@/constants/teams/retention'
import {channelOf} from '../../../../service/chat/conversations'
import {teamNamed} from '../../../../service/teams/state'
import {SettingsPanel} from '.'
import {policyToExplanation, policyToLabel} from './retention/policies'

beforeEach(() => {
  jest.useFakeTimers()
})

/**
 * Renders with an empty conversation key first, because the team's channel is looked up in the
 * world of a client that already runs. The meta is then requested and awaited, and show swaps in
 * the real key, so a test can change the rules before the panel sees the conversation.
 */
const openSettings = async (teamname: string) => {
  const client = await renderInClient(<SettingsPanel conversationIDKey="" isPreview={false} />)
  const team = teamNamed(client.service.world, teamname)
  const conversationIDKey = (team && channelOf(team, 'general')?.id) ?? ''
  client.store.dispatch(
    createMetaRequestTrusted({
      conversationIDKeys: [conversationIDKey],
      force: true,
      reason: 'ensureChannelMeta',
    })
  )
  await wait()
  const show = async () => {
    screen.rerender(<SettingsPanel conversationIDKey={conversationIDKey} isPreview={false} />)
    await wait()
  }
  return {...client, show}
}

/**
 * Takes the last match, since a role can stand both on the dropdown and in its menu. getAllByText
 * throws when it finds nothing, so the fallback to the root is there for the type.
 */
const press = (text: string) => fireEvent.press(screen.getAllByText(text).at(-1) ?? screen.root)

test('a change that the service takes but never sends back is not called saved', async () => {
  const {service, show} = await openSettings('coastwalkers')
  await show()
  // The empty answer lets the call succeed, yet no new value reaches the store, so the
  // confirmation has nothing to see.
  service.rules.answers.set('chat.1.local.SetConversationStatusLocal', {})
  fireEvent.press(screen.getAllByRole('switch')[0] ?? screen.root)
  // After 1000 ms the choice already shows, as the preferences are hidden, but nothing claims it
  // is saved. The next 5000 go past the confirmation's limit of 5000, and the switch falls back.
  await wait(1000)
  expect(screen.queryByText('Desktop notifications')).toBeNull()
  expect(screen.queryByText(/Saved/)).toBeNull()
  await wait(5000)
  expect(screen.getByRole('alert')).toHaveTextContent(/Not saved/)
  expect(screen.getByText('Desktop notifications')).toBeOnTheScreen()
  expect(screen.queryByText(/Saved/)).toBeNull()
})

test('going back to the stored role while another is saved wins', async () => {
  const {callsOf, service, show} = await openSettings('coastwalkers')
  await show()
  const method = 'chat.1.local.setConvMinWriterRoleLocal'
  // Keeps the first save under way while the second choice is made.
  service.rules.delays.set(method, 500)
  // Reader opens the menu and Admin is picked; Admin now labels the dropdown, opens it again, and
  // Reader is picked. The calls expected are therefore role 3 and then role 1, though Reader was
  // the role stored at the start.
  for (const text of ['Reader', 'Admin', 'Admin', 'Reader']) press(text)
  await wait(600)
  await wait(600)
  await wait(400)
  expect(callsOf(method)).toMatchObject([{role: 3}, {role: 1}])
  expect(screen.getByText('Reader')).toBeOnTheScreen()
  expect(screen.getByText(/Saved/)).toBeOnTheScreen()
})

test("a team's policy that can't be loaded is not taken for one that keeps everything", async () => {
  const {service, show} = await openSettings('bookclub')
  // Has to be set before show, so that the panel's first load of this team's policy meets the
  // failure.
  service.rules.fail('chat.1.local.getTeamRetentionLocal', 'scapinetworkerror', 'No network', 1)
  await show()
  expect(screen.queryByText(/indefinitely|Never auto-delete/)).toBeNull()
  press('Retry')
  await wait()
  expect(screen.getByText('Admins have set this chat to retain messages indefinitely.')).toBeOnTheScreen()
  expect(screen.getByText(/You must be at least a “reader” to post/)).toBeOnTheScreen()
  expect(screen.queryByText('Clear entire conversation')).toBeNull()
})

test.each([
  ['policyRetain', 'Never', 'be retained indefinitely'],
  ['policyMonth', '30 days', 'expire after 30 days'],
  ['policyOneDay', '24 hours', 'explode after 24 hours'],
] as const)('a channel that inherits %s', (name, label, fate) => {
  // The channel's own policy and then the team's, the order in which both functions take them.
  const policies = [retentionPolicies.policyInherit, retentionPolicies[name]] as const
  expect(policyToLabel(...policies)).toBe(`Team default (${label})`)
  expect(policyToExplanation('channel', ...policies)).toBe(
    `Messages in this channel will ${fate}, which is the team default.`
  )
})
