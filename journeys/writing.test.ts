import type {Page} from '@playwright/test'
import type {Control} from './control'
import {expect, test} from './fixture'

const tooLong = 'a'.repeat(20_001)

/** Opens alice's conversation with bob and returns what she writes in. */
const openBob = async (page: Page) => {
  await page.goto('/')
  await page.getByRole('tab', {name: 'Chat'}).click()
  await row(page).click()
  return page.getByPlaceholder('Message @bob')
}
const row = (page: Page) => page.getByText('bob', {exact: true}).first()
/** The inbox stays below the thread, and its rows repeat the last message. */
const inThread = (page: Page, text: string) => page.getByText(text, {exact: true}).last()
const goBack = (page: Page) => page.getByRole('button', {name: 'Back'}).click()

/** Where alice has last written. */
const conversationOf = async (control: Control) => {
  const calls = await control.calls()
  return Object(calls.findLast(({method}) => method === 'chat.1.local.updateUnsentText')?.params)
    .conversationID
}
const send = (page: Page) => page.getByRole('button', {name: 'Send'}).click()

test('a message that is written and sent stands in the thread and in the inbox', async ({page}) => {
  const input = await openBob(page)
  await input.fill('hi')
  await send(page)
  await expect(inThread(page, 'hi')).toBeVisible()
  await expect(input).toHaveValue('')
  await goBack(page)
  await expect(page.getByText('hi', {exact: true})).toBeVisible()
})

test('a message that is too long can be edited and sent', async ({page}) => {
  const input = await openBob(page)
  await input.fill(tooLong)
  await send(page)
  await input.fill('By the way')
  await page.getByText('Edit', {exact: true}).click()
  const editor = page.getByPlaceholder('Edit your message')
  await expect(editor).toHaveValue(tooLong)
  await editor.fill('Shorter')
  await page.getByRole('button', {name: 'Save'}).click()
  await expect(inThread(page, 'Shorter')).toBeVisible()
  await expect(input).toHaveValue('By the way')
})

test('what is written outlives the way to the inbox, a change of theme and a reload', async ({page}) => {
  const input = await openBob(page)
  const written = 'Half a\nthought'
  await input.fill('Half a')
  await input.press('Shift+Enter')
  await page.keyboard.type('thought')
  await goBack(page)
  await expect(page.getByText('Draft:')).toBeVisible()
  await row(page).click()
  await expect(input).toHaveValue(written)
  await page.emulateMedia({colorScheme: 'dark'})
  await expect(input).toHaveValue(written)
  await page.reload()
  await expect(input).toHaveValue(written)
})

test('a message on its way when the connection breaks comes back, and can be sent then', async ({
  control,
  page,
}) => {
  const input = await openBob(page)
  await control.delay('chat.1.local.postTextNonblock', 60_000)
  await input.fill('Are you there?')
  await send(page)
  await control.drop()
  await expect(page.getByText(/^Failed to send the message/)).toBeVisible()
  await expect(input).toHaveValue('Are you there?')
  await expect(inThread(page, 'You are the best. Coffee at four?')).toBeVisible()

  await control.delay('chat.1.local.postTextNonblock', 0)
  await input.press('Enter')
  await expect(input).toHaveValue('')
  await expect(inThread(page, 'Are you there?')).toBeVisible()
  await control.act('bob', 'chat.1.local.postTextNonblock', {
    body: 'I am now',
    clientPrev: 0,
    conversationID: await conversationOf(control),
    identifyBehavior: 0,
    outboxID: null,
    tlfName: '',
    tlfPublic: false,
  })
  await expect(inThread(page, 'I am now')).toBeVisible()
})
