import type {Page} from '@playwright/test'
import {button} from './finders'
import {expect} from './fixture'

export const openOwnProfile = async (page: Page) => {
  await page.goto('/')
  await button(page, 'Switch account').click()
  await button(page, 'View/Edit profile').click()
  await expect(button(page, 'alicemaps on github: verified')).toBeVisible()
}

/** From the list of all platforms. */
export const choosePlatform = async (page: Page, typed: string, name: string) => {
  await button(page, 'Add more identities').click()
  await page.getByPlaceholder(/^Search \d+ platforms$/).fill(typed)
  await page.getByText(name, {exact: true}).click()
}

/** The address of the other site that a tap opens. Nothing is fetched from there. */
export const openedBy = async (page: Page, name: string) => {
  const context = page.context()
  await context.route(/^https:/, route => route.fulfill({body: ''}))
  const opening = context.waitForEvent('page')
  await button(page, name).click()
  const other = await opening
  await other.waitForURL(/^https:/)
  const url = new URL(other.url())
  await other.close()
  return url
}
