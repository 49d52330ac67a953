import {startClient, wait} from '@/app/testing'
import {createLogout} from '@/constants/actions/config'
import {
  createAddEmail,
  createCheckPassword,
  createDeleteAccountForever,
  createInvitesReclaim,
  createInvitesSend,
  createLoadContactImportEnabled,
  createLoadLockdownMode,
  createLoadProxyData,
  createLoadRememberPassword,
  createLoadSettings,
  createNotificationsRefresh,
  createNotificationsToggle,
  createOnChangeLockdownMode,
  createOnChangeNewPassword,
  createOnChangeNewPasswordConfirm,
  createOnChangeRememberPassword,
  createOnSubmitNewPassword,
  createResetCheckPasswordIsCorrect,
  createSaveProxyData,
  createSendFeedback,
  createTrace,
  createUnfurlSettingsRefresh,
  createUnfurlSettingsSaved,
} from '@/constants/actions/settings'
import {UnfurlMode} from '@/constants/protocol/chat1'
import type {Method} from '@/constants/protocol/wire'
import {ProxyType} from '@/constants/protocol/zarnith1'
import {traceInProgressKey} from '@/constants/settings/waiting-keys'
import {anyWaiting} from '@/constants/waiting'
import logger from '@/engine/logger'
import type {Action} from '@/util/action'
import {HiddenString} from '@/util/hidden-string'
import {finished} from '@/util/listener'
import {timeoutPromise} from '@/util/promises'

const signedIn = async () => {
  jest.useFakeTimers()
  jest.spyOn(logger, 'error').mockImplementation()
  const client = startClient()
  await wait(10_000)
  /** Gives what its listeners threw. */
  const ask = async (action: Action) => {
    const failure = finished(client.store.dispatch(action)).catch((error: unknown) => error)
    await wait(100)
    return failure
  }
  return {...client, ask, settings: () => client.store.getState().settings}
}

test.each([
  ['', 'Empty email address.', 0],
  ['a b@c.de', 'Invalid email address.', 0],
  ['a@b', 'Invalid email.', 1],
  ['bob@lantern.example', 'This email is already claimed by another user.', 1],
])('the address "%s" is refused', async (email, error, calls) => {
  const {ask, callsOf, settings} = await signedIn()
  await ask(createAddEmail({email, searchable: true}))
  expect(settings().email).toMatchObject({addingEmail: email, error})
  expect(callsOf('zarnith.1.emails.addEmail')).toHaveLength(calls)
})

test('a superseded record of a number never hides the live one', async () => {
  const {ask, service, settings} = await signedIn()
  const live = {phoneNumber: '+12025550123', superseded: false, verified: true, visibility: 1} as const
  const old = {...live, superseded: true}
  const row = () => settings().phoneNumbers.phones?.get(live.phoneNumber)
  const list = [old, live, {...live, verified: false}, old]

  service.rules.answers.set('zarnith.1.user.loadMySettings', {phoneNumbers: list})
  await ask(createLoadSettings())
  expect(row()).toMatchObject({superseded: false, verified: true})
  service.world.push('zarnith.1.NotifyPhoneNumber.phoneNumbersChanged', {list})
  await wait(100)
  expect(row()).toMatchObject({superseded: false, verified: false})
})

test('a flag that can’t be read removes nobody’s contacts', async () => {
  const {ask, callsOf, service, settings} = await signedIn()
  const uploads = () => callsOf('zarnith.1.contacts.saveContactList').length
  // It was never written, which the start has found out.
  expect(settings().contacts.importEnabled).toBe(false)
  const before = uploads()
  service.rules.fail('zarnith.1.config.guiGetValue', 'scgeneric', 'busy', 1)
  expect(await ask(createLoadContactImportEnabled())).toMatchObject({desc: 'busy'})
  expect(uploads()).toBe(before)
})

describe('notifications', () => {
  const loaded = async () => {
    const client = await signedIn()
    await client.ask(createNotificationsRefresh())
    const group = (name: string) => client.settings().notifications.groups.get(name)
    return {...client, group, ticks: (name: string) => group(name)?.settings?.map(one => one.subscribed)}
  }

  test('unsubscribing clears a group, and one tick takes that back', async () => {
    const {ask, callsOf, group, ticks} = await loaded()
    await ask(createNotificationsToggle({group: 'app_push'}))
    expect(callsOf('zarnith.1.apiserver.postJSON')).toMatchObject([
      {
        JSONPayload: expect.arrayContaining([
          {key: 'follow|app_push', value: '0'},
          {key: 'unsub|app_push', value: '1'},
        ]),
      },
    ])
    await ask(createNotificationsToggle({group: 'app_push', name: 'follow'}))
    await ask(createNotificationsRefresh())
    expect([ticks('app_push'), group('app_push')?.unsub]).toEqual([[true, false], false])
  })

  test('showing that one types is stored as its opposite', async () => {
    const {ask, callsOf} = await loaded()
    await ask(createNotificationsToggle({group: 'security', name: 'disabletyping'}))
    expect(callsOf('chat.1.local.setGlobalAppNotificationSettingsLocal')).toMatchObject([
      {settings: {1: false, 2: true, 4: true}},
    ])
  })

  test('a change that the web server refuses goes back, even when nothing can be loaded', async () => {
    const {ask, service, settings, ticks} = await loaded()
    service.rules.answers.set('zarnith.1.apiserver.postJSON', {body: '{"status":{"code":100}}'})
    service.rules.fail('zarnith.1.apiserver.getWithSession', 'scgeneric', 'away', 0)
    expect(await ask(createNotificationsToggle({group: 'app_push'}))).toBeInstanceOf(Error)
    expect([ticks('app_push'), settings().notifications.allowEdit]).toEqual([[true, true], true])
  })
})

test('a new password is not kept, and the verdict on an older text is dropped', async () => {
  const {ask, service, settings, store} = await signedIn()
  const password = new HiddenString('tide tables')
  store.dispatch(createOnChangeNewPassword({password}))
  store.dispatch(createOnChangeNewPasswordConfirm({password}))
  await ask(createOnSubmitNewPassword({thenSignOut: false}))
  const {newPassword, newPasswordConfirm} = settings().password
  expect(newPassword.stringValue() + newPasswordConfirm.stringValue()).toBe('')
  await ask(createCheckPassword({password}))
  expect(settings().checkPasswordIsCorrect).toBe(true)

  service.rules.delays.set('zarnith.1.account.passphraseCheck', 500)
  store.dispatch(createCheckPassword({password}))
  store.dispatch(createResetCheckPasswordIsCorrect())
  await wait(1000)
  expect(settings().checkPasswordIsCorrect).toBeUndefined()
})

test('a new password takes no PGP key of which the user has not been warned', async () => {
  const {ask, callsOf, service, settings, store} = await signedIn()
  const hasServerKeys = 'zarnith.1.account.hasServerKeys'
  service.rules.answers.set(hasServerKeys, {hasServerKeys: true})
  service.rules.fail(hasServerKeys, 'scgeneric', 'away', 1)
  const password = new HiddenString('tide tables')
  const save = async () => {
    store.dispatch(createOnChangeNewPassword({password}))
    store.dispatch(createOnChangeNewPasswordConfirm({password}))
    await ask(createOnSubmitNewPassword({thenSignOut: false}))
    return callsOf('zarnith.1.account.passphraseChange').length
  }
  expect(await save()).toBe(0)
  expect(settings().password.error?.message).toBe('away')
  expect(await save()).toBe(0)
  expect(settings().password.hasPGPKeyOnServer).toBe(true)
  expect(await save()).toBe(1)
})

test('the deletion is still told of after the sign-out that it causes', async () => {
  const {ask, store} = await signedIn()
  await ask(createDeleteAccountForever({passphrase: new HiddenString('zarnith-dev')}))
  await wait(2000)
  const {configuredAccounts, justDeletedSelf, loggedIn} = store.getState().config
  expect({justDeletedSelf, loggedIn}).toEqual({justDeletedSelf: 'alice', loggedIn: false})
  expect(configuredAccounts.map(({username}) => username)).toEqual(['bob', 'carol'])
})

test('feedback without logs tells nothing but the version, and its failure is kept', async () => {
  const {ask, callsOf, service, settings} = await signedIn()
  service.rules.fail('zarnith.1.config.logSend', 'scgeneric', 'too long', 1)
  const failure = await ask(createSendFeedback({feedback: 'Hello', sendLogs: false, sendMaxBytes: false}))
  expect(callsOf('zarnith.1.config.logSend')).toMatchObject([{statusJSON: '{"version":"1.0.0"}'}])
  expect([failure, settings().feedback.error]).toMatchObject([{desc: 'too long'}, {desc: 'too long'}])
})

test('logs that are still being collected at the sign-out are not sent for the next user', async () => {
  const {callsOf, store} = await signedIn()
  jest.spyOn(logger, 'dump').mockReturnValueOnce(timeoutPromise(3000))
  store.dispatch(createSendFeedback({feedback: 'Hello', sendLogs: true, sendMaxBytes: false}))
  store.dispatch(createLogout())
  await wait(5000)
  expect(callsOf('zarnith.1.config.logSend')).toEqual([])
})

test('lockdown mode stays on when it can neither be changed nor read again', async () => {
  const {ask, service, settings} = await signedIn()
  await ask(createOnChangeLockdownMode({enabled: true}))
  service.rules.fail('zarnith.1.account.setLockdownMode', 'scapinetworkerror', 'away', 0)
  service.rules.fail('zarnith.1.account.getLockdownMode', 'scapinetworkerror', 'away', 0)
  await ask(createOnChangeLockdownMode({enabled: false}))
  expect(settings().lockdownModeEnabled).toBe(true)
})

const proxyData = {addressWithPort: 'proxy.example:8080', certPinning: true, proxyType: ProxyType.socks}

test.each<[Method, Action, Action, object]>([
  [
    'zarnith.1.account.getLockdownMode',
    createLoadLockdownMode(),
    createOnChangeLockdownMode({enabled: true}),
    {lockdownModeEnabled: true},
  ],
  [
    'zarnith.1.config.getRememberPassphrase',
    createLoadRememberPassword(),
    createOnChangeRememberPassword({remember: false}),
    {password: {rememberPassword: false}},
  ],
  ['zarnith.1.config.getProxyData', createLoadProxyData(), createSaveProxyData({proxyData}), {proxyData}],
  [
    'chat.1.local.getUnfurlSettings',
    createUnfurlSettingsRefresh(),
    createUnfurlSettingsSaved({mode: UnfurlMode.never, whitelist: []}),
    {chat: {unfurl: {unfurlMode: UnfurlMode.never}}},
  ],
])('an answer of %s from before a save undoes nothing', async (method, load, save, saved) => {
  const {service, settings, store} = await signedIn()
  service.rules.hold(method, 3000, 1)
  for (const action of [load, save]) {
    store.dispatch(action)
    await wait(100)
  }
  await wait(5000)
  expect(settings()).toMatchObject(saved)
})

test('a trace counts as running for as long as it records', async () => {
  const {store} = await signedIn()
  store.dispatch(createTrace({durationSeconds: 30}))
  await wait(29_000)
  expect(anyWaiting(store.getState(), traceInProgressKey)).toBe(true)
  await wait(2000)
  expect(anyWaiting(store.getState(), traceInProgressKey)).toBe(false)
})

test('an invitation is listed until it is reclaimed, and a refusal outlasts the reload', async () => {
  const {ask, settings} = await signedIn()
  await ask(createInvitesSend({email: ' zoe@post.example ', message: ''}))
  const [invite] = settings().invites.pendingInvites
  expect(invite).toMatchObject({email: 'zoe@post.example', url: expect.stringMatching(/\/inv\/\w{10}$/)})
  await ask(createInvitesReclaim({inviteId: invite?.id ?? ''}))
  await ask(createInvitesSend({email: 'zoe', message: ''}))
  expect(settings().invites).toMatchObject({error: expect.any(Error), pendingInvites: []})
})
