import type {Page} from '@playwright/test'
import {expect, test} from './fixture'

const button = (page: Page, name: string) => page.getByRole('button', {exact: true, name})
const text = (page: Page, words: string) => page.getByText(words, {exact: true}).filter({visible: true})

test.beforeEach(async ({page}) => {
  await page.goto('/')
  await page.getByRole('tab', {name: 'Files'}).click()
  await text(page, 'private').click()
  await expect(text(page, 'Recent folders')).toBeHidden()
  await text(page, 'alice').click()
  await expect(text(page, 'Photos')).toBeVisible()
})

test('a filter narrows a folder until it is cancelled', async ({page}) => {
  await button(page, 'Filter').click()
  const field = page.getByPlaceholder('Filter').filter({visible: true})
  await field.fill('DOC')
  await expect(text(page, 'Photos')).toBeHidden()
  await expect(text(page, 'Documents')).toBeVisible()
  await field.fill('zzz')
  await expect(text(page, 'Sorry, no folder or file was found.')).toBeVisible()
  await text(page, 'Cancel').click()
  await expect(text(page, 'Photos')).toBeVisible()
})

test('a new folder keeps its row until it has a name that can be used', async ({page}) => {
  await button(page, 'More actions').first().click()
  await page.getByRole('menuitem', {name: 'New folder'}).click()
  const name = page.getByRole('textbox', {name: 'Name'})
  await name.fill('a/b')
  await button(page, 'Create').click()
  await expect(button(page, 'Retry')).toBeVisible()
  await name.fill('Plans')
  await name.press('Enter')
  await expect(name).toBeHidden()
  await expect(text(page, 'Plans')).toBeVisible()
})

test('a download shows in the footer, and goes by itself when it has arrived', async ({page}) => {
  await button(page, 'More actions').last().click()
  await page.getByRole('menuitem', {name: 'Download'}).click()
  await expect(button(page, 'Dismiss download')).toBeVisible({timeout: 10_000})
  await expect(button(page, 'Dismiss download')).toBeHidden({timeout: 10_000})
})
