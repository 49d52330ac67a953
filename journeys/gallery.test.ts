/*
 * Draws the app's gallery of components in a browser and checks it for errors, missing icons,
 * changes of theme and the handling of links. The gallery is built once, before the tests, and
 * each page is then given that script in place of the service's own. Problems and running requests
 * are gathered by listeners that must be set before the page is opened. The tests share nothing
 * but the built script.
 */
import type {Page, Request} from '@playwright/test'
import {buildGallery} from '../scripts/export-client'
import {expect, test} from './fixture'

// All in one worker, so that one build serves them.
test.describe.configure({mode: 'default'})

/**
 * The path of the built file, set once and then read for each page.
 */
let script: string
test.beforeAll(async () => {
  // Allows the build ten minutes, well beyond what a test usually gets.
  test.setTimeout(600_000)
  script = await buildGallery()
})
test.beforeEach(async ({page}) => {
  // The service hands out the production build, which has the same pictures but no gallery.
  await page.route('**/_expo/static/js/**', route =>
    route.fulfill({body: '', contentType: 'text/javascript'})
  )
  // Of two routes that match, Playwright asks the one added last. In the other order, the empty
  // answer would win and the page would stay blank.
  await page.route('**/_expo/static/js/**/start-1-*', route =>
    route.fulfill({contentType: 'text/javascript', path: script})
  )
})

// The last one is Playwright's own script in a page that may run none.
const onPurpose = /A row without a text|ERR_CONNECTION_REFUSED|Blocked script execution/

/** What goes wrong on the page, missing files included. */
const problemsOf = (page: Page) => {
  // The list is handed back at once and goes on filling, so it is read at the end of a test.
  const problems: Array<string> = []
  page.on('pageerror', error => problems.push(`${error}`))
  page.on('console', message => {
    if (message.type() === 'error' && !onPurpose.test(message.text()))
      problems.push(`${message.text()} ${message.location().url}`)
  })
  return problems
}

/**
 * Gives a live set of what is still loading. Failed requests leave it too, or one missing file
 * would keep it from ever being empty.
 */
const requestsOf = (page: Page) => {
  const running = new Set<Request>()
  page.on('request', request => running.add(request))
  page.on('requestfinished', request => running.delete(request))
  page.on('requestfailed', request => running.delete(request))
  return running
}

/** The icons in view, and those that the font lacks. */
const readIcons = (page: Page) =>
  page.evaluate(async () => {
    // A canvas does not wait for a font. Drawn too early, the letters would come from another one.
    await document.fonts.load('24px zn')
    const pen = new OffscreenCanvas(32, 32).getContext('2d', {willReadFrequently: true})
    const draw = (text: string) => {
      if (!pen) return ''
      pen.clearRect(0, 0, 32, 32)
      pen.font = '24px zn'
      pen.fillText(text, 2, 26)
      // The pixels joined to one string let two drawings be compared with a plain equality.
      return pen.getImageData(0, 0, 32, 32).data.join()
    }
    // Nothing, or the box that stands for a letter without a picture.
    const empty = [draw(''), draw('\ue91d')]
    // Just elements without children count, so an icon is not read again from those around it.
    const shown = [...document.querySelectorAll('*')].flatMap(element =>
      element.childElementCount === 0 && getComputedStyle(element).fontFamily === 'zn'
        ? (element.textContent ?? '')
        : []
    )
    const icons = [...new Set(shown)]
    return {count: icons.length, missing: icons.filter(icon => empty.includes(draw(icon)))}
  })

test('everything can be drawn in both themes', async ({page}) => {
  test.setTimeout(300_000)
  const problems = problemsOf(page)
  const running = requestsOf(page)
  // There is room for both side by side.
  await page.setViewportSize({height: 1000, width: 840})
  await page.goto('/gallery')
  const tabs = page.getByRole('tab')
  // The call to all() takes the tabs that are there at that moment and does not wait, so the first
  // must be on view before.
  await expect(tabs.first()).toBeVisible()
  for (const tab of await tabs.all()) {
    await tab.click()
    await expect(tab).toHaveAttribute('aria-selected', 'true')
    // A timeout of 0 leaves the limit to the test's own five minutes. Waiting here lets a tab's
    // missing files be reported before the next tab is opened.
    await expect.poll(() => running.size, {timeout: 0}).toBe(0)
  }
  await page.getByRole('tab', {name: 'Icons'}).click()
  // The count keeps an empty reading from passing as one without gaps. It has to change along with
  // the icons in the gallery.
  expect(await readIcons(page)).toEqual({count: 188, missing: []})
  expect(problems).toEqual([])
})

test('a change of theme keeps typed text, the place on the page and an open menu', async ({page}) => {
  await page.goto('/gallery#Inputs')
  const field = page.getByPlaceholder('One line')
  await field.fill('Half a thought')
  await page.getByText('United States').click()
  const menu = page.getByRole('dialog')
  await expect(menu).toBeVisible()
  const place = () => field.evaluate(element => element.getBoundingClientRect().top)
  const before = await place()
  // The field must have been scrolled off the top, or a page thrown back to its start might go
  // unnoticed.
  expect(before).toBeLessThan(0)

  await page.emulateMedia({colorScheme: 'dark'})
  // This colour belongs to the dark theme, so the checks below run after the change and not before
  // it.
  await expect(page.getByText('Gallery')).toHaveCSS('color', 'rgba(255, 255, 255, 0.85)')
  await expect(menu).toBeVisible()
  await expect(field).toHaveValue('Half a thought')
  expect(await place()).toBe(before)
})

test('a link opens, and offers to be copied when it is held', async ({context, page}) => {
  const address = 'https://example.org/a-page'
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  // Set on the context and not on the page, so that it also answers the new page that the link
  // opens.
  await context.route(address, route => route.fulfill({body: 'The page'}))
  await page.goto('/gallery#Text')
  const link = page.getByText('example.org/a-page')
  await link.click({delay: 1000})
  await page.getByRole('alertdialog').getByText('Copy Link').click()
  await expect.poll(() => page.evaluate(() => navigator.clipboard.readText())).toBe(address)
  // The long press has offered the copy without also opening the link.
  expect(context.pages()).toHaveLength(1)

  // The wait begins before the click, or the new page could come before anyone listens.
  const opened = context.waitForEvent('page')
  await link.click()
  await (await opened).waitForURL(address)
  await expect(page.getByRole('alertdialog')).toBeHidden()
})
