/*
 * Drives the git settings and the git messages in chat through a browser. The tests start from an
 * existing repository, lantern/map-styles, and use control to delay or refuse calls, or to act as
 * a user behind the page's back. They check that what was typed or chosen survives such detours,
 * and that a push leads on to its commit, repository and files.
 */
import type {Page} from '@playwright/test'
import {goBack, idOfChannel, openFromInbox} from './conversations'
import {box, button, menuItem, onView, text} from './finders'
import {expect, test} from './fixture'
import {openSetting} from './more-tab'

/**
 * A string name matches any part of the accessible name, so a row is found even if it shows more
 * than the repository's name.
 */
const row = (page: Page, name: string) => page.getByRole('button', {name})

test('alice makes a repository for her team, after a taken name, and deletes it', async ({page}) => {
  await openSetting(page, 'Git')
  await text(page, 'New encrypted git repository...').click()
  await menuItem(page, 'New team repository').click()
  const name = page.getByLabel('Name your repository')
  await name.fill('map-styles')
  // A name alone is not enough; the button waits for a team.
  await expect(button(page, 'Create')).toBeDisabled()
  await text(page, 'Pick a team').click()
  // The detour to a new team is cancelled, and the name typed before must still be there.
  await menuItem(page, 'New team...').click()
  await button(page, 'Cancel').click()
  await expect(name).toHaveValue('map-styles')
  await text(page, 'Pick a team').click()
  await page.getByRole('menuitem', {exact: true, name: 'lantern'}).click()
  await button(page, 'Create').click()
  await expect(page.getByRole('alert')).toHaveText('A repository named map-styles exists already.')
  await name.fill('site')
  // Enter submits the corrected name, while the first attempt used the button.
  await name.press('Enter')

  await row(page, 'lantern/site').click()
  await expect(text(page, 'zarnith://team/lantern/site')).toBeVisible()
  await button(page, 'Delete repo').click()
  // The bare name, even apart from its capital, doesn't unlock the deletion; the full lantern/site
  // does.
  await page.getByLabel('Name of the repository').fill('Site')
  await expect(button(page, 'Delete')).toBeDisabled()
  await page.getByLabel('Name of the repository').fill('lantern/site')
  await button(page, 'Delete').click()
  // A row that has not loaded also counts as hidden, so the remaining repository is awaited first.
  await expect(row(page, 'lantern/map-styles')).toBeVisible()
  await expect(row(page, 'lantern/site')).toBeHidden()
})

test('the chosen channel outlasts switching the announcements off and on', async ({control, page}) => {
  // The picker opens before the teams are known.
  await control.hold('zarnith.1.teams.teamListUnverified')
  await openSetting(page, 'Git')
  await row(page, 'lantern/map-styles').click()
  await text(page, '#design').click()
  await control.allow('zarnith.1.teams.teamListUnverified')
  await page.getByRole('radio', {name: 'releases'}).click()
  await button(page, 'Submit').click()
  // The channel is part of this locator's name, so each later check of the box also proves that
  // #releases is still the chosen one.
  const announce = box(page, 'Announce pushes in #releases')
  await announce.click()
  await expect(announce).not.toBeChecked()
  await control.fail({
    code: 'scgeneric',
    desc: 'Not now.',
    method: 'zarnith.1.git.setTeamRepoSettings',
    times: 1,
  })
  await announce.click()
  await expect(page.getByRole('alert')).toHaveText('Not saved. Not now.')
  // With the answer held back, the box must show as checked before the call is done.
  await control.hold('zarnith.1.git.setTeamRepoSettings')
  await announce.click()
  await expect(announce).toBeChecked()
})

test('announcements whose channel is gone are turned on in another one', async ({control, page}) => {
  await openSetting(page, 'Git')
  await row(page, 'lantern/map-styles').click()
  const announce = box(page, 'Announce pushes in #design')
  await announce.click()
  await expect(announce).not.toBeChecked()
  // The channel goes while its announcements are off, so turning them on again is what runs into
  // its absence.
  await control.act('alice', 'chat.1.local.deleteConversationLocal', {
    channelName: 'design',
    confirmed: true,
    convID: await idOfChannel(control, 'design'),
  })
  await announce.click()
  await expect(page.getByRole('alert')).toHaveText('Not saved. Lantern has no channel #design.')
  await onView(page, '#design').click()
  await page.getByRole('radio', {name: 'releases'}).click()
  await button(page, 'Submit').click()
  await expect(box(page, 'Announce pushes in #releases')).toBeChecked()
  await expect(page.getByRole('alert')).toBeHidden()
})

test('a push in chat leads to its commits, its repository and its files', async ({page}) => {
  await openFromInbox(page, 'gauges')
  // Commits are shown by eight hexadecimal digits; the first such text is pressed.
  await page
    .getByText(/^[\da-f]{8}$/)
    .first()
    .click()
  await expect(page.getByText(/^\.znfs_autogit_commit_/).filter({visible: true})).toBeVisible()
  await goBack(page)
  await text(page, 'tide-logger/main').click()
  await expect(text(page, 'zarnith://team/tideclub/tide-logger')).toBeVisible()
  await button(page, 'View files').click()
  await expect(text(page, 'README')).toBeVisible()
})
