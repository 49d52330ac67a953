import {expect, type Page} from '@playwright/test'
import {tab} from './finders'

type Phone = NonNullable<typeof simulatedPhone>

/** Opens the app on a phone that is like this, also at every later start. */
export const startWith = async (page: Page, phone: Phone) => {
  await page.addInitScript(given => {
    globalThis.simulatedPhone = given
  }, phone)
  await page.goto('/')
}

/** Opens the app, and waits until other apps can reach it. */
export const start = async (page: Page) => {
  await page.goto('/')
  await expect(tab(page, 'People')).toBeVisible()
}

export const openLink = (page: Page, link: string) =>
  page.evaluate(url => simulatedPhone?.openLink?.(url), link)

export const notify = (page: Page, data: object) =>
  page.evaluate(given => simulatedPhone?.notify?.(given), data)

export const share = (page: Page, item: NonNullable<Phone['initialShare']>) =>
  page.evaluate(given => simulatedPhone?.share?.(given), item)

const turnTo = (page: Page, state: 'hidden' | 'visible') =>
  page.evaluate(value => {
    Object.defineProperty(document, 'visibilityState', {configurable: true, value})
    document.dispatchEvent(new Event('visibilitychange'))
  }, state)

/** The app is put away, or the phone is locked. */
export const putAway = (page: Page) => turnTo(page, 'hidden')

export const takeUpAgain = (page: Page) => turnTo(page, 'visible')
