import type {Page} from '@playwright/test'

export const onView = (page: Page, text: RegExp | string) =>
  page.getByText(text, {exact: true}).filter({visible: true})
export const button = (page: Page, name: string) => page.getByRole('button', {exact: true, name})

/** From the inbox to the info panel of what its search finds under a name, on one of the tabs. */
export const findPanel = async (page: Page, name: string, tab = 'Members') => {
  await page.getByRole('button', {name: 'Search your chats'}).click()
  await page.getByRole('textbox').fill(name.replace(/,.*/, ''))
  await page.getByRole('button', {name}).first().click()
  await button(page, 'Conversation info').click()
  await page.getByRole('tab', {name: tab}).click()
}

export const openPanel = async (page: Page, name: string, tab?: string) => {
  await page.goto('/')
  await page.getByRole('tab', {name: 'Chat'}).click()
  await findPanel(page, name, tab)
}

export const backToInbox = async (page: Page) => {
  await button(page, 'Done').click()
  await button(page, 'Back').click()
}
