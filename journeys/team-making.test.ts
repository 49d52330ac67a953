/*
 * Takes new teams through the steps in which they are made, from the purpose over name, avatar,
 * channels and subteams to the first people. `nameTeam` stops on the page with the name, and
 * `skipAvatar` goes on from there, so a test can change that page in between. Many tests go back
 * and forth, to see which entries are kept and which belong to a way that was given up. Subteams
 * and teams made from a conversation start elsewhere, but are checked for the same things: the
 * name, the people and their roles.
 */
import type {Page} from '@playwright/test'
import {TeamRole} from '@/constants/protocol/zarnith1/enums'
import {untilStarted} from './connection'
import {send} from './conversations'
import {box, button, field, shown} from './finders'
import {expect, test} from './fixture'
import {openPanel} from './info-panel'
import {openTeam, openTeams, storedTeam} from './teams'

/**
 * Ends with the name filled in and Continue not yet tapped, so that callers can look at the boxes
 * on this page or add a description.
 */
const nameTeam = async (page: Page, purpose: string, name: string) => {
  await openTeams(page)
  await shown(page, 'Create a team').click()
  await expect(shown(page, 'What do you need a team for?')).toBeVisible()
  await shown(page, purpose).click()
  await field(page, 'Team name').fill(name)
}

/**
 * Needs a name that the page accepts, because Continue is disabled otherwise.
 */
const skipAvatar = async (page: Page) => {
  await button(page, 'Continue').click()
  await expect(shown(page, 'Upload avatar')).toBeVisible()
  await shown(page, 'Skip').click()
}

test('a small team is made at the second try, and can be written in at once', async ({control, page}) => {
  await nameTeam(page, 'Friends, family, or squad', 'Climbers')
  await skipAvatar(page)
  await expect(shown(page, 'Where will your first team members come from?')).toBeVisible()
  // Nothing has been made after this failure, and the user can tap Skip again on the same page.
  await control.fail({code: 'scgeneric', desc: 'Not today', method: 'zarnith.1.teams.teamCreateFancy'})
  await shown(page, 'Skip').click()
  await expect(shown(page, 'Not today')).toBeVisible()
  const method = 'zarnith.1.teams.teamListUnverified'
  await untilStarted(control)
  // Now the team can be made, but the list that should contain it fails. The page has to say that
  // loading went wrong, not making.
  await control.fail({code: 'scgeneric', desc: 'No list', method, times: 0})
  await shown(page, 'Skip').click()
  await expect(shown(page, "Couldn't load the team. No list.")).toBeVisible()
  // Another text than before, so that the message after Retry is known to come from a new call.
  await control.fail({code: 'scgeneric', desc: 'Not yet', method, times: 0})
  await button(page, 'Retry').click()
  await expect(shown(page, /Not yet/)).toBeVisible()
  await control.allow(method)
  await button(page, 'Retry').click()
  // Named Climbers above, the team is shown in lower case.
  await expect(page.getByRole('heading', {name: 'climbers'})).toBeVisible()
  await button(page, 'Chat').click()
  await page.getByPlaceholder(/^(Message|Write)/).fill('Who has a rope?')
  await send(page)
  await expect(shown(page, 'Who has a rope?')).toBeVisible()
})

test('a community is open, and has its channels and its first member', async ({page}) => {
  await nameTeam(page, 'A community', 'climbers')
  // Ticked by the choice of a community, not by the test.
  await expect(box(page, 'Make it an open team')).toBeChecked()
  await expect(shown(page, 'Readers')).toBeVisible()
  await skipAvatar(page)
  await shown(page, 'Yes, make it a big team').click()
  await expect(shown(page, 'Create channels')).toBeVisible()
  await button(page, 'Continue with 3 channels').click()
  await button(page, 'Continue without subteams').click()
  await shown(page, 'From Zarnith').click()
  await field(page, 'Search Zarnith').fill('bob')
  await page.getByRole('checkbox', {name: 'bob'}).first().click()
  await shown(page, 'Done').click()
  await button(page, 'Invite 1 person & finish').click()
  // The maker of the team and bob.
  await expect(shown(page, 'Already in team (2)')).toBeVisible()
  await page.getByRole('tab', {name: 'Channels'}).click()
  // Shows that the channels offered on the way were really made.
  await expect(shown(page, '#hellos')).toBeVisible()
})

test('a subteam begins with people from the team above', async ({control, page}) => {
  await openTeam(page, 'lantern', 'Subteams')
  await button(page, 'Create subteam').click()
  // The dot is dropped: the subteam is found as lantern.maps below, and not as a team two levels
  // down.
  await page.getByPlaceholder('subteam', {exact: true}).fill('ma.ps')
  await expect(shown(page, 'Subteam names can be changed anytime.')).toBeVisible()
  await skipAvatar(page)
  await shown(page, 'Select all').click()
  await shown(page, 'Done').click()
  // Everybody from the team above was selected, too many to be listed by name.
  await expect(shown(page, /^\+\d+ more$/)).toBeVisible()
  // Changes the role from Writer to Reader for the whole selection, before the selection itself is
  // changed.
  await shown(page, 'Writers').click()
  await page.getByRole('radio', {name: 'Reader'}).click()
  await button(page, 'Save').click()
  await expect(shown(page, 'Readers')).toBeVisible()
  await button(page, 'Back').click()
  // Waits until the page before is gone, so that the next taps reach the list of people.
  await expect(page.getByText(/^Inviting/)).toHaveCount(0)
  await shown(page, 'Select none').click()
  await box(page, 'carol').click()
  await expect(box(page, 'carol')).toBeChecked()
  await shown(page, 'Done').click()
  await button(page, 'Invite 1 person & finish').click()
  await expect(page.getByRole('heading', {name: 'lantern.maps'})).toBeVisible()
  const {members} = await storedTeam(control, 'lantern.maps')
  // The list must match in length, so carol is the only one besides alice. She is a reader, though
  // she was picked anew after the role was set.
  expect(members).toMatchObject([{username: 'alice'}, {role: TeamRole.reader, username: 'carol'}])
})

test('a new team keeps what was said of it when the user goes back', async ({page}) => {
  const purpose = 'A project, business or organization'
  await nameTeam(page, purpose, 'climbers')
  await field(page, 'What is your team about?').fill('Ropes')
  await button(page, 'Back').click()
  // Chooses the same purpose a second time, which must not empty the form.
  await shown(page, purpose).click()
  await expect(field(page, 'Team name')).toHaveValue('climbers')
  await expect(field(page, 'What is your team about?')).toHaveValue('Ropes')
  await skipAvatar(page)
  await button(page, 'Continue with 3 channels').click()
  // Only the first field is filled. Going back to the channels and on again has to bring its text
  // back.
  await page.getByPlaceholder('subteam').first().fill('belay')
  await button(page, 'Back').click()
  await button(page, 'Continue with 3 channels').click()
  await expect(page.getByPlaceholder('subteam').first()).toHaveValue('belay')
})

test('a team is not public because it was to be a community at first', async ({page}) => {
  await nameTeam(page, 'A community', 'climbers')
  await expect(box(page, 'Make it an open team')).toBeChecked()
  await expect(box(page, 'Feature team on your profile')).toBeChecked()
  await button(page, 'Back').click()
  // Another purpose keeps the name, but takes back the two boxes that the community had ticked.
  // Otherwise the team would be open to everybody without the user having asked for it.
  await shown(page, "Other/You're not sure").click()
  await expect(field(page, 'Team name')).toHaveValue('climbers')
  await expect(box(page, 'Make it an open team')).not.toBeChecked()
  await expect(box(page, 'Feature team on your profile')).not.toBeChecked()
})

test('a new team keeps its picture when its name is looked at again', async ({page}) => {
  await nameTeam(page, 'Friends, family, or squad', 'climbers')
  await button(page, 'Continue').click()
  const choosing = page.waitForEvent('filechooser')
  await button(page, 'Pick an avatar').click()
  await (await choosing).setFiles('readme.png')
  await button(page, 'Continue').click()
  await expect(shown(page, 'From Zarnith')).toBeVisible()
  await button(page, 'Back').click()
  // Waits until this page has gone before tapping Back again, so that the second tap counts for
  // the page with the avatar.
  await expect(page.getByText('From Zarnith')).toHaveCount(0)
  await button(page, 'Back').click()
  await expect(page.getByText('Upload avatar')).toHaveCount(0)
  await button(page, 'Continue').click()
  // The picture chosen at first is still there, and Continue can be tapped without picking one
  // again.
  await expect(page.getByLabel('The new avatar')).toBeVisible()
  await expect(button(page, 'Continue')).toBeEnabled()
})

test('people who were picked for a new team stay while its name is corrected, and at “Skip”', async ({
  page,
}) => {
  await nameTeam(page, 'Friends, family, or squad', 'clmbers')
  await skipAvatar(page)
  await shown(page, 'A list of email addresses').click()
  await field(page, 'Email addresses').fill('eve@example.org')
  await button(page, 'Continue').click()
  await expect(shown(page, 'Inviting 1 person')).toBeVisible()
  // No note is offered here, unlike when people are added to a team that exists already.
  await expect(page.getByText('Include a note in your email')).toHaveCount(0)
  // The steps in the order in which Back meets them. Each is waited for before the next tap, so
  // that no step is missed.
  for (const step of ['Add/Invite people', 'Upload avatar', 'Enter team info']) {
    await button(page, 'Back').click()
    await expect(shown(page, step)).toBeVisible()
  }
  await field(page, 'Team name').fill('climbers')
  await skipAvatar(page)
  // The person picked earlier has taken the user past the choice of sources, which is one step
  // back.
  await button(page, 'Back').click()
  await expect(shown(page, 'Add/Invite people')).toBeVisible()
  // Skip still invites whoever was picked: the team begins with one invitation.
  await shown(page, 'Skip').click()
  await expect(page.getByRole('heading', {name: 'climbers'})).toBeVisible()
  await expect(shown(page, 'Invitations (1)')).toBeVisible()
})

test('a conversation is turned into a team, under a name that is free', async ({page}) => {
  await openPanel(page, 'farid, jun')
  await button(page, 'Turn into a team').click()
  // This name belongs to a team already. After the refusal the same form takes another one.
  await field(page, 'Name your team').fill('lantern')
  await button(page, 'Create team').click()
  await expect(shown(page, 'There is a team lantern already.')).toBeVisible()
  await field(page, 'Name your team').fill('gulls')
  await button(page, 'Create team').click()
  // farid can't be added, as he refuses contact, but the team is made all the same.
  await expect(shown(page, 'Some of the users could not be added to the team.')).toBeVisible()
  await button(page, 'Okay').click()
  await expect(shown(page, 'gulls')).toBeVisible()
})

test('a taken name is refused, and a team gets the channels of the way taken last', async ({page}) => {
  await nameTeam(page, 'A community', 'lantern')
  await expect(shown(page, 'This team name is already taken.')).toBeVisible()
  await expect(button(page, 'Continue')).toBeDisabled()
  // Dots and spaces are dropped, which leaves climbers.
  await field(page, 'Team name').fill('cli.mb ers')
  await skipAvatar(page)
  await shown(page, 'Yes, make it a big team').click()
  // Goes down the way of a big team as far as the subteams, and then back to the question, where
  // the other answer is given.
  await button(page, 'Continue with 3 channels').click()
  await expect(button(page, 'Continue without subteams')).toBeVisible()
  await button(page, 'Back').click()
  await expect(page.getByText('Continue without subteams')).toHaveCount(0)
  await button(page, 'Back').click()
  await shown(page, 'No, keep it a simple conversation for now').click()
  await shown(page, 'A list of email addresses').click()
  // A semicolon separates addresses as a comma does. The part that is no address is reported, and
  // the good one stays, which makes 1 person.
  await field(page, 'Email addresses').fill('eve@example.org; nonsense')
  await button(page, 'Continue').click()
  await expect(shown(page, 'Not valid as an email address: nonsense')).toBeVisible()
  await button(page, 'Invite 1 person & finish').click()
  await expect(shown(page, 'Invitations (1)')).toBeVisible()
  await page.getByRole('tab', {name: 'Channels'}).click()
  // The 3 channels from the way that was given up have not been made.
  await expect(page.getByText('climbers is a small team.')).toBeVisible()
})
