/*
 * Checks, in a wide window without touch, what keyboard and mouse must manage by themselves:
 * closing a dialog by its Cancel button or by Escape, and scrolling a horizontal strip of tabs
 * with a vertical wheel.
 */
import {button, openTab, shown, tap} from './finders'
import {expect, test} from './fixture'

test.use({hasTouch: false, isMobile: false, viewport: {height: 800, width: 1280}})

test('a dialog is left by the keyboard alone', async ({page}) => {
  await openTab(page, 'Teams')
  await tap(page, 'Join a team')
  await page.getByPlaceholder('Token or team name').fill('tideclub')
  await page.keyboard.press('Shift+Tab')
  await expect(button(page, 'Cancel')).toBeFocused()
  await page.keyboard.press('Enter')
  await expect(page.getByPlaceholder('Token or team name')).toBeHidden()

  await tap(page, 'Join a team')
  await page.getByPlaceholder('Token or team name').press('Escape')
  await expect(page.getByPlaceholder('Token or team name')).toBeHidden()
  // With the dialog gone, another Escape must not leave the Teams tab.
  await page.keyboard.press('Escape')
  await expect(shown(page, 'Join a team')).toBeVisible()
})

test('a mouse with one wheel reaches the end of a strip', async ({page}) => {
  await openTab(page, 'Chat')
  await tap(page, 'New chat')
  const last = page.getByRole('tab', {name: 'A Hacker News user'})
  // Makes sure that there is something to scroll; if the last tab were in full view already, the
  // wheel would prove nothing.
  await expect(last).not.toBeInViewport({ratio: 1})
  await page.getByRole('tab', {name: 'A phone number'}).hover()
  await page.mouse.wheel(0, 500)
  await expect(last).toBeInViewport({ratio: 0.99})
})
