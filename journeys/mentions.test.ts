/*
 * Opens the cards behind names and teams mentioned in a message, and follows or joins from there.
 * Both tests make calls fail through `control` first and then let them succeed, so they check the
 * error and the recovery on the same mention. What a card shows after it is closed and opened
 * again tells whether the result was kept.
 */
import {inThread, openConversation, send} from './conversations'
import {expect, test} from './fixture'

const close = 'Close'

test('a long press on a name shows who that is, and lets alice follow them', async ({control, page}) => {
  const identify = 'zarnith.1.identify3.identify3'
  // Until `allow` below, the card has to do without this call: it still offers Chat, but not the
  // two further entries.
  await control.fail({code: 'scgenericapierror', method: identify, times: 0})
  const input = await openConversation(page, 'bob')
  await input.fill('Ask @bob or @dave')
  await send(page)
  const mention = inThread(page, '@dave')
  // The card is to appear below the finger, which must not press anything there as it goes up.
  await page.setViewportSize({height: 568, width: 320})
  const touch = await page.context().newCDPSession(page)
  // The finger goes down 9 pixels inside the name and lifts only when the card is there and has
  // stopped loading, so its buttons are in place when the touch ends.
  const hold = async () => {
    const {x, y} = (await mention.boundingBox()) ?? {x: 0, y: 0}
    await touch.send('Input.dispatchTouchEvent', {touchPoints: [{x: x + 9, y: y + 9}], type: 'touchStart'})
    await expect(page.getByText(close)).toBeVisible()
    await expect(page.getByRole('progressbar')).toHaveCount(0)
    await touch.send('Input.dispatchTouchEvent', {touchPoints: [], type: 'touchEnd'})
  }
  const more = page.getByRole('button', {name: '2 more'})

  await hold()
  await expect(page.getByRole('button', {name: 'Chat'})).toBeVisible()
  await expect(more).toBeHidden()
  await page.getByText(close).click()
  await control.allow(identify)

  await hold()
  await more.click()
  await expect(more).toBeHidden()
  await page.getByRole('button', {name: 'Follow back'}).click()
  await expect(page.getByRole('button', {name: 'Following'})).toBeVisible()
  await page.getByText(close).click()
  const friend = inThread(page, '@bob')
  await expect(mention).toHaveCSS('color', await friend.evaluate(name => getComputedStyle(name).color))
})

test('a team can be joined from its mention, and a refusal is told', async ({control, page}) => {
  const input = await openConversation(page, 'bob')
  await input.fill('See @nightwalkers and @harbourwriters')
  await send(page)
  // This spoils one lookup only; the next, in `open`, gets its answer.
  await control.fail({
    code: 'scgeneric',
    desc: 'Nobody answers',
    method: 'chat.1.local.resolveMaybeMention',
  })
  await inThread(page, '@nightwalkers').click()
  await page.getByRole('button', {name: 'Lookup'}).click()
  await expect(page.getByText('Nobody answers.')).toBeVisible()
  await page.getByText(close).click()

  // The first click offers the lookup. Once the question has gone the mention is known to be a
  // team, and the second click opens the team's card.
  const open = async (team: string) => {
    await inThread(page, `@${team}`).click()
    await page.getByRole('button', {name: 'Lookup'}).click()
    await expect(page.getByText('User or team?')).toBeHidden()
    await inThread(page, `@${team}`).click()
  }

  await open('nightwalkers')
  await expect(page.getByText('OPEN', {exact: true})).toBeVisible()
  await page.getByRole('button', {name: 'Join team'}).click()
  await expect(page.getByRole('button', {name: 'Join team'})).toBeHidden()
  await page.getByText(close).click()
  await inThread(page, '@nightwalkers').click()
  await expect(page.getByRole('button', {name: 'View team'})).toBeVisible()
  await expect(page.getByRole('button', {name: 'Join team'})).toBeHidden()
  await page.getByText(close).click()

  await open('harbourwriters')
  const hint = 'This team is private. Admins will decide if they can let you in.'
  await expect(page.getByText(hint)).toBeVisible()
  const method = 'zarnith.1.teams.teamAcceptInviteOrRequestAccess'
  await control.fail({code: 'scgeneric', desc: 'No more requests today', method})
  const ask = page.getByRole('button', {name: 'Request to join'})
  await ask.click()
  await expect(page.getByText('No more requests today')).toBeVisible()
  await control.fail({code: 'scgeneric', desc: 'Nor tomorrow', method})
  // The failure is prepared and then held, so it arrives after the card has closed. It must be
  // shown all the same.
  await control.hold(method)
  await ask.click()
  await page.getByText(close).click()
  await expect(ask).toBeHidden()
  await control.allow(method)
  await expect(page.getByText('Nor tomorrow')).toBeVisible()
  await inThread(page, '@harbourwriters').click()
  // Both failures are used up, so this request goes through, and the card opened afterwards still
  // knows of it.
  await ask.click()
  await expect(page.getByText('Requested!')).toBeVisible()
  await page.getByText(close).click()
  await inThread(page, '@harbourwriters').click()
  await expect(page.getByText('Requested!')).toBeVisible()
})
