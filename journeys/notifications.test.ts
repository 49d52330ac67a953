/*
 * Checks how counts reach the tabs and the app's icon, how the request for notifications is
 * skipped or refused, and how a tapped notification leads to its chat. Most counts are pushed by
 * hand as a badge state, so a test fixes the numbers itself. A denied permission, a share or a
 * first notification is given when the app starts, since it decides what the app opens with. Later
 * changes go through the running page.
 */
import type {Page} from '@playwright/test'
import {untilStarted} from './connection'
import {conversationWith, goBack} from './conversations'
import {button, shown, tab} from './finders'
import {expect, test} from './fixture'
import {notify, start, startWith} from './phone'

const prompt = (page: Page) => shown(page, 'Notifications are very important.')
const launcherBadge = (page: Page) => page.evaluate(() => simulatedPhone?.launcherBadge)

/**
 * A state in which nothing waits. Tests spread it and override single counts, so the fields they
 * leave alone add nothing.
 */
const quiet = {
  bigTeamBadgeCount: 0,
  homeTodoItems: 0,
  inboxVers: 1,
  resetState: {active: false, endTime: 0},
  smallTeamBadgeCount: 0,
  unverifiedEmails: 0,
  unverifiedPhones: 0,
}

test("the tabs and the app's icon count what waits", async ({control, page}) => {
  await start(page)
  await untilStarted(control)
  await tab(page, 'Teams').click()
  await expect(shown(page, 'tideclub')).toBeVisible()
  // Whoever leaves the People tab has seen its news, and the service counts anew.
  await expect.poll(() => control.calls('zarnith.1.home.homeMarkViewed')).toHaveLength(1)
  const news = {bigTeamBadgeCount: 3, newGitRepoGlobalUniqueIDs: ['a'], smallTeamBadgeCount: 2}
  await control.push('zarnith.1.NotifyBadges.badgeState', {
    badgeState: {...quiet, ...news, unverifiedEmails: 1},
  })
  // Chat adds up the two team counts, 3 + 2 = 5. More adds the one new repository and the one
  // unverified address, 1 + 1 = 2. The icon repeats Chat's 5 and leaves out More's 2.
  await expect(tab(page, 'Chat')).toContainText('5')
  await expect(tab(page, 'More')).toContainText('2')
  expect(await launcherBadge(page)).toBe(5)

  await control.push('zarnith.1.NotifyBadges.badgeState', {badgeState: quiet})
  // No digit may be left, so a tab that showed a 0 would fail here as well.
  for (const name of ['Chat', 'More']) await expect(tab(page, name)).not.toContainText(/\d/)
  expect(await launcherBadge(page)).toBe(0)
})

test('a number of three digits stays in one line on a small phone', async ({control, page}) => {
  await page.setViewportSize({height: 640, width: 360})
  await start(page)
  await control.push('zarnith.1.NotifyBadges.badgeState', {badgeState: {...quiet, smallTeamBadgeCount: 119}})
  const count = tab(page, 'Chat').getByText('119')
  await expect(count).toBeVisible()
  // A number that wraps would be taller than its box, so a difference of 0 means that it fits in
  // one line.
  expect(await count.evaluate(text => text.scrollHeight - text.clientHeight)).toBe(0)
})

test('a repository that somebody else has made is new until its list is left', async ({control, page}) => {
  await start(page)
  await tab(page, 'More').click()
  const repo = {notifyTeam: false, repoName: 'buoys', teamName: {parts: ['lantern']}}
  await control.act('bob', 'zarnith.1.git.createTeamRepo', repo)
  const git = page.getByRole('button', {name: /^Git/})
  const row = page.getByRole('button', {name: 'lantern/buoys'})
  await expect(git).toContainText('1')
  await git.click()
  await expect(row).toContainText('NEW')
  // Leaving the list is what ends the newness. Afterwards the count on Git and the mark on the row
  // are both gone, though the row itself stays.
  await goBack(page)
  await expect(git).not.toContainText('1')
  await git.click()
  await expect(row).not.toContainText('NEW')
})

test('the prompt is skipped once and for all, and More keeps reminding', async ({control, page}) => {
  await startWith(page, {permissions: {notifications: 'denied'}})
  await expect(prompt(page)).toBeVisible()
  await shown(page, 'Skip').click()
  await expect(prompt(page)).toBeHidden()
  // Nothing waits in this state, so the 1 on More comes from the denied permission.
  await control.push('zarnith.1.NotifyBadges.badgeState', {badgeState: quiet})
  await expect(tab(page, 'More')).toContainText('1')

  // A skip that was kept just in the page's memory would be lost here, and the prompt would come
  // back.
  await page.reload()
  await tab(page, 'More').click()
  await button(page, 'Notifications').click()
  await expect(shown(page, /Enable notifications/)).toBeVisible()
  await expect(prompt(page)).toBeHidden()
})

test('the prompt leaves the share below it open', async ({page}) => {
  await startWith(page, {initialShare: {text: 'Look'}, permissions: {notifications: 'denied'}})
  await shown(page, 'Skip').click()
  await button(page, 'bob').click()
  await expect(page.getByPlaceholder('Message @bob')).toHaveValue('Look')
})

test('what the system refuses is still offered in the settings', async ({page}) => {
  await startWith(page, {permissions: {notifications: 'denied'}})
  await button(page, 'Allow notifications').click()
  await tab(page, 'More').click()
  await button(page, 'Notifications').click()
  const offer = shown(page, /Enable notifications/)
  await expect(offer).toBeVisible()

  // The permission changes in place before the tap, so the tap finds it granted and the offer can
  // go away.
  await page.evaluate(() => Object.assign(simulatedPhone?.permissions ?? {}, {notifications: 'granted'}))
  await offer.click()
  await expect(offer).toBeHidden()
})

test('a tapped message opens its conversation above the inbox, with the app closed or open', async ({
  control,
  page,
}) => {
  const from = async (person: string) => ({
    convID: await conversationWith(control, person),
    type: 'chat.newmessage',
  })
  // A closed app gets the notification with its start, so the conversation must be looked up
  // before that. The second one reaches the running app through `notify`.
  await startWith(page, {initialNotification: await from('bob')})
  await expect(page.getByPlaceholder('Message @bob')).toBeVisible()

  await notify(page, {...(await from('carol')), userInteraction: true})
  await expect(page.getByPlaceholder('Message @carol')).toBeVisible()
  // One step back must end at the tabs with Chat selected.
  await goBack(page)
  await expect(tab(page, 'Chat')).toHaveAttribute('aria-selected', 'true')
})
