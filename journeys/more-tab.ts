import type {Page} from '@playwright/test'

export const button = (page: Page, name: string) => page.getByRole('button', {exact: true, name})

/** A switch, by how its label begins. */
export const toggle = (page: Page, name: string) => page.getByRole('switch', {name})

/** Starts the app anew, and opens a row of the More tab. */
export const openSetting = async (page: Page, row: string) => {
  await page.goto('/')
  await page.getByRole('tab', {exact: true, name: 'More'}).click()
  await button(page, row).click()
}
