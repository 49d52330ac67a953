/*
 * Tries the emoji picker both as a source of reactions, reached by a long press on a message, and
 * as a help in writing, reached from the input. The tests follow the search from typing to the
 * choice, by tap or by keyboard, and check what arrives in the chat. Where a message is needed,
 * bob writes it after the conversation is opened.
 */
import {hold, inThread, openConversation, say} from './conversations'
import {button, onView} from './finders'
import {expect, test} from './fixture'

test('a reaction is chosen in a skin tone, and is then at hand', async ({control, page}) => {
  await openConversation(page, 'bob')
  await say(control, 'bob', 'Done at last')
  await hold(inThread(page, 'Done at last'))
  await button(page, 'More reactions').click()
  await page.getByRole('tab', {name: 'Flags'}).click()
  await expect(button(page, ':checkered_flag:')).toBeInViewport()
  await page.getByRole('tab', {name: 'lantern'}).click()
  await expect(button(page, ':gull:')).toBeInViewport()

  await control.fail({code: 'scgeneric', method: 'chat.1.local.putReacjiSkinTone'})
  await button(page, 'Skin tone').click()
  await page.getByRole('radio', {name: 'Medium skin tone'}).click()
  // The choice could not be saved, and the page must say so. The tone is then chosen once more
  // before the search.
  await expect(page.getByRole('alert')).toContainText('not saved')
  await button(page, 'Skin tone').click()
  await page.getByRole('radio', {name: 'Medium skin tone'}).click()
  // The capital letter must not keep the search from finding ":clap:".
  await page.getByRole('textbox', {name: 'Search'}).fill('Clap')
  await button(page, ':clap::skin-tone-4:').click()
  await expect(page.getByRole('checkbox', {name: ':clap::skin-tone-4: 1'})).toBeChecked()

  await button(page, 'Add a reaction').click()
  await expect(onView(page, 'Frequently used')).toBeVisible()
  // The first button with a name between colons is the first emoji of the list, here the one just
  // used, in its tone.
  await expect(page.getByRole('button', {name: /^:.*:$/}).first()).toHaveAccessibleName(':clap::skin-tone-4:')
})

test('a search leads the keyboard to what it has found, and Enter takes the first', async ({page}) => {
  const input = await openConversation(page, 'bob')
  await button(page, 'Add an emoji').click()
  await expect(button(page, ':grinning:')).toBeVisible()
  const search = page.getByRole('textbox', {name: 'Search'})
  await search.press('Tab')
  await expect(page.locator(':focus')).toBeVisible()
  await search.fill('lobster')
  await expect(onView(page, 'Search results')).toBeVisible()
  await search.press('Tab')
  await page.keyboard.press('Tab')
  await expect(button(page, ':lobster:')).toBeFocused()
  await search.fill('heart_eyes')
  await search.press('Enter')
  await expect(input).toHaveValue(/:heart_eyes:/)
  await expect(input).toBeFocused()
})

test('Enter reacts only with an emoji that is named in full', async ({control, page}) => {
  await openConversation(page, 'bob')
  await say(control, 'bob', 'Done at last')
  await hold(inThread(page, 'Done at last'))
  await button(page, 'More reactions').click()
  const search = page.getByRole('textbox', {name: 'Search'})
  // "thumbsu" is a mere beginning, so its Enter must send nothing; "thumbsup" is a full name and
  // gives the reaction :+1:. That makes one call in all.
  for (const typed of ['thumbsu', 'thumbsup']) {
    await search.fill(typed)
    await search.press('Enter')
  }
  await expect(page.getByRole('checkbox', {name: ':+1: 1'}).last()).toBeChecked()
  expect(await control.calls('chat.1.local.postReactionNonblock')).toHaveLength(1)
})

test('the next search shows its first results, however far the last was scrolled', async ({page}) => {
  await openConversation(page, 'bob')
  await button(page, 'Add an emoji').click()
  // The keyboard leaves this much.
  await page.setViewportSize({height: 360, width: 360})
  const search = page.getByRole('textbox', {name: 'Search'})
  await search.fill('face')
  await expect(onView(page, 'Search results')).toBeVisible()
  // Brings the far end of the results into view, so that a scroll position is there to be carried
  // over.
  await button(page, 'Add custom emoji').scrollIntoViewIfNeeded()
  await search.fill('')
  // Waits until the old results are gone, so that the next search builds its list anew.
  await expect(onView(page, 'Search results')).toBeHidden()
  await search.fill('heart')
  await expect(button(page, ':heart_decoration:')).toBeInViewport()
})
