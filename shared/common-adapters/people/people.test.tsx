import {fireEvent, screen} from '@testing-library/react-native'
import {wait} from '@/app/testing'
import {WaveButton} from '../buttons/wave-button'
import {renderInClient} from '../testing'
import {TeamInfo} from './team-info'
import {ConnectedUsernames} from './usernames'

beforeEach(() => {
  jest.useFakeTimers()
})

const identify = 'zarnith.1.identify3.identify3'

test('the card of a name tells who it is, and lets the user follow them', async () => {
  const {callsOf} = await renderInClient(<ConnectedUsernames type="Body" usernames={['alice', 'dave']} />)
  fireEvent(screen.getByText('alice'), 'longPress')
  expect(screen.queryByText('Close')).toBeNull()
  fireEvent(screen.getByText('dave'), 'longPress')
  expect(screen.queryByText('Follow back')).toBeNull()
  await wait()
  expect(screen.getByText('Dave Iyer')).toBeOnTheScreen()
  fireEvent.press(screen.getByText('+2'))
  expect(screen.queryByText('+2')).toBeNull()
  fireEvent.press(screen.getByText('Follow back'))
  await wait()
  expect(screen.getByText('Following')).toBeOnTheScreen()
  // One for the card, and one since the follow has changed what a check compares with.
  expect(callsOf(identify)).toHaveLength(2)
})

test('a follow that is refused says why, until it works', async () => {
  const {service} = await renderInClient(<ConnectedUsernames type="Body" usernames="dave" />)
  service.rules.fail(`${identify}FollowUser`, 'scgeneric', 'Not today.', 1)
  fireEvent(screen.getByText('dave'), 'longPress')
  await wait()
  fireEvent.press(screen.getByText('Follow back'))
  await wait()
  expect(screen.getByRole('alert')).toHaveTextContent(/Not today/)
  fireEvent.press(screen.getByText('Follow back'))
  await wait()
  expect(screen.queryByRole('alert')).toBeNull()
})

test("a team's card makes way for the profile of an admin", async () => {
  const onHidden = jest.fn()
  const team = {description: '', isOpen: false, membersCount: 2, name: 'harbourwriters'}
  await renderInClient(<TeamInfo {...team} visible publicAdmins={['dave']} onHidden={onHidden} />)
  fireEvent.press(screen.getByText('dave'))
  expect(onHidden).toHaveBeenCalledTimes(1)
})

test('a check that failed is tried again by the next card', async () => {
  const {callsOf, service} = await renderInClient(<ConnectedUsernames type="Body" usernames="dave" />)
  service.rules.fail(identify, 'scapinetworkerror', 'No network', 1)
  fireEvent(screen.getByText('dave'), 'longPress')
  await wait(60_000)
  expect(screen.queryByRole('progressbar')).toBeNull()
  expect(callsOf(identify)).toHaveLength(1)
  fireEvent.press(screen.getByText('Close'))
  fireEvent(screen.getByText('dave'), 'longPress')
  await wait()
  expect(screen.getByText('Dave Iyer')).toBeOnTheScreen()
})

test('joining a team is asked for until the service has taken it', async () => {
  const {service} = await renderInClient(
    <TeamInfo
      visible
      description=""
      isOpen={false}
      membersCount={0}
      name="harbourwriters"
      publicAdmins={[]}
      onHidden={() => {}}
    />
  )
  const join = 'zarnith.1.teams.teamAcceptInviteOrRequestAccess'
  service.rules.fail(join, 'scgeneric', 'No more room.', 1)
  fireEvent.press(screen.getByText('Request to join'))
  await wait()
  expect(screen.getByText('No more room.')).toBeOnTheScreen()
  fireEvent.press(screen.getByText('Request to join'))
  await wait()
  expect(screen.queryByText('No more room.')).toBeNull()
  fireEvent.press(screen.getByText('Requested!'))
  await wait()
  expect(service.rules.calls.filter(({method}) => method === join)).toHaveLength(2)
})

test('a wave that has not been sent can be sent again', async () => {
  const {callsOf, service} = await renderInClient(<WaveButton username="bob" />)
  const post = 'chat.1.local.postTextNonblock'
  service.rules.fail(post, 'scgeneric', 'Not now.', 1)
  const wave = async () => {
    fireEvent.press(screen.getByRole('button', {name: 'Wave'}))
    await wait()
  }
  await wave()
  expect(screen.queryByText('Waved')).toBeNull()
  await wave()
  expect(screen.getByText('Waved')).toBeOnTheScreen()
  expect(screen.queryByRole('button')).toBeNull()
  expect(callsOf(post)).toMatchObject([{body: ':wave:'}, {body: ':wave:'}])
})

test.each([
  [{usernames: ['bob', 'carol', 'dave']}, 'bob, carol, dave'],
  [{showAnd: true, usernames: ['bob', 'carol', 'dave']}, 'bob, carol, and dave'],
  [{inlineGrammar: true, showAnd: true, usernames: ['bob', 'carol']}, 'bob and carol'],
  [{prefix: 'with ', skipSelf: true, suffix: 'too', usernames: ['alice', 'bob']}, 'with bob too'],
  [{usernames: ['[carol@example.org]@email', '14155550100@phone']}, 'carol@example.org, +1 (415) 555-0100'],
])('names of %j', async (props, text) => {
  await renderInClient(<ConnectedUsernames {...props} type="Body" withProfileCardPopup={false} />)
  expect(screen.getByText(text)).toBeOnTheScreen()
})
