/*
 * Drives the app in a phone-sized browser and checks that no text a user has written gets lost,
 * doubled or sent to the wrong place. Each test opens the conversation with bob, acts through the
 * page as a user would, and reads the result from the thread, the input or the inbox. Through
 * `control` a test can also hold, fail or cut the service's side and read which calls reached it.
 * Where a reload stands for the next run of the app, the tests that call `untilPlaceKept` do so
 * before the reload, so that the same conversation opens again.
 */
import type {Page} from '@playwright/test'
import {disconnect} from './connection'
import type {Control} from './control'
import {confirmDelete, goBack, hold, inThread, openConversation, rowOf, say, send} from './conversations'
import {menuItem, onView} from './finders'
import {expect, test} from './fixture'

/**
 * A text of 20,001 characters, for which the test below expects the app to offer editing after the
 * attempt to send it.
 */
const tooLong = 'a'.repeat(20_001)

const openBob = (page: Page) => openConversation(page, 'bob')

/** The next run of the app opens where the user was, which is kept a moment after they have come there. */
const untilPlaceKept = (control: Control) => {
  // Only the latest recorded call counts. It is serialised whole, so the key is found at whatever
  // depth it lies.
  const place = async () => JSON.stringify((await control.calls('zarnith.1.config.guiSetValue')).at(-1))
  return expect.poll(place).toContain('selectedConversationIDKey')
}

test('a message that is written and sent stands in the thread and in the inbox', async ({page}) => {
  const input = await openBob(page)
  await input.fill('hi')
  // The second tap finds another button there.
  await page.getByRole('button', {name: 'Send'}).dblclick()
  await expect(inThread(page, 'hi')).toBeVisible()
  await expect(input).toHaveValue('')
  // If the second tap had reached the button that takes Send's place, the sharing of a location
  // would have opened with this text.
  await expect(page.getByText('Share your location')).toHaveCount(0)
  await goBack(page)
  // Without `exact`, this would also match any text that merely contains "hi", such as "this".
  await expect(page.getByText('hi', {exact: true})).toBeVisible()
})

test('short messages that follow each other quickly are all sent', async ({page}) => {
  const input = await openConversation(page, 'bob')
  for (const text of ['Yes', 'No', 'Perhaps']) {
    await input.fill(text)
    await page.getByRole('button', {name: 'Send'}).tap()
    // The next text has to wait for the input to be emptied. Filled in earlier, it could be wiped
    // by the clearing that follows the previous message.
    await expect(input).toHaveValue('')
  }
  for (const text of ['Yes', 'No', 'Perhaps']) await expect(inThread(page, text)).toBeVisible()
})

test('a message that is too long can be edited and sent', async ({page}) => {
  const input = await openBob(page)
  await input.fill(tooLong)
  await send(page)
  // A new text is begun while the refused one still waits, so the two must be kept apart from here
  // on.
  await input.fill('By the way')
  await page.getByText('Edit', {exact: true}).click()
  const editor = page.getByPlaceholder('Edit your message')
  // The editor has to hold all 20,001 characters, not a shortened text.
  await expect(editor).toHaveValue(tooLong)
  await editor.fill('Shorter')
  // The second tap finds "Send" there, with what was being written before.
  await page.getByRole('button', {name: 'Save'}).dblclick()
  await expect(inThread(page, 'Shorter')).toBeVisible()
  // This text is still unsent, which shows that the second tap on Save did not act as a tap on
  // Send.
  await expect(input).toHaveValue('By the way')
})

test('the last message is edited, and another is answered', async ({control, page}) => {
  const input = await openBob(page)
  // Opens the menu of the message with this text and picks one action from it. The action's name
  // is matched exactly, so an entry that only contains the word isn't taken.
  const choose = async (text: string, action: string) => {
    await hold(inThread(page, text))
    await page.getByRole('menuitem', {name: action, exact: true}).click()
  }
  await input.fill('At for')
  await send(page)
  await choose('At for', 'Edit')
  await page.getByPlaceholder('Edit your message').fill('At four')
  await page.getByRole('button', {name: 'Save'}).click()
  await expect(inThread(page, 'At four')).toBeVisible()

  await choose('You are the best. Coffee at four?', 'Reply')
  await expect(page.getByText('Replying to:')).toBeVisible()
  await input.fill('Gladly')
  await send(page)
  await expect(inThread(page, 'Gladly')).toBeVisible()
  const post = (await control.calls('chat.1.local.postTextNonblock')).at(-1)
  // The page alone can't show that the answer is tied to a message, so the call is checked too.
  // The number itself is of no interest, only that one was passed along.
  expect(post?.params).toMatchObject({body: 'Gladly', replyTo: expect.any(Number)})
})

test('what is written outlives the way to the inbox, a change of theme and a reload', async ({
  control,
  page,
}) => {
  const input = await openBob(page)
  const written = 'Half a\nthought'
  await input.fill('Half a')
  await input.press('Shift+Enter')
  // `fill` would replace the first line, whereas typing goes on behind the line break that
  // Shift+Enter made.
  await page.keyboard.type('thought')
  await goBack(page)
  await expect(page.getByText('Draft:')).toBeVisible()
  await rowOf(page, 'bob').click()
  await expect(input).toHaveValue(written)
  await page.emulateMedia({colorScheme: 'dark'})
  await expect(input).toHaveValue(written)
  // A reload before this could open the app somewhere else, where there is no such input to look
  // at.
  await untilPlaceKept(control)
  await page.reload()
  await expect(input).toHaveValue(written)
})

test('a message on its way when the connection breaks, or the app ends, is sent once', async ({
  control,
  page,
}) => {
  const post = 'chat.1.local.postTextNonblock'
  const input = await openBob(page)
  // With the answer held back, the first message is still on its way when the connection is cut.
  await control.hold(post)
  await input.fill('Are you there?')
  await send(page)
  await control.drop()
  await input.fill('Hello?')
  await send(page)
  // The first text's, and the same again after the cut. The second waits for its answer.
  await expect.poll(() => control.calls(post)).toHaveLength(2)
  await page.reload()
  await control.allow(post)
  // Two calls were made for this text, yet it may stand there only once.
  await expect(onView(page, 'Are you there?')).toHaveCount(1)
  // The second text was never posted, so it comes back as something still to be sent.
  await expect(input).toHaveValue('Hello?')
  // A message from the other side shows that the thread still receives after the cut and the
  // reload.
  await say(control, 'bob', 'I am now')
  await expect(inThread(page, 'I am now')).toBeVisible()
})

test('what is sent without a connection stands in the input in the next run of the app, unless it is deleted', async ({
  control,
  page,
}) => {
  const posts = () => control.calls('chat.1.local.postTextNonblock')
  const input = await openBob(page)
  // This has to come before the cut, since the place is kept by a call to the service.
  await untilPlaceKept(control)
  const reconnect = await disconnect(control)
  for (const text of ['Never mind', 'On my way']) {
    await input.fill(text)
    await send(page)
    await expect(inThread(page, text)).toBeVisible()
  }
  await hold(inThread(page, 'Never mind'))
  await expect(menuItem(page, 'Copy text')).toBeVisible()
  // An entry also counts as hidden while the menu is still missing, so the line before first makes
  // sure that the menu is open.
  await expect(menuItem(page, 'Reply')).toBeHidden()
  await menuItem(page, 'Delete').click()
  await confirmDelete(page, 'Never mind')
  await expect(onView(page, 'Never mind')).toHaveCount(0)
  expect(await posts()).toEqual([])
  await page.reload()
  await reconnect()
  await expect(input).toHaveValue('On my way')
  // Being connected again must not post the text by itself: it waits in the input for the user.
  expect(await posts()).toEqual([])
})

test('an edit that fails leaves the next message alone, and can be taken up again', async ({
  control,
  page,
}) => {
  const input = await openBob(page)
  await input.fill('and bring')
  // Only the first Save fails, so the second one, after "Edit again", can go through.
  await control.fail({code: 'scapinetworkerror', method: 'chat.1.local.postEditNonblock', times: 1})
  await hold(inThread(page, 'Reading it after lunch.'))
  await page.getByRole('menuitem', {exact: true, name: 'Edit'}).click()
  const editor = page.getByPlaceholder('Edit your message')
  await editor.fill('Reading it tonight.')
  await page.getByRole('button', {name: 'Save'}).click()
  await expect(page.getByText('Your edit was not saved:')).toBeVisible()
  await expect(input).toHaveValue('and bring')
  await page.getByText('Edit again').click()
  await expect(editor).toHaveValue('Reading it tonight.')
  await page.getByRole('button', {name: 'Save'}).click()
  await expect(inThread(page, 'Reading it tonight.')).toBeVisible()
  // The draft is checked after the failed Save and again after the good one, as each could have
  // mixed it up with the edit.
  await expect(input).toHaveValue('and bring')
  await expect(page.getByText(/^Failed to edit/)).toBeHidden()
})

test('a thread that could not be loaded comes with the first message that is written in it', async ({
  control,
  page,
}) => {
  await control.fail({code: 'scgeneric', method: 'chat.1.local.getThreadNonblock', times: 0})
  const input = await openBob(page)
  await expect(page.getByText('Retry')).toBeVisible()
  // The failure is lifted before anything is written, so that the sending can bring the thread
  // along.
  await control.allow('chat.1.local.getThreadNonblock')
  await input.fill('Hello?')
  await send(page)
  // An older message proves that the thread itself was loaded, not just the new message added to
  // an empty one.
  await expect(inThread(page, 'You are the best. Coffee at four?')).toBeVisible()
  await expect(inThread(page, 'Hello?')).toBeVisible()
})
