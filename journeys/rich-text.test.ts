/*
 * Sends messages to bob, or has him send one, and checks how they are drawn: formatting by
 * computed style, long code by how it unfolds, and emoji by their size. Own messages go through
 * write, which types into the open conversation, so openConversation must come first.
 */
import type {Page} from '@playwright/test'
import {goBack, inThread, openConversation, say, send} from './conversations'
import {expect, test} from './fixture'

const write = async (page: Page, text: string) => {
  await page.getByPlaceholder('Message @bob').fill(text)
  await send(page)
}

test('a formatted message looks like it in the thread, and is one line in the inbox', async ({page}) => {
  await openConversation(page, 'bob')
  await write(page, 'An unclosed ``` fence')
  await expect(inThread(page, 'An unclosed ``` fence')).toBeVisible()

  await write(page, '*firm* _soft_ ~gone~ `short`\n> quoted\n```\nlong\n```')
  // Each text is looked up without its marks, so a mark left in place would fail the search, and a
  // lost style the comparison.
  for (const [text, property, value] of [
    ['firm', 'font-family', 'zarnith-bold'],
    ['soft', 'font-style', 'italic'],
    ['gone', 'text-decoration-line', 'line-through'],
    ['short', 'font-family', 'SourceCodePro-Medium'],
    ['long', 'font-family', 'SourceCodePro-Medium'],
  ] as const)
    await expect(inThread(page, text)).toHaveCSS(property, value)
  await expect(inThread(page, 'quoted')).toBeVisible()
  await goBack(page)
  // In the inbox the line breaks and most marks are gone, but the ">" of the quote stays.
  await expect(page.getByRole('button').filter({hasText: 'firm soft gone short > quoted long'})).toBeVisible()
})

test('a text of a thousand lines begins folded', async ({control, page}) => {
  await openConversation(page, 'bob')
  await expect(inThread(page, 'You are the best. Coffee at four?')).toBeInViewport()
  await say(control, 'bob', `\`\`\`Look:${'\n.'.repeat(1000)}nothing\`\`\``)
  // This matches only a text that ends in dots, that is, the folded one. The unfolded text ends in
  // "nothing", which the second pattern demands.
  const code = page.getByText(/^Look:[\s.]+$/).last()
  await expect(code).toBeVisible()
  const more = inThread(page, 'Show more')
  await expect(more).toBeInViewport()
  // The top of the block is compared after unfolding: the text may grow downwards only, or the
  // reader would lose the place.
  const before = await code.boundingBox()
  await more.click()
  const whole = page.getByText(/^Look:[\s.]+nothing$/).last()
  await expect(whole).toBeVisible()
  // The reader goes on from there.
  expect((await whole.boundingBox())?.y).toBe(before?.y)
})

test('emoji are large when they stand alone, and text where there are none', async ({page}) => {
  await openConversation(page, 'bob')
  await write(page, ':+1::skin-tone-2:')
  await write(page, ':thumbsup:')
  await write(page, 'Fine :+1:')
  await write(page, ':nosuch:')
  await expect(inThread(page, ':nosuch:')).toBeVisible()
  // The row of the inbox below repeats the last message, and a reaction is a checkbox.
  const thumbs = page.getByText(/^👍/).and(page.locator(':not([role=button] *, [role=checkbox] *)'))
  const sizes = () => thumbs.evaluateAll(all => all.map(thumb => getComputedStyle(thumb).fontSize))
  // The emoji come in the order of sending: two that stand alone, then the one after "Fine", which
  // has the size of the text. Polling gives them time to be drawn.
  await expect.poll(sizes).toEqual(['30px', '30px', '14px'])
  await expect(thumbs.first()).toContainText('👍🏻')
})
