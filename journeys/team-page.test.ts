/*
 * Plays through the pages of a team in a browser: roles, removals, blocking, settings, channels,
 * invitations, and what a stranger may see. A test opens a team from the list, a link or a chat,
 * acts on it through the finders, and then checks the screen, the service's stored state, or both.
 * The `control` fixture steers the service: `fail` makes a method refuse, `hold` keeps it waiting
 * until `allow`, and `act` calls it as a named user, which lets somebody else's change come in
 * between. A `fail` or `hold` has to be in place before the click that sets off the call.
 */
import {conversationIDToKey} from '@/constants/chat/ids'
import {TeamRole} from '@/constants/protocol/zarnith1/enums'
import {pressBackKey} from './back-key'
import {hold, idOfChannel, inThread, openConversation, openFromInbox, send} from './conversations'
import {box, button, menuItem, shown} from './finders'
import {expect, test} from './fixture'
import {openLink} from './phone'
import {openTeam, openTeams, storedTeam} from './teams'

/**
 * Spread into `control.fail` next to a method name. The `desc` is what the tests then look for on
 * the screen, so the two texts have to stay equal.
 */
const refused = {code: 'scgeneric', desc: 'Not today'}

test('several members get a role at once, which can’t be cancelled any more, and a refusal is told', async ({
  control,
  page,
}) => {
  await openTeam(page, 'coastwalkers')
  await expect(shown(page, 'Already in team (5)')).toBeVisible()
  await box(page, 'Select ines').click()
  await shown(page, 'lena').click()
  await expect(shown(page, '2 members selected.')).toBeVisible()
  await button(page, 'Edit role').click()
  await expect(button(page, 'Save')).toBeDisabled()
  await page.getByRole('radio', {name: 'Admin'}).click()
  const method = 'zarnith.1.teams.teamEditMembers'
  // The refusal is combined with a hold: Save stays pending until `allow`, and only then is it
  // refused. No `times` is given, and the second Save goes through without a further `allow`, so
  // the refusal covers a single call.
  await control.fail({...refused, method})
  await control.hold(method)
  await button(page, 'Save').click()
  // While the call is pending there must be no way out of the dialog, neither Cancel nor the back
  // key. The second Save below relies on the dialog having survived both.
  await expect(page.getByRole('dialog').getByText('Cancel')).toHaveCount(0)
  await pressBackKey(page)
  await control.allow(method)
  await expect(page.getByText('Not today')).toBeVisible()
  await button(page, 'Save').click()
  await expect(page.getByText('Pick a role')).toHaveCount(0)
  // One match for ines and one for lena: a role that reached just one of the two would give a
  // count of 1.
  await expect(page.getByText(/Admin • .*(Carvalho|Brandt)/)).toHaveCount(2)
})

test('members are kicked out of a team and of the subteams that they are in', async ({control, page}) => {
  await openTeam(page, 'lantern')
  await box(page, 'Select bob').click()
  await button(page, 'Remove from team').click()
  await expect(shown(page, 'Kick bob out of lantern?')).toBeVisible()
  // Without this tick the removal would concern lantern alone, and the check of lantern.oncall at
  // the end would have no bearing on it.
  await box(page, 'Also kick them out of all subteams').click()
  // The first Kick out is refused and the second succeeds, which shows that the question stays
  // open after a refusal and can be answered again.
  await control.fail({...refused, method: 'zarnith.1.teams.teamRemoveMember'})
  await button(page, 'Kick out').click()
  await expect(page.getByText('Not today')).toBeVisible()
  await button(page, 'Kick out').click()
  await expect(button(page, 'Team menu')).toBeVisible()
  // The row has to go and the selection with it; otherwise the page would go on counting somebody
  // who is no longer in the team.
  await expect(box(page, 'Select bob')).toHaveCount(0)
  await expect(page.getByText('selected.')).toHaveCount(0)
  // Compares the whole list in its order, so a bob left behind in the subteam fails, and so does
  // anybody else removed by mistake.
  expect((await storedTeam(control, 'lantern.oncall')).members?.map(({username}) => username)).toEqual([
    'mateo',
    'oskar',
  ])
})

test('the user who removes others and themselves goes last, and ends at the list of teams', async ({
  control,
  page,
}) => {
  await openTeam(page, 'lantern')
  // alice is the user, and she is ticked first. If removals followed the order of ticking, she
  // would be out before bob and carol and could no longer remove them.
  for (const name of ['alice', 'bob', 'carol']) await box(page, `Select ${name}`).click()
  // Read before the kick, since this goes through alice, who is about to lose her membership.
  const {members} = await storedTeam(control, 'lantern')
  await button(page, 'Remove from team').click()
  await button(page, 'Kick out').click()
  await expect(shown(page, 'Create a team')).toBeVisible()
  // Asked as priya, who is still in the team. With 17 members, the number that lantern's page
  // shows in a later test, 14 have to be left; 16 would mean that only alice went.
  const {numMembers} = await control.act('priya', 'zarnith.1.teams.getUntrustedTeamInfo', {
    teamName: {parts: ['lantern']},
  })
  expect(numMembers).toBe((members?.length ?? 0) - 3)
})

test('a member is blocked at once, and removed only after a question', async ({page}) => {
  // Picks the menu by its row, counted from 0, so `menuOf(2)` opens the third one. The exact name
  // keeps out buttons whose longer names merely contain these words.
  const menuOf = (index: number) =>
    page.getByRole('button', {exact: true, name: 'More actions'}).nth(index).click()
  await openTeam(page, 'coastwalkers')
  await menuOf(2)
  await menuItem(page, 'Block').click()
  // The label changes straight after the menu item, with no question to answer in between.
  await expect(shown(page, 'Writer • Blocked • Lena Brandt')).toBeVisible()
  await menuOf(2)
  await menuItem(page, 'Manage blocking').click()
  await expect(box(page, 'Block lena')).toBeChecked()
  await shown(page, 'Cancel').click()
  // Opens the team anew, to see that the block outlasts the page and that Cancel in the blocking
  // dialog has not undone it.
  await openTeam(page, 'coastwalkers')
  await expect(shown(page, 'Writer • Blocked • Lena Brandt')).toBeVisible()
  // The row after lena's is rosa's, as the question confirms. Blocked lena keeps her row, so the
  // index has not shifted.
  await menuOf(3)
  await menuItem(page, 'Remove from team').click()
  await expect(shown(page, 'Kick rosa out of coastwalkers?')).toBeVisible()
  await button(page, 'Kick out').click()
  // The team had 5 members in the first test. Removing rosa leaves 4, and lena still counts
  // although she is blocked.
  await expect(shown(page, 'Already in team (4)')).toBeVisible()
})

test('the user leaves a team from their own page in it, after a question', async ({control, page}) => {
  await openTeam(page, 'lantern')
  await shown(page, 'alice').click()
  await button(page, 'Show details of lantern').click()
  await button(page, 'Leave team').click()
  await expect(shown(page, 'Leave lantern?')).toBeVisible()
  // The question alone must not have called anything. The pattern covers both ways out of a team,
  // being removed and leaving.
  expect((await control.calls()).filter(({method}) => /RemoveMember|teamLeave/.test(method))).toEqual([])
  // This button has the same name as the one that raised the question, but now it gives the
  // answer.
  await button(page, 'Leave team').click()
  await expect(shown(page, 'Create a team')).toBeVisible()
  await expect(shown(page, 'lantern')).toBeHidden()
})

test('whoever is kicked out from a chat leaves the user in that chat', async ({control, page}) => {
  await openFromInbox(page, 'gauges')
  const message = inThread(page, 'So that was the spring tide on Tuesday: a gull.')
  // The chat is found by its channel, gauges, while the members belong to its team, tideclub. A
  // missing list counts as 0.
  const count = async () => (await storedTeam(control, 'tideclub')).members?.length ?? 0
  const before = await count()
  await hold(message)
  await menuItem(page, 'Kick user').click()
  await button(page, 'Kick out').click()
  // Waits for the question to close first, so that the message is looked for in the chat itself
  // and the count is read after the kick.
  await expect(button(page, 'Kick out')).toHaveCount(0)
  // The user has removed somebody else and stays in the team, so the chat must not close under
  // them.
  await expect(message).toBeVisible()
  // Read once, without polling: the removal has to be stored by the time the question is gone.
  expect(await count()).toBe(before - 1)
})

test('a member’s page shows their place in the tree, and closes only once they are out', async ({
  control,
  page,
}) => {
  await openTeam(page, 'lantern')
  // Set before bob's page opens, because that page loads the tree. The refusal is used up there,
  // and the reload gets an answer.
  await control.fail({...refused, method: 'zarnith.1.teams.loadTeamTreeMembershipsAsync'})
  await shown(page, 'bob').click()
  await shown(page, 'Click to reload.').click()
  await expect(shown(page, 'bob is not in:')).toBeVisible()
  await button(page, 'Add').click()
  await button(page, 'Save').click()
  // Adding bob to the one subteam he lacked leaves nothing to list under this heading, so it must
  // go. It returns below when he is kicked out again.
  await expect(page.getByText('bob is not in:')).toHaveCount(0)
  await button(page, 'Show details of lantern.oncall').click()
  // The first click raises the question and the second one answers it.
  await button(page, 'Kick out').click()
  await button(page, 'Kick out').click()
  await expect(shown(page, 'bob is not in:')).toBeVisible()
  await expect(shown(page, '2 members')).toBeVisible()

  // bob leaves the channel by himself, behind the page's back. The details opened next must
  // therefore name #general and #design, but no longer #backend.
  await control.act('bob', 'chat.1.local.leaveConversationLocal', {
    convID: await idOfChannel(control, 'backend'),
  })
  await button(page, 'Show details of lantern').click()
  await expect(page.getByText('Member of #general, #design')).toBeVisible()
  // The refused kick must leave bob's page open with the question on it. Only the second, accepted
  // one leads back to the team.
  await control.fail({...refused, method: 'zarnith.1.teams.teamRemoveMember'})
  await button(page, 'Kick out').click()
  await expect(shown(page, 'Kick bob out of lantern?')).toBeVisible()
  await button(page, 'Kick out').click()
  await expect(page.getByText('Not today')).toBeVisible()
  await button(page, 'Kick out').click()
  await expect(page.getByText('bob is a member of:')).toHaveCount(0)
  await expect(button(page, 'Team menu')).toBeVisible()
})

test('a kick from a member’s page leads back to a team that a link has opened', async ({page}) => {
  await openTeams(page)
  // The team's page is reached by a link here and not by a click in the list, so after the kick
  // the way back has to find that page rather than the list of teams.
  await openLink(page, 'zarnith://team-page/lantern')
  await expect(button(page, 'Team menu')).toBeVisible()
  await shown(page, 'bob').click()
  await button(page, 'Show details of lantern').click()
  await button(page, 'Kick out').click()
  await expect(shown(page, 'Kick bob out of lantern?')).toBeVisible()
  await button(page, 'Kick out').click()
  await expect(button(page, 'Team menu')).toBeVisible()
})

test('a team is opened after a warning, and the last choice wins', async ({control, page}) => {
  // Turns the setting over, whichever way it stands, and accepts the warning. Three uses therefore
  // give open, closed and open again.
  const toggle = async () => {
    await box(page, 'Make this an open team').click()
    await box(page, 'I understand that').click()
    await button(page, 'Confirm').click()
  }
  await openTeam(page, 'lantern', 'Settings')
  const method = 'zarnith.1.teams.teamSetSettings'
  // Held so that the second choice is made while the first is still unanswered. The label has to
  // show the first one at once, without waiting for the service.
  await control.hold(method)
  await toggle()
  await expect(shown(page, /^open$/i)).toBeVisible()
  await toggle()
  await control.allow(method)
  // Both choices must have been sent before the stored value says anything. The first asks for
  // open and the second for closed, so `false` has to win on the page and in the service.
  await expect.poll(() => control.calls(method)).toHaveLength(2)
  await expect(box(page, 'Make this an open team')).not.toBeChecked()
  expect((await storedTeam(control, 'lantern')).settings.open).toBe(false)

  await control.fail({...refused, method: 'zarnith.1.teams.setTarsDisabled'})
  await box(page, "Don't allow requests").click()
  await expect(page.getByText('Not saved. Not today')).toBeVisible()
  // The box was ticked by the click, so a refusal has to turn it back to what the service still
  // holds.
  await expect(box(page, "Don't allow requests")).not.toBeChecked()

  await toggle()
  await expect(shown(page, /^open$/i)).toBeVisible()
  await pressBackKey(page)
  await shown(page, 'lantern').click()
  // No tab is chosen after coming back, so this box is found only if the page has kept Settings as
  // the tab to show.
  await expect(box(page, 'Make this an open team')).toBeChecked()
  await expect(shown(page, 'readers')).toBeVisible()
})

test('default channels cannot be changed before they are known, and none is lost', async ({
  control,
  page,
}) => {
  await control.fail({...refused, method: 'chat.1.local.getDefaultTeamChannelsLocal'})
  await openTeam(page, 'lantern', 'Settings')
  await expect(page.getByText("Couldn't load the default channels.")).toBeVisible()
  // Saving replaces the whole list. An addition made while the list is unknown would drop the
  // channels that are already in it, so none may be offered.
  await expect(button(page, 'Add channels')).toHaveCount(0)
  await button(page, 'Retry').click()
  await expect(button(page, 'Remove #random')).toBeVisible()
  const teamID = await control.act('alice', 'zarnith.1.teams.getTeamID', {teamName: 'lantern'})
  const convs = await Promise.all(
    ['random', 'backend'].map(async name => conversationIDToKey(await idOfChannel(control, name)))
  )
  // priya stores random and backend while alice's page, which had shown #random, stays open. Her
  // backend has to survive the additions that follow.
  await control.act('priya', 'chat.1.local.setDefaultTeamChannelsLocal', {convs, teamID})
  // Holds the saves, so that #mobile is added before the saving of #design has been answered.
  await control.hold('chat.1.local.setDefaultTeamChannelsLocal')
  for (const channel of ['#design', '#mobile']) {
    await button(page, 'Add channels').click()
    await box(page, channel).click()
    await shown(page, 'Add (1)').click()
  }
  await control.allow('chat.1.local.setDefaultTeamChannelsLocal')
  const stored = async () =>
    (await control.act('alice', 'chat.1.local.getDefaultTeamChannelsLocal', {teamID})).convs?.map(
      ({channel}) => channel
    )
  // A save built on an outdated list would lose a channel: backend if it started from random
  // alone, design if the second addition ignored the first.
  await expect.poll(stored).toEqual(['random', 'backend', 'design', 'mobile'])
})

test('a page keeps its place while another tab loads, and its titles in view', async ({control, page}) => {
  // Low enough for the page to need scrolling, which the rest of the test depends on.
  await page.setViewportSize({height: 480, width: 412})
  await openTeam(page, 'lantern')
  const channels = page.getByRole('tab', {name: 'Channels'})
  const placeOf = async () => (await channels.boundingBox())?.y ?? 0
  const before = await placeOf()
  // The wheel acts on what lies under the pointer, so the pointer has to be over the page first.
  await page.mouse.move(200, 300)
  await page.mouse.wheel(0, 150)
  // Scrolling down by 150 moves the tab up by as much. With 0 digits the comparison still allows a
  // difference of less than half a pixel.
  await expect.poll(placeOf).toBeCloseTo(before - 150, 0)
  // Until the channels arrive the tab has little to show. A page that shrank meanwhile would be
  // scrolled back, and the tabs would jump.
  await control.hold('chat.1.local.getTLFConversationsLocal')
  await channels.click()
  await expect(channels).toHaveAttribute('aria-selected', 'true')
  expect(await placeOf()).toBeCloseTo(before - 150, 0)
  await control.allow('chat.1.local.getTLFConversationsLocal')
  await expect(shown(page, '#backend')).toBeVisible()
  expect(await placeOf()).toBeCloseTo(before - 150, 0)

  await page.getByRole('tab', {name: 'Members'}).click()
  await page.mouse.wheel(0, 900)
  await expect(shown(page, 'zoe')).toBeInViewport()
  // With the last member in view, the title above 17 rows can be visible only if it stays at the
  // top while the rows pass.
  await expect(shown(page, 'Already in team (17)')).toBeInViewport()
})

test('invitations go by with the title that folds them, and below no other', async ({control, page}) => {
  // Gives friend0 to friend13, joined with commas, which is how the bulk call takes them.
  const emails = Array.from({length: 14}, (_, index) => `friend${index}@example.org`).join()
  await control.act('alice', 'zarnith.1.teams.teamAddEmailsBulk', {
    emails,
    name: 'tideclub',
    role: TeamRole.reader,
  })
  await openTeam(page, 'tideclub')
  await expect(shown(page, 'Invitations (14)')).toBeInViewport()
  await page.mouse.wheel(0, 650)
  await expect(shown(page, 'friend9@example.org')).toBeInViewport()
  // Unlike the title of the members above, this one has to scroll away with its rows, and the
  // title of the requests must not stay in view over them either.
  await expect(shown(page, 'Invitations (14)')).not.toBeInViewport()
  await expect(shown(page, 'Requests (2)')).not.toBeInViewport()
})

test('a rename keeps the description that somebody else has written meanwhile', async ({control, page}) => {
  await openTeam(page, 'lantern.legal')
  await button(page, 'Edit').click()
  // The dot and the space are dropped, so the name becomes lawfirm. A dot kept in it would read as
  // a further level of subteam.
  await page.getByPlaceholder('subteam', {exact: true}).fill('la.w firm')
  const teamID = await control.act('alice', 'zarnith.1.teams.getTeamID', {teamName: 'lantern.legal'})
  // Written after the form was opened, so the form knows only the earlier description. Saving must
  // not put that one back.
  await control.act('priya', 'zarnith.1.teams.setTeamShowcase', {description: 'Fine print.', teamID})
  await button(page, 'Save').click()
  await expect(shown(page, 'lantern.lawfirm')).toBeVisible()
  expect((await storedTeam(control, 'lantern.lawfirm')).showcase?.description).toBe('Fine print.')
})

test('a team that fails to load says so, and a writer is offered nothing to manage', async ({
  control,
  page,
}) => {
  const method = 'zarnith.1.teams.getAnnotatedTeam'
  // With `times: 0` the refusal lasts until `allow`, however often the page asks by itself, so
  // Retry is sure to appear.
  await control.fail({...refused, method, times: 0})
  await openTeam(page, 'bookclub')
  await expect(button(page, 'Retry')).toBeVisible()
  await control.allow(method)
  await button(page, 'Retry').click()
  await expect(shown(page, 'nadia')).toBeVisible()
  // Waiting for nadia first matters: before the members are there, a count of 0 would pass without
  // proving anything.
  await expect(page.getByRole('checkbox')).toHaveCount(0)
  await expect(button(page, 'Add/Invite people')).toHaveCount(0)
  await page.getByRole('tab', {name: 'Settings'}).click()
  await expect(page.getByRole('switch')).toHaveCount(1)
})

test('an admin cannot remove an owner, and a reader can change nothing', async ({control, page}) => {
  const tab = (name: string) => page.getByRole('tab', {name}).click()
  await openTeam(page, 'lantern')
  const menus = page.getByRole('button', {exact: true, name: 'More actions'})
  // Each entry holds the row, the name expected there and how often the removal may be offered:
  // never for priya, an owner, and once for bob.
  for (const [index, name, removals] of [
    [0, 'Priya Raman', 0],
    [2, 'Bob Okafor', 1],
  ] as const) {
    await menus.nth(index).click()
    // Makes sure that the menu is open and belongs to the right person; otherwise finding no
    // removal could just mean that no menu was there yet.
    await expect(shown(page, name)).toBeVisible()
    await expect(page.getByText('Remove from team')).toHaveCount(removals)
    await pressBackKey(page)
  }
  // An owner can be selected, but the removal is then disabled for the selection.
  await box(page, 'Select priya').click()
  await expect(button(page, 'Remove from team')).toBeDisabled()
  await shown(page, 'Cancel').click()

  await control.fail({...refused, method: 'chat.1.local.findGeneralConvFromTeamID'})
  await tab('Emoji')
  await button(page, 'Retry').click()
  await expect(button(page, 'Add emoji')).toBeVisible()
  const teamID = await control.act('alice', 'zarnith.1.teams.getTeamID', {teamName: 'lantern'})
  const users = [{assertion: 'alice', role: TeamRole.reader}]
  // priya makes alice a reader while the page is open. The page has to follow by itself, as
  // nothing is reloaded before the next checks.
  await control.act('priya', 'zarnith.1.teams.teamEditMembers', {teamID, users})
  await expect(shown(page, ':gull:')).toBeVisible()
  for (const name of ['Add emoji', 'Edit', 'Add/Invite people'])
    await expect(button(page, name)).toHaveCount(0)
  await tab('Settings')
  // A reader gets the default channels as a sentence, here after the demotion.
  await expect(page.getByText('New members will be added to #general and #random.')).toBeVisible()
  await tab('Channels')
  await expect(shown(page, '#backend')).toBeVisible()
  await expect(button(page, 'Create channel')).toHaveCount(0)

  await pressBackKey(page)
  await shown(page, 'lantern').click()
  // Channels was the last tab before going back, and it is shown again without being chosen.
  await expect(shown(page, '#backend')).toBeVisible()
})

// Managing the team above does not make the user a member here, so the page explains itself and
// offers no installing of bots.
test('an admin of the team above is offered nothing in a subteam that takes a member', async ({page}) => {
  await openTeam(page, 'lantern.legal', 'Emoji')
  await expect(shown(page, 'Only members see the emoji of this team.')).toBeVisible()
  await page.getByRole('tab', {name: 'Bots'}).click()
  await expect(shown(page, 'This team has no bots.')).toBeVisible()
  await expect(button(page, 'Install bots')).toHaveCount(0)
})

test('a team that the user is not in shows what strangers may see of it', async ({control, page}) => {
  const input = await openConversation(page, 'bob')
  await input.fill('See @nightwalkers')
  await send(page)
  await control.fail({code: 'scapinetworkerror', method: 'zarnith.1.teams.getUntrustedTeamInfo'})
  await inThread(page, '@nightwalkers').click()
  await button(page, 'Lookup').click()
  await expect(page.getByText('User or team?')).toBeHidden()
  await inThread(page, '@nightwalkers').click()
  await button(page, 'View team').click()
  await button(page, 'Retry').click()
  await expect(shown(page, '• Mateo Ríos')).toBeVisible()
  await button(page, 'Share').click()
  await expect(shown(page, 'zarnith://team-page/nightwalkers')).toBeVisible()
  await button(page, 'Close').click()
  await button(page, 'Join team').click()
  // The name is carried over from the team's page, so the user need not type it.
  await expect(page.getByPlaceholder('Token or team name')).toHaveValue('nightwalkers')
  await button(page, 'Continue').click()
  await expect(shown(page, 'You’ve joined nightwalkers!')).toBeVisible()
  // This team takes the user in at once, so there must be no talk of a request that waits for an
  // answer.
  await expect(page.getByText('Request sent')).toHaveCount(0)
  await button(page, 'Close').click()
  // The page beneath the dialog now shows the team as its members see it, and a single step back
  // from there leads to the chat with the mention.
  await expect(shown(page, /^Already in team/)).toBeVisible()
  await pressBackKey(page)
  await expect(inThread(page, '@nightwalkers')).toBeVisible()
})

test('whoever leaves a team from its chat is back in the inbox', async ({control, page}) => {
  await openFromInbox(page, 'bookclub')
  await button(page, 'Conversation info').click()
  await button(page, 'Conversation menu').click()
  await menuItem(page, 'Leave team').click()
  // Keeps the leaving unanswered, to show that the back key cannot close the question meanwhile.
  await control.hold('zarnith.1.teams.teamLeave')
  await button(page, 'Leave team').click()
  await pressBackKey(page)
  await expect(shown(page, 'Leave bookclub?')).toBeVisible()
  await control.allow('zarnith.1.teams.teamLeave')
  // The chat belongs to a team that the user has left, so neither it nor its info may remain on
  // the screen.
  await expect(page.getByRole('button', {name: 'Search your chats'})).toBeVisible()
  await expect(shown(page, 'bookclub')).toBeHidden()
})

test('a link leads to a stranger’s team, or says that there is none', async ({page}) => {
  await openTeams(page)
  await openLink(page, 'zarnith://team-page/harbourwriters')
  await expect(shown(page, 'Public members')).toBeVisible()
  // Looks at the element around the heading, where a label beside the name would stand.
  await expect(page.getByRole('heading', {name: 'harbourwriters'}).locator('..')).not.toContainText(/open/i)
  await openLink(page, 'zarnith://team-page/nosuchteam')
  await expect(
    shown(page, 'This team does not exist or it has no public information available.')
  ).toBeVisible()
  // Going back from the missing team leads to harbourwriters, whose public members include quinn.
  await pressBackKey(page)
  await shown(page, 'quinn').click()
  await expect(button(page, 'Follow')).toBeVisible()
})
