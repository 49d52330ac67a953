/*
 * Drives the account settings in a real page: email addresses, a phone number, the password,
 * signing out and deleting the account. The tests bend the service's answers through `control`,
 * where `fail` makes a named method refuse, `hold` keeps it waiting until `allow`, and `answer`
 * replaces its reply. Such a setting has to come before the click that makes the call. A failure
 * is spent on one call, so repeating the same step afterwards is expected to succeed.
 */
import {PassphraseState} from '@/constants/protocol/zarnith1/enums'
import {smsCode} from '../service/settings/phones'
import {pressBackKey} from './back-key'
import {box, button} from './finders'
import {expect, test} from './fixture'
import {openSetting} from './more-tab'

/**
 * The password the account has at the start. It authorizes the deletion, and must be refused once
 * another has been set.
 */
const password = 'zarnith-dev'

test('an email address is added, verified and deleted', async ({control, page}) => {
  await openSetting(page, 'Your account')
  await button(page, 'Add email').click()
  const field = page.getByRole('textbox', {name: 'Email address'})
  await field.fill('bob@lantern.example')
  await field.press('Enter')
  await expect(page.getByText('This email is already claimed by another user.')).toBeVisible()
  // Typing another address has to clear the refusal at once, before anything is sent again.
  await field.fill('a@b.co')
  await expect(page.getByText('This email is already claimed')).toBeHidden()
  await button(page, 'Continue').click()
  await expect(page.getByText('Check your inbox! A verification link was sent to a@b.co.')).toBeVisible()
  // The label must be seen first, because the check for its absence would also pass on a page that
  // had not shown it yet.
  await expect(page.getByText('UNVERIFIED', {exact: true})).toBeVisible()
  // Nothing in the page is clicked to verify the address. The label goes when the news arrives,
  // hence the longer wait of 20 seconds.
  await expect(page.getByText('UNVERIFIED', {exact: true})).toBeHidden({timeout: 20_000})

  await control.fail({code: 'scgeneric', desc: 'not now', method: 'zarnith.1.emails.setPrimaryEmail'})
  await button(page, 'Options for a@b.co').click()
  await page.getByText('Make primary').click()
  await expect(page.getByText('Not now.')).toBeVisible()

  await button(page, 'Options for a@b.co').click()
  await page.getByText('Delete', {exact: true}).click()
  await button(page, 'Yes, delete').click()
  // The text matches as a substring, so the inbox notice that names the address must be gone too,
  // not just its row.
  await expect(page.getByText('a@b.co')).toHaveCount(0)
})

test('a refusal that comes after Back is still told', async ({control, page}) => {
  await control.hold('zarnith.1.emails.addEmail')
  await openSetting(page, 'Your account')
  await button(page, 'Add email').click()
  await page.getByRole('textbox', {name: 'Email address'}).fill('bob@lantern.example')
  await button(page, 'Continue').click()
  // The disabled box shows that the request is under way. Without this wait, Back could be pressed
  // before there was anything to refuse.
  await expect(box(page, 'Allow friends to find you')).toBeDisabled()
  await pressBackKey(page)
  // The held call now goes through and is refused, since this address belongs to somebody else.
  // The form has been left, so the error must appear outside it.
  await control.allow('zarnith.1.emails.addEmail')
  await expect(page.getByText('An error occurred.')).toBeVisible()
})

test('a phone number is verified, and one that was refused leads nowhere', async ({control, page}) => {
  await control.fail({code: 'scratelimit', method: 'zarnith.1.phoneNumbers.addPhoneNumber'})
  await openSetting(page, 'Your account')
  // Runs twice, and starts from the settings screen each time. That is why the refused attempt is
  // followed by Back.
  const add = async () => {
    await button(page, 'Add phone number').click()
    await page.getByRole('textbox', {name: 'Phone number'}).fill('2025550123')
    await button(page, 'Continue').click()
  }
  await add()
  await expect(page.getByText('Sorry, tried too many guesses')).toBeVisible()
  await pressBackKey(page)

  await control.hold('zarnith.1.phoneNumbers.addPhoneNumber')
  await add()
  await expect(box(page, 'Allow friends to find you')).toBeDisabled()
  await control.allow('zarnith.1.phoneNumbers.addPhoneNumber')
  // Without `exact`, the name would match any text box whose name merely contains "code", in
  // either case.
  const code = page.getByRole('textbox', {exact: true, name: 'Code'})
  await code.fill('000000')
  await code.press('Enter')
  await expect(page.getByText('Incorrect code, please try again.').last()).toBeVisible()
  await code.fill(smsCode)
  await code.press('Enter')
  await expect(
    page.getByText('Success! And now you can message anyone on Zarnith by phone number.')
  ).toBeVisible()
  await expect(page.getByText('+1 (202) 555-0123')).toBeVisible()
  await expect(page.getByText('UNVERIFIED', {exact: true})).toBeHidden()
})

test('a new password is the one that lets the user sign out safely', async ({control, page}) => {
  await openSetting(page, 'Your account')
  await button(page, 'Change').click()
  await page.getByLabel('New password').fill('tide tables')
  // One letter short of the new password, so the mismatch shows before Save is pressed.
  await page.getByLabel('Confirm password').fill('tide table')
  await expect(page.getByText('Passwords must match.')).toBeVisible()
  await page.getByLabel('Confirm password').fill('tide tables')
  await button(page, 'Save').click()
  await expect(page.getByText('Change password')).toBeHidden()

  await openSetting(page, 'Sign out')
  const tryOut = async (text: string) => {
    await page.getByLabel('Your password').fill(text)
    await button(page, 'Test password').click()
  }
  // The old password has to fail now, which proves that the change reached the service and not
  // just the form.
  await tryOut(password)
  await expect(page.getByText('Wrong password. Please try again.')).toBeVisible()
  await tryOut('tide tables')
  await expect(page.getByText('Your password is correct.')).toBeVisible()

  // The verdict doesn't outlast the screen.
  await pressBackKey(page)
  await button(page, 'Sign out').click()
  await tryOut('tide tables')

  // What runs can't be cancelled.
  await control.hold('zarnith.1.login.logout')
  // Both settings meet in one call: it waits while Back is pressed, and fails once it is allowed
  // to go on.
  await control.fail({code: 'scgeneric', method: 'zarnith.1.login.logout'})
  await button(page, 'Safely sign out').click()
  await pressBackKey(page)
  await control.allow('zarnith.1.login.logout')
  await expect(page.getByText('An error occurred.')).toBeVisible()
  // The button is still there only if Back was ignored while the call ran.
  await button(page, 'Safely sign out').click()
  await expect(button(page, 'Log in')).toBeVisible()
  // Signing out keeps the name on the login screen, whereas deleting the account removes it.
  await expect(page.getByText('alice', {exact: true}).first()).toBeVisible()
})

test('who has no password sets one before signing out', async ({control, page}) => {
  // Makes the account look like one without a password of its own, so signing out asks for a new
  // one first.
  await control.answer('zarnith.1.user.loadPassphraseState', PassphraseState.random)
  await control.fail({
    code: 'scgeneric',
    desc: 'too easy to guess',
    method: 'zarnith.1.account.passphraseChange',
  })
  await openSetting(page, 'Sign out')
  await page.getByLabel('New password').fill('tide tables')
  const confirmation = page.getByLabel('Confirm password')
  await confirmation.fill('tide tables')
  await confirmation.press('Enter')
  await expect(page.getByText('too easy to guess')).toBeVisible()
  // Enter alone is enough the second time: both fields keep their text after the refusal.
  await confirmation.press('Enter')
  await expect(button(page, 'Log in')).toBeVisible()
})

test('the account is deleted only with every consent and the password that was checked', async ({
  control,
  page,
}) => {
  await openSetting(page, 'Your account')
  await button(page, 'Delete account').click()
  for (const consent of ['No one will', 'You will lose', 'You will be removed']) {
    // Checked with none, one and two boxes ticked. Only the third consent enables the button, and
    // the click after the loop waits for that.
    await expect(button(page, 'Yes, permanently delete it')).toBeDisabled()
    await box(page, consent).click()
  }
  await button(page, 'Yes, permanently delete it').click()
  const field = page.getByLabel('Your password')
  await field.fill(password)
  await button(page, 'Authorize').click()
  await expect(button(page, 'Delete forever')).toBeVisible()
  // Changing the field withdraws the authorization, so the final button never stands beside a
  // password that was not checked.
  await field.fill('')
  await expect(button(page, 'Delete forever')).toBeHidden()

  await control.fail({code: 'scgeneric', desc: 'try later', method: 'zarnith.1.login.accountDelete'})
  await field.fill(password)
  await button(page, 'Authorize').click()
  await button(page, 'Delete forever').click()
  await expect(page.getByText('Try later.')).toBeVisible()
  // The failed deletion leaves the authorization in force, so no password is typed again.
  await button(page, 'Delete forever').click()
  await expect(button(page, 'Log in')).toBeVisible()
  await expect(page.getByText('alice', {exact: true})).toHaveCount(0)
})
