/*
 * Checks what a screen reader meets: the order of rows, the names and descriptions of controls,
 * where the focus lands, what is announced, and what a selection yields. Messages are sent from
 * the other side through control while the page is open, so the tests see how the app reacts to
 * them as they arrive.
 */
import {inThread, openConversation, say, takeBack} from './conversations'
import {openTab} from './finders'
import {expect, test} from './fixture'

test('rows are read from top to bottom, also after they have been used again', async ({control, page}) => {
  await say(control, 'kofi', 'Are you there?')
  await openConversation(page, 'kofi')
  const isInOrder = () =>
    page.evaluate(() => {
      // The rows are placed absolutely, so their order on the screen can differ from that in the
      // document, which is the one a screen reader follows.
      const cells = [
        ...document.querySelectorAll<HTMLElement>('[style*="position: absolute"][style*="top:"]'),
      ]
      // Width and number of siblings tell the rows of a long list from other absolutely placed
      // elements.
      const rows = cells.filter(
        cell => cell.offsetWidth > 300 && (cell.parentElement?.children.length ?? 0) > 10
      )
      const isAbove = (row: HTMLElement, next: Element | null) =>
        !(next instanceof HTMLElement) || row.offsetTop <= next.offsetTop
      // With no rows, every would be true, so more than ten are demanded before the order counts.
      return rows.length > 10 && rows.every(row => isAbove(row, row.nextElementSibling))
    })
  await expect.poll(isInOrder).toBe(true)
  await page.mouse.move(200, 400)
  for (const distance of [-900, -900, 600]) {
    await page.mouse.wheel(0, distance)
    // A scroll takes effect with the next frame. Without this wait, the poll could see the order
    // from before it and pass at once.
    await page.evaluate(
      () => new Promise(resolve => requestAnimationFrame(() => requestAnimationFrame(resolve)))
    )
    await expect.poll(isInOrder).toBe(true)
  }
})

test('what is new is said, and a new screen begins at its title', async ({control, page}) => {
  await openTab(page, 'Chat')
  await say(control, 'bob', 'Read me out')
  await expect(page.getByRole('tab', {name: 'Chat'})).toHaveAccessibleDescription(/^\d+ new$/)
  const row = page.getByRole('button', {name: 'Read me out'})
  // The lookahead refuses "bob bob": the name must not be read twice in a row.
  await expect(row).toHaveAccessibleName(/^bob (?!bob).*Unread/)
  await row.click()
  await expect(page.locator(':focus').getByRole('heading', {name: 'bob'})).toBeVisible()
  await expect(inThread(page, 'Read me out')).toBeVisible()
  await say(control, 'bob', 'And this, too')
  const said = page.locator('[aria-live]').getByText(/^bob: /)
  await expect(said).toHaveText('bob: And this, too')
  await say(control, 'bob', 'Or not')
  await expect(said).toHaveText('bob: Or not')
  // A message that is taken back must also leave the live region, and the next one must still be
  // announced.
  await takeBack(control, 'bob')
  await expect(page.getByText('Or not')).toHaveCount(0)
  await expect(said).toHaveCount(0)
  await say(control, 'bob', 'Yes, this')
  await expect(said).toHaveText('bob: Yes, this')
})

test('a row of Files says where it leads, and how its folder is synced', async ({page}) => {
  await openTab(page, 'Files')
  await page.getByRole('link', {name: /^Synced alice,bob/}).click()
  await expect(page.getByRole('heading', {name: 'alice,bob'})).toBeVisible()
  await expect(page.getByRole('button', {name: 'Synced'})).toBeVisible()
})

test('an endless word is drawn in pieces and copied whole', async ({control, page}) => {
  const word = 'AV'.repeat(2000)
  await openConversation(page, 'bob')
  await say(control, 'bob', word)
  // 4000 characters in 20 pieces make 200 for each on average.
  await expect(inThread(page, word).locator('span')).toHaveCount(20)
  const copied = await inThread(page, word).evaluate(text => {
    // Makes the text selectable, whatever its style says. The selection then gives what would be
    // copied, and a break between two pieces would show up in it.
    text.style.userSelect = 'text'
    getSelection()?.selectAllChildren(text)
    return getSelection()?.toString()
  })
  expect(copied).toBe(word)
})
