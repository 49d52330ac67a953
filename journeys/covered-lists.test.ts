/*
 * Checks that a list covered by another page in the middle of a scroll still shows its rows when
 * that page is left. Both tests bring a row far down into view and hand it to a shared helper,
 * which opens it, feeds the list scroll events until it is covered, and presses the back key. The
 * page's clock is installed beforehand, since the helper winds it on.
 */
import type {Locator, Page} from '@playwright/test'
import {pressBackKey} from './back-key'
import {button, onView} from './finders'
import {expect, test} from './fixture'
import {openPanel} from './info-panel'
import {openTeam} from './teams'

const scrollTo = async (page: Page, row: Locator, step: number) => {
  // The wheel turns what lies under the pointer, so the pointer must be over the list first.
  await page.mouse.move(200, 600)
  await expect(async () => {
    await page.mouse.wheel(0, step)
    await expect(row).toBeInViewport({timeout: 500})
  }).toPass()
}

test.beforeEach(({page}) => page.clock.install())

/** Opens a row, keeps its list moving until it is covered, and comes back. */
const visitWhileScrolling = async (page: Page, row: Locator) => {
  await row.evaluate(async (element: HTMLElement) => {
    let list = element
    while (list.parentElement && getComputedStyle(list).overflowY !== 'auto') list = list.parentElement
    element.click()
    while (list.checkVisibility({visibilityProperty: true})) {
      list.dispatchEvent(new Event('scroll'))
      await new Promise(requestAnimationFrame)
    }
  })
  // The last scroll event follows a tenth of a second later.
  await page.clock.runFor(300)
  await pressBackKey(page)
}

test('a list in sections that is covered while it scrolls comes back with its rows', async ({page}) => {
  await openPanel(page, 'farid, jun', 'Attachments')
  await scrollTo(page, button(page, 'Load more'), 2000)
  await button(page, 'Load more').click()
  const row = button(page, 'Day 1')
  await scrollTo(page, row, 2000)
  await visitWhileScrolling(page, row)
  await expect(page.getByRole('tab', {name: 'Attachments'})).toBeVisible()
  await expect(row).toBeInViewport()
})

test('a list of recycled rows that is covered while it scrolls comes back with them', async ({
  control,
  page,
}) => {
  await control.reset('large')
  await openTeam(page, 'allaboard')
  await expect(onView(page, 'passenger0000')).toBeVisible()
  const row = onView(page, /^passenger01\d5$/).first()
  await page.mouse.move(200, 600)
  await page.mouse.wheel(0, 8000)
  // The pattern fits ten names, passenger0105 to passenger0195, and a locator is looked up anew at
  // each use. The name read here ties the remaining steps to one row.
  const name = await row.innerText()
  await onView(page, name).scrollIntoViewIfNeeded()
  await visitWhileScrolling(page, onView(page, name))
  await expect(onView(page, name)).toBeInViewport()
})
