/*
 * Walks through the life of a team's channels: creating, editing, joining, leaving and deleting
 * them, and adding or removing members. Many tests let one call fail through control and then
 * press the same button again, which shows that the form or question has stayed and can still be
 * used. Others change a channel through the service while its page is open, and check where the
 * user ends up. openChannel leads to a channel's page, and loseChannel deletes a channel behind
 * the back of the page.
 */
import type {Page} from '@playwright/test'
import type {Control} from './control'
import {idOfChannel} from './conversations'
import {choose} from './files'
import {box, button, buttons, field, menuItem, onView, shown} from './finders'
import {expect, test} from './fixture'
import {openPanel} from './info-panel'
import {openTeam} from './teams'

const openChannel = async (page: Page, name: string) => {
  await openTeam(page, 'lantern', 'Channels')
  await shown(page, name).click()
  // The count has to begin with 1 to 9, so this waits until members have arrived and doesn't
  // settle for a list of 0.
  await expect(shown(page, /^Members \([1-9]/)).toBeVisible()
}

test('a refused edit of a channel stays on view and can be tried again', async ({control, page}) => {
  await openChannel(page, '#random')
  await button(page, 'Edit').click()
  await field(page, 'channelname').fill('')
  await expect(button(page, 'Save')).toBeDisabled()
  // The dot and the space are dropped from a channel's name, so "od.d s" ends up as #odds.
  await field(page, 'channelname').fill('od.d s')
  await field(page, 'Description').fill('And ends')
  // Without a number of times the failure hits one call only, as the second "Save" goes through.
  // Nothing is typed in between, so the form must have kept both texts.
  await control.fail({code: 'scgeneric', desc: 'Not today', method: 'chat.1.local.postMetadata'})
  await button(page, 'Save').click()
  await expect(page.getByText('Not today')).toBeVisible()
  await button(page, 'Save').click()
  await expect(page.getByRole('heading', {name: '#odds'})).toBeVisible()
  await expect(shown(page, 'And ends')).toBeVisible()
})

test('a member is removed from a channel at the second try, and added again', async ({control, page}) => {
  await openChannel(page, '#design')
  await box(page, 'Select bob').click()
  await button(page, 'Remove from channel').click()
  await expect(shown(page, 'Remove bob from #design?')).toBeVisible()
  await control.fail({code: 'scgeneric', desc: 'Busy', method: 'chat.1.local.removeFromConversationLocal'})
  await button(page, 'Remove from channel').click()
  await expect(shown(page, /Busy/)).toBeVisible()
  await button(page, 'Remove from channel').click()
  // Asks that the question is gone from the page altogether, and not merely hidden.
  await expect(page.getByText('Remove bob from')).toHaveCount(0)

  await openTeam(page, 'lantern')
  await box(page, 'Select bob').click()
  await button(page, 'Add to channels').click()
  await box(page, '#design').click()
  await control.fail({code: 'scgeneric', desc: 'Busy', method: 'chat.1.local.bulkAddToManyConvs'})
  await shown(page, 'Add').click()
  await expect(shown(page, /Busy/)).toBeVisible()
  await shown(page, 'Add').click()
  await expect(page.getByText('Add bob to...')).toHaveCount(0)
  // The dialog is opened anew, as a channel that bob is in can't be ticked again. That shows the
  // second try has really added him.
  await button(page, 'Add to channels').click()
  await expect(box(page, '#design')).toBeDisabled()
})

test('a channel that everybody is in says so, but not where a bot is missing', async ({control, page}) => {
  const convID = await idOfChannel(control, 'random')
  // The bot is taken out before the page opens, so the list loads with it missing. Both texts say
  // 17, so only the words tell the two channels apart, and neither text is contained in the other.
  await control.act('alice', 'chat.1.local.removeFromConversationLocal', {convID, usernames: ['pollbot']})
  await openTeam(page, 'lantern', 'Channels')
  await expect(shown(page, 'All members (17)')).toBeVisible()
  await expect(shown(page, '17 members')).toBeVisible()
})

test('a channel opens on the tab where its menu has led to last', async ({page}) => {
  await openTeam(page, 'lantern', 'Channels')
  await buttons(page, 'More actions').first().click()
  await menuItem(page, 'Settings').click()
  // The last match is meant, since pages further down can have a tab of this name too. The locator
  // searches afresh at each use, so it also serves after the channel has been left and opened
  // again.
  const settings = page.getByRole('tab', {name: 'Settings'}).last()
  await expect(settings).toHaveAttribute('aria-selected', 'true')
  await button(page, 'Back').click()
  // This time the channel is opened by its row and not by its menu, so "Settings" can only come
  // from the visit before.
  await shown(page, '#general').click()
  await expect(settings).toHaveAttribute('aria-selected', 'true')
})

test('a small team becomes a big one, and a small one again', async ({control, page}) => {
  await openTeam(page, 'coastwalkers', 'Channels')
  await button(page, 'Create channels').click()
  await button(page, 'Create 2 channels').click()
  await expect(shown(page, 'Successfully created channels.')).toBeVisible()
  await button(page, 'Back').click()
  await button(page, 'Create channel').click()
  // One of the two channels created above has this name, so the form must refuse it and stay open
  // for another.
  await field(page, 'Channel name').fill('hellos')
  await button(page, 'Save').click()
  await expect(shown(page, 'There is a channel #hellos already.')).toBeVisible()
  await field(page, 'Channel name').fill('soup')
  await button(page, 'Save').click()
  for (const name of ['hellos', 'random', 'soup']) await box(page, `Select #${name}`).click()
  await expect(shown(page, '3 channels selected.')).toBeVisible()
  // The list of channels is held back while the question is answered, so the deletion is confirmed
  // before a fresh list can arrive.
  await control.hold('chat.1.local.getTLFConversationsLocal')
  await button(page, 'Delete').click()
  // Two names are written out and the rest is counted: 3 - 2 leaves 1 other channel.
  await expect(shown(page, 'Delete #hellos, #random and 1 other channel?')).toBeVisible()
  await button(page, 'Delete channels').click()
  await control.allow('chat.1.local.getTLFConversationsLocal')
  await expect(page.getByText('coastwalkers is a small team.')).toBeVisible()
})

/** Another admin deletes a channel of lantern. */
const loseChannel = async (control: Control, name: string) => {
  const convID = await idOfChannel(control, name)
  // Priya deletes it and not alice, so alice's page hears of it only from the service. The ID is
  // looked up before that and returned, so that a caller can still ask for the channel afterwards.
  await control.act('priya', 'chat.1.local.deleteConversationLocal', {
    channelName: '',
    confirmed: true,
    convID,
  })
  return convID
}

test('a channel is deleted after a question only, and its page goes with it', async ({control, page}) => {
  await openChannel(page, '#random')
  await choose(page, '#random', 'Delete channel')
  await expect(shown(page, 'Delete #random?')).toBeVisible()
  await button(page, 'Delete channel').click()
  await expect(button(page, 'Create channel')).toBeVisible()
  await expect(shown(page, '#random')).toBeHidden()

  await shown(page, '#design').click()
  // The list must be out of sight first. Otherwise its return after the deletion would prove
  // nothing.
  await expect(button(page, 'Create channel')).toBeHidden()
  await loseChannel(control, 'design')
  await expect(button(page, 'Create channel')).toBeVisible()
})

test('whoever deletes the channel that is open, or loses it, is back in the inbox', async ({
  control,
  page,
}) => {
  await openPanel(page, 'design')
  await button(page, 'Conversation menu').click()
  await menuItem(page, 'Browse all channels').click()
  await choose(page, '#design', 'Delete')
  await button(page, 'Delete channel').click()
  await expect(button(page, 'New chat')).toBeVisible()

  await onView(page, 'random').click()
  await expect(field(page, 'Write in #random')).toBeVisible()
  const convID = await loseChannel(control, 'random')
  await expect(button(page, 'New chat')).toBeVisible()
  // Joining by the old ID is refused, which shows that the channel is really lost to alice and not
  // just gone from her screen.
  await expect(control.act('alice', 'chat.1.local.joinConversationByIDLocal', {convID})).rejects.toThrow(
    'You are not in this conversation'
  )
})

test('after a failure in the middle, only the channels that are missing are tried again', async ({page}) => {
  await openTeam(page, 'coastwalkers', 'Channels')
  await button(page, 'Create channels').click()
  // The second name is changed to one that the team already has, while the first is left as
  // suggested. So one channel is created and the other fails.
  await page.getByPlaceholder('channel').nth(1).fill('general')
  await button(page, 'Create 2 channels').click()
  await expect(shown(page, 'Created #hellos.')).toBeVisible()
  await expect(shown(page, /#general already/)).toBeVisible()
  // Only the refused name is still asked for, so the first field is now the one that held
  // "general". The button below counts 2 - 1 = 1 channel.
  await page.getByPlaceholder('channel').first().fill('soup')
  await button(page, 'Create 1 channel').click()
  await expect(shown(page, 'Successfully created channels.')).toBeVisible()
})

test('channels are browsed once they have loaded, left and joined', async ({control, page}) => {
  await openPanel(page, 'design')
  const method = 'chat.1.local.getTLFConversationsLocal'
  // Set before the menu is used, so that the very first load fails. It lasts until allow, which
  // has to come before "Retry".
  await control.fail({code: 'scgeneric', method, times: 0})
  await button(page, 'Conversation menu').click()
  await menuItem(page, 'Browse all channels').click()
  await expect(shown(page, 'Retry')).toBeVisible()
  await control.allow(method)
  await shown(page, 'Retry').click()
  // The search narrows the list, so that the buttons "In" and "Join" below belong to #mobile.
  await field(page, 'Search 7 channels').fill('mob')
  await control.fail({code: 'scgeneric', desc: 'Busy', method: 'chat.1.local.leaveConversationLocal'})
  await button(page, 'In').click()
  await expect(shown(page, /Busy/)).toBeVisible()
  // The refused try must leave the button as "In". It turns into "Join" only when the service has
  // let the user go.
  await button(page, 'In').click()
  await expect(button(page, 'Join')).toBeVisible()
  await button(page, 'Join').click()
  await expect(button(page, 'In')).toBeVisible()
})

test('a channel that the user has left is joined from its settings', async ({page}) => {
  await openChannel(page, '#mobile')
  await page.getByRole('tab', {name: 'Settings'}).last().click()
  await button(page, 'Leave channel').click()
  // The channel's page is reached again through its tab and isn't opened anew, so it has to have
  // noticed by itself that the user has left.
  await page.getByRole('tab', {name: 'Teams'}).click()
  await expect(shown(page, 'You are not in this channel.')).toBeVisible()
  await button(page, 'Join channel').click()
  await expect(button(page, 'Leave channel')).toBeVisible()
})
