/*
 * Each test makes its own service and speaks to it as a client does, so no state passes from one
 * to the next. Calls go in through call, and what the service pushes back is read from heard in
 * order or from told by method. An optional second argument of connect supplies the client's
 * answers when the service asks something. The later tests also steer the service through control,
 * which takes orders such as fail, hold, allow, push and reset.
 */
import {pathToZnfsPath} from '@/constants/fs/rpc-paths'
import {control} from './control'
import {createService} from './service'
import {connect} from './testing'

/**
 * Every sign-in spreads this and adds its own username. The const assertion keeps 'mobile' a
 * literal type, which would otherwise widen to string.
 */
const credentials = {
  clientType: 0,
  deviceName: '',
  deviceType: 'mobile',
  doUserSwitch: true,
  paperKey: '',
} as const

test('someone who signs in as another user is signed out first', async () => {
  const {call, heard} = connect(createService())
  expect(await call('zarnith.1.config.getBootstrapStatus', undefined)).toMatchObject({
    httpSrvInfo: {address: 'localhost:8080'},
    loggedIn: true,
    username: 'alice',
  })
  // Emptied in place, since the connection goes on filling this same array. The answered call
  // above has let everything pushed on connecting arrive first, so only messages of the switch are
  // counted below.
  heard.length = 0
  await call('zarnith.1.login.login', {...credentials, username: 'bob'})
  // The whole list is compared, so a message too many or a changed order fails as well. The client
  // must hear loggedOut before loggedIn.
  expect(heard.map(({method}) => method)).toEqual([
    'zarnith.1.NotifySession.loggedOut',
    'zarnith.1.NotifySession.loggedIn',
    'zarnith.1.brenikUI.pushState',
    'zarnith.1.NotifyBadges.badgeState',
  ])
  // Switching moves isCurrent from alice to bob, while alice keeps her stored secret and can be
  // switched back to.
  expect(await call('zarnith.1.login.getConfiguredAccounts', undefined)).toEqual([
    {hasStoredSecret: true, isCurrent: false, username: 'alice'},
    {hasStoredSecret: true, isCurrent: true, username: 'bob'},
    {hasStoredSecret: false, isCurrent: false, username: 'carol'},
  ])
})

test('a call that was held up is still made for the user who made it', async () => {
  const service = createService()
  const {call} = connect(service)
  const method = 'zarnith.1.account.setLockdownMode'
  service.rules.delays.set(method, 50)
  // Not awaited, because the call has to be under way while alice is still signed in. Messages
  // arrive in the order of sending, so the service takes this one before the login below, and its
  // delay then outlasts nothing but the moment of arrival.
  const late = call(method, {enabled: true})
  await call('zarnith.1.login.login', {...credentials, username: 'bob'})
  await late
  // A call through act is carried out for the user it names, whoever is signed in, so both
  // settings can be read after the switch.
  const isLockedDown = (name: string) => service.act(name, 'zarnith.1.account.getLockdownMode', undefined)
  // The service notes the username when a call arrives. If it looked only after the delay, bob
  // would be the one locked down here.
  expect(await Promise.all(['alice', 'bob'].map(isLockedDown))).toMatchObject([
    {status: true},
    {status: false},
  ])
})

test('what one user downloads is no business of the next', async () => {
  const {call} = connect(createService())
  const path = pathToZnfsPath('/zarnith/private/alice/notes.txt')
  // Should the answer lack its states, this gives undefined, which matches neither 1 nor 0, so a
  // missing list cannot pass for an empty one.
  const count = async () =>
    (await call('zarnith.1.SimpleFS.simpleFSGetDownloadStatus', undefined)).states?.length
  await call('zarnith.1.SimpleFS.simpleFSStartDownload', {isRegularDownload: true, path})
  expect(await count()).toBe(1)
  await call('zarnith.1.login.login', {...credentials, username: 'bob'})
  // The same question now comes from bob, so the download that alice started must no longer be
  // counted.
  expect(await count()).toBe(0)
})

test('a password is asked for until it is right, and once more after a sign-out', async () => {
  // One entry is used up by each prompt: the first login takes 'wrong' and then the right
  // password, the second login takes the last one.
  const typed = ['wrong', 'zarnith-dev', 'zarnith-dev']
  const {call, told} = connect(createService({world: 'signed-out'}), {
    'zarnith.1.secretUi.getPassphrase': () => ({passphrase: typed.shift() ?? '', storeSecret: false}),
  })
  await call('zarnith.1.login.login', {...credentials, username: 'alice'})
  // Neither the prompts nor this sign-out keep a secret, so the next login has to ask again.
  await call('zarnith.1.login.logout', {force: false, keepSecrets: false})
  await call('zarnith.1.login.login', {...credentials, username: 'alice'})
  // Three prompts are expected in all. Only the second, which follows the wrong password, carries
  // the complaint; the third opens a new login and must not inherit it.
  expect(told('zarnith.1.secretUi.getPassphrase').map(({pinentry}) => pinentry.retryLabel)).toEqual([
    '',
    'Bad password: Invalid password. Server rejected login attempt..',
    '',
  ])
  await expect(call('zarnith.1.login.login', {...credentials, username: 'nobody'})).rejects.toThrow('nobody')
})

test('a follow needs the identity check that the user has looked at', async () => {
  const {call, told} = connect(createService())
  // The guiID ties a follow to one identity check, so the same record is refused before identify3
  // has run under 'check 1' and accepted afterwards.
  const follow = {follow: true, guiID: 'check 1'}
  await expect(call('zarnith.1.identify3.identify3FollowUser', follow)).rejects.toThrow('identity check')
  await call('zarnith.1.identify3.identify3', {assertion: 'dave', guiID: 'check 1', ignoreCache: false})
  await call('zarnith.1.identify3.identify3FollowUser', follow)
  // The list of followees comes as a pushed trackingInfo and not as the answer, hence the look
  // into told below.
  await call('zarnith.1.config.requestFollowingAndUnverifiedFollowers', undefined)
  expect(told('zarnith.1.NotifyTracking.trackingChanged')).toEqual([{isTracking: true, username: 'dave'}])
  expect(told('zarnith.1.NotifyTracking.trackingInfo')[0]?.followees).toContain('dave')
})

describe('the control door', () => {
  const path = 'ui.darkMode'

  test('makes calls fail as often as it is told to, and forgets all of it with a new world', async () => {
    const service = createService()
    const first = connect(service)
    // Stored before any failure is ordered, so that the read which gets through has a value to
    // find and the reset has something to forget.
    await first.call('zarnith.1.config.guiSetValue', {path, value: {s: 'alwaysDark'}})
    await control(service, {
      fail: {code: 'scapinetworkerror', desc: 'No network', method: 'zarnith.1.config.guiGetValue', times: 2},
    })
    // A function, because each read must be a new call: with times at 2, the first two are refused
    // and the third is answered.
    const read = () => first.call('zarnith.1.config.guiGetValue', {path})
    await expect(read()).rejects.toThrow('No network')
    await expect(read()).rejects.toThrow('No network')
    expect(await read()).toEqual({s: 'alwaysDark'})
    // The service writes a call down before it applies the rules, so calls that were made to fail
    // are listed too.
    expect(await control(service, {calls: true})).toContainEqual({
      method: 'zarnith.1.config.guiGetValue',
      params: {path},
    })

    // A reset sends loggedOut while the connection is still up and closes it afterwards, so the
    // old client sees both.
    await control(service, {reset: 'signed-out'})
    expect(first.isClosed()).toBe(true)
    expect(first.told('zarnith.1.NotifySession.loggedOut')).toHaveLength(1)
    // The record of calls belongs to the rules, which a reset replaces. It is read before a new
    // client connects and adds to it.
    expect(await control(service, {calls: true})).toEqual([])
    // The first connection is closed for good, so a new one has to ask, and the value set above
    // has gone with its world.
    await expect(connect(service).call('zarnith.1.config.guiGetValue', {path})).rejects.toThrow('no such key')
  })

  test('calls the client and hands back what it answers', async () => {
    const service = createService()
    // The answer repeats the prompt it was given, so 'Word?' can come back as the passphrase only
    // if the params have reached the client and its answer has returned.
    connect(service, {
      'zarnith.1.secretUi.getPassphrase': ({pinentry}) => ({passphrase: pinentry.prompt, storeSecret: false}),
    })
    const push = {method: 'zarnith.1.secretUi.getPassphrase', params: {pinentry: {prompt: 'Word?'}}}
    expect(await control(service, {push})).toEqual({answer: {passphrase: 'Word?', storeSecret: false}})
  })

  test('tells all clients, and waits for the one that is on its way back', async () => {
    const service = createService()
    // Not awaited yet: no client is connected, and the push can be delivered only once the next
    // line has brought some.
    const told = control(service, {push: {method: 'zarnith.1.NotifySession.loggedOut'}})
    const clients = [connect(service), connect(service)]
    await told
    // Orders set to false do nothing: no list of calls is returned, and the clients are still
    // connected below.
    expect(await control(service, {calls: false, drop: false})).toEqual({})
    for (const client of clients) {
      expect(client.told('zarnith.1.NotifySession.loggedOut')).toHaveLength(1)
      expect(client.isClosed()).toBe(false)
    }
  })

  // Each row holds the words for the title, the order, and the text that the error has to contain.
  // In the second row the method is unknown as well, yet the error must name the status.
  test.each([
    ['an unknown order', {explode: true}, 'explode'],
    ['an unknown status', {fail: {code: 'sctired', method: 'x'}}, 'sctired'],
    ['a call that nobody makes', {hold: {method: 'chat.1.local.postTxt'}}, 'postTxt'],
    ['an unknown world', {reset: 'nowhere'}, 'nowhere'],
  ])('refuses %s by name', async (_name, command, problem) => {
    await expect(control(createService(), command)).rejects.toThrow(problem)
  })
})

test('what is held or refused until further notice ends when it is allowed, and a held answer is stale', async () => {
  const service = createService()
  const {call} = connect(service)
  const path = 'ui.darkMode'
  const method = 'zarnith.1.config.guiGetValue'
  const set = (s: string) => call('zarnith.1.config.guiSetValue', {path, value: {isNull: false, s}})
  const get = () => call(method, {path})
  await set('old')
  await control(service, {hold: {method}})
  const answered = jest.fn()
  // Left pending on purpose, since it settles only after the allow below.
  const held = get().then(answered)
  // The held read was sent first, and its result is worked out and copied straight away; only the
  // delivery waits. That is why it can miss this change.
  await set('new')
  expect(answered).not.toHaveBeenCalled()
  // The held read has already passed the rules, so a failure ordered now does not touch its
  // answer. It would concern later reads, had the next order not lifted it.
  await control(service, {fail: {code: 'scgeneric', method, times: 0}})
  await control(service, {allow: {method}})
  await held
  // The copy made before the second set is what arrives, while a read made after the allow sees
  // 'new'.
  expect(answered).toHaveBeenCalledWith(expect.objectContaining({s: 'old'}))
  expect(await get()).toMatchObject({s: 'new'})
})
