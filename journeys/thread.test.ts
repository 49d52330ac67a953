/*
 * Checks how a chat thread loads, scrolls and reports failures. The tests fill a conversation
 * through `say` and `takeBack` or open a long one, then hold or refuse the calls that load or post
 * messages and look at what stays in view. `scrollUp` turns the wheel once, and `readBack` repeats
 * it until a given text appears. Both need the pointer to be over the thread already, which
 * `openKofi` sees to.
 */
import type {Page} from '@playwright/test'
import {confirmDelete, inThread, openConversation, say, send, takeBack} from './conversations'
import {button, openTab} from './finders'
import {expect, test} from './fixture'
import {openLink, start} from './phone'

/** Opens the longest of alice's conversations. */
const openKofi = async (page: Page) => {
  await openTab(page, 'Chat')
  // kofi is not among the conversations listed at first, so the folded rest has to be opened.
  await page.getByText(/^\+\d+ more$/).click()
  await page.getByText('kofi', {exact: true}).first().click()
  // Waits for the newest message and leaves the pointer on it, so that the wheel scrolls the
  // thread and not the list.
  await page.getByText('Missed two, on purpose.').last().hover()
}
const scrollUp = (page: Page) => page.mouse.wheel(0, -3000)

/**
 * Older messages arrive in portions, so one scroll is not enough. A miss is given up after 100 ms
 * and followed by another scroll 50 ms later.
 */
const readBack = (page: Page, to: RegExp | string = 'This conversation is end-to-end encrypted.') =>
  expect(async () => {
    await scrollUp(page)
    await expect(page.getByText(to)).toBeInViewport({timeout: 100})
  }).toPass({intervals: [50]})

test('a long thread tells how far it is loaded, and is read back to its beginning', async ({
  control,
  page,
}) => {
  await control.hold('chat.1.remote.getThreadRemote')
  await openKofi(page)
  await expect(page.getByText('Syncing messages with server...')).toBeVisible()
  await control.allow('chat.1.remote.getThreadRemote')
  await expect(page.getByText('End-to-end encrypted.')).toBeVisible()
  await expect(page.getByText('End-to-end encrypted.')).toBeHidden()

  await readBack(page)
  await expect(page.getByText('Read more')).toBeInViewport()
})

test('older messages come by themselves where the newest ones do not fill the view', async ({
  control,
  page,
}) => {
  // Puts a long run of withdrawn messages at the end, which do not fill the view. The earlier
  // message must then turn up without any scrolling.
  for (let said = 0; said < 21; said++) {
    await say(control, 'bob', 'Never mind')
    await takeBack(control, 'bob')
  }
  await openConversation(page, 'bob')
  await expect(inThread(page, 'You are the best. Coffee at four?')).toBeVisible()
})

test('older messages come by themselves where the newest ones fit on the screen', async ({control, page}) => {
  await page.setViewportSize({height: 915, width: 412})
  for (let line = 1; line <= 20; line++) await say(control, 'bob', `${line}.`)
  await openConversation(page, 'bob')
  // Attached is enough: the older message has to be loaded above the screen, while the last line
  // stays in view.
  await expect(inThread(page, 'You are the best. Coffee at four?')).toBeAttached()
  await expect(inThread(page, '20.')).toBeInViewport()
})

test('a thread opens at its end, and stays there, also when its last message is taller than the screen', async ({
  control,
  page,
}) => {
  const lines = Array.from({length: 49}, (_, line) => `Line ${line}`)
  await say(control, 'bob', lines.join('\n'))
  await openConversation(page, 'bob')
  // Spaces stand in for the line breaks, as Playwright folds white space when it matches text. A
  // part of the message in view is enough here.
  await expect(inThread(page, lines.join(' '))).toBeInViewport()
  await say(control, 'bob', 'Too long?')
  await expect(inThread(page, 'Too long?')).toBeInViewport()
})

test('the reason for which a message is taken back covers no other', async ({control, page}) => {
  const method = 'chat.1.local.postTextNonblock'
  const input = await openConversation(page, 'bob')
  // Held first, so that the message is seen as pending before its failure is let through.
  await control.hold(method)
  await control.fail({code: 'scapinetworkerror', method, times: 1})
  await input.fill('Yes')
  await send(page)
  await expect(inThread(page, 'Yes')).toBeInViewport()
  await control.allow(method)
  await expect(page.getByText('Failed to send the message. You are offline.')).toBeVisible()
  await say(control, 'bob', 'Or five?')
  await expect(inThread(page, 'Or five?')).toBeInViewport()
})

test('older messages leave what is read in its place, and come though they failed to at first', async ({
  control,
  page,
}) => {
  await openKofi(page)
  // Stops any further loading, so `readBack` ends at the oldest message loaded so far and its
  // place can be measured.
  await control.hold('chat.1.local.getThreadNonblock')
  const words = /^Old Lighthouse: the water is so low/
  await readBack(page, words)
  const oldest = page.getByText(words)
  // Waits until the row stands still.
  await oldest.scrollIntoViewIfNeeded()
  const top = async () => (await oldest.boundingBox())?.y ?? 0
  const place = await top()
  await control.allow('chat.1.local.getThreadNonblock')
  await expect(page.getByText('That makes 100 visits. Where to next?')).toBeAttached()
  // Less than a line.
  await expect.poll(async () => Math.abs((await top()) - place)).toBeLessThan(20)

  // The first request fails and `readBack` goes on scrolling, so reaching the beginning proves
  // that the thread asks again.
  await control.fail({code: 'scgeneric', method: 'chat.1.local.getThreadNonblock', times: 1})
  await readBack(page)
})

test('older messages that keep failing are told of, and asked for less and less often', async ({
  control,
  page,
}) => {
  const method = 'chat.1.local.getThreadNonblock'
  const loads = async () => (await control.calls(method)).length
  await openKofi(page)
  await control.fail({code: 'scgeneric', desc: 'No power', method, times: 0})
  const before = await loads()
  const start = Date.now()
  await scrollUp(page)
  await expect(page.getByText('Failed to load older messages. No power.')).toBeInViewport()
  await expect.poll(loads, {timeout: 15_000}).toBe(before + 4)
  // Four loads have three pauses between them. Pauses of 1, 2 and 4 seconds would add up to 7000
  // ms, whereas quick repeats would end far too early.
  expect(Date.now() - start).toBeGreaterThanOrEqual(7000)
})

test('what is sent from an older part of the thread is seen at its end', async ({control, page}) => {
  await start(page)
  // Opens the thread at an older message, away from its end.
  await openLink(page, 'zarnith://chat/alice,kofi/60')
  await expect(page.getByText('Jump to recent messages')).toBeVisible()
  await control.hold('chat.1.local.postTextNonblock')
  await page.getByPlaceholder('Message @kofi').fill('Found them all')
  await send(page)
  await expect(inThread(page, 'Found them all')).toBeInViewport()
  // The neighbour that was last before must be there too: the thread has really moved to its end,
  // and the new message is not just appended to the older part.
  await expect(inThread(page, 'Missed two, on purpose.')).toBeInViewport()
  await control.allow('chat.1.local.postTextNonblock')

  await openLink(page, 'zarnith://chat/alice,kofi/60')
  await button(page, 'Jump to recent messages').click()
  await expect(inThread(page, 'Found them all')).toBeInViewport()
})

test('a message that the server refuses can be sent again, or taken back', async ({control, page}) => {
  await openTab(page, 'Chat')
  await page.getByText('bob', {exact: true}).first().click()
  const input = page.getByPlaceholder('Message @bob')
  // The reason is given as "no power" below and shown as a sentence of its own, with a capital and
  // a full stop.
  const failure = page.getByText(/failed to send\. No power\./)
  for (const [text, way] of [
    ['Once more', 'Retry'],
    ['Better not', 'Cancel'],
  ] as const) {
    // Refuses a single post, so Retry succeeds, and the next round has to set it anew.
    await control.fail({code: 'scgeneric', desc: 'no power', method: 'chat.1.remote.postRemote', times: 1})
    await input.fill(text)
    await page.getByRole('button', {name: 'Send'}).click()
    await expect(failure).toBeVisible()
    await page.getByText(way, {exact: true}).click()
    // Taking a message back asks for confirmation, while sending it again does not.
    if (way === 'Cancel') await confirmDelete(page, text)
    await expect(failure).toBeHidden()
  }
  await expect(inThread(page, 'Once more')).toBeVisible()
  await expect(inThread(page, 'Better not')).toBeHidden()
})
