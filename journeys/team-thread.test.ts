/*
 * Reads what a team's channels tell besides ordinary messages: the welcome of a new member, a card
 * that offers other channels, and the notices of retention, commits and joins. The tests enter
 * through the gauges chat, and one of them lets the loading of the channels fail before it allows
 * it again.
 */
import {goBack, openFromInbox} from './conversations'
import {expect, test} from './fixture'

test('a new member is welcomed, and waves', async ({page}) => {
  await openFromInbox(page, 'gauges')
  await goBack(page)
  // Accepts the name with or without a "#" and blanks before it, but no longer text that contains
  // the word.
  await page
    .getByText(/^#?\s*general$/)
    .last()
    .click()
  await expect(page.getByText('added you to tideclub as an admin.')).toBeVisible()
  await expect(page.getByRole('button', {name: 'Browse channels'})).toBeVisible()
  await expect(page.getByRole('button', {name: 'Publish team on your profile'})).toBeVisible()
  await page.getByRole('button', {exact: true, name: 'Wave'}).click()
  await expect(page.getByText('Waved')).toBeVisible()
})

test('a card offers the other channels once it knows them', async ({control, page}) => {
  const method = 'chat.1.local.getTLFConversationsLocal'
  // Refuses until `allow`, so the card cannot recover before Retry is clicked.
  await control.fail({code: 'scgeneric', method, times: 0})
  await openFromInbox(page, 'gauges')
  await expect(page.getByText(/^Couldn't load the channels/)).toBeVisible()
  await expect(page.getByText(/all the other channels/)).toBeHidden()
  await control.allow(method)
  await page.getByRole('button', {name: 'Retry'}).click()
  await page.getByRole('button', {name: '#swimming'}).click()
  await expect(page.getByText('Eleven degrees. Lovely.').last()).toBeVisible()
})

test('a channel tells its past', async ({page}) => {
  await openFromInbox(page, 'gauges')
  await expect(page.getByText('So that was the spring tide on Tuesday: a gull.')).toBeVisible()
  await expect(page.getByText('Messages will expire after 1 year.')).toBeVisible()
  await expect(page.getByText('Retention settings')).toBeVisible()
  await expect(page.getByText('pushed 3 commits to tide-logger/main:')).toBeVisible()
  // The joins lie further up than the end at which the chat opens.
  await page.mouse.wheel(0, -2000)
  await expect(page.getByText(/^lena and 3 others joined #gauges/)).toBeVisible()
  await expect(page.getByText('Messages in this channel will auto-delete after 365 days.')).toBeVisible()
})
