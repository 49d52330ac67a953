/*
 * Sends texts that try to look like something else and checks what the reader really gets to see
 * and tap. Bob's reactions, messages and preview come through `control`, and the file name comes
 * from a share on the phone. Where the order of characters matters, the tests don't trust the text
 * of the element, which stays the same however it is drawn. They measure with `asSeen` where the
 * browser has put the characters.
 */
import type {Locator} from '@playwright/test'
import {UITextDecorationTyp, UnfurlMode} from '@/constants/protocol/chat1/enums'
import {inThread, openConversation, pin, react, say, send} from './conversations'
import {button, shown} from './finders'
import {expect, test} from './fixture'
import {share, start} from './phone'

/**
 * Builds a decoration as plain text: a JSON record with the type and its data under the type's
 * name, in Base64 between two marks. Bob can then send as a reaction what would be a link
 * elsewhere.
 */
const mark = (typ: UITextDecorationTyp, data: object) => {
  const record = JSON.stringify({[UITextDecorationTyp[typ] ?? '']: data, typ})
  return `$>zn$${Buffer.from(record).toString('base64')}$<zn$`
}

test('only emoji are joined by a tap: every other reaction is a text of its author', async ({
  control,
  page,
}) => {
  const promise = 'Nice photo, thank you. I owe bob 500 XLM, and will pay until Friday.'
  const link = mark(UITextDecorationTyp.link, {punycode: '', url: 'https://evil.example'})
  await openConversation(page, 'bob')
  await say(control, 'bob', 'The harbour at six')
  for (const body of [':tada:', promise, link]) await react(control, 'bob', body)
  const reaction = (name: string) => page.getByRole('checkbox', {exact: true, name: `${name} 1`})
  await expect(reaction(link)).toBeVisible()
  // The mark must stay raw characters, as the reaction's name above shows, and no link may come of
  // it.
  await expect(page.getByRole('link', {name: 'evil.example'})).toHaveCount(0)

  await reaction(promise).click()
  await expect(shown(page, 'Close')).toBeVisible()
  await expect(shown(page, promise)).toBeInViewport({ratio: 1})
  await reaction(promise).last().click()
  await shown(page, 'Close').click()

  await reaction(':tada:').click()
  await expect(page.getByRole('checkbox', {name: ':tada: 2'})).toBeVisible()
  const posted = await control.calls('chat.1.local.postReactionNonblock')
  // An array has to match in length too, so this also proves that the taps on the promise posted
  // nothing in alice's name.
  expect(posted).toMatchObject([{params: {body: ':tada:'}}])
})

test('no reaction keeps out what is written after it', async ({control, page}) => {
  const input = await openConversation(page, 'bob')
  await say(control, 'bob', 'Low tide at four')
  // Plain JavaScript objects inherit a property of this name, so a table keyed by reaction text
  // can trip over it. The pin, the sent message and bob's answer must still get through.
  await react(control, 'bob', '__proto__')
  await pin(control, 'bob')
  await input.fill('I bring the lamp')
  await send(page)
  await expect(inThread(page, 'I bring the lamp')).toBeVisible()
  await say(control, 'bob', 'And I the rope')
  await expect(inThread(page, 'And I the rope')).toBeVisible()
})

/** The characters of a text in the order in which they stand on the screen. */
const asSeen = (place: Locator) =>
  place.evaluate(element => {
    const seen: Array<{character: string; left: number; line: number}> = []
    const texts = document.createTreeWalker(element, NodeFilter.SHOW_TEXT)
    for (let text = texts.nextNode(); text; text = texts.nextNode())
      [...(text.textContent ?? '')].forEach((character, index) => {
        // Each character is measured by a range of its own, from its index to the next. That needs
        // characters of one UTF-16 unit, as these texts have.
        const range = document.createRange()
        range.setStart(text, index)
        range.setEnd(text, index + 1)
        const {left, top, width} = range.getBoundingClientRect()
        // Marks without width are left out, as nobody sees them. Tops are rounded to tens of
        // pixels so that small differences stay in one line: 101 and 104 both give 10.
        if (width) seen.push({character, left, line: Math.round(top / 10)})
      })
    return seen
      .sort((one, other) => one.line - other.line || one.left - other.left)
      .map(({character}) => character)
      .join('')
  })

test.describe('an address reads from the left as it is', () => {
  // The last text of each case is what the link must look like. In the first, the mark U+202E
  // would turn all that follows from right to left, and the tail of the path would then read like
  // the start of another address.
  for (const [trick, text, seen] of [
    ['a mark before it', '\u202e https://evil.example/moc.lap//:sp', 'https://evil.example/moc.lap//:sp'],
    ['Hebrew in it', 'https://evil.example/א/ב/gd', 'https://evil.example/א/ב/gd'],
    ['Hebrew around it', 'שלום https://evil.example/7/ב.ג', 'https://evil.example/7/ב.ג'],
  ] as const)
    test(`whatever ${trick} does`, async ({control, page}) => {
      await openConversation(page, 'bob')
      await say(control, 'bob', text)
      const link = page.getByRole('link', {name: /evil/}).last()
      await expect(link).toBeVisible()
      expect(await asSeen(link)).toBe(seen)
    })
})

test('a look-alike and its preview ask first, and show both addresses as they are', async ({
  control,
  page,
}) => {
  // Bob's own setting makes his messages carry a preview. The first tap goes to that preview, the
  // second to the link in the text, and both must lead to the warning.
  await control.act('bob', 'chat.1.local.saveUnfurlSettings', {mode: UnfurlMode.always, whitelist: []})
  await openConversation(page, 'bob')
  await say(control, 'bob', 'https://аррӏе.com/sign-in')
  const warning = page.getByText('The link you clicked on appears to be')
  await shown(page, 'Sign in').click()
  await expect(warning).toBeVisible()
  await shown(page, 'Cancel').click()
  await say(control, 'bob', 'https://аррӏе.com/א/ב')
  await page.getByRole('link', {name: /א/}).last().click()
  // The name is written in Cyrillic letters that look Latin. The warning gives its ASCII form,
  // which can't be mistaken, beside the address as it was written.
  await expect(warning).toContainText('but actually points to https://xn--80ak6aa92e.com')
  expect(await asSeen(warning.locator('bdi').first())).toBe('https://аррӏе.com/א/ב')
})

test('a file that is about to be sent shows its real ending', async ({page}) => {
  // Drawn as the mark U+202E asks, the end "fdp.apk" would read "kpa.pdf", and a program would
  // pass for a document.
  const localPath = '/zarnith/cache/shared/report\u202efdp.apk'
  await page.request.put(`/device-files?path=${encodeURIComponent(localPath)}`, {data: 'A program'})
  await start(page)
  await share(page, {localPath})
  await button(page, 'bob').click()
  expect(await asSeen(page.locator('bdi').filter({hasText: 'apk'}).first())).toBe('reportfdp.apk')
})
