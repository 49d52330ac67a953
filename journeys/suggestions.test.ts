/*
 * Exercises the input of a conversation: the suggestions that open while a word is typed, and the
 * buttons that add emoji, pictures, replies and a lifetime to a message. The tests type into the
 * input that openConversation returns and read back its value, its focus and the open menu. Where
 * the outcome lies with the service, they make a call fail through control or look at the calls it
 * has recorded.
 */
import type {Page} from '@playwright/test'
import {hold, inThread, openConversation, rowOf, send} from './conversations'
import {button, menuItem, onView, openTab} from './finders'
import {expect, test} from './fixture'

/**
 * Several rows can match one name, and a locator that finds more than one element refuses to be
 * tapped, hence the first.
 */
const item = (page: Page, name: RegExp | string) => page.getByRole('menuitem', {name}).first()

test('people, channels, emoji and commands are suggested, and a tap finishes the word', async ({page}) => {
  const input = await openConversation(page, 'bob')
  for (const [typed, row, finished] of [
    ['@al', 'alice', '@alice '],
    ['See #des', 'lantern #design', 'See @lantern#design '],
    ['+:smirk', /smirk$/, '+:smirk: '],
    [':gul', /gull$/, ':gull: '],
    ['/gi', '/giphy', '/giphy '],
  ] as const) {
    await input.fill(typed)
    await item(page, row).tap()
    await expect(input).toHaveValue(finished)
    await expect(input).toBeFocused()
    await expect(page.getByRole('menu')).toBeHidden()
  }
})

test('suggestions go with their word, and with the focus', async ({page}) => {
  const input = await openConversation(page, 'bob')
  // Each text ends the suggestions in another way: an emoji that is complete, a slash that doesn't
  // begin the message, and an @ inside a word.
  for (const typed of [':smile:', 'hello /fl', 'x@b']) {
    // The menu is opened anew for each round, since a menu that had never been there would pass as
    // hidden too.
    await input.fill(':sm')
    await expect(item(page, 'smile')).toBeVisible()
    await input.fill(typed)
    await expect(page.getByRole('menu')).toBeHidden()
  }
  await input.fill('')
  await button(page, 'Mention someone').tap()
  await expect(item(page, 'bob')).toBeVisible()
  await input.blur()
  await expect(page.getByRole('menu')).toBeHidden()
  await input.fill('')
  await button(page, 'Add something else').tap()
  await item(page, 'Other commands').tap()
  await expect(item(page, '/flip')).toBeVisible()
})

test('a text that has come back gets no suggestions over the reason', async ({control, page}) => {
  const input = await openConversation(page, 'bob')
  await control.fail({code: 'scapinetworkerror', method: 'chat.1.local.postTextNonblock', times: 1})
  await input.fill('Ask @bob')
  await expect(item(page, 'bob')).toBeVisible()
  await send(page)
  await expect(onView(page, 'Failed to send the message. You are offline.')).toBeVisible()
  await expect(input).toHaveValue('Ask @bob')
  await expect(input).toBeFocused()
  await expect(page.getByRole('menu')).toBeHidden()
  await page.keyboard.press('Backspace')
  await expect(item(page, 'bob')).toBeVisible()
})

test('a command is explained, and a GIF is found and sent', async ({page}) => {
  const input = await openConversation(page, 'bob')
  await input.fill('/me waves')
  await expect(page.getByText('Say what you are doing')).toBeVisible()
  await input.fill('/giphy unicorn')
  await expect(page.getByText('Say what you are doing')).toBeHidden()
  await send(page)
  await expect(page.getByText('No GIF was found for "unicorn".')).toBeVisible()
  await button(page, 'Close').tap()

  await button(page, 'Add something else').tap()
  await item(page, 'Share a GIF').tap()
  await expect(input).toHaveValue('/giphy ')
  const pictures = page.locator('img[src*="/attachment"]')
  // The thread may hold pictures already, so the GIF is proved by one more than before.
  const before = await pictures.count()
  await page.frameLocator('iframe').getByRole('link', {name: 'heart'}).click()
  await expect(input).toHaveValue('')
  await expect(page.locator('iframe')).toBeHidden()
  await expect(pictures).toHaveCount(before + 1)
})

test('an emoji from the picker goes in at the cursor, and a photo from the library gets a title', async ({
  page,
}) => {
  const input = await openConversation(page, 'bob')
  await input.fill('Hi Bob')
  // One press for each letter moves the cursor from the end of "Hi Bob" to just before "Bob".
  for (const _letter of 'Bob') await input.press('ArrowLeft')
  await button(page, 'Add an emoji').tap()
  await page
    .getByRole('button', {name: /grinning/})
    .first()
    .tap()
  await expect(input).toHaveValue('Hi :grinning: Bob')

  await input.fill('')
  await button(page, 'Add a photo or video').tap()
  // Waiting begins before the tap and is awaited after it, or the event could pass unheard.
  const choosing = page.waitForEvent('filechooser')
  await item(page, 'Photo from library').tap()
  await (await choosing).setFiles({buffer: await page.screenshot(), mimeType: 'image/png', name: 'view.png'})
  await expect(page.getByPlaceholder('Add a caption...')).toBeVisible()
})

test('messages explode after the time that is picked, once that is done', async ({control, page}) => {
  await openConversation(page, 'bob')
  // Both rounds pick five minutes. The second finds the button under its old name only if "Cancel"
  // has changed nothing, because the name tells the time once one is set.
  for (const way of ['Cancel', 'Done']) {
    await button(page, 'Make messages explode').tap()
    await page.getByRole('radio', {name: '5 minutes'}).tap()
    await page.getByText(way, {exact: true}).tap()
  }
  await expect(button(page, 'Messages explode after 5m')).toBeVisible()
  await page.getByPlaceholder('Write an exploding message').fill('Psst')
  await send(page)
  const posts = () => control.calls('chat.1.local.postTextNonblock')
  // Five minutes are 300 seconds. The list must hold exactly one call, so a message that was
  // posted twice would fail here.
  await expect.poll(posts).toMatchObject([{params: {body: 'Psst', ephemeralLifetime: 300}}])
})

test('who writes back is told of between the thread and what stands above the input', async ({page}) => {
  const input = await openConversation(page, 'dave')
  await hold(inThread(page, 'It is! Scrolling is so much smoother. What did you do?'))
  await menuItem(page, 'Reply').click()
  await input.fill('Hello')
  const notice = await page.getByText('dave is typing', {exact: true}).boundingBox()
  const reply = await page.getByText('Replying to:').boundingBox()
  // The lower edge of the notice, its y plus its height, may touch the upper edge of the reply but
  // not cross it.
  expect((notice?.y ?? 0) + (notice?.height ?? 0)).toBeLessThanOrEqual(reply?.y ?? 0)

  await button(page, 'Make the input larger').click()
  await expect(page.getByRole('button', {name: 'Send'})).toBeInViewport({ratio: 1})
})

test('a channel that the user has been taken out of can be joined again', async ({control, page}) => {
  await openTab(page, 'Chat')
  await rowOf(page, 'design').click()
  await page.getByPlaceholder('Write in #design').waitFor()
  // The page doesn't show the conversation's ID, so it is taken from the latest request for a
  // thread. The wait above makes sure that #design has been opened by then.
  const load = (await control.calls('chat.1.local.getThreadNonblock')).at(-1)
  // Alice leaves through the service and not through the page, so the open conversation has to
  // learn of it by itself.
  await control.act('alice', 'chat.1.local.leaveConversationLocal', {
    convID: Object(load?.params).conversationID,
  })
  await page.getByText('Yes, join').tap()
  await expect(page.getByPlaceholder('Write in #design')).toBeVisible()
})
