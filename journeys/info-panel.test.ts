/*
 * Goes through the conversation's info panel: members, attachments, settings and menu, and at the
 * end the making of a channel. Most tests open the panel with openPanel, and control prepares the
 * state, acts as another user or refuses a call. A recurring pattern is to refuse one call, check
 * that the panel tells of it and keeps what was there, and then repeat the action with success.
 * Since screens may stay mounted below one another, onView or a visibility filter often picks the
 * element that is meant.
 */
import {TeamMemberToRemoveType, TLFIdentifyBehavior} from '@/constants/protocol/zarnith1/enums'
import {idOfChannel} from './conversations'
import {button, onView} from './finders'
import {expect, test} from './fixture'
import {backToInbox, findPanel, openPanel} from './info-panel'
import {openTeam} from './teams'

test('the members of a channel: those who lead first, below a tab bar that stays', async ({page}) => {
  await openPanel(page, 'design')
  await expect(page.getByRole('tab')).toHaveText(['Members', 'Attachments', 'Bots', 'Settings'])
  const rows = page.getByRole('button').filter({hasText: /Admin •|Owner •|Bob/})
  // With a list, toHaveText demands this number of rows in this order, so it proves the sorting as
  // well.
  await expect(rows).toHaveText([/^alice.*Admin/, /^priya.*Owner/, /^bob/])
  // The wheel acts on what lies under the pointer, so the pointer is moved over the list first.
  await page.mouse.move(200, 600)
  await page.mouse.wheel(0, 2000)
  await expect(onView(page, 'zoe')).toBeInViewport()
  await expect(page.getByRole('tab', {name: 'Bots'})).toBeInViewport()
  await expect(onView(page, 'pollbot')).toHaveCount(0)
  await button(page, 'Done').click()
  await button(page, 'Conversation info').click()
  // Pressing a member must close the panel and also leave the conversation, so neither button may
  // remain.
  await rows.last().click()
  await expect(button(page, 'Done')).toBeHidden()
  await expect(button(page, 'Conversation info')).toBeHidden()
})

test('messages live shorter only after a warning, and as long as before if that is refused', async ({
  control,
  page,
}) => {
  const choose = async (from: string, to: string) => {
    await page.getByRole('button', {name: from}).click()
    await page.getByRole('menuitem', {name: to}).click()
  }
  // The switch comes first, as the confirmation is meant to follow the user's consent.
  const confirm = async () => {
    await page.getByRole('switch', {name: 'I understand'}).click()
    await button(page, 'Confirm').click()
  }
  await openPanel(page, 'dave', 'Settings')
  await choose('Never auto-delete', '7 days')
  await onView(page, 'Cancel').click()
  // Starting once more from Never auto-delete shows that cancelling left the old setting alone.
  await choose('Never auto-delete', '7 days')
  await confirm()
  await expect(onView(page, 'Participants will see their message explode.')).toBeVisible()
  await expect(onView(page, /Saved/)).toBeVisible()

  await control.fail({code: 'scgeneric', desc: 'Not now.', method: 'chat.1.local.setConvRetentionLocal'})
  // Going from 7 days to 365 lengthens the time, so no confirmation is asked. The refusal must put
  // 7 days back and leave no spinner behind.
  await choose('7 days', '365 days')
  await expect(page.getByRole('alert')).toContainText('Not now.')
  await expect(page.getByRole('button', {name: '7 days'})).toBeVisible()
  await expect(page.getByRole('progressbar')).toHaveCount(0)
  await button(page, 'Done').click()
  await expect(onView(page, /retention policy/).last()).toBeVisible()
  await page.getByRole('button', {name: /^Messages explode after/}).click()
  // With a chat policy of 7 days, that is the first choice for exploding messages, and never
  // exploding is no longer offered.
  await expect(page.getByRole('radio').first()).toHaveAccessibleName('7 days (Chat policy)')
  await expect(page.getByRole('radio', {name: /Never explode/})).toHaveCount(0)
})

test('a path in the description leads out of the panel to its folder', async ({control, page}) => {
  // The description is set before the panel opens, so the panel shows it from the start.
  await control.act('alice', 'chat.1.local.postHeadline', {
    conversationID: await idOfChannel(control, 'design'),
    headline: 'Drafts: /zarnith/team/lantern',
    identifyBehavior: TLFIdentifyBehavior.chatGui,
    tlfName: 'lantern',
    tlfPublic: false,
  })
  await openPanel(page, 'design')
  // The exact match skips the whole description, which begins with Drafts, and finds the element
  // that holds just the path.
  await page.getByText('/zarnith/team/lantern', {exact: true}).last().click()
  await expect(button(page, 'Done')).toBeHidden()
  await expect(button(page, 'Conversation info')).toBeHidden()
})

test('the gallery comes page by page, also after it has failed to', async ({control, page}) => {
  await control.fail({code: 'scgeneric', method: 'chat.1.local.loadGallery'})
  await openPanel(page, 'farid, jun', 'Attachments')
  await expect(button(page, 'Error loading, try again')).toBeVisible()
  // A failure must not pass for an empty gallery.
  await expect(onView(page, 'No attachments')).toHaveCount(0)
  await button(page, 'Error loading, try again').click()
  // nth counts from zero, so this waits for a second month's heading.
  await expect(page.getByRole('heading', {name: /^[A-Z][a-z]+ \d{4}$/}).nth(1)).toBeAttached()
  const toEnd = async (name: string) => {
    await page.mouse.move(200, 600)
    // One turn of the wheel may not reach the end, and pictures that load make the list longer.
    // Scrolling and looking are therefore repeated together, and the short timeout keeps a failed
    // look from holding up the next turn.
    await expect(async () => {
      await page.mouse.wheel(0, 2000)
      await expect(button(page, name)).toBeInViewport({timeout: 500})
    }).toPass()
    await button(page, name).click()
  }
  await toEnd('Load more')
  // Day 1 comes into reach only after more has been loaded; pressing it leads away from the
  // gallery.
  await toEnd('Day 1')
  await expect(page.getByRole('tab', {name: 'Attachments'})).toBeHidden()
})

test('a second panel, opened from a picture, leaves the first one its gallery', async ({page}) => {
  await openPanel(page, 'ines', 'Attachments')
  // Two panels can hold this picture at once, so the locator is limited to the visible one and
  // serves for both.
  const picture = page.getByRole('button', {name: /Grandpa/}).filter({visible: true})
  await picture.click()
  await onView(page, 'All media').click()
  await expect(picture).toBeVisible()
  await button(page, 'Done').click()
  // Done has closed the second panel; this closes the picture, and the first panel's gallery must
  // still be filled.
  await onView(page, 'Close').click()
  await expect(picture).toBeVisible()
})

test('documents and links have views of their own', async ({page}) => {
  await openPanel(page, 'farid, jun', 'Attachments')
  await page.getByRole('tab', {name: 'Docs'}).click()
  // The button's name joins caption, file name and sender, so one check covers all three.
  await expect(
    page.getByRole('button', {name: 'What to look for bird-count.pdf Sent by farid'})
  ).toBeVisible()
  await page.getByRole('tab', {name: 'Links'}).click()
  await expect(page.getByRole('link', {name: 'https://example.org/coast'})).toBeVisible()
})

test('a history is cleared for everyone, and the question stays while that fails', async ({
  control,
  page,
}) => {
  await openPanel(page, 'farid, jun', 'Settings')
  await button(page, 'Clear entire conversation').click()
  await control.fail({code: 'scgeneric', desc: 'Not now.', method: 'chat.1.local.postDeleteHistoryByAge'})
  await button(page, 'Yes, clear for everyone').click()
  await expect(page.getByRole('alert')).toContainText('Not now.')
  // The question is answered again without being reopened, which works only if it stayed after the
  // refusal.
  await button(page, 'Yes, clear for everyone').click()
  await expect(button(page, 'Conversation info')).toBeVisible()
  await expect(onView(page, 'Day 60')).toHaveCount(0)
})

test('somebody is brought back into a channel', async ({control, page}) => {
  // bob leaves before the panel opens, so he is still in the team but can be chosen for the
  // channel.
  await control.act('bob', 'chat.1.local.leaveConversationLocal', {
    convID: await idOfChannel(control, 'design'),
  })
  await openPanel(page, 'design')
  await button(page, 'Add people...').click()
  await page.getByRole('menuitem', {name: 'To channel'}).click()
  await expect(page.getByRole('checkbox', {name: 'carol'})).toBeDisabled()
  await page.getByRole('checkbox', {name: 'bob'}).click()
  await control.fail({code: 'scgeneric', desc: 'Not now.', method: 'chat.1.local.bulkAddToConv'})
  await onView(page, 'Add').click()
  await expect(page.getByRole('alert')).toContainText('Not now.')
  // The same button is pressed again without choosing bob anew, so the choice must have outlasted
  // the refusal.
  await onView(page, 'Add').click()
  await expect(page.getByRole('button', {name: /^bob/})).toBeVisible()
})

test('the menu offers what fits the place where it opens', async ({page}) => {
  const items = page.getByRole('menu').getByRole('menuitem')
  // The titles are split at the commas and matched in order. toContainText with a list lets
  // further items stand between them, so this alone doesn't rule out extra ones.
  const expectItems = (titles: string) => expect(items).toContainText(titles.split(', '))
  await openPanel(page, 'bookclub')
  await button(page, 'Conversation menu').click()
  await expectItems(
    'Mark as unread, Mute, Hide until next message, Create channels..., Team info, Leave team'
  )
  // Six titles were given above, and the count makes sure there is nothing else in the menu.
  await expect(items).toHaveCount(6)
  await onView(page, 'Close').click()
  await backToInbox(page)

  await findPanel(page, 'design')
  await button(page, 'Conversation menu').click()
  await expectItems(
    'Mark as unread, Mute, Leave channel, Mark all as read, Browse all channels, Team info, Add/Invite people to team, Leave team'
  )
  // Leaving the channel ends in the inbox, from where the team's own menu is opened next.
  await items.filter({hasText: 'Leave channel'}).click()
  await expect(page.getByRole('tab', {name: 'Chat'})).toBeVisible()
  await button(page, 'Menu of lantern').click()
  await expectItems('Mark all as read, Browse all channels, Team info, Add/invite people, Leave team')
})

test('what is refused in the panel is told there, until another try', async ({control, page}) => {
  const mute = async () => {
    await button(page, 'Conversation menu').click()
    // Names match by part and without regard to case, so without exact an item called Unmute would
    // fit as well.
    await page.getByRole('menuitem', {exact: true, name: 'Mute'}).click()
  }
  await openPanel(page, 'design', 'Settings')
  await control.fail({code: 'scgeneric', desc: 'Not now.', method: 'chat.1.local.SetConversationStatusLocal'})
  await mute()
  await expect(onView(page, 'Failed to mute or unmute. Not now.').last()).toBeInViewport()
  await expect(onView(page, 'An error occurred.')).toHaveCount(0)
  // A second try that succeeds must also take away the message of the first.
  await mute()
  await expect(page.getByRole('switch', {name: 'Mute all notifications'})).toBeChecked()
  await expect(page.getByText('Not now.')).toHaveCount(0)
})

test('the panel closes once the user is no longer in the team', async ({control, page}) => {
  await openPanel(page, 'design')
  // Removing a member needs the team's ID, so it is looked up by name first, as priya, who also
  // does the removing.
  const teamID = await control.act('priya', 'zarnith.1.teams.getTeamID', {teamName: 'lantern'})
  const member = {
    assertion: {assertion: 'alice', removeFromSubtree: false},
    type: TeamMemberToRemoveType.assertion,
  }
  await control.act('priya', 'zarnith.1.teams.teamRemoveMember', {member, teamID})
  await expect(button(page, 'Search your chats')).toBeVisible()
  // Someone outside the team can't join its channel, so the page must not offer it.
  await expect(button(page, 'Join channel')).toHaveCount(0)
})

test('a channel is made under a name that is free', async ({page}) => {
  const save = async (name: string) => {
    await page.getByRole('textbox', {name: 'Channel name'}).fill(name)
    await button(page, 'Save').click()
  }
  await openTeam(page, 'lantern', 'Channels')
  await button(page, 'Create channel').click()
  await page.getByRole('textbox', {name: 'Add a description or topic...'}).fill('Who brings what')
  await save('design')
  // The refused name leaves the form open with its description, which is typed only once and still
  // appears with the new channel below.
  await expect(page.getByRole('alert')).toContainText('There is a channel #design already.')
  await save('cakes')
  await expect(onView(page, '#cakes')).toBeVisible()
  await expect(onView(page, 'Who brings what')).toBeVisible()
})
