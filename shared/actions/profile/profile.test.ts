import {Linking} from 'react-native'
import {openTeams} from '@/actions/teams/testing'
import {
  createAddProof,
  createCancelAddProof,
  createCheckProof,
  createFinishedWithKeyGen,
  createGeneratePgp,
  createHideStellar,
  createRecheckProof,
  createShowUserProfile,
  createSubmitBlockUser,
  createSubmitRevokeProof,
  createSubmitUnblockUser,
  createSubmitUsername,
  createSubmitZcashAddress,
  createUpdatePgpInfo,
  createUpdateUsername,
  createWotVouch,
} from '@/constants/actions/profile'
import {createClearModals, createNavigateAppend, createNavigateUp} from '@/constants/actions/route-tree'
import {waitingKey} from '@/constants/profile'
import {getDetails} from '@/constants/tracker'
import {anyWaiting} from '@/constants/waiting'
import {getVisibleScreen} from '@/router-v2/navigation'
import {sites} from '../../../service/profile/sites'
import {reloadProfile} from './reload'

beforeEach(() => {
  jest.useFakeTimers()
  jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined)
})

const startProof = 'zarnith.1.prove.startProof'
const findProof = 'zarnith.1.remote.findProof'
const add = (platform: string, reason: 'appLink' | 'profile' = 'profile') =>
  createAddProof({platform, reason})
const named = (username: string) => [createUpdateUsername({username}), createSubmitUsername()]

const open = async () => {
  const client = await openTeams()
  return {
    ...client,
    isWaiting: () => anyWaiting(client.state(), waitingKey),
    profile: () => client.state().profile,
    proofs: () => client.service.world.users.get('alice')?.proofs,
  }
}

describe('making a proof', () => {
  test('the next one begins at once, also while the service still looks for the last', async () => {
    const {go, screens, service} = await open()
    service.rules.delays.set(findProof, 60_000)
    await go(add('vorlix'), ...named('marlowe'), createNavigateUp(), add('reddit'))
    expect(screens()).toEqual(['profileProveEnterUsername'])
  })

  test('a new choice takes the place of the one before, and has none of its leftovers', async () => {
    const {go, isWaiting, profile, proofs, screens} = await open()
    await go(add('twitter'), ...named('first'), add('reddit'))
    expect(screens()).toEqual(['profileProveEnterUsername'])
    expect(profile()).toMatchObject({platform: 'reddit', proofText: '', username: ''})
    expect(isWaiting()).toBe(false)
    await go(...named('second'), createCheckProof())
    expect(screens()).toEqual(['profileConfirmOrPending'])
    expect(proofs()).toContainEqual(['reddit', 'second'])
    expect(proofs()?.map(([site]) => site)).not.toContain('twitter')
    expect(profile().platformGenericChecking).toBe(false)
  })

  test('after a failed call, the next submit makes it again', async () => {
    const {callsOf, go, profile, screens, service} = await open()
    service.rules.fail('zarnith.1.remote.signProof', 'scgeneric', 'No key.', 1)
    await go(add('twitter'), ...named('marlowe'))
    expect(profile().errorText).toBe('No key.')
    await go(...named('marlowe'))
    expect(screens()).toEqual(['profilePostProof'])
    expect(profile().errorText).toBe('')
    expect(callsOf(startProof)).toHaveLength(2)
  })

  test('after a lost connection, what was posted is looked for without a new question', async () => {
    const {go, proofs, screens, service, wait} = await open()
    await go(add('twitter'), ...named('marlowe'))
    service.drop()
    await wait(5000)
    await go(createCheckProof())
    expect(screens()).toEqual(['profileConfirmOrPending'])
    expect(proofs()).toContainEqual(['twitter', 'marlowe'])
  })

  test.each([
    [
      'the list, before the first question',
      startProof,
      [createNavigateAppend({path: ['profileProofsList']}), add('twitter'), createNavigateUp()],
    ],
    ['the check', findProof, [add('twitter'), ...named('marlowe'), createCheckProof(), createNavigateUp()]],
    [
      'a site’s own check',
      findProof,
      [add('vorlix'), ...named('marlowe'), createCancelAddProof(), createClearModals()],
    ],
  ])('nothing opens for a user who has left %s', async (_what, slow, actions) => {
    const {go, isWaiting, screens, service, state, wait} = await open()
    service.rules.delays.set(slow, 1000)
    await go(...actions)
    await wait(3000)
    expect(screens()).toEqual([])
    expect(isWaiting()).toBe(false)
    expect(state().config.globalError).toBeUndefined()
  })

  test('a site’s failed check ends on the result, without a signature', async () => {
    const {go, profile, screens, service} = await open()
    service.rules.fail(findProof, 'scgeneric', 'Not authorized.', 1)
    await go(add('vorlix'), ...named('marlowe'))
    expect(screens()).toEqual(['profileGenericProofResult'])
    expect(profile()).toMatchObject({errorText: 'Not authorized.', sigID: undefined})
  })

  test.each([
    ['vorlix', 'marlowe'],
    ['twitter', ''],
    ['btc', ''],
  ])('a link’s name for %s begins as "%s"', async (platform, username) => {
    const {go, profile} = await open()
    await go(createAddProof({platform, reason: 'appLink', username: 'marlowe'}))
    expect(profile()).toMatchObject({username})
  })

  test('a failure without a page is told all the same', async () => {
    const {go, screens, state} = await open()
    // A site that neither the client nor the service has texts for.
    sites.set('mute', {name: 'Mute', names: /./})
    await go(add('mute'))
    sites.delete('mute')
    expect(state().config.globalError?.message).toMatch("can't be made here")
    await go(add('nowhere', 'appLink'))
    expect(screens()).toEqual(['zarnithLinkError'])
  })
})

test.each([
  ['Grace', 'grace'],
  ['GraceH@hackernews', 'GraceH@hackernews'],
])('%s is shown as %s', async (username, shown) => {
  const {go} = await open()
  await go(createShowUserProfile({username}))
  expect(getVisibleScreen()?.params).toEqual({username: shown})
})

test('a Zcash address is for the service to judge', async () => {
  const {go, profile, screens, service} = await open()
  const submit = (username: string) => go(createUpdateUsername({username}), createSubmitZcashAddress())
  await go(add('zcash'))
  await submit('nope')
  expect(profile().errorText).toBe('That is not a Zcash address.')
  const zcash = 't1marl0wemaps5u2ytw9dnl6kc3e8xj4vq0'
  await submit(zcash)
  expect(screens()).toEqual(['profileConfirmOrPending'])
  expect(profile()).toMatchObject({errorText: '', proofFound: true})
  expect(service.world.profile.keys.get('alice')).toMatchObject({zcash})
})

test('a lost proof is looked for again, and stays broken until it is found', async () => {
  const {go, service, state} = await open()
  const row = () => getDetails(state(), 'alice').assertions.get('github:alicemaps')
  await go(reloadProfile('alice'))
  const recheck = createRecheckProof({sigID: row()?.sigID ?? ''})
  service.rules.fail(findProof, 'scnotfound', 'Gone.', 1)
  await go(recheck)
  expect(row()).toMatchObject({metas: [{label: 'unreachable'}], state: 'error'})
  await go(recheck)
  expect(row()).toMatchObject({metas: [], state: 'valid'})
})

test('a PGP key is dropped while the profile reloads, and another is generated', async () => {
  const {go, profile, service, state} = await open()
  const key = () => service.world.profile.keys.get('alice')?.pgp
  await go(reloadProfile('alice'))
  const row = getDetails(state(), 'alice').assertions.get(`pgp:${key()}`)
  service.rules.delays.set('zarnith.1.identify3.identify3', 1000)
  await go(reloadProfile('alice'), createSubmitRevokeProof({kid: row?.kid, proofId: 'unused'}))
  expect(key()).toBeUndefined()

  await go(createUpdatePgpInfo({pgpEmail2: 'a@post.invalid', pgpFullName: 'Alice'}), createGeneratePgp())
  expect(key()).toBeUndefined()
  await go(createFinishedWithKeyGen({shouldStoreKeyOnServer: false}))
  expect(key()).toBe(profile().pgpPublicKey)
})

test('hiding the Stellar address and blocking show in the profiles', async () => {
  const {go, state} = await open()
  await go(createHideStellar({hidden: true}), createSubmitBlockUser({username: 'bob'}))
  expect(getDetails(state(), 'alice').stellarHidden).toBe(true)
  expect(getDetails(state(), 'bob').blocked).toBe(true)
  await go(createSubmitUnblockUser({guiID: '', username: 'bob'}))
  expect(getDetails(state(), 'bob').blocked).toBe(false)
})

test.each([
  ['viktor', true, ''],
  ['viktor', false, 'Missing user details.'],
  ['jun', true, 'User is not in a valid state. (broken)'],
])('a vouch for %s, checked: %s', async (username, isChecked, error) => {
  const {callsOf, go, profile, state} = await open()
  if (isChecked) await go(reloadProfile(username))
  const {guiID} = getDetails(state(), username)
  await go(
    createWotVouch({
      guiID,
      otherText: '',
      proofs: [],
      statement: 'We row.',
      username,
      verificationType: 'video',
    })
  )
  expect(profile().wotAuthorError).toBe(error)
  expect(callsOf('zarnith.1.wot.wotVouch')).toHaveLength(error ? 0 : 1)
})
