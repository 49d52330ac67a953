import type {Page} from '@playwright/test'

// Screens below the one on view are still there, often with the same words, and come first.

/** All on view that holds these words. */
export const text = (page: Page, words: RegExp | string) => page.getByText(words).filter({visible: true})

/** All on view that reads just so. */
export const onView = (page: Page, words: RegExp | string) =>
  page.getByText(words, {exact: true}).filter({visible: true})

/** The uppermost of those. */
export const shown = (page: Page, words: RegExp | string) => onView(page, words).last()

export const tap = (page: Page, words: string) => shown(page, words).click()

export const buttons = (page: Page, name: string) => page.getByRole('button', {exact: true, name})

export const button = (page: Page, name: string) => buttons(page, name).last()

/** A check box or a switch, by a part of its label. */
export const box = (page: Page, name: string) =>
  page.getByRole('checkbox', {name}).or(page.getByRole('switch', {name})).last()

export const menuItem = (page: Page, title: string) => page.getByRole('menuitem').filter({hasText: title})

/** By a part of its label or its placeholder. */
export const field = (page: Page, name: string) =>
  page.getByRole('textbox', {name}).or(page.getByPlaceholder(name)).filter({visible: true}).last()

export const enter = async (page: Page, name: string, typed: string) => {
  await field(page, name).fill(typed)
  await field(page, name).press('Enter')
}

/** Of the bar at the bottom, with or without a badge. */
export const tab = (page: Page, name: string) =>
  page.getByRole('tab', {name: new RegExp(`^${name}\\b`)}).last()

/** Starts the app anew, and goes to one of its tabs. */
export const openTab = async (page: Page, name: string) => {
  await page.goto('/')
  await tab(page, name).click()
}
