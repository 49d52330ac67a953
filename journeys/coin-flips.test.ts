/*
 * Follows a coin flip with bob through commitments, secrets and result, and through two ways of
 * failing. Holding or failing the exchange of secrets stops the flip midway, while failing the
 * post keeps it from being sent at all.
 */
import {openConversation, send} from './conversations'
import {expect, test} from './fixture'

test('a flip goes through its phases, and can be repeated only at its end', async ({control, page}) => {
  const input = await openConversation(page, 'bob')
  await control.hold('chat.1.remote.flipSecrets')
  await input.fill('/flip ')
  await send(page)
  await expect(page.getByText('commitments: 2')).toBeVisible()
  await expect(page.getByText('secrets: 1 / 2')).toBeVisible()
  // Clicked too early on purpose: one secret is still held back, so this must start nothing.
  await page.getByText('Flip again').click()
  await control.allow('chat.1.remote.flipSecrets')
  await expect(page.getByText(/^(Heads|Tails)!$/)).toBeVisible()
  // A second match would mean that the early click had started another flip.
  await expect(page.getByText('Flip again')).toHaveCount(1)
  await page.getByText('2 participants').click()
  await expect(page.getByText('bob’s phone')).toBeVisible()
  await page.getByText('Close').click()

  await control.fail({code: 'sctimeout', method: 'chat.1.remote.flipSecrets'})
  await page.getByText('Flip again').click()
  await expect(page.getByText('Uh oh, a participant disappeared:')).toBeVisible()
  await expect(page.getByText('bob (device: bob’s phone)')).toBeVisible()
  await page.getByText('Try again').click()
  // The first flip and the repeated one. The flip that lost its participant doesn't count.
  await expect(page.getByText('2 participants')).toHaveCount(2)
})

test('a flip that was not sent gives way to the next try', async ({control, page}) => {
  const input = await openConversation(page, 'bob')
  await control.fail({code: 'scapinetworkerror', method: 'chat.1.remote.postRemote'})
  await input.fill('/flip tea, coffee')
  await send(page)
  await expect(page.getByText('Cancel')).toBeVisible()
  await page.getByText('Try again').click()
  await expect(page.getByText('2 participants')).toBeVisible()
  // The failed try must vanish, not stay above the new one.
  await expect(page.getByText('Try again')).toBeHidden()
})
