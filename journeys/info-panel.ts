import type {Page} from '@playwright/test'
import {button, openTab} from './finders'

/** From the inbox to the info panel of what its search finds under a name, on one of the tabs. */
export const findPanel = async (page: Page, name: string, tab = 'Members') => {
  await page.getByRole('button', {name: 'Search your chats'}).click()
  await page.getByRole('textbox').fill(name.replace(/,.*/, ''))
  await page.getByRole('button', {name}).first().click()
  await button(page, 'Conversation info').click()
  await page.getByRole('tab', {name: tab}).click()
}

export const openPanel = async (page: Page, name: string, tab?: string) => {
  await openTab(page, 'Chat')
  await findPanel(page, name, tab)
}

export const backToInbox = async (page: Page) => {
  await button(page, 'Done').click()
  await button(page, 'Back').click()
}
