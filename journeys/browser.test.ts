/*
 * Checks how the client lives with the browser around it: what Back closes and in which order, and
 * how wide the client is in a large window. The order of the history entries is what counts, so
 * each test builds it from a known start.
 */
import {pressBackKey} from './back-key'
import {openConversation, say} from './conversations'
import {expect, test} from './fixture'

test('Back closes the top layer, and leaves only from a tab’s root', async ({control, page}) => {
  await say(control, 'bob', 'see example.org')
  // Puts a page outside the client into the history, for the last Back to arrive at.
  await page.goto('/nowhere.txt')
  const input = await openConversation(page, 'bob')
  await page.getByRole('link', {name: 'example.org'}).last().click({delay: 800})
  await expect(page.getByText('Copy Link')).toBeVisible()

  await pressBackKey(page)
  await expect(page.getByText('Copy Link')).toBeHidden()
  await expect(input).toBeVisible()
  await pressBackKey(page)
  await expect(input).toBeHidden()
  // `pressBackKey` waits for an event inside the client, which doesn't come when the document
  // itself is left.
  await page.goBack()
  await expect(page).toHaveURL(/nowhere/)
})

test('Back leaves a thread at once, however many pages its strip of GIFs has shown', async ({page}) => {
  const input = await openConversation(page, 'bob')
  const heart = page.frameLocator('iframe').getByRole('link', {name: 'heart'})
  await input.fill('/giphy heart')
  await heart.waitFor()
  // It leaves the input below it free.
  expect(await page.locator('iframe').boundingBox()).toMatchObject({height: 80})
  // A second search makes the frame load again. Such loads can add history entries, yet one Back
  // must suffice.
  await input.fill('/giphy unicorn')
  await page.frameLocator('iframe').getByText('No GIFs found.').waitFor()
  await pressBackKey(page)
  await expect(input).toBeHidden()
})

test.describe('in a desktop’s window', () => {
  test.use({hasTouch: false, isMobile: false, viewport: {height: 900, width: 1440}})

  test('the client stands in a column as wide as a phone, sheets included', async ({control, page}) => {
    await say(control, 'bob', 'see example.org')
    await page.goto('/')
    // The column is centred: (1440 - 430) / 2 = 505.
    expect(await page.getByRole('tablist').boundingBox()).toMatchObject({width: 430, x: 505})
    await openConversation(page, 'bob')
    await page.getByRole('link', {name: 'example.org'}).last().click({delay: 800})
    expect(await page.getByRole('dialog').boundingBox()).toMatchObject({width: 430, x: 505})
  })
})
