/*
 * Installs bots in a team, limits them to channels, adds them to another channel and removes them,
 * and tries their commands in the input. Failures are set on one service call at a time, and the
 * tests check that each shows up where it matters and that a retry gets past it. The long first
 * test builds on itself: the later steps need the bot that it installed for #design.
 */
import type {Page} from '@playwright/test'
import {pressBackKey} from './back-key'
import {button, buttons, onView, openTab} from './finders'
import {expect, test} from './fixture'
import {backToInbox, findPanel, openPanel} from './info-panel'

/**
 * Needs a conversation on screen. The tests come here after an install or a removal, to open the
 * panel afresh.
 */
const openBots = async (page: Page) => {
  await button(page, 'Conversation info').click()
  await page.getByRole('tab', {name: 'Bots'}).click()
}

test('a bot gets the channels that the user has chosen, and no others', async ({control, page}) => {
  const allChannels = page.getByRole('checkbox', {name: 'All channels'})
  await openPanel(page, 'design', 'Bots')
  await button(page, 'Add a bot').click()
  await page.getByRole('textbox', {name: 'Search featured bots or users...'}).fill('remind')
  await expect(onView(page, 'No results were found')).toBeVisible()
  await onView(page, 'Reminder Bot').click()
  await expect(onView(page, 'Restricted bot (recommended)')).toBeVisible()
  await button(page, 'Review').click()
  await page.getByRole('button', {name: 'lantern (all channels)'}).click()
  await allChannels.click()
  // Switching off "All channels" leaves none chosen, and an empty choice can't be confirmed.
  await expect(button(page, 'Select at least one channel')).toBeDisabled()
  await page.getByRole('checkbox', {name: '#design'}).click()
  await button(page, 'Done').click()

  // Leaving the picker takes back what was done in it.
  for (const leave of [() => onView(page, 'Back').click(), () => pressBackKey(page)]) {
    // The label is itself the check: the second round finds this button only if the first one
    // restored #design.
    await page.getByRole('button', {name: 'lantern (#design)'}).click()
    // On and then off again, which overwrites the choice of #design alone and gives leaving
    // something to take back.
    await allChannels.click()
    await allChannels.click()
    await leave()
  }
  // What the call doesn't know of any more can't be changed, nor can it be left.
  const mentions = page.getByRole('switch', {name: 'messages it has been mentioned in'})
  // The call is kept waiting by the hold below and then fails, so one attempt covers both the
  // locked screen and the error.
  await control.fail({code: 'scgeneric', method: 'chat.1.local.addBotMember'})
  await control.hold('chat.1.local.addBotMember')
  await expect(onView(page, 'To lantern')).toBeVisible()
  await button(page, 'Install').click()
  await expect(onView(page, 'Back')).toHaveCount(0)
  // An ordinary click would wait for a disabled switch to become enabled. `force` skips that wait,
  // and the switch must still be on afterwards.
  await mentions.click({force: true})
  await pressBackKey(page)
  await control.allow('chat.1.local.addBotMember')
  await expect(onView(page, 'Something went wrong! Please try again, or send feedback')).toBeVisible()
  await expect(mentions).toBeChecked()
  await onView(page, 'feedback').click()
  await expect(page.getByRole('textbox').first()).toBeVisible()
  // Returns from the feedback form to the review, where installing can be tried again with the
  // same choices.
  await pressBackKey(page)
  await button(page, 'Install').click()

  await openBots(page)
  await expect(onView(page, 'Installed in this team')).toHaveCount(0)
  await control.fail({code: 'scgeneric', method: 'chat.1.local.getBotMemberSettings'})
  await onView(page, 'Reminder Bot').click()
  await expect(button(page, 'Retry')).toBeVisible()
  // Settings that could not be loaded can't be edited either, until the retry brings them.
  await expect(button(page, 'Edit settings')).toBeDisabled()
  await button(page, 'Retry').click()
  // A list with one entry demands exactly one match, so a second channel would fail here.
  await expect(onView(page, /^• #/)).toHaveText(['• #design'])
  await onView(page, 'Close').click()
  await backToInbox(page)

  await control.fail({code: 'scgeneric', desc: 'Not now', method: 'chat.1.local.getBotMemberSettings'})
  // The same team but another channel: here the bot counts as installed in the team, and can be
  // added to the channel.
  await findPanel(page, 'releases', 'Bots')
  await expect(onView(page, 'Installed in this team')).toBeVisible()
  await expect(onView(page, "Couldn't load this bot's settings. Not now.")).toBeVisible()
  await button(page, 'Retry').click()
  await button(page, 'Add to this channel').click()
  await openBots(page)
  await onView(page, 'Reminder Bot').click()
  await expect(onView(page, /^• #/)).toHaveText(['• #releases', '• #design'])
})

test('a bot is uninstalled, and a failure shows where the user has asked', async ({control, page}) => {
  // Without the user's role the panel can't tell what to offer, so Uninstall is reached through a
  // retry.
  await control.fail({code: 'scgeneric', method: 'chat.1.local.getTeamRoleInConversation'})
  await openPanel(page, 'design', 'Bots')
  await onView(page, 'Poll Bot').click()
  await button(page, 'Retry').click()
  await button(page, 'Uninstall').click()
  await expect(onView(page, 'It will leave all channels of lantern.')).toBeVisible()
  await control.fail({code: 'scgeneric', desc: 'Not now.', method: 'chat.1.local.removeBotMember'})
  await button(page, 'Confirm').click()
  await expect(page.getByRole('alert')).toContainText('Not now.')
  // The failure keeps the question open, so confirming again is enough.
  await button(page, 'Confirm').click()
  await openBots(page)
  await expect(buttons(page, 'Add to this team')).toHaveCount(2)
  await expect(onView(page, 'In this conversation')).toHaveCount(0)
})

test('a plain member may look at a bot, but not install it', async ({page}) => {
  await openPanel(page, 'bookclub', 'Bots')
  await expect(onView(page, 'Poll Bot')).toBeVisible()
  await expect(button(page, 'Add a bot')).toHaveCount(0)
  await onView(page, 'Poll Bot').click()
  await expect(onView(page, 'Ask an admin or owner to install this bot')).toBeVisible()
  await expect(button(page, 'Review')).toBeDisabled()
})

test('a bot that the search has found goes into a team of the user’s choice', async ({page}) => {
  await openTab(page, 'Chat')
  await button(page, 'Search your chats').click()
  await page.getByRole('textbox').fill('poll')
  await onView(page, 'Poll Bot').click()
  await page.getByRole('textbox', {name: 'Search chats and teams...'}).fill('coast')
  // Bob's absence shows that the filter has been applied before a team is picked.
  await expect(onView(page, 'bob')).toHaveCount(0)
  await onView(page, 'coastwalkers').click()
  await button(page, 'Review').click()
  await expect(onView(page, 'coastwalkers (all channels)')).toBeVisible()
})

test('the commands of a channel’s bots are suggested after "!"', async ({page}) => {
  await openPanel(page, 'design')
  await button(page, 'Done').click()
  const input = page.getByPlaceholder('Write in #design')
  await input.fill('!')
  await page.getByRole('menuitem', {name: /!poll/}).first().tap()
  // The suggestion ends in a space, so that an argument can be typed right after it.
  await expect(input).toHaveValue(/^!poll.* $/)
})
