/*
 * Walks through the ways into and out of a team: adding people from several sources, deciding on
 * requests, letting somebody in again, and making and expiring invite links. The helpers do the
 * steps on the page that several tests share, while `control` makes service calls fail, wait or
 * return a prepared answer. Where the page alone doesn't prove enough, a test reads the team back
 * with `storedTeam` or looks at the recorded calls. A failure or hold is set before the tap that
 * causes the call.
 */
import type {Page} from '@playwright/test'
import {TeamRole} from '@/constants/protocol/zarnith1/enums'
import {pressBackKey} from './back-key'
import {box, button, field, menuItem, shown} from './finders'
import {expect, test} from './fixture'
import {openTeam, openTeams, storedTeam} from './teams'

/**
 * Ends on the page of the chosen source, with lantern as the team that people are added to.
 */
const addFrom = async (page: Page, source: string) => {
  await openTeam(page, 'lantern')
  await button(page, 'Add/Invite people').click()
  await shown(page, source).click()
}

/**
 * Picks the names one after another, each by a new search in the same field, and then taps Done.
 * Earlier picks are kept when the field is filled again, so `find(page, 'bob', 'ines')` leaves
 * with two people.
 */
const find = async (page: Page, ...usernames: ReadonlyArray<string>) => {
  for (const name of usernames) {
    await field(page, 'Search Zarnith').fill(name)
    await page.getByRole('checkbox', {name}).first().click()
  }
  await shown(page, 'Done').click()
}

/** A list's rows don't stand in the document as they do on the screen. */
const openMenuOf = (page: Page, text: string) => {
  const more = page.getByRole('button', {name: 'More actions'})
  // Each div around the row also has the text and the button. Ancestors come before their
  // descendants in document order, so the last match is the innermost div, and its button belongs
  // to this row.
  return page.locator('div', {has: more, hasText: text}).last().locator(more).click()
}

/**
 * Expects the role picker to be opening already, and waits for it before choosing.
 */
const saveRole = async (page: Page, name: string) => {
  await expect(shown(page, 'Pick a role')).toBeVisible()
  await page.getByRole('radio', {name}).click()
  await button(page, 'Save').click()
}

test('people from two sources arrive in the role on view', async ({control, page}) => {
  // Used twice below: once for the people found by search, once for the email addresses. Each use
  // fails one call, so the next try succeeds.
  const busy = {
    code: 'scgeneric',
    desc: 'Busy',
    method: 'zarnith.1.teams.findAssertionsInTeamNoResolve',
  } as const
  await control.fail(busy)
  await addFrom(page, 'From Zarnith')
  await find(page, 'ines')
  await expect(shown(page, /^Busy/)).toBeVisible()
  const ines = page.getByRole('checkbox', {name: 'ines'}).first()
  // Taking the only pick away also takes away the offer to retry. The second click picks ines
  // again and brings the offer back.
  await ines.click()
  await expect(shown(page, 'Retry')).toBeHidden()
  await ines.click()
  await shown(page, 'Retry').click()
  // Writer is the role on view at first. It is changed to Reader before the email addresses are
  // added, so the check at the end shows that the later source gets the changed role too.
  await shown(page, 'Writer').click()
  await saveRole(page, 'Reader')
  await shown(page, 'Add channels').click()
  await button(page, 'Add channels').click()
  await box(page, '#design').click()
  await shown(page, 'Add (1)').click()
  await button(page, 'Add people').click()
  await menuItem(page, 'By email address').click()
  // Two addresses are entered, but the one of bob is in the team already and is set aside. With
  // ines that makes 2 people, not 3.
  await field(page, 'Email addresses').fill('eve@example.org, bob@lantern.example')
  await control.fail(busy)
  await button(page, 'Continue').click()
  await expect(shown(page, /Busy/)).toBeVisible()
  await button(page, 'Continue').click()
  await expect(shown(page, /already invited to the team .*bob@lantern.example$/)).toBeVisible()
  // Keeps the answer back while the stored team is read: the invitation is there before the page
  // hears that the call is done.
  await control.hold('zarnith.1.teams.teamAddMembersMultiRole')
  await button(page, 'Invite 2 people & finish').click()
  await expect.poll(async () => (await storedTeam(control, 'lantern')).invites?.length).toBe(1)
  await control.allow('zarnith.1.teams.teamAddMembersMultiRole')
  await expect(shown(page, 'Invitations (1)')).toBeVisible()
  await expect(page.getByText(/^Inviting/)).toHaveCount(0)
  const {invites, members} = await storedTeam(control, 'lantern')
  expect(members?.find(({username}) => username === 'ines')?.role).toBe(TeamRole.reader)
  // The list has to match in length as well, so eve has exactly one invitation, and as a reader.
  expect(invites).toMatchObject([{inviteMetadata: {invite: {role: TeamRole.reader}}}])
})

test('the note of an invitation stays while more people are added', async ({control, page}) => {
  await addFrom(page, 'A list of email addresses')
  await field(page, 'Email addresses').fill('eve@example.org')
  await button(page, 'Continue').click()
  await shown(page, 'Include a note in your email').click()
  // Written while only eve is on the list. Adding ada leads away from this page and back, and the
  // note has to last through that.
  await field(page, 'Include a note').fill('Come and draw with us')
  await button(page, 'Add people').click()
  await menuItem(page, 'By email address').click()
  await field(page, 'Email addresses').fill('ada@example.org')
  await button(page, 'Continue').click()
  await button(page, 'Invite 2 people & finish').click()
  await expect(shown(page, 'Invitations (2)')).toBeVisible()
  // One entry in the expected list means one call: both addresses go out together, with the note.
  expect(await control.calls('zarnith.1.teams.teamAddMembersMultiRole')).toMatchObject([
    {params: {emailInviteMessage: 'Come and draw with us'}},
  ])
})

test('who is in the team is not offered, and is set aside when that turns out later', async ({
  control,
  page,
}) => {
  // Starts at the list of teams and not at the page of the team, and is run twice: first with the
  // members at hand, then without them.
  const searchFromList = async () => {
    await openTeams(page)
    await button(page, 'More actions for lantern').click()
    await menuItem(page, 'Add/Invite people').click()
    await shown(page, 'From Zarnith').click()
  }
  await searchFromList()
  await field(page, 'Search Zarnith').fill('bob')
  await expect(shown(page, /^Already in team •/)).toBeVisible()
  // With `times: 0` the failure lasts, as nothing here allows the method again. The search then
  // can't tell that bob is a member, and lets him be picked.
  await control.fail({code: 'scgeneric', method: 'zarnith.1.teams.getAnnotatedTeam', times: 0})
  await searchFromList()
  await find(page, 'bob', 'ines')
  await expect(shown(page, /already invited to the team .*: bob$/)).toBeVisible()
  // Two were picked and bob was set aside, so 1 person is left to invite.
  await expect(button(page, 'Invite 1 person & finish')).toBeVisible()
})

test('who refuses contact is named after the others have been added', async ({page}) => {
  await addFrom(page, 'From Zarnith')
  // farid is the one who refuses contact. ines is picked with him so that the call has somebody it
  // can add.
  await find(page, 'farid', 'ines')
  await button(page, 'Invite 2 people & finish').click()
  await expect(shown(page, 'Some of the users could not be added to the team.')).toBeVisible()
  await expect(shown(page, 'farid')).toBeVisible()
  await button(page, 'Okay').click()
  await expect(page.getByText('Some of the users')).toHaveCount(0)
})

test('a number from the contacts and a typed one are invited, and an invitation is cancelled', async ({
  control,
  page,
}) => {
  await addFrom(page, 'From your contacts')
  await expect(shown(page, 'Search 6 contacts')).toBeVisible()
  // Done is offered only after somebody has been picked.
  await expect(page.getByText('Done', {exact: true})).toHaveCount(0)
  await box(page, '+14155550176').click()
  // Fails the lookup of the picked number once. The pick outlives the failure, as the second tap
  // on Done leads on with 1 person.
  await control.fail({code: 'scgeneric', desc: 'Busy', method: 'zarnith.1.userSearch.bulkEmailOrPhoneSearch'})
  await shown(page, 'Done').click()
  await expect(shown(page, /Busy/)).toBeVisible()
  await shown(page, 'Done').click()
  await expect(shown(page, 'Inviting 1 person')).toBeVisible()
  // Without a location the page still has to settle on a country for a number typed without one:
  // 2025550133 is listed below as +1 (202) 555-0133.
  await control.fail({code: 'scgeneric', method: 'zarnith.1.account.guessCurrentLocation'})
  await button(page, 'Add people').click()
  await menuItem(page, 'By phone number').click()
  await expect(shown(page, 'Enter one or multiple phone numbers:')).toBeVisible()
  await page.getByRole('textbox').last().fill('2025550133')
  await button(page, 'Continue').click()
  await expect(shown(page, 'Inviting 2 people')).toBeVisible()
  await button(page, 'Invite 2 people & finish').click()
  await expect(shown(page, 'Invitations (2)')).toBeVisible()
  // The row shows the formatted number, not the digits as they were typed.
  await openMenuOf(page, '+1 (202) 555-0133')
  await menuItem(page, 'Cancel invite').click()
  await expect(shown(page, 'Invitations (1)')).toBeVisible()
})

test('without access to the contacts the user is told how to grant it', async ({page}) => {
  // An init script runs before the scripts of the page, so it has to be added before `addFrom`
  // opens anything. The app then finds the permission denied from the start.
  await page.addInitScript(() => {
    globalThis.simulatedPhone = {permissions: {contacts: 'denied'}}
  })
  await addFrom(page, 'From your contacts')
  await expect(shown(page, 'Enable contact sync')).toBeVisible()
  await button(page, 'Close').click()
  await expect(page.getByText('Add members', {exact: true})).toHaveCount(0)
})

test('one request is approved after a look at who asks, and one that the service refuses is denied', async ({
  control,
  page,
}) => {
  await openTeam(page, 'tideclub')
  await expect(page.getByText('please decide')).toHaveCount(2)
  // Opens the profile of zoe. The back key returns to the requests, where the Approve button is.
  await shown(page, 'zoe').click()
  await expect(button(page, 'Follow')).toBeVisible()
  await pressBackKey(page)
  await button(page, 'Approve').click()
  await saveRole(page, 'Writer')
  await expect(shown(page, 'Requests (1)')).toBeVisible()
  const {members} = await storedTeam(control, 'tideclub')
  expect(members?.find(({username}) => username === 'zoe')?.role).toBe(TeamRole.writer)
  // The call succeeds this time, but its prepared answer names farid as not added. His request
  // therefore stays and can be denied.
  await control.answer('zarnith.1.teams.teamAddMembersMultiRole', {notAdded: [{username: 'farid'}]})
  await button(page, 'Approve').click()
  await saveRole(page, 'Writer')
  await expect(shown(page, 'Some of the users could not be added to the team.')).toBeVisible()
  await button(page, 'Okay').click()
  await openMenuOf(page, 'farid')
  await expect(shown(page, 'Requested to join 3 days ago')).toBeVisible()
  await menuItem(page, 'Deny').click()
  await expect(page.getByText('please decide')).toHaveCount(0)
})

test('who has reset their account is removed at once, or let in again', async ({control, page}) => {
  await openTeam(page, 'lantern.legal')
  await expect(shown(page, /locked out/i)).toBeVisible()
  // There is no question to confirm after Remove, which is why this helper ends with the menu
  // item.
  const remove = async () => {
    await openMenuOf(page, 'uma')
    await menuItem(page, 'Remove').click()
  }
  // The first removal is refused, so uma is still there to be readmitted.
  await control.fail({code: 'scgeneric', desc: 'Not now', method: 'zarnith.1.teams.teamRemoveMember'})
  await remove()
  await expect(shown(page, /Not now/)).toBeVisible()
  await button(page, 'Readmit').click()
  await saveRole(page, 'Writer')
  await expect(shown(page, 'Already in team (3)')).toBeVisible()

  // Puts the service back to a state in which uma is locked out again, as the first half has let
  // her in. The team is opened anew to show it.
  await control.reset('signed-in')
  await openTeam(page, 'lantern.legal')
  await remove()
  await expect(page.getByText(/locked out/i)).toHaveCount(0)
})

test('a link is made and expired, and looks valid for as long as it is', async ({control, page}) => {
  await openTeam(page, 'lantern')
  await button(page, 'Team menu').click()
  await menuItem(page, 'Invite links').click()
  await expect(shown(page, 'None yet.')).toBeVisible()
  await button(page, 'Generate link').click()
  await expect(shown(page, 'Share an invite link')).toBeVisible()
  await control.fail({
    code: 'scgeneric',
    desc: 'Busy',
    method: 'zarnith.1.teams.teamCreateTessilInvitelinkWithDuration',
  })
  await button(page, 'Generate invite link').click()
  await expect(shown(page, /Busy/)).toBeVisible()
  // From here the link can be made, but the team can't be read, so the page knows of the link
  // without being able to show it.
  await control.fail({code: 'scgeneric', method: 'zarnith.1.teams.getAnnotatedTeam', times: 0})
  await button(page, 'Generate invite link').click()
  await expect(shown(page, /the link/)).toBeVisible()
  await control.allow('zarnith.1.teams.getAnnotatedTeam')
  // Loads the link that exists already. That a single one has expired at the end shows that Retry
  // made no second one.
  await shown(page, 'Retry').click()
  // Expiring a link goes through the same service call as removing a member.
  await control.fail({code: 'scgeneric', desc: 'Not now', method: 'zarnith.1.teams.teamRemoveMember'})
  await shown(page, 'Expire now').click()
  await expect(shown(page, /Not now/)).toBeVisible()
  await shown(page, 'Expire now').click()
  await expect(shown(page, 'Generate a new link')).toBeVisible()
  await button(page, 'Back').click()
  await page.getByRole('tab', {name: 'Expired (1)'}).click()
  await expect(shown(page, /Created by you/)).toBeVisible()
})

test('a link that moves up when another expires takes no tap that was under way', async ({control, page}) => {
  // Two links are needed: the first is expired, and the second moves up into its place.
  for (const role of [TeamRole.reader, TeamRole.writer])
    await control.act('alice', 'zarnith.1.teams.teamCreateTessilInvitelinkWithDuration', {
      maxUses: -1,
      role,
      teamname: 'lantern',
    })
  // The clock has to be installed before the page opens, so that the page's timers run on it and
  // can be stopped later.
  await page.clock.install()
  await openTeam(page, 'lantern')
  await button(page, 'Team menu').click()
  await menuItem(page, 'Invite links').click()
  const expire = page.getByText('Expire now')
  await expect(expire).toHaveCount(2)
  // Holds back the fresh team, so that the list can't close the gap until the clock stands still.
  await control.hold('zarnith.1.teams.getAnnotatedTeam')
  await expire.first().click({position: {x: 2, y: 8}})
  await expect(expire).toHaveCount(1)
  // Stops the page's time a minute ahead. For the page, no time then passes between the second
  // link moving up and the tap on it.
  await page.clock.pauseAt(Date.now() + 60_000)
  await control.allow('zarnith.1.teams.getAnnotatedTeam')
  await expect(page.getByText('Valid (1)')).toBeVisible()
  // Measured after the move, so the tap lands on the link in its new place. A missing box would
  // give 0 for both values.
  const {x = 0, y = 0} = (await expire.boundingBox()) ?? {}
  await page.touchscreen.tap(x + 60, y + 8)
  await page.clock.resume()
  // Works only if the tap before had no effect: the link must still be there to be expired, now
  // that time runs again.
  await expire.click()
  await expect(page.getByText('None yet.')).toBeVisible()
})
