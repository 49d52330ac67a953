/*
 * Follows the list of teams: its order, how it copes with failing loads, and how teams join or
 * leave it. Other users act through `control.act`, so the page has to learn of a change that it
 * didn't make itself. `linkTo` makes an invitation as the owner of a team, and `keyOf` cuts out
 * the part that `join` can type. Tests often check the team that should not be there as well as
 * the one that should.
 */
import type {Page} from '@playwright/test'
import {TeamMemberToRemoveType, TeamRole} from '@/constants/protocol/zarnith1/enums'
import {pressBackKey} from './back-key'
import {untilStarted} from './connection'
import type {Control} from './control'
import {box, button, shown, tab} from './finders'
import {expect, test} from './fixture'
import {openLink, putAway, takeUpAgain} from './phone'
import {openTeam, openTeams} from './teams'

/**
 * Spread into `control.fail` along with a method. The page reports this code as being offline.
 */
const offline = {code: 'scapinetworkerror', desc: 'No network'}

/** From top to bottom. The list uses its rows again, so their order in the page says nothing. */
const listed = async (page: Page, names: ReadonlyArray<string>) => {
  // The results keep the order of `names`, so a position belongs to the name at the same index. A
  // row without a box counts as 0 and goes to the top.
  const tops = await Promise.all(names.map(async name => (await shown(page, name).boundingBox())?.y ?? 0))
  // Sorts a copy, since the comparison looks up indexes in `names` while it runs. With names a, b
  // at heights 120 and 60 the result is b, a.
  return [...names].sort((a, b) => (tops[names.indexOf(a)] ?? 0) - (tops[names.indexOf(b)] ?? 0))
}

/**
 * Starts from the list and ends after Continue. What the page answers is left to the caller, since
 * the text may be a name, a key or nonsense.
 */
const join = async (page: Page, text: string) => {
  await button(page, 'Join a team').click()
  await page.getByPlaceholder('Token or team name').fill(text)
  await button(page, 'Continue').click()
}

/**
 * Acts as `owner`, so the signed-in user has no part in making the link and isn't yet in the team.
 */
const linkTo = async (control: Control, owner: string, teamname: string) => {
  const {url} = await control.act(owner, 'zarnith.1.teams.teamCreateTessilInvitelinkWithDuration', {
    maxUses: -1,
    role: TeamRole.reader,
    teamname,
  })
  return url
}

const keyOf = (link: string) => link.slice(link.lastIndexOf('/') + 1)

test('teams stand by role or by name, and one that waits for the user comes first', async ({
  control,
  page,
}) => {
  // In lantern.legal somebody waits to be let in again.
  const names = ['lantern.legal', 'bookclub', 'coastwalkers', 'lantern']
  await openTeams(page)
  await expect
    .poll(() => listed(page, names))
    .toEqual(['lantern.legal', 'coastwalkers', 'lantern', 'bookclub'])
  await shown(page, 'Your role').click()
  await shown(page, 'Alphabetical').click()
  await expect.poll(() => listed(page, names)).toEqual(names)
  // wanda asks to join lantern, so two teams now wait for the user. They stand first, by name
  // between themselves: lantern before lantern.legal.
  await control.act('wanda', 'zarnith.1.teams.teamAcceptInviteOrRequestAccess', {tokenOrName: 'lantern'})
  await expect
    .poll(() => listed(page, names))
    .toEqual(['lantern', 'lantern.legal', 'bookclub', 'coastwalkers'])
})

test('a team that its owner deletes leaves a notice until the user has gone on', async ({control, page}) => {
  await openTeam(page, 'bookclub')
  const teamID = await control.act('alice', 'zarnith.1.teams.getTeamID', {teamName: 'bookclub'})
  // nadia owns the team, so the deletion reaches the page from outside while the user is looking
  // at it.
  await control.act('nadia', 'zarnith.1.teams.teamDelete', {teamID})
  const notice = shown(page, 'The bookclub team was deleted by nadia.')
  await expect(notice).toBeVisible()
  await tab(page, 'Chat').click()
  // Leaving the tab and coming back is what ends the notice. The wait for coastwalkers makes sure
  // that the list is drawn before the notice is looked for.
  await tab(page, 'Teams').click()
  await expect(shown(page, 'coastwalkers')).toBeVisible()
  await expect(notice).toBeHidden()
})

/**
 * nadia removes alice, the user of the page. The team itself goes on existing, unlike after
 * `teamDelete`.
 */
const loseBookclub = async (control: Control) => {
  const teamID = await control.act('alice', 'zarnith.1.teams.getTeamID', {teamName: 'bookclub'})
  const assertion = {assertion: 'alice', removeFromSubtree: false}
  const member = {assertion, type: TeamMemberToRemoveType.assertion}
  await control.act('nadia', 'zarnith.1.teams.teamRemoveMember', {member, teamID})
}

test('a lost team takes its own page along, and not the caption that covers it', async ({control, page}) => {
  await openTeam(page, 'bookclub')
  await button(page, 'Open chat').click()
  await button(page, 'Add a photo or video').click()
  // Waiting starts before the tap that opens the chooser, or the event could be missed.
  const choosing = page.waitForEvent('filechooser')
  await shown(page, 'Photo from library').click()
  await (await choosing).setFiles('readme.png')
  const caption = page.getByPlaceholder('Add a caption...')
  await caption.fill('The reading list')
  const countLoads = async () => (await control.calls('zarnith.1.teams.teamListUnverified')).length
  // Counted before the team is lost. Without the wait for a further load, the caption would be
  // checked before the page had heard of the loss.
  const before = await countLoads()
  await loseBookclub(control)
  await expect.poll(countLoads).toBeGreaterThan(before)
  await expect(caption).toHaveValue('The reading list')
  await shown(page, 'Cancel').click()
  // Back leads to the list: the page of the lost team, which lay underneath, is gone.
  await button(page, 'Back').click()
  await expect(button(page, 'Create a team')).toBeVisible()
})

test('a thread of a lost team does not stand in the way to the list', async ({control, page}) => {
  await openTeam(page, 'bookclub')
  await button(page, 'Chat').click()
  await expect(page.getByPlaceholder('Write in @bookclub')).toBeVisible()
  // Moves away from the thread without closing it, so the team is lost while its thread is out of
  // sight.
  await openLink(page, 'zarnith://private/alice')
  await expect(shown(page, 'Documents')).toBeVisible()
  await loseBookclub(control)
  await tab(page, 'Teams').click()
  await expect(button(page, 'More actions for coastwalkers')).toBeVisible()
  await expect(button(page, 'More actions for bookclub')).toHaveCount(0)
})

test('a list that cannot load offers to try again', async ({control, page}) => {
  const method = 'zarnith.1.teams.teamListUnverified'
  // `times: 0` makes the failure last until `allow`. A single failure could be made good by
  // another load, and Retry would prove nothing.
  await control.fail({...offline, method, times: 0})
  await openTeams(page)
  await expect(shown(page, "We're having a hard time loading this page.")).toBeVisible()
  await untilStarted(control)
  await control.allow(method)
  await button(page, 'Retry').click()
  await expect(shown(page, 'coastwalkers')).toBeVisible()
})

test('a list that could not load tries again when the app is taken up', async ({control, page}) => {
  const method = 'zarnith.1.teams.teamListUnverified'
  await control.fail({...offline, method, times: 0})
  await openTeams(page)
  const trouble = shown(page, "We're having a hard time loading this page.")
  await expect(trouble).toBeVisible()
  await untilStarted(control)
  await putAway(page)
  // Lifted while the app is put away, so taking it up again is what brings the list. Nobody taps
  // Retry here.
  await control.allow(method)
  await takeUpAgain(page)
  await expect(shown(page, 'coastwalkers')).toBeVisible()
})

test('by its name an open team is joined and a closed one is asked', async ({page}) => {
  await openTeams(page)
  await join(page, 'nonsense')
  await expect(shown(page, 'Sorry, that team name or token is not valid.')).toBeVisible()
  // The same form is used again after the refusal. Capitals don't matter: the team joined is
  // nightwalkers.
  await page.getByPlaceholder('Token or team name').fill('NightWalkers')
  await button(page, 'Continue').click()
  await expect(shown(page, 'You’ve joined nightwalkers!')).toBeVisible()
  await button(page, 'Close').click()
  await expect(shown(page, 'nightwalkers')).toBeVisible()
  // This team is closed, so the same form ends in a request to its admins and not in membership.
  await join(page, 'harbourwriters')
  await expect(page.getByText('Your request was sent to the admins of harbourwriters.')).toBeVisible()
})

test('of two invitations only the accepted one is followed, also after a failure', async ({
  control,
  page,
}) => {
  await openTeams(page)
  // The first invitation is looked at and left with the back key. Its team must not turn up in the
  // list at the end.
  await join(page, keyOf(await linkTo(control, 'mateo', 'nightwalkers')))
  await expect(shown(page, 'Join nightwalkers')).toBeVisible()
  await pressBackKey(page)
  await join(page, keyOf(await linkTo(control, 'oskar', 'harbourwriters')))
  await expect(shown(page, 'Join harbourwriters')).toBeVisible()
  // Cuts the connection just before the user accepts.
  await control.drop()
  await expect(async () => {
    // Taps only while the button is there, as an earlier tap may have worked already. Each round
    // looks for success for 2 seconds, and rounds go on for up to 15.
    if (await button(page, 'Join team').isVisible()) await button(page, 'Join team').click()
    await expect(shown(page, 'You’ve joined harbourwriters!')).toBeVisible({timeout: 2000})
  }).toPass({timeout: 15_000})
  await button(page, 'Close').click()
  await expect(shown(page, 'harbourwriters')).toBeVisible()
  await expect(page.getByText('nightwalkers')).toHaveCount(0)
})

test('a tapped invitation is followed only when it is whole and accepted', async ({control, page}) => {
  const first = await linkTo(control, 'mateo', 'nightwalkers')
  await openTeams(page)
  await openLink(page, 'zarnith://team-invite-link/0123/no-such-key')
  await expect(shown(page, 'ERROR: Sorry, that invite token is not valid.')).toBeVisible()
  // Cuts the key and its slash off the end, as when a link was copied only in part. It can be
  // opened, but not accepted.
  await openLink(page, first.replace(`/${keyOf(first)}`, ''))
  await expect(page.getByText('ask for the full link')).toBeVisible()
  await expect(button(page, 'Join team')).toBeDisabled()
  await openLink(page, first)
  await expect(button(page, 'Join team')).toBeEnabled()
  // Leaves the whole link without accepting it, so nightwalkers must be missing from the list at
  // the end.
  await pressBackKey(page)

  // Holds only the details of a link. Making the next link is another call and isn't affected.
  await control.hold('zarnith.1.teams.getInviteLinkDetails')
  await openLink(page, await linkTo(control, 'oskar', 'harbourwriters'))
  await expect(shown(page, 'Loading...')).toBeVisible()
  await control.allow('zarnith.1.teams.getInviteLinkDetails')
  await expect(shown(page, 'Join harbourwriters')).toBeVisible()
  await button(page, 'Join team').click()
  await expect(shown(page, 'You’ve joined harbourwriters!')).toBeVisible()
  await button(page, 'Close').click()
  await expect(shown(page, 'harbourwriters')).toBeVisible()
  await expect(page.getByText('nightwalkers')).toHaveCount(0)
})

test('an invitation waits for its own answer, and not for that of another', async ({control, page}) => {
  // Has to come before the page opens, so that its timers can be moved forward below.
  await page.clock.install()
  await openTeams(page)
  // Never allowed again in this test: the first invitation stays without an answer to the end.
  await control.hold('zarnith.1.teams.teamAcceptInviteOrRequestAccess')
  await openLink(page, await linkTo(control, 'oskar', 'harbourwriters'))
  await expect(shown(page, 'Join harbourwriters')).toBeVisible()
  await button(page, 'Join team').click()
  await expect(button(page, 'Later')).toBeDisabled()
  // Later is blocked at first while the answer is due. Twenty seconds of page time are enough to
  // free it, without the test waiting that long.
  await page.clock.fastForward(20_000)
  await button(page, 'Later').click()
  await openLink(page, await linkTo(control, 'mateo', 'nightwalkers'))
  await expect(shown(page, 'Join nightwalkers')).toBeVisible()
  // The call for harbourwriters is still open, yet it doesn't block the button for nightwalkers,
  // nor the form for typing a token.
  await expect(button(page, 'Join team')).toBeEnabled()
  await button(page, 'Later').click()
  await button(page, 'Join a team').click()
  await expect(button(page, 'Continue')).toBeEnabled()
})

test('a team is left for good, once the service lets the user', async ({control, page}) => {
  await openTeams(page)
  await button(page, 'More actions for bookclub').click()
  await shown(page, 'Leave team').click()
  await box(page, 'Block this team').click()
  await control.fail({...offline, method: 'zarnith.1.teams.teamLeave'})
  await button(page, 'Leave team').click()
  await expect(shown(page, 'You are offline.')).toBeVisible()
  await button(page, 'Leave team').click()
  await expect(page.getByText('bookclub')).toHaveCount(0)
  // The last call is the one that went through, as the first was made to fail. Ticking Block this
  // team is what sends `permanent: true`.
  expect((await control.calls('zarnith.1.teams.teamLeave')).at(-1)?.params).toMatchObject({
    permanent: true,
  })
})

test('the only owner cannot leave, but can delete the team', async ({control, page}) => {
  await openTeam(page, 'coastwalkers')
  await button(page, 'Team menu').click()
  await shown(page, 'Leave team').click()
  await expect(
    shown(page, "You can't leave the coastwalkers team because you're the only owner.")
  ).toBeVisible()
  await shown(page, 'delete the team').click()
  for (const name of ['Team chats', 'Data in the team folder', 'Team members']) {
    // Checked before each tick, so with none, one and two boxes ticked. That the third frees the
    // button is shown by the click that follows.
    await expect(button(page, 'Delete team')).toBeDisabled()
    await box(page, name).click()
  }
  await control.fail({...offline, method: 'zarnith.1.teams.teamDelete'})
  await button(page, 'Delete team').click()
  await expect(shown(page, 'You are offline.')).toBeVisible()
  await button(page, 'Delete team').click()
  await expect(button(page, 'Create a team')).toBeVisible()
  await expect(page.getByText('coastwalkers')).toHaveCount(0)
})
