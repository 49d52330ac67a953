/*
 * Opens the menu of a message by a long press and checks what its entries do to the thread:
 * replying, deleting, reacting, pinning and exploding. `hold` and `swipe` stand for the finger,
 * while `control` lets bob write, take back or pin something at the same moment. Several tests
 * change the message, the list or the connection while a menu is open, since the menu must then
 * stay, fill up or go along with its message.
 */
import type {Locator, Page} from '@playwright/test'
import {disconnect} from './connection'
import {
  confirmDelete,
  hold,
  inThread,
  openConversation,
  openFromInbox,
  pin,
  say,
  send,
  takeBack,
} from './conversations'
import {menuItem} from './finders'
import {expect, test} from './fixture'

const coffee = 'You are the best. Coffee at four?'
/**
 * Climbs from the text to the first element with a background of its own and returns that colour.
 * `rgba(0, 0, 0, 0)` is how a transparent one is computed, so it is passed over; with none up to
 * the root the result is undefined.
 */
const groundOf = (target: Locator) =>
  target.evaluate(text => {
    for (let view: Element | null = text; view; view = view.parentElement) {
      const {backgroundColor} = getComputedStyle(view)
      if (backgroundColor !== 'rgba(0, 0, 0, 0)') return backgroundColor
    }
    return undefined
  })

/**
 * Drags one finger from x 300 to 200, 8 pixels below the target's upper edge. The x values are
 * fixed, so the target has to reach across that stretch. `touchEnd` gets no x and so sends the
 * empty list that the protocol asks for.
 */
const swipe = async (page: Page, target: Locator) => {
  const {y = 0} = (await target.boundingBox()) ?? {}
  const session = await page.context().newCDPSession(page)
  const touch = (type: 'touchEnd' | 'touchMove' | 'touchStart', ...xs: number[]) =>
    session.send('Input.dispatchTouchEvent', {touchPoints: xs.map(x => ({x, y: y + 8})), type})
  await touch('touchStart', 300)
  for (const x of [280, 250, 220, 200]) await touch('touchMove', x)
  await touch('touchEnd')
}

test('a reply from the menu quotes the message, and the quote leads back to it', async ({page}) => {
  const input = await openConversation(page, 'bob')
  await hold(inThread(page, coffee))
  await expect(page.getByText('ENCRYPTED & SIGNED')).toBeVisible()
  await expect(page.getByRole('button', {name: /^React with/})).toHaveCount(5)
  await expect(menuItem(page, 'Block user')).toBeVisible()
  await menuItem(page, 'Reply').click()
  await expect(page.getByText('Replying to:')).toBeVisible()
  await expect(input).toBeFocused()
  await input.fill('Make it five')
  await send(page)
  const quote = page.getByRole('link').filter({hasText: coffee})
  await quote.click()
  // The text stands in the message and again in the quote; the first is the message. Polled,
  // because the highlight appears only after the jump.
  await expect.poll(() => groundOf(page.getByText(coffee).first())).toBe('rgb(255, 255, 192)')

  await hold(inThread(page, 'Make it five'))
  await expect(menuItem(page, 'Edit')).toBeVisible()
  await expect(menuItem(page, 'Block user')).toBeHidden()
  await menuItem(page, 'Delete').click()
  await page.getByRole('alertdialog').getByText('Keep').click()
  await expect(quote).toBeVisible()
  await hold(inThread(page, 'Make it five'))
  await menuItem(page, 'Delete').click()
  await confirmDelete(page, 'Make it five')
  // The quote belonged to the reply, so it goes when the reply is deleted.
  await expect(quote).toBeHidden()
  await expect(input).toBeVisible()
})

test('a long press opens the menu though the list moves meanwhile', async ({control, page}) => {
  await openConversation(page, 'bob')
  await inThread(page, coffee).hover()
  await page.mouse.down()
  // The button is still down when this message arrives and moves the rows, which must not break
  // off the long press.
  await say(control, 'bob', 'Or five?')
  await expect(inThread(page, 'Or five?')).toBeInViewport()
  await expect(menuItem(page, 'Reply')).toBeVisible()
  await page.mouse.up()
  await menuItem(page, 'Reply').click()
  await expect(page.getByText('Replying to:')).toBeVisible()
})

test('deleting the message that was just sent leaves the thread at its end', async ({control, page}) => {
  const input = await openConversation(page, 'bob')
  await input.fill('Never mind')
  await send(page)
  await hold(inThread(page, 'Never mind'))
  await menuItem(page, 'Delete').click()
  await confirmDelete(page, 'Never mind')
  await expect(inThread(page, 'Never mind')).toBeHidden()
  // The rows have been put in order by then.
  const lastRow = () =>
    inThread(page, coffee).evaluate(text => {
      // The nearest ancestor with an inline `top` is the row. It is the last one if no sibling
      // follows; without such an ancestor the answer is false, and the poll tries again.
      for (let view: Element | null = text; view; view = view.parentElement)
        if (view instanceof HTMLElement && view.style.top) return !view.nextElementSibling
      return false
    })
  await expect.poll(lastRow).toBe(true)
  // A new message comes into view by itself only if the thread is still at its end.
  await say(control, 'bob', 'Yes?')
  await expect(inThread(page, 'Yes?')).toBeInViewport()
  await expect(inThread(page, coffee)).toBeInViewport()
})

test('a swipe begins a reply', async ({page}) => {
  await openConversation(page, 'bob')
  await swipe(page, inThread(page, coffee))
  await expect(page.getByText('Replying to:')).toBeVisible()
  // The finger rests on the message as it sets out, but a swipe must not count as a long press as
  // well.
  await expect(page.getByRole('dialog')).toBeHidden()
})

test('a notice without a menu opens none, and takes no reply', async ({page}) => {
  await openFromInbox(page, 'gauges')
  await hold(page.getByText('left #gauges.'))
  // Neither gesture so far may have left anything open: the first notice has no menu, and the
  // second has one but cannot be replied to.
  await swipe(page, page.getByText('added you to #gauges.'))
  await hold(page.getByText('added you to #gauges.'))
  await expect(menuItem(page, 'Mark as unread')).toBeVisible()
  await expect(menuItem(page, 'Reply')).toBeHidden()
  // Going back closes the menu alone; the conversation below it stays.
  await page.goBack()
  await expect(page.getByRole('dialog')).toBeHidden()
  await expect(page.getByPlaceholder('Write in #gauges')).toBeVisible()
  await expect(page.getByText('Replying to:')).toBeHidden()
})

test('a menu goes with its message', async ({control, page}) => {
  const input = await openConversation(page, 'bob')
  await say(control, 'bob', 'Wrong window')
  await hold(inThread(page, 'Wrong window'))
  await expect(menuItem(page, 'Copy text')).toBeVisible()
  await takeBack(control, 'bob')
  await expect(page.getByRole('dialog')).toBeHidden()
  // The click succeeds only if nothing lies over the input any more.
  await input.click()
})

test('the menu of a message that is being sent fills up, and leaves what it had in its place', async ({
  control,
  page,
}) => {
  // Not all of its rows fit.
  await page.setViewportSize({height: 560, width: 360})
  const input = await openConversation(page, 'bob')
  // `disconnect` hands back the function that ends the outage; until then the message stays unsent
  // and has a shorter menu.
  const reconnect = await disconnect(control)
  await input.fill('On my way')
  await send(page)
  await hold(inThread(page, 'On my way'))
  const copy = menuItem(page, 'Copy text')
  await expect(copy).toBeVisible()
  // The sheet slides up.
  await expect(page.getByRole('menuitem', {name: 'Close'})).toBeInViewport({ratio: 1})
  await expect(menuItem(page, 'Reply')).toBeHidden()
  await copy.focus()
  // Measured once the sheet is at rest. The entries that sending adds must not shift this one, nor
  // take the focus from it.
  const before = await copy.boundingBox()
  await reconnect()
  await expect(menuItem(page, 'Reply')).toBeEnabled()
  await expect.poll(() => copy.boundingBox()).toEqual(before)
  await expect(copy).toBeFocused()
  await menuItem(page, 'Edit').click()
  await expect(page.getByPlaceholder('Edit your message')).toHaveValue('On my way')
})

test('a reaction comes and goes, and a sheet tells who has reacted', async ({page}) => {
  await openConversation(page, 'bob')
  await hold(inThread(page, coffee))
  await page.getByRole('button', {name: 'React with :tada:'}).click()
  // The number in the name counts who has reacted. Alice is the only one here, so taking hers back
  // removes the reaction, while below she raises bob's from 1 to 2.
  const tada = page.getByRole('checkbox', {name: ':tada: 1'})
  await expect(tada).toBeChecked()
  await tada.click()
  await expect(tada).toBeHidden()

  await hold(page.getByRole('checkbox', {name: ':+1: 1'}))
  const sheet = page.getByRole('dialog')
  await expect(sheet.getByText('Bob Okafor')).toBeVisible()
  await sheet.getByRole('checkbox').click()
  await expect(sheet.getByRole('checkbox', {name: ':+1: 2'})).toBeChecked()
  await sheet.getByText('Close').click()
  await expect(sheet).toBeHidden()
})

test('a pinned message stands above the thread until it is unpinned', async ({control, page}) => {
  await openConversation(page, 'bob')
  await hold(inThread(page, coffee))
  await menuItem(page, 'Pin message').click()
  await expect(page.getByText('pinned a message to this chat.')).toBeVisible()
  const unpin = async () => {
    await page.getByRole('button', {name: 'Unpin'}).click()
    await menuItem(page, 'Yes, unpin').click()
  }
  // Only the first attempt fails; the pin has to survive it so that the second can succeed.
  await control.fail({code: 'scgeneric', method: 'chat.1.local.unpinMessage', times: 1})
  await unpin()
  await expect(page.getByText(/^Failed to unpin/)).toBeVisible()
  await unpin()
  // Without `exact` this would also match the notice "pinned a message to this chat."
  await expect(page.getByText('Pinned', {exact: true})).toBeHidden()
})

test('the question whether to unpin a message goes with its pin', async ({control, page}) => {
  await openConversation(page, 'bob')
  await hold(inThread(page, coffee))
  await menuItem(page, 'Pin message').click()
  await page.getByRole('button', {name: 'Unpin'}).click()
  const question = page.getByText('Unpin this message?')
  await expect(question).toBeVisible()
  // An ordinary message leaves the question open. A new pin closes it, as the pin it asked about
  // has been replaced.
  await say(control, 'bob', 'Low tide at four')
  await expect(question).toBeVisible()
  await pin(control, 'bob')
  await expect(question).toBeHidden()
  await expect(page.getByText('Pinned', {exact: true})).toBeVisible()
})

test('an exploding message counts down, and leaves ash of its height and nothing to read', async ({
  control,
  page,
}) => {
  const secret = 'The key is under the third flowerpot from the left, the one with the dead geranium'
  // Installed before the conversation opens, so that its timers run on the clock that the test
  // moves.
  await page.clock.install()
  const input = await openConversation(page, 'bob')
  await say(control, 'bob', secret, {ephemeralLifetime: 7200})
  const clock = page.getByRole('button', {name: 'Exploding message'})
  await expect(clock).toHaveText('2h')
  // Of 7200 seconds, or two hours, 90 minutes pass, which leaves 30.
  await page.clock.fastForward('01:30:00')
  await expect(clock).toHaveText('30m')
  // The reply and the pin each make a copy of the secret, so the count of 0 further down covers
  // the quote and the bar as well as the message.
  await swipe(page, inThread(page, secret))
  await input.fill('Found it')
  await send(page)
  await clock.click()
  await menuItem(page, 'Pin message').click()
  await expect(page.getByText('Pinned', {exact: true})).toBeVisible()

  await clock.click()
  // A little less than 30 minutes remain, hence 2 and any digit.
  await expect(page.getByText(/^0d 0h 2\dm \d+s$/)).toBeVisible()
  await menuItem(page, 'Explode now').click()
  await expect(page.getByText('EXPLODED BY alice')).toBeVisible()
  await expect(page.getByText('The original message was deleted.')).toBeVisible()
  await expect(page.getByText(secret)).toHaveCount(0)

  await say(control, 'bob', secret, {ephemeralLifetime: 7200})
  await expect(clock).toBeVisible()
  const {height} = (await inThread(page, secret).boundingBox()) ?? {}
  // The page is already 90 minutes ahead; these 30 complete the two hours of the second message.
  await page.clock.fastForward('00:30:00')
  const ash = page.getByText('EXPLODED', {exact: true}).locator('..')
  // Equal heights keep the rows around the ash from jumping when the text goes.
  await expect.poll(async () => (await ash.boundingBox())?.height).toBe(height)
})
