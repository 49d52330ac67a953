import type {Page} from '@playwright/test'

// For pages that lie one above the other: those below the one on view have the same words.

export const text = (page: Page, words: string | RegExp) => page.getByText(words).filter({visible: true})

export const tap = (page: Page, words: string) =>
  page.getByText(words, {exact: true}).filter({visible: true}).last().click()

export const field = (page: Page, name: string) =>
  page.getByLabel(name, {exact: true}).or(page.getByPlaceholder(name)).filter({visible: true})

export const enter = async (page: Page, name: string, typed: string) => {
  await field(page, name).fill(typed)
  await field(page, name).press('Enter')
}
