import type {Page} from '@playwright/test'
import {button, openTab} from './finders'

/** Starts the app anew, and opens a row of the More tab. */
export const openSetting = async (page: Page, row: string) => {
  await openTab(page, 'More')
  await button(page, row).click()
}
