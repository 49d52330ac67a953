/*
 * Playwright journeys through the ways into an account: password, paper key, another device's
 * phrase or QR code, an account switch and a full reset. The groups start from different states,
 * which `control` sets in the service before the page is loaded. Calls are then held, failed or
 * cut off in the middle, to see what the user can still do and what typed text survives. Most
 * journeys end with the People tab, the sign that somebody is signed in. The last two cover a
 * reset begun elsewhere and a start that fails.
 */
import type {Page} from '@playwright/test'
import jsQR from 'jsqr'
import {Reachable} from '@/constants/protocol/zarnith1/enums'
import {seededPaperKey} from '../service/devices/seed'
import {otherPhrase} from '../service/login/exchange'
import {pressBackKey} from './back-key'
import type {Control} from './control'
import {hold, openConversation} from './conversations'
import {enter, field, tab, tap, text} from './finders'
import {expect, test} from './fixture'
import {openTeam} from './teams'

const expectSignedIn = (page: Page) => expect(page.getByRole('tab', {name: 'People'})).toBeVisible()

/**
 * Waiting for the message makes sure that the app has noticed the loss before the test goes on.
 */
const cutOff = async (control: Control, page: Page) => {
  await control.drop()
  await expect(text(page, 'The connection to the service was lost. Please try again.')).toBeVisible()
}

test.describe('on a phone that has been used', () => {
  test.beforeEach(async ({control, page}) => {
    // The state is set before the page is loaded, so that the app starts as signed out.
    await control.reset('signed-out')
    await page.goto('/')
  })

  test('alice logs in with her password, the third time', async ({control, page}) => {
    await enter(page, 'Password', 'wrong')
    await expect(text(page, 'Incorrect password.')).toBeVisible()
    // A wrong password is cleared, so the next attempt has to type it anew. After the offline
    // error below it is kept, and a tap on "Log in" is enough.
    await expect(field(page, 'Password')).toHaveValue('')
    await control.fail({code: 'scapinetworkerror', method: 'zarnith.1.login.login'})
    await enter(page, 'Password', 'zarnith-dev')
    await expect(text(page, 'You are offline.')).toBeVisible()
    await tap(page, 'Log in')
    await expectSignedIn(page)
  })

  // The detour must leave the list of users usable: "Back" returns to the form, and picking bob
  // signs him in without a password.
  test('after a look at "Someone else...", bob needs only to be picked', async ({page}) => {
    await tap(page, 'alice')
    await tap(page, 'Someone else...')
    await tap(page, 'Back')
    await tap(page, 'alice')
    await tap(page, 'bob (Signed in)')
    await expectSignedIn(page)
  })

  test('a paper key stands in for a forgotten password', async ({page}) => {
    await tap(page, 'Forgot password?')
    await tap(page, 'garage blue')
    // The label tapped in the list is typed as if it were the key. The refusal must leave the
    // field in place, so that the right key can replace it.
    await enter(page, 'Type your paper key', 'garage blue')
    await expect(text(page, 'That is not this paper key.')).toBeVisible()
    await field(page, 'Type your paper key').fill(seededPaperKey)
    await tap(page, 'Continue')
    await field(page, 'New password').fill('a new password')
    await field(page, 'Confirm password').fill('a new password')
    await tap(page, 'Save')
    await expectSignedIn(page)
  })

  test('what signs her in all the same is not left while it runs', async ({control, page}) => {
    // Presses the back key and then looks for the typed value. Call it while a service call is
    // held: the field still being there shows that the press left nothing.
    const isHeld = async (label: string, value: string) => {
      await pressBackKey(page)
      await expect(field(page, label)).toHaveValue(value)
    }
    await tap(page, 'alice')
    await tap(page, 'Someone else...')
    // Held before the username is entered, since the call may go out as soon as the form is sent.
    await control.hold('zarnith.1.remote.login')
    await enter(page, 'Username', 'Alice')
    await isHeld('Username', 'Alice')
    await control.allow('zarnith.1.remote.login')
    await expect(field(page, 'Password')).toBeVisible()
    // A different call is held for the password step, so that the back key is tried while the
    // sign-in itself is finishing.
    await control.hold('zarnith.1.remote.session')
    await enter(page, 'Password', 'zarnith-dev')
    await isHeld('Password', 'zarnith-dev')
    await control.allow('zarnith.1.remote.session')
    await expectSignedIn(page)

    // There is no new page load here: the open app has to follow the reset to its signed-out state
    // by itself before "Forgot password?" can be tapped.
    await control.reset('signed-out')
    await tap(page, 'Forgot password?')
    await tap(page, 'garage blue')
    await enter(page, 'Type your paper key', seededPaperKey)
    await field(page, 'New password').fill('a new password')
    await control.hold('zarnith.1.remote.session')
    // `enter` also sends the form, so the hold has to stand before this line. The check then reads
    // the other of the two password fields.
    await enter(page, 'Confirm password', 'a new password')
    await isHeld('New password', 'a new password')
    await control.allow('zarnith.1.remote.session')
    await expectSignedIn(page)
  })

  test('what is typed for a recovery outlasts a lost connection', async ({control, page}) => {
    await tap(page, 'Forgot password?')
    await tap(page, 'garage blue')
    // Filled but not sent, so the connection is lost while the key exists on the page alone.
    // "Continue" then has to work without typing it again.
    await field(page, 'Type your paper key').fill(seededPaperKey)
    await cutOff(control, page)
    await tap(page, 'Continue')
    await field(page, 'New password').fill('a new password')
    await field(page, 'Confirm password').fill('a new password')
    // The second cut hits the last step, where the key accepted earlier and both passwords have to
    // survive together.
    await cutOff(control, page)
    await tap(page, 'Save')
    await expectSignedIn(page)
  })
})

test.describe('on a new phone', () => {
  test.beforeEach(async ({control, page}) => {
    await control.reset('first-start')
    await page.goto('/')
  })

  // Goes from the start screen to the list of ways to prove who she is, and picks one. It expects
  // a start from "first-start", with nobody signed in.
  const chooseFor = async (page: Page, device: string) => {
    await tap(page, 'Log in')
    await enter(page, 'Username', 'alice')
    await tap(page, device)
  }

  test('without a network a proxy can be set up', async ({control, page}) => {
    await control.answer('zarnith.1.login.isOnline', false)
    await expect(text(page, 'Join Zarnith')).toBeVisible()
    await tap(page, 'Configure a proxy')
    await expect(text(page, 'Proxy settings')).toBeVisible()
    // This is the browser's own back, not a button of the app, and it has to lead to the start
    // screen.
    await page.goBack()
    await expect(text(page, 'Join Zarnith')).toBeVisible()
  })

  test('alice comes in with her paper key', async ({page}) => {
    await tap(page, 'Log in')
    // An empty name and an unknown one both have to leave the form open, or the next `enter` would
    // find no field.
    await enter(page, 'Username', '')
    await enter(page, 'Username', 'alicia')
    await expect(text(page, /This username doesn't exist/)).toBeVisible()
    await enter(page, 'Username', 'alice')
    await tap(page, 'garage blue')
    await enter(page, 'Type in your entire paper key', seededPaperKey)
    // Two characters, one short of the least allowed. The next name is long enough but already
    // taken, and the third has a typographic apostrophe, which must be accepted.
    await enter(page, 'Pick a device name', 'a-')
    await expect(text(page, 'Your device name must have 3-64 characters')).toBeVisible()
    await enter(page, 'Pick a device name', 'Work laptop')
    await expect(text(page, 'You have used the name "Work laptop" before.')).toBeVisible()
    await field(page, 'Pick a device name').fill('Alice’s phone')
    await tap(page, 'Continue')
    await expectSignedIn(page)
  })

  test('a login that still has its questions to ask can be left', async ({control, page}) => {
    // The call is held and not let through again, so "Back" has to work while the login is still
    // waiting. At this point there are questions left to ask, unlike in the journeys where leaving
    // is refused.
    await control.hold('zarnith.1.remote.login')
    await tap(page, 'Log in')
    await enter(page, 'Username', 'alice')
    await tap(page, 'Back')
    await expect(text(page, 'Join Zarnith')).toBeVisible()
  })

  test('a username is sent to a phone number, whose way may be chosen twice', async ({page}) => {
    await tap(page, 'Log in')
    await tap(page, 'Forgot username?')
    await tap(page, 'Recover with phone number')
    await field(page, 'Phone number').fill('2125550142')
    // The way already chosen is tapped a second time with the number filled in. Enter is then
    // pressed without typing again, so the number must not be lost.
    await tap(page, 'Recover with phone number')
    await field(page, 'Phone number').press('Enter')
    await expect(text(page, 'We just sent you your username.')).toBeVisible()
  })

  test('what is typed on a new phone outlasts a lost connection', async ({control, page}) => {
    await control.fail({code: 'scapinetworkerror', method: 'zarnith.1.login.login', times: 1})
    await tap(page, 'Log in')
    await enter(page, 'Username', 'alice')
    await expect(text(page, 'You are offline.')).toBeVisible()
    // The username isn't typed again: after the offline error the form still holds it.
    await tap(page, 'Log in')
    await tap(page, 'garage blue')
    await field(page, 'Type in your entire paper key').fill(seededPaperKey)
    await cutOff(control, page)
    await tap(page, 'Continue')
    await field(page, 'Pick a device name').fill('Second phone')
    // Cut off once at each question. The login has to pick up again with the paper key already
    // given, and then with the device name.
    await cutOff(control, page)
    await tap(page, 'Continue')
    await expectSignedIn(page)
  })

  test('alice comes in with the phrase of her other phone, and can’t turn back after it', async ({
    control,
    page,
  }) => {
    await chooseFor(page, 'spare phone')
    await tap(page, 'Continue')
    // A first round leads into the help for a device that isn't at hand and back to the list, to
    // show that the same device can be chosen again afterwards.
    await tap(page, 'Resolve')
    await tap(page, 'Back to list')
    await tap(page, 'spare phone')
    await tap(page, 'Continue')
    await tap(page, 'Type secret instead')
    await enter(page, 'Type the 9-word secret code', 'amber boat')
    await expect(text(page, 'That is not the code of the other device.')).toBeVisible()
    // A wrong code stays in the field for correction, where a wrong password is cleared.
    await expect(field(page, 'Type the 9-word secret code')).toHaveValue('amber boat')
    await field(page, 'Type the 9-word secret code').fill(otherPhrase)
    await control.hold('zarnith.1.remote.addDevice')
    await tap(page, 'Continue')
    // Once the phrase is accepted, the device is being added and can't be taken back. So there
    // must be no "Cancel", and the back key must leave the screen as it is.
    await expect(text(page, 'Cancel')).toHaveCount(0)
    await pressBackKey(page)
    await expect(field(page, 'Type the 9-word secret code')).toHaveValue(otherPhrase)
    await control.allow('zarnith.1.remote.addDevice')
    await expectSignedIn(page)
  })

  test('the QR code on the screen holds the phrase, and the camera takes the other one', async ({
    control,
    page,
  }) => {
    // The laptop would let the phone in, too.
    await control.hold('zarnith.1.remote.readPhrase')
    await chooseFor(page, 'work laptop')
    await tap(page, 'Continue')
    // The parent element is photographed, so that the surroundings of the code are in the picture
    // too; a reader needs a margin around it. This has to happen before the switch to text, which
    // takes the code off the screen.
    const picture = await page.getByRole('img', {name: 'QR code'}).locator('..').screenshot()
    await tap(page, 'Type secret instead')
    // One word and eight more, nine in all, with nothing before or after them. This is the phone's
    // own phrase, which the picture must hold.
    const phrase = await text(page, /^\w+( \w+){8}$/).textContent()
    await tap(page, 'Scan QR instead')
    // Stands for the camera: the text of a code is typed in, and it is the other device's phrase,
    // not the one on this screen.
    await enter(page, 'Text of a code', otherPhrase)
    await expectSignedIn(page)
    // The browser decodes the screenshot, as it has the means to turn an image file into pixels.
    // Bytes go in and pixels come out as plain number arrays, because the values have to be
    // serialised on their way between the test and the page.
    const {pixels, width, height} = await page.evaluate(
      async bytes => {
        const image = await createImageBitmap(new Blob([Uint8Array.from(bytes)]))
        const context = new OffscreenCanvas(image.width, image.height).getContext('2d')
        context?.drawImage(image, 0, 0)
        const data = context?.getImageData(0, 0, image.width, image.height).data ?? []
        return {height: image.height, pixels: [...data], width: image.width}
      },
      [...picture]
    )
    // If no code is found the result is null, and the comparison with the phrase fails instead of
    // throwing.
    expect(jsQR(Uint8ClampedArray.from(pixels), width, height)?.data).toBe(phrase)
  })

  test('without the camera there is still the text', async ({page}) => {
    // The page was already loaded by the hook above, so the script takes effect only with the
    // reload.
    await page.addInitScript(() => Object.assign(window, {simulatedPhone: {permissions: {camera: 'denied'}}}))
    await page.reload()
    await chooseFor(page, 'spare phone')
    await tap(page, 'Continue')
    await expect(text(page, 'You need to allow access to the camera.')).toBeVisible()
    await tap(page, 'Type secret instead')
    await enter(page, 'Type the 9-word secret code', otherPhrase)
    await expectSignedIn(page)
  })

  test('alice, who has lost everything, resets her account', async ({control, page}) => {
    // Triples the time limit, since this journey has many steps and waits for a real countdown.
    test.slow()
    await chooseFor(page, 'Reset your account')
    await tap(page, 'Start account reset')
    await tap(page, 'No')
    await expect(text(page, 'Check your email or phone.')).toBeVisible()
    const pipeline = 'zarnith.1.account.enterResetPipeline'
    // Fails one call, so that "Send again" first has to show the error without claiming that
    // instructions were sent. The second "Send again" gets through.
    await control.fail({code: 'scgeneric', desc: 'No mail today', method: pipeline, times: 1})
    await tap(page, 'Send again')
    await expect(text(page, 'No mail today')).toBeVisible()
    await expect(text(page, 'Instructions sent.')).toBeHidden()

    // Calls the same method as alice but outside the page, this time with her password. The page
    // is expected to show the countdown after the next "Send again".
    await control.act('alice', pipeline, {
      interactive: false,
      passphrase: 'zarnith-dev',
      usernameOrEmail: 'alice',
    })
    await tap(page, 'Send again')
    await expect(text(page, /Check back in \d+ seconds/)).toBeVisible()
    // The countdown has to run out first, so this wait gets 15 seconds of its own.
    await expect(text(page, 'Almost done')).toBeVisible({timeout: 15_000})
    await enter(page, 'Enter your password', 'zarnith-dev')
    await expect(text(page, 'Go ahead with reset?')).toBeVisible()
    // `all()` takes the switches that are there at that moment and doesn't wait for them. The
    // question above must therefore be visible first, or the loop could run over nothing.
    for (const box of await page.getByRole('switch').filter({visible: true}).all()) await box.click()
    await control.fail({code: 'scgeneric', desc: 'Not now', method: 'zarnith.1.remote.finishReset', times: 1})
    // Held as well as failed: the back key is pressed while the reset is under way, and the
    // failure arrives afterwards. Its message must still find the screen open and no success must
    // be shown.
    await control.hold('zarnith.1.remote.finishReset')
    await tap(page, 'Yes, reset account')
    await pressBackKey(page)
    await control.allow('zarnith.1.remote.finishReset')
    await expect(text(page, 'Not now')).toBeVisible()
    await expect(text(page, 'You have successfully reset')).toBeHidden()
    await tap(page, 'Yes, reset account')
    await expect(text(page, 'If you have forgotten it, leave this empty.')).toBeVisible()
    // This time the password is left empty, which the form allows for somebody who has forgotten
    // it.
    await tap(page, 'Continue')
    await expect(text(page, 'Go ahead with reset?')).toBeVisible()
    // The question has been opened anew, so its switches are clicked again before the reset is
    // confirmed.
    for (const box of await page.getByRole('switch').filter({visible: true}).all()) await box.click()
    await tap(page, 'Yes, reset account')
    await expect(
      text(page, 'You have successfully reset your account, alice. You can now log in as usual.')
    ).toBeVisible()

    await tap(page, 'Log in')
    await enter(page, 'Password', 'zarnith-dev')
    // After the reset the phone has to be named like a new one, although the account and the
    // password are the same.
    await enter(page, 'Pick a device name', 'first phone')
    await expectSignedIn(page)
  })
})

test.describe('alice switches', () => {
  // Ends with the tap on the name and doesn't wait for the switch, so that callers can look at
  // what happens in between.
  const switchTo = async (page: Page, username: string) => {
    await page.getByRole('button', {name: 'Switch account'}).click()
    await expect(text(page, 'Log in as another user')).toBeVisible()
    await tap(page, username)
  }

  test('to bob, and on to carol, who is signed out', async ({control, page}) => {
    await page.goto('/')
    // It can't be called back, so there is no way out before it has come to an end.
    await control.hold('zarnith.1.remote.login')
    await switchTo(page, 'bob')
    await pressBackKey(page)
    // Both the back key and "Sign out" are tried while the login is held, and the screen must
    // still be there after them.
    await text(page, 'Sign out').click()
    await expect(text(page, 'Log in as another user')).toBeVisible()
    await control.allow('zarnith.1.remote.login')
    await expect(text(page, 'Log in as another user')).toBeHidden()
    await switchTo(page, 'carol')
    await enter(page, 'Password', 'zarnith-dev')
    await expectSignedIn(page)
    const logins = await control.calls('zarnith.1.login.login')
    // The list has to fit in length and order: one login for bob, then one for carol, and none
    // from the presses made in between.
    expect(logins).toMatchObject([{params: {username: 'bob'}}, {params: {username: 'carol'}}])
    // Each has yet to see their news.
    expect(await control.calls('zarnith.1.home.homeMarkViewed')).toEqual([])
  })

  test('to bob by holding a tab, and can begin nothing as him', async ({control, page}) => {
    await openTeam(page, 'tideclub', 'Members')
    await expect(text(page, 'Requests')).toBeVisible()
    await control.hold('zarnith.1.remote.login')
    // The held call will be answered with a failure once it is let through. The second long press
    // then has to succeed, so the failure must be spent by the first.
    await control.fail({code: 'scgeneric', desc: 'Not now', method: 'zarnith.1.remote.login'})
    await hold(tab(page, 'People'))
    await expect(text(page, 'Loading...')).toBeVisible()
    await pressBackKey(page)
    await control.allow('zarnith.1.remote.login')
    await expect(text(page, 'Not now.')).toBeVisible()
    await expect(text(page, 'Loading...')).toBeHidden()
    // After the failed switch alice must be back where she was, on the members page with its
    // requests.
    await expect(text(page, 'Requests')).toBeVisible()
    await hold(tab(page, 'People'))
    await expect(text(page, 'Requests')).toBeHidden()
    await expect(text(page, 'Loading...')).toBeHidden()
    await expect(tab(page, 'People')).toBeVisible()
    // Leaving this page could mark its requests as seen. During a switch that call might run under
    // the wrong user, so none may be made.
    expect(await control.calls('zarnith.1.brenik.dismissCategory')).toEqual([])
  })

  test('to an account whose secret is gone, and is asked for the password', async ({control, page}) => {
    // The service's answer claims a stored secret for carol, so the app tries to switch without
    // asking. Only when that doesn't work does the password field appear.
    const accounts = ['alice', 'carol'].map(username => ({
      hasStoredSecret: true,
      isCurrent: username === 'alice',
      username,
    }))
    await control.answer('zarnith.1.login.getConfiguredAccounts', accounts)
    await page.goto('/')
    await switchTo(page, 'carol')
    await expect(field(page, 'Password')).toBeVisible()
    await expect(text(page, /^carol$/)).toBeVisible()
    // The failed attempt was made without a password, and its complaint must not be shown to a
    // user who hasn't typed anything yet.
    await expect(text(page, /cannot be empty/i)).toBeHidden()
    await enter(page, 'Password', 'zarnith-dev')
    await expectSignedIn(page)
  })
})

test('a reset that somebody else has begun covers the app until alice cancels it', async ({
  control,
  page,
}) => {
  const input = await openConversation(page, 'bob')
  // A draft that isn't sent. It is the proof at the end: typed letters would make it "See you",
  // and Enter would have emptied it.
  await input.fill('See')
  const params = {interactive: false, passphrase: 'zarnith-dev', usernameOrEmail: 'alice'}
  await control.act('alice', 'zarnith.1.account.enterResetPipeline', params)
  await expect(text(page, /This account will reset in/)).toBeVisible()
  // Nothing reaches what lies below, neither the keyboard nor the back key.
  await page.keyboard.type(' you')
  await page.keyboard.press('Enter')
  await pressBackKey(page)
  await control.fail({code: 'scapinetworkerror', method: 'zarnith.1.account.cancelReset'})
  await tap(page, 'Cancel account reset')
  await expect(text(page, 'You are offline.')).toBeVisible()
  // Cancelling has failed, so the cover is put aside for now, while the reset itself still runs.
  await tap(page, 'Not now')
  await expect(text(page, 'Account reset initiated')).toBeHidden()
  // Being told that the service is reachable again has to bring the cover back, since the next
  // line needs its button.
  await control.push('zarnith.1.reachability.reachabilityChanged', {reachability: {reachable: Reachable.yes}})
  await tap(page, 'Cancel account reset')
  await expect(text(page, 'Account reset initiated')).toBeHidden()
  await expect(input).toHaveValue('See')
})

test('a user whose start fails can send feedback', async ({control, page}) => {
  // The start has to keep failing for the whole test, so the failure isn't limited to one call.
  // Feedback must get through all the same.
  await control.fail({code: 'scgeneric', method: 'zarnith.1.config.getBootstrapStatus', times: 0})
  await page.goto('/')
  await tap(page, 'Send us feedback')
  await field(page, 'Your feedback').fill('It does not start.')
  await tap(page, 'Send')
  await expect(text(page, 'Thanks! Your feedback was sent.')).toBeVisible()
  await tap(page, 'Back')
  // Coming back from the feedback has to lead to the failed start again, with its way to retry.
  await expect(text(page, 'Reload')).toBeVisible()
})
