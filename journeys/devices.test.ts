import type {Page} from '@playwright/test'
import {expect, test} from './fixture'
import {openSetting, toggle} from './more-tab'

const text = (page: Page, words: string) => page.getByText(words).filter({visible: true})
const tap = (page: Page, words: string) =>
  page.getByText(words, {exact: true}).filter({visible: true}).last().click()
const field = (page: Page, name: string) =>
  page.getByLabel(name, {exact: true}).or(page.getByPlaceholder(name)).filter({visible: true})

test('a newcomer signs up, after a taken name and a failure', async ({control, page}) => {
  await control.reset('first-start')
  await control.fail({code: 'scgeneric', desc: 'We are full.', method: 'zarnith.1.signup.signup', times: 1})
  await page.goto('/')
  await tap(page, 'Create an account')
  await field(page, 'Pick a username').fill('alice')
  await toggle(page, 'I accept the Zarnith Acceptable Use Policy').click()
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
  expect((await control.calls()).filter(({method}) => method === 'zarnith.1.signup.signup')).toHaveLength(2)
})

test('alice makes a paper key, and revokes her laptop once she knows the cost', async ({control, page}) => {
  await control.fail({code: 'scgeneric', method: 'zarnith.1.rekey.getRevokeWarning', times: 1})
  await openSetting(page, 'Devices')
  await tap(page, 'Add a device or paper key')
  await tap(page, 'Create a paper key')
  await toggle(page, 'Yes, I wrote this down.').click()
  await tap(page, 'Done')
  await tap(page, 'work laptop')
  await tap(page, 'Revoke this computer')
  await expect(text(page, "Couldn't load the side effects.")).toBeVisible()
  await expect(page.getByRole('button', {name: 'Yes, delete it'})).toBeDisabled()
  await tap(page, 'Retry')
  await expect(text(page, 'private/alice,oskar')).toBeVisible()
  await tap(page, 'Yes, delete it')
  await expect(text(page, 'Revoked less than a minute ago')).toBeVisible()
})
