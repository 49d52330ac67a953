/*
 * Drives the four Crypto tools, encrypt, decrypt, sign and verify, through their pages, while the
 * development service plays bob or withholds and replaces answers. Results leave the page by the
 * clipboard, and are then checked by bob's decryption or by alice's own Verify page. Cancel leads
 * from a result back to its form, which keeps its text; several tests rely on this to change the
 * input and run again.
 */
import type {Page} from '@playwright/test'
import {goBack} from './conversations'
import {box, button, text} from './finders'
import {expect, test} from './fixture'
import {openSetting} from './more-tab'

// Without these permissions the tests could not read back what the copy button has written.
test.use({permissions: ['clipboard-read', 'clipboard-write']})

/**
 * The pattern wants a space and one more character after the title. It finds the entry whose name
 * goes on with a description, but not a plain button that is called just "Encrypt" or "Sign".
 */
const choose = (page: Page, title: string) =>
  page.getByRole('button', {name: new RegExp(`^${title} .`)}).click()

test('alice encrypts for bob, whom she cannot swap meanwhile, and nothing stays behind', async ({
  control,
  page,
}) => {
  await openSetting(page, 'Crypto')
  await choose(page, 'Encrypt')
  const field = page.getByPlaceholder('Enter text to encrypt')
  await field.fill('hello')
  await button(page, 'Search people').click()
  await page.getByRole('checkbox', {name: 'Bob Okafor'}).click()
  await button(page, 'Add').click()
  // While the answer is withheld, the form stays in its waiting state long enough to be looked at.
  // Otherwise the checks that follow would race the result.
  await control.hold('zarnith.1.tarnwrap.tarnwrapEncryptString')
  await button(page, 'Encrypt').click()
  await expect(box(page, 'Sign')).toBeDisabled()
  await expect(button(page, 'Remove recipients')).toBeHidden()
  await control.allow('zarnith.1.tarnwrap.tarnwrapEncryptString')
  await expect(text(page, 'Only you and bob can decipher it.')).toBeVisible()
  await expect(text(page, 'Signed by you')).toBeVisible()
  await button(page, 'Copy to clipboard').click()
  await expect(text(page, 'Copied to clipboard')).toBeVisible()
  // Read only after the message that the copy is done, since writing to the clipboard takes time
  // and an early read could return something older.
  const ciphertext = await page.evaluate(() => navigator.clipboard.readText())
  // Bob decrypts with his own account, so this shows that the text was really encrypted for him,
  // not just that the page says so.
  expect(await control.act('bob', 'zarnith.1.tarnwrap.tarnwrapDecryptString', {ciphertext})).toMatchObject({
    plaintext: 'hello',
  })

  await text(page, 'Cancel').click()
  await expect(field).toHaveValue('hello')
  await box(page, 'Sign').click()
  await button(page, 'Remove recipients').click()
  await expect(button(page, 'Search people')).toBeVisible()
  await expect(box(page, 'Sign')).not.toBeChecked()
  // Cancel has kept the text and the recipients; going back to the list of tools must drop them.
  await goBack(page)
  await choose(page, 'Encrypt')
  await expect(field).toHaveValue('')
  await expect(button(page, 'Search people')).toBeVisible()
})

test('a text that grows while it is encrypted gives a result that says so', async ({control, page}) => {
  await openSetting(page, 'Crypto')
  await choose(page, 'Encrypt')
  const field = page.getByPlaceholder('Enter text to encrypt')
  await field.fill('hello')
  await control.hold('zarnith.1.tarnwrap.tarnwrapEncryptString')
  await button(page, 'Encrypt').click()
  // The call has left with "hello", so the result that comes belongs to a text no longer in the
  // field. It must be marked, and must not be copied.
  await field.fill('hello again')
  await control.allow('zarnith.1.tarnwrap.tarnwrapEncryptString')
  const mark = text(page, 'Your text has changed since.')
  await expect(mark).toBeVisible()
  await expect(button(page, 'Copy to clipboard')).toBeDisabled()
  await text(page, 'Cancel').click()
  // This run takes "hello again", so result and field agree and the mark goes.
  await button(page, 'Encrypt').click()
  await expect(button(page, 'Copy to clipboard')).toBeEnabled()
  await expect(mark).toBeHidden()
})

test('alice decrypts what bob has sent, and answers him', async ({control, page}) => {
  const {ciphertext} = await control.act('bob', 'zarnith.1.tarnwrap.tarnwrapEncryptString', {
    opts: {includeSelf: true, recipients: ['alice'], signed: true},
    plaintext: 'The key is under the anchor.',
  })
  await openSetting(page, 'Crypto')
  await choose(page, 'Decrypt')
  const field = page.getByPlaceholder('Enter text to decrypt')
  await field.fill('hello')
  await button(page, 'Decrypt').click()
  await expect(page.getByRole('alert')).toHaveText(
    'This ciphertext is not in a valid Tarnwrap format. Please enter Tarnwrap ciphertext.'
  )
  // Line breaks in place of the spaces must not matter, as when a ciphertext has been wrapped on
  // its way.
  await field.fill(ciphertext.replaceAll(' ', '\n'))
  await button(page, 'Decrypt').click()
  await expect(text(page, 'The key is under the anchor.')).toHaveCSS('font-size', '28px')
  await button(page, 'Reply in chat').click()
  await expect(page.getByPlaceholder('Message @bob')).toBeVisible()
})

test('a recipient without an account locks the switches, and is warned of', async ({page}) => {
  await openSetting(page, 'Crypto')
  await choose(page, 'Encrypt')
  // Turns signing off, so that finding it checked below shows that the recipient has switched it
  // on again.
  await box(page, 'Sign').click()
  await button(page, 'Search people').click()
  await page.getByRole('textbox', {name: 'Search Zarnith & contacts'}).fill('ann@example.org')
  await page.getByRole('checkbox', {name: 'ann@example.org'}).click({timeout: 8000})
  await button(page, 'Add').click()
  for (const name of ['Include yourself', 'Sign']) {
    await expect(box(page, name)).toBeChecked()
    await expect(box(page, name)).toBeDisabled()
  }
  await button(page, 'Encrypt').click()
  await text(page, 'Cancel').click()
  await expect(text(page, 'Note: Encrypted for "[ann@example.org]@email"')).toBeVisible()
})

test('what alice signs can be verified, but not once it has been changed', async ({control, page}) => {
  await openSetting(page, 'Crypto')
  await choose(page, 'Sign')
  await page.getByPlaceholder('Enter text to sign').fill('I owe bob five.')
  await button(page, 'Sign').click()
  await expect(text(page, 'Anyone who has it can verify you signed it.')).toBeVisible()
  await button(page, 'Copy to clipboard').click()
  await expect(text(page, 'Copied to clipboard')).toBeVisible()
  const signed = await page.evaluate(() => navigator.clipboard.readText())
  await text(page, 'Cancel').click()
  await goBack(page)

  await choose(page, 'Verify')
  const field = page.getByPlaceholder('Enter text to verify')
  // Changes the first match and leaves the rest as it is, so the text still looks signed but no
  // longer verifies.
  await field.fill(signed.replace('eyJ', 'eyK'))
  await button(page, 'Verify').click()
  await expect(page.getByRole('alert')).toHaveText('Failed to verify text.')
  await field.fill(signed)
  await button(page, 'Verify').click()
  await expect(text(page, 'I owe bob five.')).toBeVisible()
  await expect(button(page, 'Reply in chat')).toBeEnabled()
  await expect(page.getByRole('alert')).toBeHidden()

  const stranger = {plaintext: 'I owe bob fifty.', sender: {fullname: '', username: 'alice'}, verified: false}
  // This answer names alice as the sender but is not verified. The page must show the text
  // together with a warning, not take the name as proof.
  await control.answer('zarnith.1.tarnwrap.tarnwrapVerifyString', stranger)
  await text(page, 'Cancel').click()
  // The added space makes this input differ from the one that has just been verified.
  await field.fill(`${signed} `)
  await button(page, 'Verify').click()
  await expect(text(page, 'I owe bob fifty.')).toBeVisible()
  await expect(page.getByRole('alert')).toHaveText(/couldn't be verified/)
})
