/*
 * Follows a device through its life: signing up on it, adding a phone number or address, making a
 * paper key, and revoking it from this phone or another. Most tests first tell the development
 * service to refuse or withhold a call, then act on the page, and then allow the call. That opens
 * the moments in which a back key, a second tap, a lost connection or a link from outside could do
 * harm. The order matters: a refusal or hold must be in place before the tap that makes the call.
 */
import type {Page} from '@playwright/test'
import {Reachable} from '@/constants/protocol/zarnith1/enums'
import {smsCode} from '../service/settings/phones'
import {pressBackKey} from './back-key'
import {box, button, enter, field, tap, text} from './finders'
import {expect, test} from './fixture'
import {openSetting} from './more-tab'
import {notify, openLink, share, startWith} from './phone'

/**
 * Goes from the start page through the name to the device step, and sends that without typing a
 * device name. It returns without waiting for the sign-up to end, so callers wait for what comes
 * next.
 */
const signUp = async (page: Page) => {
  await tap(page, 'Create an account')
  await box(page, 'I accept the Zarnith Acceptable Use Policy').click()
  await enter(page, 'Pick a username', 'newcomer')
  await field(page, 'Phone 1').press('Enter')
}

const offer = 'Add a phone number or email address'

test('a newcomer signs up, after a taken name and a failure', async ({control, page}) => {
  await control.reset('first-start')
  // One refusal: the first sign-up fails and the second goes through.
  await control.fail({code: 'scgeneric', desc: 'We are full.', method: 'zarnith.1.signup.signup', times: 1})
  await page.goto('/')
  await tap(page, 'Create an account')
  // Alice has an account already, so the page must offer to log in instead of going on.
  await field(page, 'Pick a username').fill('alice')
  await box(page, 'I accept the Zarnith Acceptable Use Policy').click()
  await tap(page, 'Continue')
  await expect(text(page, 'log in as alice')).toBeVisible()
  await field(page, 'Pick a username').fill('newcomer')
  await tap(page, 'Continue')
  await field(page, 'Phone 1').press('Enter')
  await expect(text(page, 'We are full.')).toBeVisible()
  await tap(page, 'Back')
  await field(page, 'Phone 1').press('Enter')
  await page.keyboard.press('Enter')
  await expect(page.getByRole('tab', {name: 'People'})).toBeVisible()
  // One refused call and one that succeeded. The Enter pressed once more after the second attempt
  // must not have sent a third.
  expect(await control.calls('zarnith.1.signup.signup')).toHaveLength(2)
})

test('a name on its way can be neither changed nor left, and a refused character moves no caret', async ({
  control,
  page,
}) => {
  await control.reset('first-start')
  await control.hold('zarnith.1.signup.checkUsernameAvailable')
  // This is the service's own call to its servers, so the sign-up hangs halfway inside the
  // service.
  await control.hold('zarnith.1.remote.signup')
  await page.goto('/')
  await tap(page, 'Create an account')
  await box(page, 'I accept the Zarnith Acceptable Use Policy').click()
  await enter(page, 'Pick a username', 'newcomer')
  await expect(field(page, 'Pick a username')).not.toBeEditable()
  // If the back key got through here, the field for the device name would not come up once the
  // answer is let go.
  await pressBackKey(page)
  await control.allow('zarnith.1.signup.checkUsernameAvailable')

  const device = field(page, 'Phone 1')
  await device.fill('My phone')
  // Five steps back from the end of "My phone" put the caret after "My ". Both # are refused and
  // the 2 goes in at the caret, which gives "My 2phone". Had the first # thrown the caret to the
  // end, the value would be "My phone2".
  for (let step = 0; step < 5; step++) await device.press('ArrowLeft')
  await device.pressSequentially('#2#')
  await expect(device).toHaveValue('My 2phone')
  await device.press('Enter')
  await expect(device).not.toBeEditable()
  await pressBackKey(page)
  await control.allow('zarnith.1.remote.signup')
  await expect(page.getByRole('tab', {name: 'People'})).toBeVisible()
  // Matching against a list also compares its length, so exactly one sign-up was sent.
  expect(await control.calls('zarnith.1.signup.signup')).toMatchObject([
    {params: {deviceName: 'My 2phone', username: 'newcomer'}},
  ])
})

test('a newcomer on alice’s phone is welcomed, adds an address, and must keep the only device', async ({
  page,
}) => {
  await openSetting(page, 'Sign out')
  await tap(page, 'Just sign out')
  await signUp(page)
  await tap(page, offer)
  // Skips the phone number, which leads to the step for the email address.
  await tap(page, 'Skip')
  await enter(page, 'Email address', 'new@example.com')
  const welcome = text(page, 'Welcome to Zarnith! A verification link was sent to new@example.com.')
  await expect(welcome).toBeVisible()

  await page.getByRole('tab', {exact: true, name: 'More'}).click()
  await expect(page.getByText('Welcome to Zarnith!')).toHaveCount(0)
  await button(page, 'Devices').click()
  await expect(text(page, 'A paper key can be used to access your account')).toBeVisible()
  await tap(page, 'Android Device')
  await expect(text(page, "You can't revoke your last device.")).toBeVisible()
  await expect(button(page, 'Revoke this device')).toBeDisabled()
})

test('a newcomer is asked to allow notifications after the last step', async ({control, page}) => {
  await control.reset('first-start')
  // The step about notifications is expected because the phone starts with them denied.
  await startWith(page, {permissions: {notifications: 'denied'}})
  await signUp(page)
  await tap(page, offer)
  for (const step of ['Your phone number', 'Your email address', 'Notifications are very important.']) {
    // Each step is awaited before its Skip is tapped, or a quick second tap could land on the step
    // before.
    await expect(text(page, step).first()).toBeVisible()
    await tap(page, 'Skip')
  }
  await expect(text(page, /Allow notifications|Your email address/)).toHaveCount(0)
  await expect(text(page, 'Welcome to Zarnith!')).toBeVisible()
})

test('a newcomer adds a phone number at the second try', async ({control, page}) => {
  await control.reset('first-start')
  await control.fail({
    code: 'scgeneric',
    desc: 'No SMS today',
    method: 'zarnith.1.phoneNumbers.addPhoneNumber',
    times: 1,
  })
  await page.goto('/')
  await signUp(page)
  await tap(page, offer)
  await page.getByRole('textbox').last().fill('2125550188')
  await tap(page, 'Continue')
  await expect(text(page, 'No SMS today')).toBeVisible()
  // The number is still in the field after the refusal, so Continue alone tries it again.
  await tap(page, 'Continue')
  await expect(text(page, 'Enter the code in the SMS you received:')).toBeVisible()
  await page.getByRole('textbox').last().fill(smsCode)
  await tap(page, 'Continue')
  await expect(text(page, 'Enter the code')).toBeHidden()
  await expect(text(page, 'Welcome to Zarnith!')).toBeVisible()
  await expect(text(page, offer)).toBeHidden()
})

test('what could not load comes by itself once the network is back', async ({control, page}) => {
  const method = 'zarnith.1.device.deviceHistoryList'
  const reach = (reachable: Reachable) =>
    control.push('zarnith.1.reachability.reachabilityChanged', {reachability: {reachable}})
  await control.fail({code: 'scapinetworkerror', method, times: 0})
  await openSetting(page, 'Devices')
  await expect(button(page, 'Retry')).toBeVisible()
  await reach(Reachable.no)
  // Allowed while the network is still reported as gone. If it came after the report that it is
  // back, the reload could be refused again. Retry is never tapped, so the list must load by
  // itself.
  await control.allow(method)
  await reach(Reachable.yes)
  await expect(button(page, 'Retry')).toBeHidden()
  await expect(text(page, 'Add a device or paper key')).toBeVisible()
})

test('the back key leaves a paper key only once it is written down, or has failed', async ({
  control,
  page,
}) => {
  const method = 'zarnith.1.login.paperKey'
  const list = 'zarnith.1.device.deviceHistoryList'
  await control.fail({code: 'scgeneric', method, times: 1})
  await openSetting(page, 'Devices')
  await tap(page, 'Add a device or paper key')
  // The list of devices gets no answer for now, so the back key must leave the failed page without
  // waiting for it.
  await control.hold(list)
  await tap(page, 'Create a paper key')
  await expect(text(page, "We couldn't create a paper key.")).toBeVisible()
  await pressBackKey(page)
  await expect(text(page, "We couldn't create a paper key.")).toBeHidden()
  await control.allow(list)

  await control.hold(method)
  await tap(page, 'Add a device or paper key')
  await tap(page, 'Create a paper key')
  const written = box(page, 'Yes, I wrote this down.')
  // One lowercase word and twelve more, thirteen in all.
  const words = page.getByText(/^[a-z]+( [a-z]+){12}$/)
  await expect(text(page, 'Generating a paper key...')).toBeVisible()
  // The back key is pressed at three moments: while the key is being made, while its words are
  // unconfirmed, and after the box is ticked. Only the last may leave; had an earlier one done so,
  // the words or the box would be missing.
  await pressBackKey(page)
  await control.allow(method)
  await expect(words).toBeVisible()
  await pressBackKey(page)
  await written.click()
  await pressBackKey(page)
  await expect(words).toBeHidden()
})

test('a paper key that does not come is not called generated, and can be given up', async ({
  control,
  page,
}) => {
  // The clock has to be in place before the page starts its timers, or winding it on would not
  // reach them.
  await page.clock.install()
  await control.hold('zarnith.1.login.paperKey')
  await openSetting(page, 'Devices')
  await tap(page, 'Add a device or paper key')
  await tap(page, 'Create a paper key')
  await expect(text(page, 'Generating a paper key...')).toBeVisible()
  await expect(text(page, 'Paper key generated!')).toBeHidden()
  // Ten seconds pass at once, after which the page must admit that it doesn't know how this ends
  // and let itself be closed.
  await page.clock.fastForward(10_000)
  await expect(text(page, 'the key may still be made')).toBeVisible()
  await tap(page, 'Close')

  await control.allow('zarnith.1.login.paperKey')
  await tap(page, 'Add a device or paper key')
  await tap(page, 'Create a paper key')
  await expect(text(page, 'Paper key generated!')).toBeVisible()
})

test('what comes from outside waits until the words of a paper key have been written down', async ({
  page,
}) => {
  await openSetting(page, 'Devices')
  await tap(page, 'Add a device or paper key')
  await tap(page, 'Create a paper key')
  const words = page.getByText(/^[a-z]+( [a-z]+){12}$/)
  await expect(words).toBeVisible()
  // Kept for a comparison: the same words must still be there after the link, the notification and
  // the shared text, not those of a second key.
  const phrase = await words.innerText()
  await openLink(page, 'zarnith://profile/show/carol')
  await notify(page, {type: 'follow', userInteraction: true, username: 'bob'})
  await share(page, {text: 'Look at this'})
  await box(page, 'Yes, I wrote this down.').click()
  await expect(words).toHaveText(phrase)
  await tap(page, 'Done')
  // Of the three things that were waiting, the shared text, which came last, is the one on screen.
  await expect(text(page, '1 text snippet')).toBeVisible()
  await expect(words).toBeHidden()
})

test('what comes from outside waits until it has been read that there is no paper key', async ({
  control,
  page,
}) => {
  const method = 'zarnith.1.login.paperKey'
  await control.hold(method)
  // Together with the hold, the refusal itself is kept back until the method is allowed. The link
  // thus arrives while the page doesn't yet know that there will be no key.
  await control.fail({code: 'scgeneric', method, times: 1})
  await openSetting(page, 'Devices')
  await tap(page, 'Add a device or paper key')
  await tap(page, 'Create a paper key')
  await openLink(page, 'zarnith://profile/show/carol')
  await control.allow(method)
  await expect(text(page, "We couldn't create a paper key.")).toBeVisible()
  await tap(page, 'Close')
  await expect(text(page, 'Carol Nyström').first()).toBeVisible()
})

test('the words of a paper key stay when the connection is lost before it is confirmed', async ({
  control,
  page,
}) => {
  // Held between the service and its servers, so the words are on screen while the key is not yet
  // confirmed.
  await control.hold('zarnith.1.remote.addPaperKey')
  await openSetting(page, 'Devices')
  await tap(page, 'Add a device or paper key')
  await tap(page, 'Create a paper key')
  const words = page.getByText(/^[a-z]+( [a-z]+){12}$/)
  await expect(words).toBeVisible()
  await control.drop()
  await expect(text(page, 'It may exist all the same')).toBeVisible()
  await expect(words).toBeVisible()
  await box(page, 'Yes, I wrote this down.').click()
  await tap(page, 'Done')
  await expect(words).toBeHidden()
})

test('alice makes a paper key, and revokes her laptop once she knows the cost', async ({control, page}) => {
  // The first load of the warning fails. As long as the cost is unknown, the button that revokes
  // must stay disabled; Retry then brings the folders that are affected.
  await control.fail({code: 'scgeneric', method: 'zarnith.1.rekey.getRevokeWarning', times: 1})
  await openSetting(page, 'Devices')
  await tap(page, 'Add a device or paper key')
  await tap(page, 'Create a paper key')
  await box(page, 'Yes, I wrote this down.').click()
  await tap(page, 'Done')
  await tap(page, 'work laptop')
  await tap(page, 'Revoke this computer')
  await expect(text(page, "Couldn't load the side effects.")).toBeVisible()
  await expect(page.getByRole('button', {name: 'Yes, delete it'})).toBeDisabled()
  await tap(page, 'Retry')
  await expect(text(page, 'private/alice,oskar')).toBeVisible()
  await control.fail({code: 'scgeneric', desc: 'Not now', method: 'zarnith.1.revoke.revokeDevice', times: 1})
  await tap(page, 'Yes, delete it')
  await expect(text(page, 'Not now.')).toBeVisible()
  // The refusal leaves the question open, so the same button can be tapped again.
  await tap(page, 'Yes, delete it')
  await expect(text(page, 'Revoked less than a minute ago')).toBeVisible()
})

test('a second tap on "Revoke this computer" doesn’t answer the question that follows', async ({
  control,
  page,
}) => {
  await openSetting(page, 'Devices')
  await tap(page, 'work laptop')
  const first = await button(page, 'Revoke this computer').boundingBox()
  if (!first) throw new Error('There is no such button')
  // The spot is measured once and clicked by coordinates, so the second press hits whatever has
  // taken the button's place.
  const press = () => page.mouse.click(first.x + first.width / 2, first.y + first.height / 2)
  await press()
  await expect(text(page, 'private/alice,oskar')).toBeVisible()
  // Were the answer still disabled, the second press could do nothing wherever it landed, and the
  // test would prove little.
  await expect(button(page, 'Yes, delete it')).toBeEnabled()
  await press()
  await tap(page, 'Cancel')
  await expect(button(page, 'Revoke this computer')).toBeVisible()
  expect(await control.calls('zarnith.1.revoke.revokeDevice')).toEqual([])
})

test('a device that another one revokes goes from the open list, even if it is new', async ({
  control,
  page,
}) => {
  await openSetting(page, 'Devices')
  await tap(page, 'Add a device or paper key')
  await tap(page, 'Create a paper key')
  await box(page, 'Yes, I wrote this down.').click()
  await tap(page, 'Done')
  await expect(text(page, 'NEW')).toBeVisible()
  const devices = await control.act('alice', 'zarnith.1.device.deviceHistoryList', undefined)
  // Picks the new paper key by leaving out "garage blue", the other one in the list.
  const added = devices?.find(({device}) => device.type === 'backup' && device.name !== 'garage blue')
  await control.act('alice', 'zarnith.1.revoke.revokeDevice', {
    deviceID: added?.device.deviceID ?? '',
    forceLast: false,
    forceSelf: false,
  })
  await expect(text(page, 'Revoked less than a minute ago')).toBeVisible()
})
