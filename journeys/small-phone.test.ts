/*
 * Checks that what a user has to read or touch stays within reach on a very small screen. The
 * tests bring the app to a crowded place through the shared helpers and then measure it: how much
 * of an element lies in the viewport, how high its box is, or how far a text runs past its own
 * box. The last two tests send a finger beside a link instead, through tapBelow, and look at the
 * heading of the page that opens.
 */
import type {Page} from '@playwright/test'
import {inThread, openConversation, say} from './conversations'
import {choose, openHome} from './files'
import {button, onView, openTab, shown} from './finders'
import {expect, test} from './fixture'
import {openPanel} from './info-panel'
import {openSetting} from './more-tab'
import {openOwnProfile} from './own-profile'

// Holds for the whole file, though two tests set a size of their own later. No keyboard is opened
// here: the low height stands for the room that one would leave.
test.use({viewport: {height: 360, width: 360}})

test('a sheet that is higher than the screen can still be closed', async ({control, page}) => {
  await say(control, 'bob', 'Come along with @nightwalkers')
  await openConversation(page, 'bob')
  await inThread(page, '@nightwalkers').click()
  await page.getByRole('button', {name: 'Lookup'}).click()
  // The mention is tapped again only when this question has gone, so that the second tap doesn't
  // meet the first sheet.
  await expect(page.getByText('User or team?')).toBeHidden()
  await inThread(page, '@nightwalkers').click()
  await expect(onView(page, 'View team')).toBeVisible()
  // A ratio of 1 asks for the whole item. toBeVisible would also pass for one that has been pushed
  // off the screen.
  await expect(page.getByRole('menuitem', {name: 'Close'})).toBeInViewport({ratio: 1})
})

test('four tabs fit beside each other', async ({page}) => {
  await openPanel(page, 'dave')
  await expect(page.getByRole('tab', {name: 'Settings'})).toBeInViewport({ratio: 0.99})
  // scrollWidth exceeds clientWidth as soon as a text is cut off, so 0 means that the whole label
  // fits.
  expect(await onView(page, 'Attachments').evaluate(label => label.scrollWidth - label.clientWidth)).toBe(0)
})

test('a long title leaves "Cancel" its line', async ({page}) => {
  await page.setViewportSize({height: 640, width: 320})
  await openOwnProfile(page)
  await button(page, 'Add more identities').click()
  // A second line would make the button higher than this. A missing box gives undefined, which
  // fails as well.
  expect((await button(page, 'Cancel').boundingBox())?.height).toBeLessThan(30)
})

test('a text to encrypt has room above a keyboard, and its button stays', async ({page}) => {
  await openSetting(page, 'Crypto')
  await page.getByRole('button', {name: /^Encrypt ./}).click()
  const field = page.getByPlaceholder('Enter text to encrypt')
  expect((await field.boundingBox())?.height).toBeGreaterThan(100)
  await expect(button(page, 'Encrypt')).toBeInViewport({ratio: 1})
})

test('a second person can be added by their number above a keyboard', async ({page}) => {
  await openTab(page, 'Chat')
  await button(page, 'New chat').click()
  await page.getByRole('checkbox').first().click()
  await page.getByRole('tab', {name: 'A phone number'}).click()
  // The wheel turns whatever lies under the pointer, so the pointer has to be over the list first.
  await shown(page, /^Start a chat with any phone contact/).hover()
  await page.mouse.wheel(0, 500)
  await expect(button(page, 'Add')).toBeInViewport({ratio: 1})
})

test('what is written leaves room for "Send" below a banner, and above a keyboard', async ({page}) => {
  await page.emulateMedia({reducedMotion: 'reduce'})
  const input = await openConversation(page, 'nils')
  await input.fill('One\ntwo\nthree')
  const send = button(page, 'Send')
  await button(page, 'Make the input larger').click()
  // The input is already large when the screen shrinks from 640 to 320, so "Send" has to follow
  // the change. The height stays at 320 for the check after the loop.
  for (const height of [640, 320]) {
    await page.setViewportSize({height, width: 360})
    await expect(send).toBeInViewport({ratio: 1})
  }
  await button(page, 'Make the input smaller').click()
  await expect(send).toBeInViewport({ratio: 1})
})

test('a confirmation shows the whole name of what it deletes', async ({page}) => {
  await openHome(page)
  await choose(page, 'by-the-reeds', 'Delete')
  // The closing quote is left out because a name given as a string matches a part of the heading.
  const question = page.getByRole('heading', {name: 'Are you sure you want to delete "by-the-reeds'})
  // It needs more than two lines, and letters may reach a little beyond theirs.
  expect(await question.evaluate(text => text.clientHeight)).toBeGreaterThan(2 * 32)
  expect(await question.evaluate(text => text.scrollHeight - text.clientHeight)).toBeLessThan(8)
})

test('a menu tells in full why something cannot be done', async ({page}) => {
  await openSetting(page, 'Your account')
  await button(page, 'Options for alice@lantern.example').click()
  const reason = shown(page, /^You need to delete your other emails/)
  await expect(reason).toBeInViewport({ratio: 1})
  expect(await reason.evaluate(text => text.scrollWidth - text.clientWidth)).toBe(0)
})

/** A finger lands this far below the middle of a link. */
const tapBelow = async (page: Page, words: string, distance: number) => {
  const link = shown(page, words)
  // Scrolling comes first, since the box and the tap both count from the corner of the viewport.
  // For a link at y 100 that is 20 high, a distance of 18 taps at 100 + 10 + 18 = 128, which is 8
  // below its lower edge.
  await link.scrollIntoViewIfNeeded()
  const {height = 0, width = 0, x = 0, y = 0} = (await link.boundingBox()) ?? {}
  await page.touchscreen.tap(x + width / 2, y + height / 2 + distance)
}

test('a link takes a finger that lands beside its line', async ({page}) => {
  await openSetting(page, 'About')
  await tapBelow(page, 'Terms and Conditions', 18)
  await expect(page.getByRole('heading', {name: 'Terms'})).toBeVisible()
})

test('of two links, one below the other, the upper one takes a finger, too', async ({control, page}) => {
  await control.reset('signed-out')
  await page.goto('/')
  // This distance leads towards the link below, yet the upper one has to win.
  await tapBelow(page, 'Forgot password?', 17)
  await expect(page.getByRole('heading', {name: 'Recover password'})).toBeVisible()
})
