import type {Page} from '@playwright/test'
import {readPicture} from '../service/seed/files'
import {goBack, rowOf, send} from './conversations'
import {choose, upload} from './files'
import {box, button, enter, field, shown, tab, tap, text} from './finders'
import {expect, test} from './fixture'
import {hold, recorded, watchMicrophone} from './microphone'
import {openedBy} from './own-profile'

test.use({permissions: ['microphone'], viewport: {height: 720, width: 360}})

const picture = (name: string) => ({
  buffer: Buffer.from(readPicture(name).content),
  mimeType: 'image/png',
  name,
})

/** Hidden tabs count too. */
const expectNothingOf = async (page: Page, words: RegExp) => {
  for (const name of ['Chat', 'Files', 'Teams', 'More', 'People']) await tab(page, name).click()
  await expect(page.getByText(words)).toHaveCount(0)
}

const signUp = async (page: Page) => {
  await tab(page, 'More').click()
  await button(page, 'Sign out').click()
  await tap(page, 'Just sign out')
  await tap(page, 'Create an account')
  await field(page, 'Pick a username').fill('robin')
  await box(page, 'I accept the Zarnith Acceptable Use Policy').click()
  await tap(page, 'Continue')
  await enter(page, 'Phone 1', 'first phone')
  await expect(tab(page, 'People')).toBeVisible()
}

const writeToBob = async (page: Page) => {
  await tab(page, 'Chat').click()
  await button(page, 'Start a new chat').click()
  await field(page, 'Search Zarnith').fill('bob')
  await page.getByRole('checkbox', {name: 'bob'}).first().click()
  await button(page, 'Start').click()
  await page.getByPlaceholder('Message @bob').fill('I have found you')
  await send(page)
  await expect(shown(page, 'I have found you')).toBeVisible()
}

const sendPicture = async (page: Page) => {
  await button(page, 'Add a photo or video').click()
  const chooser = page.waitForEvent('filechooser')
  await tap(page, 'Photo from library')
  await (await chooser).setFiles(picture('harbour.png'))
  await page.getByPlaceholder('Add a caption...').fill('From my window')
  await button(page, 'Send').click()
  await expect(button(page, 'Image from mobile')).toBeVisible()
  await expect(shown(page, 'From my window')).toBeVisible()
  await expect(shown(page, 'Uploading')).toBeHidden()
}

const sendVoice = async (page: Page) => {
  await hold(page, recorded)
  await expect(button(page, 'Play')).toBeVisible()
  await goBack(page)
}

const makeTeam = async (page: Page) => {
  await tab(page, 'Teams').click()
  await tap(page, 'Create a team')
  await tap(page, 'A community')
  await field(page, 'Team name').fill('rowers')
  await button(page, 'Continue').click()
  await expect(shown(page, 'Upload avatar')).toBeVisible()
  await tap(page, 'Skip')
  await tap(page, 'Yes, make it a big team')
  await button(page, 'Continue with 3 channels').click()
  await button(page, 'Continue without subteams').click()
  await tap(page, 'From Zarnith')
  for (const name of ['bob', 'carol']) {
    await field(page, 'Search Zarnith').fill(name)
    await page.getByRole('checkbox', {name}).first().click()
  }
  await tap(page, 'Done')
  await button(page, 'Invite 2 people & finish').click()
  await expect(shown(page, 'Already in team (3)')).toBeVisible()
  await page.getByRole('tab', {name: 'Channels'}).click()
  await expect(shown(page, '#hellos')).toBeVisible()
  await goBack(page)
}

const shareFile = async (page: Page) => {
  await tab(page, 'Files').click()
  await tap(page, 'team')
  await expect(shown(page, 'Recent folders')).toBeHidden()
  await rowOf(page, 'rowers').click()
  await upload(page, picture('ferry-map.png'))
  await expect(text(page, 'by robin')).toBeVisible()
  await choose(page, 'ferry-map', 'Share...', 'Attach in another conversation')
  await shown(page, /hellos/).click()
  await page.getByPlaceholder('Add a caption...').fill('Our course')
  await send(page)
  await expect(page.getByPlaceholder(/^(Message|Write)/)).toBeVisible()
  await expect(shown(page, 'Our course')).toBeVisible()
  await goBack(page)
}

const proveAccount = async (page: Page) => {
  await tab(page, 'People').click()
  await button(page, 'Switch account').click()
  await button(page, 'View/Edit profile').click()
  await tap(page, 'Prove your GitHub')
  await field(page, 'Your GitHub username').fill('robinrows')
  await button(page, 'Continue').click()
  await openedBy(page, 'Create gist now')
  await button(page, 'OK posted! Check for it!').click()
  await button(page, 'Reload profile').click()
  await expect(button(page, 'robinrows on github: verified')).toBeVisible()
  await goBack(page)
}

const makePaperKey = async (page: Page) => {
  await tab(page, 'More').click()
  await button(page, 'Devices').click()
  await tap(page, 'Add a device or paper key')
  await tap(page, 'Create a paper key')
  const paperKey = await shown(page, /^[a-z]+( [a-z]+){12}$/).innerText()
  await box(page, 'Yes, I wrote this down.').click()
  await tap(page, 'Done')
  await expect(shown(page, firstWords(paperKey))).toBeVisible()
  await goBack(page)
  return paperKey
}

/** A paper key goes by these in a list of devices. */
const firstWords = (paperKey: string) => paperKey.split(' ', 2).join(' ')

const choosePassword = async (page: Page, password: string, label: string) => {
  await field(page, 'New password').fill(password)
  await field(page, 'Confirm password').fill(password)
  await button(page, label).click()
}

const signOut = async (page: Page) => {
  await button(page, 'Sign out').click()
  await choosePassword(page, 'soon forgotten', 'Sign out')
  await expect(shown(page, 'Forgot password?')).toBeVisible()
}

const comeBack = async (page: Page, paperKey: string) => {
  await tap(page, 'Forgot password?')
  await tap(page, firstWords(paperKey))
  await enter(page, 'Type your paper key', paperKey)
  await choosePassword(page, 'one to remember', 'Save')
  await tab(page, 'Chat').click()
  await expect(rowOf(page, 'bob')).toBeVisible()
}

const switchTo = async (page: Page, username: string) => {
  await tab(page, 'People').click()
  await button(page, 'Switch account').click()
  await expect(text(page, 'Log in as another user')).toBeVisible()
  await rowOf(page, username).click()
  await expect(text(page, 'Log in as another user')).toBeHidden()
}

const switchToAlice = async (page: Page) => {
  await switchTo(page, 'alice')
  await enter(page, 'Password', 'zarnith-dev')
  await tab(page, 'Teams').click()
  await expect(shown(page, 'lantern')).toBeVisible()
  await expectNothingOf(page, /rowers|robinrows|I have found you|Our course/)
}

const switchBack = async (page: Page) => {
  await switchTo(page, 'robin')
  await expectNothingOf(page, /lantern|alice/)
  await tab(page, 'Chat').click()
  await rowOf(page, 'bob').click()
  await expect(shown(page, 'I have found you')).toBeVisible()
}

test('a newcomer’s first day', async ({page}) => {
  test.slow()
  const errors: Error[] = []
  page.on('pageerror', error => errors.push(error))
  await watchMicrophone(page)
  await page.goto('/')
  await signUp(page)
  await writeToBob(page)
  await sendPicture(page)
  await sendVoice(page)
  await makeTeam(page)
  await shareFile(page)
  await proveAccount(page)
  const paperKey = await makePaperKey(page)
  await signOut(page)
  await comeBack(page, paperKey)
  await switchToAlice(page)
  await switchBack(page)
  expect(errors).toEqual([])
})
