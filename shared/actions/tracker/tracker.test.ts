/*
 * Plays identity checks, following and follower lists against a simulated service, through the
 * same actions that the screens use. Rules on single RPCs delay, hold, fail or replace an answer,
 * and the fake clock then sets which of two checks ends first. Most of what is verified is the
 * state and the reason of a user's details, as these must come from the newest check and not from
 * whichever answer arrives last.
 */
import {reloadProfile} from '@/actions/profile/reload'
import {openTeams} from '@/actions/teams/testing'
import {
  createChangeFollow,
  createCloseTracker,
  createLoad,
  createLoadNonUserProfile,
  createShowUser,
} from '@/constants/actions/tracker'
import {Identify3ResultType} from '@/constants/protocol/zarnith1/enums'
import {followThem, getDetails, getNonUserDetails, isInDoubt} from '@/constants/tracker'
import {getIsBroken} from '@/constants/users'

beforeEach(() => jest.useFakeTimers())

const identify = 'zarnith.1.identify3.identify3'
const followUser = 'zarnith.1.identify3.identify3FollowUser'
/**
 * Delaying this call keeps a check open: identify has begun, the proofs are listed, and the state
 * stays 'checking' until the delay is over.
 */
const checkProofs = 'zarnith.1.remote.checkProofs'

const open = async () => {
  const client = await openTeams()
  const details = (username: string) => getDetails(client.state(), username)
  return {
    ...client,
    details,
    // The guiID is looked up at the moment of the call, so the follow belongs to the check that is
    // newest then.
    follow: (username: string, follow = true) =>
      client.go(createChangeFollow({follow, guiID: details(username).guiID})),
  }
}

describe('a check', () => {
  test('calls no proof verified before its outcome, and marks somebody followed whose proof has lapsed', async () => {
    const {details, go, service, state, wait} = await open()
    const rows = () => [...details('jun').assertions.values()].map(row => `${row.type} ${row.state}`)
    service.rules.delays.set(checkProofs, 1000)
    // With proofs delayed by 1000 ms, both rows are still open right after the reload. When the
    // time is up, https has failed and twitter holds, and that one failure is enough to make the
    // whole state 'broken'.
    await go(reloadProfile('jun'))
    expect(rows()).toEqual(expect.arrayContaining(['https checking', 'twitter checking']))
    expect(details('jun').state).toBe('checking')
    await wait(1000)
    expect(rows()).toEqual(expect.arrayContaining(['https error', 'twitter valid']))
    expect(details('jun')).toMatchObject({reason: expect.stringMatching(/^Some of jun's/), state: 'broken'})
    expect(getIsBroken(state().users.infoMap, 'jun')).toBe(true)
    // A repeated check sets the state back to 'checking', but the doubt from the last one must
    // stay until there is a new outcome. Otherwise jun would look fine for as long as the check
    // runs.
    await go(reloadProfile('jun'))
    expect(details('jun').state).toBe('checking')
    expect(isInDoubt(state(), 'jun')).toBe(true)
  })

  test('that a newer one has overtaken has no say', async () => {
    const {details, go, service, wait} = await open()
    service.rules.delays.set(checkProofs, 1000)
    await go(reloadProfile('viktor'))
    // The rule is set after the first check has made its identify call, so it strikes the second.
    // That one fails at once, while the first still waits for its proofs. When these come in, they
    // carry an outdated guiID and must add neither rows nor a verdict.
    service.rules.fail(identify, 'scgeneric', 'No.', 1)
    await go(reloadProfile('viktor'))
    await wait(2000)
    expect(details('viktor')).toMatchObject({reason: "Failed to check viktor's identity", state: 'error'})
    expect(details('viktor').assertions.size).toBe(0)
  })

  test.each([
    [false, ['zarnithLinkError']],
    [true, ['profile']],
  ])('of an unknown name leaves only that name’s own profile (silent: %s)', async (skipNav, shown) => {
    const {details, go, screens, service, wait} = await open()
    // The silent case needs a screen that could be lost by mistake, so bob's profile is opened
    // first and must still be there at the end.
    if (skipNav) await go(createShowUser({asTracker: false, username: 'bob'}))
    // The delay lets the navigation finish before the check fails, so the failure meets the screen
    // that the user sees by then.
    service.rules.delays.set(identify, 500)
    await go(createShowUser({asTracker: false, skipNav, username: 'nobody'}))
    await wait(1000)
    expect(screens()).toEqual(shown)
    expect(details('nobody').state).toBe('error')
  })

  test('of a number finds no user yet', async () => {
    const {details, go, state} = await open()
    const assertion = '4930901820@phone'
    // Two separate paths meet here: the check yields the state, and the load of non-user details
    // yields the formatted number.
    await go(reloadProfile(assertion), createLoadNonUserProfile({assertion}))
    expect(details(assertion).state).toBe('notAUserYet')
    expect(getNonUserDetails(state(), assertion).formattedName).toBe('+49 30 901820')
  })

  test('finds who has joined since the last one', async () => {
    const {details, go, service} = await open()
    const assertion = 'newcomer@twitter'
    await go(reloadProfile(assertion))
    expect(details(assertion).state).toBe('notAUserYet')
    // Oskar gains the proof after the first check has found nobody. The next load of non-user
    // details learns that the assertion now belongs to a user, sees 'notAUserYet' in the store and
    // starts the check that ends as valid.
    service.world.users.get('oskar')?.proofs.push(['twitter', 'newcomer'])
    await go(createLoadNonUserProfile({assertion}))
    expect(details(assertion).state).toBe('valid')
  })

  test('that the service runs by itself makes no second one, and fails with the connection', async () => {
    const {callsOf, details, go, service, state, wait} = await open()
    const guiID = 'theirs'
    await go(createLoad({assertion: 'bob', forceDisplay: true, fromDaemon: true, guiID, inTracker: true}))
    // The load is marked as coming from the service, so this client must not call identify itself,
    // though it does show the card.
    expect(callsOf(identify)).toEqual([])
    expect(state().tracker2.showTrackerSet).toEqual(new Set(['bob']))
    // Closing the card takes bob out of the set of shown trackers but doesn't end the check. It
    // stays open until the connection drops, and then it has to fail, because no verdict can reach
    // it any more.
    await go(createCloseTracker({guiID}))
    expect(state().tracker2.showTrackerSet.size).toBe(0)
    expect(details('bob').state).toBe('checking')
    service.drop()
    await wait()
    expect(details('bob').state).toBe('error')
  })
})

describe('following', () => {
  test('is told until it is no longer true', async () => {
    const {details, follow, go, service, state, wait} = await open()
    await go(reloadProfile('viktor'))
    await follow('viktor')
    expect(followThem(state(), 'viktor')).toBe(true)
    expect(details('viktor')).toMatchObject({reason: 'Successfully followed!', state: 'valid'})
    // The unfollowing goes straight to the service, as if done on another device. Its notice says
    // that alice no longer follows viktor, the stored words of success don't fit that, and the
    // reload starts with an empty reason.
    await service.act('alice', followUser, {follow: false, guiID: details('viktor').guiID})
    await wait()
    expect(details('viktor').reason).toBe('')
  })

  test('doesn’t overrule what a newer check has found', async () => {
    const {details, follow, go, service, wait} = await open()
    await go(reloadProfile('viktor'))
    // The answer to the follow is held for 1000 ms, while the notice of the change already starts
    // a new check, which the next rule makes fail. When the answer comes, the newest check has
    // another guiID and the state 'error', so it must not be set to 'valid'.
    service.rules.hold(followUser, 1000, 1)
    service.rules.fail(identify, 'scgeneric', 'No.', 1)
    await follow('viktor')
    await wait(2000)
    expect(details('viktor').state).toBe('error')
  })

  test('takes the place of no verdict', async () => {
    const {details, follow, go, service, wait} = await open()
    // With a fixed answer in place of the real one, the test fills in by hand whom alice follows,
    // and the running check isn't replaced by a newer one.
    service.rules.answers.set(followUser, undefined)
    service.world.following.get('alice')?.add('jun')
    service.rules.delays.set(checkProofs, 1000)
    await go(reloadProfile('jun'))
    await follow('jun')
    // The word of success appears at once, but the state must remain 'checking', since the proofs
    // are due after 1000 ms.
    expect(details('jun')).toMatchObject({reason: 'Successfully followed!', state: 'checking'})
    const {guiID} = details('jun')
    // A cancelled check ends without a verdict, as an error. To follow jun in that state must
    // start a new check instead of calling the old one valid, and this one runs its full 1000 ms
    // and ends as 'broken'.
    service.world.push('zarnith.1.identify3Ui.identify3Result', {guiID, result: Identify3ResultType.canceled})
    await wait()
    expect(details('jun').state).toBe('error')
    await follow('jun')
    expect(details('jun').state).toBe('checking')
    await wait(1000)
    expect(details('jun').state).toBe('broken')
  })

  test('that fails is told, and casts no doubt on who they are', async () => {
    const {details, follow, go, service, state} = await open()
    await go(reloadProfile('viktor'))
    service.rules.fail(followUser, 'scgeneric', 'No.', 1)
    await follow('viktor')
    // The text joins the handler's own words with the message of the service. Viktor's details
    // keep an empty reason and stay valid, because a failed follow says nothing about his
    // identity.
    expect(state().config.globalError?.message).toBe('Failed to follow. No.')
    expect(details('viktor')).toMatchObject({reason: '', state: 'valid'})
  })
})

// The last column is how many followers fewer are expected: 0 for the card, whose loads skip the
// lists, and 1 for the profile, where they are fetched again.
test.each([
  ['the card’s count stays', true, 0],
  ['the list is counted again', false, 1],
])('when a follower is hidden, %s', async (_what, inTracker, fewer) => {
  const {details, go, service, wait} = await open()
  await go(createShowUser({asTracker: inTracker, skipNav: true, username: 'alice'}))
  // Noted before wanda is hidden, as the expected count is worked out from it.
  const {followersCount = 0} = details('alice')
  await service.act('alice', 'zarnith.1.user.setUserBlocks', {
    blocks: [{setFollowBlock: true, username: 'wanda'}],
  })
  await wait()
  // The mark on wanda herself is expected in both cases; the two differ in alice's count alone.
  expect(details('wanda').hidFromFollowers).toBe(true)
  expect(details('alice').followersCount).toBe(followersCount - fewer)
})

test('thousands of followers are taken over only when they have changed', async () => {
  const {details, go, service} = await open()
  const {following, users} = service.world
  // One seeded user serves as the pattern for a thousand fans, who differ from it in name. If the
  // seed no longer has her, the test stops with a clear message instead of failing later on.
  const model = users.get('zoe')
  if (!model) throw new Error('The seed has changed.')
  for (let index = 0; index < 1000; index++) {
    users.set(`fan${index}`, {...model, username: `fan${index}`})
    following.set(`fan${index}`, new Set(['viktor']))
  }
  await go(reloadProfile('viktor'))
  const {followers, followersCount = 0} = details('viktor')
  await go(reloadProfile('viktor'))
  // The comparison is by identity, not by content: a second load with the same thousand fans must
  // keep the very same object, so that whoever compares references sees no change.
  expect(details('viktor').followers).toBe(followers)
  // With one fan gone the list does differ and has to be taken over, which shows in a count that
  // is lower by 1.
  following.delete('fan7')
  await go(reloadProfile('viktor'))
  expect(details('viktor').followersCount).toBe(followersCount - 1)
})
