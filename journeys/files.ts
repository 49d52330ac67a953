import {expect, type Page} from '@playwright/test'
import {button, menuItem, openTab, shown} from './finders'

export const home = '/zarnith/private/alice'

/** Goes down from the Files tab. A file is named without its extension, which is a text of its own. */
export const openFiles = async (page: Page, ...names: string[]) => {
  await openTab(page, 'Files')
  for (const name of names) {
    await shown(page, name).click()
    await expect(shown(page, 'Recent folders')).toBeHidden()
  }
}

export const openHome = async (page: Page, ...names: string[]) => {
  await openFiles(page, 'private', 'alice', ...names)
  if (!names.length) await expect(shown(page, 'Photos')).toBeVisible()
}

/** Chooses from the menu of a row, or without one from that of the screen. */
export const choose = async (page: Page, row: string | undefined, ...titles: string[]) => {
  const nearestWithMenu = 'xpath=ancestor::*[.//*[@aria-label="More actions"]][1]'
  const place = row ? shown(page, row).locator(nearestWithMenu) : page
  await place.getByRole('button', {exact: true, name: 'More actions'}).first().click()
  for (const title of titles) await menuItem(page, title).click()
}

export const upload = async (page: Page, file: {buffer: Buffer; mimeType: string; name: string}) => {
  await button(page, 'Upload').click()
  const chooser = page.waitForEvent('filechooser')
  await menuItem(page, 'Upload photo').click()
  await (await chooser).setFiles(file)
}
