import {seededPaperKey} from '../service/devices/seed'
import {inThread, openConversation, openFromInbox} from './conversations'
import {expect, test} from './fixture'

test('somebody who has reset their account is let in again', async ({control, page}) => {
  await openFromInbox(page, 'oskar, zoe')
  const letIn = page.getByRole('button', {name: 'Let them in'})
  await control.fail({code: 'scgeneric', method: 'chat.1.local.addTeamMemberAfterReset', times: 1})
  await letIn.click()
  await expect(page.getByText(/^Failed to let them in/)).toHaveCount(1)
  await letIn.click()
  await expect(letIn).toBeHidden()
  await expect(page.getByPlaceholder('Message group')).toBeVisible()
})

test('the others can go on without them', async ({page}) => {
  await openFromInbox(page, 'oskar, zoe')
  await page.getByText('chat without them').click()
  await expect(page.getByPlaceholder('Message @zoe')).toBeVisible()
})

test('a conversation that a reset has closed and its successor lead to each other', async ({page}) => {
  await openFromInbox(page, 'jun, quinn')
  await expect(page.getByText('quinn reset their profile')).toBeVisible()
  await page.getByText('View older conversation').click()
  await expect(inThread(page, 'Whichever is narrower.')).toBeVisible()
  await page.getByText('Jump to new conversation').click()
  await expect(inThread(page, 'Welcome back!')).toBeVisible()
})

test('the offer to block a stranger stays until the service has taken it back', async ({control, page}) => {
  await openConversation(page, 'nils')
  const offer = page.getByText("You don't follow nils.")
  const dismiss = page.getByRole('button', {name: 'Dismiss'})
  await control.fail({
    code: 'scgeneric',
    desc: 'Not now.',
    method: 'zarnith.1.user.dismissBlockButtons',
    times: 1,
  })
  await dismiss.click()
  await expect(page.getByText('Not now.')).toBeVisible()
  await expect(offer).toBeVisible()
  await dismiss.click()
  await expect(offer).toBeHidden()
})

test('a paper key unlocks a conversation, and a wrong one is reported', async ({page}) => {
  await openFromInbox(page, 'henrik, uma')
  await page.getByRole('button', {name: 'Enter a paper key'}).click()
  const enter = async (words: string) => {
    await page.getByPlaceholder('Type in your entire paper key').fill(words)
    await page.getByRole('button', {name: 'Continue'}).click()
  }
  await enter('garage green')
  await expect(page.getByText(/none of your paper keys/)).toBeVisible()
  await enter(seededPaperKey)
  await page
    .getByText(/^henrik, ?uma$/)
    .filter({visible: true})
    .click()
  await expect(inThread(page, 'It has a desk.')).toBeVisible()
})
