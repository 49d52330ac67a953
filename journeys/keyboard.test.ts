/*
 * Checks where the keyboard's focus lands after something opens or closes, and which of several
 * quick taps count. The focus tests keep a locator for the button that opens a page, menu or
 * search, press Enter on it, close what came up and expect that same locator to have the focus
 * again. Where haste matters, taps go to coordinates measured beforehand, because a locator's own
 * click waits for its target to be ready and would hide what a hurried finger meets.
 */
import type {Page} from '@playwright/test'
import {hold, openConversation, rowOf, say} from './conversations'
import {openHome} from './files'
import {box, button, buttons, field, menuItem, onView, openTab, shown, tab} from './finders'
import {expect, test} from './fixture'
import {openLink, start} from './phone'
import {openTeam, openTeams} from './teams'

/**
 * The locator is resolved anew at each retry, so a check on it can wait for the focus to move.
 */
const focused = (page: Page) => page.locator(':focus')

test('the keyboard passes over hidden tabs, and stays in a menu until it closes', async ({page}) => {
  await openTab(page, 'Chat')
  await expect(button(page, 'New chat')).toBeVisible()
  await tab(page, 'Files').click()
  // Chat was opened first, so its buttons lie hidden behind Files. Two Tabs from More must reach
  // the row `private`; a stop at a hidden button would use one of them up.
  await tab(page, 'More').focus()
  await page.keyboard.press('Tab')
  await page.keyboard.press('Tab')
  await expect(focused(page)).toHaveText('private')

  const opener = buttons(page, 'More actions').first()
  await opener.press('Enter')
  const menu = page.getByRole('dialog')
  const close = menuItem(page, 'Cancel')
  await expect(menu).toBeFocused()
  // Backwards from the menu itself the focus wraps round to Cancel, and forwards from Cancel it
  // wraps again, to something else within the dialog.
  await page.keyboard.press('Shift+Tab')
  await expect(close).toBeFocused()
  await page.keyboard.press('Tab')
  await expect(menu.locator(':focus')).toBeVisible()
  await expect(close).not.toBeFocused()
  await page.keyboard.press('Escape')
  await expect(opener).toBeFocused()
})

test('a page that closes gives the keyboard back to what has opened it', async ({page}) => {
  await openTab(page, 'Chat')
  const row = page.getByRole('button', {name: /^carol\b/}).first()
  await row.press('Enter')
  const info = button(page, 'Conversation info')
  await info.press('Enter')
  // Two pages are open by now, each with its own opener: Done must return to `info`, and Back to
  // `row`.
  await button(page, 'Done').press('Enter')
  await expect(info).toBeFocused()
  await button(page, 'Back').press('Enter')
  await expect(row).toBeFocused()
})

test('a page that a menu has opened gives the keyboard back to the menu’s button', async ({page}) => {
  await openTeam(page, 'lantern')
  const opener = button(page, 'Team menu')
  await opener.press('Enter')
  await menuItem(page, 'Leave team').press('Enter')
  // The entry that was pressed is gone with its menu, so the focus has to fall back to the button
  // that opened the menu.
  await button(page, 'Cancel').press('Enter')
  await expect(opener).toBeFocused()
})

test('a page that a link has opened in another tab gives the keyboard back to that tab', async ({
  control,
  page,
}) => {
  await say(control, 'bob', 'Ask zarnith://profile/show/carol')
  await openTab(page, 'People')
  const search = button(page, 'Search')
  // Opening and cancelling the search leaves the focus of People on this button, which is what the
  // profile must later return to.
  await search.press('Enter')
  await button(page, 'Cancel').press('Enter')
  await expect(search).toBeFocused()
  await tab(page, 'Chat').press('Enter')
  await rowOf(page, 'bob').click()
  await page.getByRole('link', {name: 'zarnith://profile/show/carol'}).press('Enter')
  await expect(shown(page, /^Followers/)).toBeVisible()
  // The profile lies on People, so Back must end at that tab's button and not at the link in Chat
  // that was pressed.
  await button(page, 'Back').press('Enter')
  await expect(search).toBeFocused()
})

test('the keyboard goes on in the dialog below a search that a link has opened', async ({page}) => {
  await start(page)
  await openLink(page, 'zarnith://team-page/tideclub/add_or_invite')
  // Escape takes away only the search. The dialog below stays, and the next Tab has to find its
  // Cancel.
  await field(page, 'Search Zarnith').press('Escape')
  await page.keyboard.press('Tab')
  await expect(button(page, 'Cancel')).toBeFocused()
})

test('whatever closes in a conversation gives the keyboard back to its button', async ({page}) => {
  const input = await openConversation(page, 'bob')
  await input.fill('Hello')
  await button(page, 'Send').press('Enter')
  await expect(input).toBeFocused()
  const picker = button(page, 'Add an emoji')
  await picker.press('Enter')
  await field(page, 'Search').press('Escape')
  await expect(picker).toBeFocused()
  const search = button(page, 'Search this conversation')
  await search.press('Enter')
  await expect(field(page, 'Search...')).toBeFocused()
  await page.getByRole('link', {exact: true, name: 'Cancel'}).press('Enter')
  await expect(search).toBeFocused()
})

test('the filter of a folder gives the keyboard back to its button', async ({page}) => {
  await openHome(page)
  const filter = button(page, 'Filter')
  await filter.press('Enter')
  await field(page, 'Filter').press('Escape')
  await expect(filter).toBeFocused()
})

test('a member who is ticked stays on view above the bar that this brings', async ({page}) => {
  await openTeam(page, 'lantern')
  const last = box(page, 'Select grace')
  await last.press('Space')
  await expect(onView(page, '1 member selected.')).toBeVisible()
  // A ratio of 1 asks for the whole box; one that the new bar pushed partly out of the viewport
  // would fail.
  await expect(last).toBeInViewport({ratio: 1})
})

test('a message’s menu opens by the keyboard and by a right click', async ({page}) => {
  await openConversation(page, 'bob')
  const message = shown(page, 'You are the best. Coffee at four?')
  const reply = menuItem(page, 'Reply')
  await message.click({button: 'right'})
  await reply.press('Escape')
  await expect(reply).toBeHidden()
  await expect(focused(page)).toHaveText('You are the best. Coffee at four?')
  // These keys go to whatever has the focus, so each Escape must have given it back to the message
  // before the next key can work.
  for (const key of ['Shift+F10', 'ContextMenu']) {
    await page.keyboard.press(key)
    await reply.press('Escape')
    await expect(reply).toBeHidden()
  }
})

test('Enter opens a link whose menu a long press has shown', async ({control, page}) => {
  await say(control, 'bob', 'See http://localhost/nothing')
  await openConversation(page, 'bob')
  const link = page.getByRole('link', {name: 'http://localhost/nothing'})
  await hold(link)
  await page.getByRole('dialog').press('Escape')
  await expect(link).toBeFocused()
  // The wait begins before the key is pressed, or a popup that opens at once would be missed.
  const opened = page.waitForEvent('popup')
  await link.press('Enter')
  await opened
})

test('a double tap doesn’t go on in the page that it opens, and two taps do', async ({page}) => {
  await openTeams(page)
  await shown(page, 'Create a team').click()
  await shown(page, 'Friends, family, or squad').click()
  await field(page, 'Team name').fill('climbers')
  await button(page, 'Continue').click()
  await expect(shown(page, 'Upload avatar')).toBeVisible()
  // Both clicks fall on one spot, and the next page has a Skip too. Only the first may count, so
  // the question about members must still stand.
  await shown(page, 'Skip').dblclick()
  await expect(shown(page, 'Where will your first team members come from?')).toBeVisible()
  await expect(onView(page, 'Skip')).toHaveCount(1)
  await button(page, 'Back').click()
  await shown(page, 'Skip').click()
  await shown(page, 'Skip').click()
  await expect(page.getByRole('heading', {name: 'climbers'})).toBeVisible()
})

test('whoever taps Back quickly goes back as often', async ({page}) => {
  await openHome(page, 'Documents', 'Taxes')
  await expect(shown(page, 'This folder is empty.')).toBeVisible()
  // Measured once and used for each page, so no tap has to look for its button. Three taps from
  // Taxes lead to Documents, alice and private.
  const arrow = await button(page, 'Back').boundingBox()
  for (const name of ['Documents', 'alice', 'private']) {
    await page.touchscreen.tap((arrow?.x ?? 0) + 16, (arrow?.y ?? 0) + 20)
    await expect(page.getByRole('heading', {name})).toBeVisible()
  }
})

test('two quick taps leave a dialog and the page below it', async ({page}) => {
  await openConversation(page, 'carol')
  // Measured before the panel opens, as the second tap is meant for the arrow of the page below.
  const arrow = await button(page, 'Back').boundingBox()
  await button(page, 'Conversation info').click()
  const done = button(page, 'Done')
  await expect(done).toBeVisible()
  await done.tap()
  await page.touchscreen.tap((arrow?.x ?? 0) + 16, (arrow?.y ?? 0) + 20)
  await expect(button(page, 'New chat')).toBeVisible()
})

test('whoever scrolls has looked, and may tap the same place again', async ({page}) => {
  await openTab(page, 'Chat')
  const place = {x: 390, y: 778}
  await expect(shown(page, 'support')).toBeInViewport()
  // No time is too short.
  await page.clock.setFixedTime(Date.now())
  // `Date.now()` stands still from here while timers run on, so to the page no time passes between
  // the taps. The second must therefore do nothing, and only the scroll can make the third one
  // count.
  await page.touchscreen.tap(place.x, place.y)
  const larger = button(page, 'Make the input larger')
  await expect(larger).toBeVisible()
  await page.touchscreen.tap(place.x, place.y)
  await expect(larger).toBeVisible()

  // Playwright's touchscreen can only tap, so the drag is sent through the DevTools protocol: one
  // finger moves from y 300 by way of 340 to 400 and lifts.
  const finger = await page.context().newCDPSession(page)
  await finger.send('Input.dispatchTouchEvent', {touchPoints: [{x: 200, y: 300}], type: 'touchStart'})
  for (const y of [340, 400])
    await finger.send('Input.dispatchTouchEvent', {touchPoints: [{x: 200, y}], type: 'touchMove'})
  await finger.send('Input.dispatchTouchEvent', {touchPoints: [], type: 'touchEnd'})
  await page.touchscreen.tap(place.x, place.y)
  await expect(larger).toBeHidden()
})
