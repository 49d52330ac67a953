/*
 * Playwright journeys through the wallet settings: showing, copying and hiding a secret key,
 * removing an account, and a wallet that fails to load. Each account is found as a group on the
 * page, and the `control` fixture fails, holds or answers the service calls behind it. Most of the
 * steps check what the page must not claim or keep after a failure, a copy or a change of page.
 * The clipboard is real, so its content is read back to see what was copied.
 */
import type {Page} from '@playwright/test'
import {rowOf} from './conversations'
import {button, tab} from './finders'
import {expect, test} from './fixture'
import {openSetting} from './more-tab'

// Reading the clipboard back from the page needs this permission, and the tests can't answer a
// prompt for it.
test.use({permissions: ['clipboard-read', 'clipboard-write']})

/**
 * Matches on any text inside the group, not just the name, so an error message can be passed to
 * find the account that shows it.
 */
const account = (page: Page, name: string) => page.getByRole('group').filter({hasText: name})
/**
 * An S and 55 more characters, 56 in all. The anchors keep a longer text that merely contains a
 * key from matching.
 */
const secretKey = /^S[A-Z2-7]{55}$/
const getKey = 'stellar.1.local.getWalletAccountSecretKeyLocal'

test('alice reveals a secret key, which hides again once it is copied', async ({control, page}) => {
  await openSetting(page, 'Wallet')
  // With a list, the number and the order of the groups have to fit as well.
  await expect(page.getByRole('group')).toHaveText([/^main \(default\)/, /^spare/, /^travel.*mobile-only/])
  await expect(button(page, "Can't remove default")).toBeDisabled()
  await control.fail({code: 'scgeneric', desc: 'Locked.', method: getKey, times: 1})
  await account(page, 'main').getByText('Reveal').click()
  await expect(account(page, 'Error: Locked.')).toHaveText([/^main/])
  await account(page, 'main').getByText('Reveal').click()
  await expect(page.getByText(secretKey)).toBeVisible()
  await expect(account(page, 'travel').getByRole('button', {name: 'Remove account'})).toBeDisabled()

  await openSetting(page, 'Wallet')
  await account(page, 'spare').getByText('Reveal').click()
  // The locator must resolve to one element, so this would throw if the key of "main", revealed
  // earlier, were still on the page.
  const shown = await page.getByText(secretKey).textContent()
  await account(page, 'spare').getByRole('button', {name: 'Copy'}).click()
  await expect(page.getByText('Copied to clipboard')).toBeVisible()
  await expect(page.getByText(secretKey)).toBeHidden()
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(shown)
})

test('a key hides when its page is left, and one that comes afterwards is not copied any more', async ({
  control,
  page,
}) => {
  const copied = () => page.evaluate(() => navigator.clipboard.readText())
  await openSetting(page, 'Wallet')
  await control.hold(getKey)
  await account(page, 'spare').getByRole('button', {name: 'Copy'}).click()
  await tab(page, 'Chat').click()
  await expect(rowOf(page, 'bob')).toBeVisible()
  // A marker: if the held key were copied on its late arrival, it would overwrite this text.
  await page.evaluate(() => navigator.clipboard.writeText('an address'))
  await control.allow(getKey)
  await tab(page, 'More').click()
  // Revealing the key again sends the test through another key request before the clipboard is
  // read, which gives the late one time to do harm.
  await account(page, 'spare').getByText('Reveal').click()
  await expect(page.getByText(secretKey)).toBeVisible()
  expect(await copied()).toBe('an address')

  await tab(page, 'Chat').click()
  await expect(rowOf(page, 'bob')).toBeVisible()
  await tab(page, 'More').click()
  await account(page, 'spare').getByText('Reveal').click()
  await account(page, 'spare').getByRole('button', {name: 'Copy'}).click()
  await expect.poll(copied).toMatch(secretKey)
})

test('an account goes only with its key at hand, and when the service agrees', async ({control, page}) => {
  // Two failures in a row, one for each step: the key can't be loaded at first, and later the
  // service refuses the removal. Each is spent after one call, so the retries get through.
  await control.fail({code: 'scapinetworkerror', method: getKey, times: 1})
  await control.fail({
    code: 'scgeneric',
    desc: 'Not now.',
    method: 'stellar.1.local.deleteWalletAccountLocal',
    times: 1,
  })
  await openSetting(page, 'Wallet')
  await account(page, 'spare').getByRole('button', {name: 'Remove account'}).click()
  await button(page, 'Yes, remove').click()
  await expect(page.getByText("Couldn't load the secret key. You are offline.")).toBeVisible()
  await expect(button(page, 'Finish')).toBeDisabled()
  await button(page, 'Retry').click()
  await button(page, 'Finish').click()
  await expect(page.getByRole('alert')).toHaveText('Not now.')
  await button(page, 'Finish').click()
  await expect(page.getByRole('group')).toHaveText([/^main/, /^travel/])
})

test('a key that could not be copied is not called copied, before its account goes', async ({page}) => {
  // An init script runs in documents loaded after it is added, so it has to be in place before the
  // wallet is opened.
  await page.addInitScript(() => {
    navigator.clipboard.writeText = () => Promise.reject(new Error('Not allowed'))
  })
  await openSetting(page, 'Wallet')
  await account(page, 'spare').getByRole('button', {name: 'Remove account'}).click()
  await button(page, 'Yes, remove').click()
  await button(page, 'Copy secret key').click()
  await expect(page.getByText("The text couldn't be copied.")).toBeVisible()
  await expect(page.getByText('Copied to clipboard')).toBeHidden()
})

test('a wallet that cannot be loaded is not called empty', async ({control, page}) => {
  const neverSetUp = page.getByText('It looks like you never setup your Stellar wallet')
  await control.fail({
    code: 'scapinetworkerror',
    method: 'stellar.1.local.hasAcceptedDisclaimerLocal',
    times: 1,
  })
  await openSetting(page, 'Wallet')
  await expect(page.getByText("Couldn't load your accounts. You are offline.")).toBeVisible()
  await expect(neverSetUp).toBeHidden()
  // The same text that had to stay hidden after the failure is now right, because the service has
  // really answered no.
  await control.answer('stellar.1.local.hasAcceptedDisclaimerLocal', false)
  await button(page, 'Retry').click()
  await expect(neverSetUp).toBeVisible()
  await expect(page.getByRole('group')).toHaveCount(0)
})
