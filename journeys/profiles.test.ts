/*
 * Drives other people's profiles, the own one and the feed, mostly along the path of a request
 * that fails once and succeeds when tried again. The control fixture scripts the service: a
 * failure without a count is used up by one call, while one with times: 0 lasts until allow lifts
 * it. A failure has to be in place before the click or page load that makes the call. Some tests
 * also read back the recorded calls, or replace an answer altogether, to check more than the
 * screen shows.
 */
import type {Page} from '@playwright/test'
import {HomeScreenItemType, HomeScreenPeopleNotificationType} from '@/constants/protocol/zarnith1/enums'
import {untilStarted} from './connection'
import {button, shown, text} from './finders'
import {expect, test} from './fixture'

const openViktor = async (page: Page) => {
  await page.goto('/')
  await page.getByText('Viktor Hale').click()
  await expect(button(page, 'vhale on github: verified')).toBeVisible()
}

test('somebody suggested is checked and followed, at the second try', async ({control, page}) => {
  await openViktor(page)
  await expect(page.getByRole('tab', {name: 'Followers (7)'})).toBeVisible()
  // This failure is spent by the first click, so the same button succeeds the second time without
  // an allow in between.
  await control.fail({code: 'scgeneric', method: 'zarnith.1.identify3.identify3FollowUser'})
  await button(page, 'Follow back').click()
  await expect(text(page, 'Failed to follow')).toBeVisible()
  await button(page, 'Follow back').click()
  await expect(button(page, 'Following')).toBeVisible()
  await expect(text(page, 'Successfully followed!')).toBeVisible()
  await expect(text(page, 'YOU FOLLOW EACH OTHER')).toBeVisible()
  // The seven followers from before and the user make eight: the count follows the new state
  // without the profile being opened again.
  await expect(page.getByRole('tab', {name: 'Followers (8)'})).toBeVisible()
})

test('a lapsed proof of somebody followed is told until it is accepted', async ({page}) => {
  await page.goto('/')
  await page.getByText('Nadia Petrova').click()
  await page.getByRole('tab', {name: /^Following/}).click()
  await page.getByText('Jun Takeda').click()
  await expect(text(page, "Some of jun's proofs have changed")).toBeVisible()
  await button(page, 'Accept').click()
  await expect(button(page, 'Following')).toBeVisible()
  // Accepting settles the warning and the following, not the proof itself, which is still reported
  // as broken.
  await expect(button(page, 'takeda-type.example on https: broken')).toBeVisible()
})

test('a follower is opened by the keyboard, and left by Back', async ({page}) => {
  await page.goto('/')
  await page.getByText('Nadia Petrova').click()
  await page.getByRole('tab', {name: /^Following/}).click()
  const jun = page.getByRole('link', {name: /Jun Takeda/})
  // Playwright's press focuses the link and then sends the key, so the profile is opened without
  // any pointer event.
  await jun.press('Enter')
  await expect(button(page, 'Accept')).toBeVisible()
  await button(page, 'Back').click()
  await expect(jun).toBeVisible()
})

test('a person is added to a team from their profile', async ({page}) => {
  await openViktor(page)
  await button(page, 'More actions').click()
  await page.getByText('Add to team...').click()
  // The name has to end or go on with a space after the team's name, so a team called "lanterns"
  // would not be matched.
  await page.getByRole('switch', {name: /^lantern( |$)/}).click()
  await button(page, 'Add to team').click()
  // The dialog must be gone before the menu is opened again, or the next clicks could land in the
  // old one.
  await expect(page.getByText('viktor to...')).toBeHidden()
  await button(page, 'More actions').click()
  await page.getByText('Add to team...').click()
  // A team the person already belongs to can't be chosen again, which shows that the add has
  // reached the list of teams.
  await expect(page.getByRole('switch', {name: /^lantern( |$)/})).toBeDisabled()
})

test('the feed loads after a failure, and its entries can be dealt with', async ({control, page}) => {
  // The address is added before the app is opened, so the feed already holds the entry that offers
  // to verify it at the end of the test.
  await control.act('alice', 'zarnith.1.emails.addEmail', {email: 'new@post.invalid', visibility: 0})
  // The failure lasts, so that a request repeated during the start can't load the feed before the
  // error has been seen.
  await control.fail({code: 'scapinetworkerror', method: 'zarnith.1.home.homeGetScreen', times: 0})
  await page.goto('/')
  await expect(page.getByText("We're having a hard time loading this page.")).toBeVisible()
  await control.allow('zarnith.1.home.homeGetScreen')
  await button(page, 'Retry').click()
  // The description given here comes back on the screen with a full stop added, as "Not now."
  await control.fail({code: 'scgeneric', desc: 'Not now', method: 'zarnith.1.home.homeSkipTodoType'})
  await button(page, 'Skip').click()
  await expect(text(page, 'Not now.')).toBeVisible()
  // The refused Skip must leave the other entries usable: Skip belongs to the phone number, Later
  // to the news about teams.
  await expect(button(page, 'Later')).toBeVisible()
  await button(page, 'Skip').click()
  await expect(page.getByText('Add your phone number')).toBeHidden()
  // The message of the first try must go when the second one succeeds.
  await expect(page.getByText('Not now.')).toBeHidden()
  await button(page, 'Later').click()
  await expect(page.getByText('A team can now greet')).toBeHidden()
  await button(page, 'Verify again').click()
  await expect(
    page.getByText('Check your inbox! A verification link was sent to new@post.invalid.')
  ).toBeVisible()
})

test('a number without an account has a profile, after a failure too', async ({control, page}) => {
  await page.goto('/')
  await control.fail({code: 'scapinetworkerror', method: 'zarnith.1.userSearch.getNonUserDetails'})
  await button(page, 'Search').click()
  await page.getByRole('textbox').last().fill('+12125550199')
  // The number is typed without spaces but may be shown in groups, as in "+1 212 555 0199" below.
  // Its last four digits stay together either way.
  await text(page, /0199/).first().click()
  await button(page, 'Retry').click()
  await expect(
    text(page, 'Tell +1 212 555 0199 to join Zarnith and verify their phone number.')
  ).toBeVisible()
  await expect(button(page, 'Chat')).toBeVisible()
  await expect(button(page, 'Open folder')).toBeVisible()
  await expect(page.getByRole('tab', {name: /^Followers/})).toBeHidden()
})

test('after a partly failed add, only the team that refused is tried again', async ({control, page}) => {
  const method = 'zarnith.1.teams.teamAddMember'
  await openViktor(page)
  await button(page, 'More actions').click()
  await page.getByText('Add to team...').click()
  // The locator is evaluated anew at each use. A switch that was turned on stays enabled, so
  // nth(1) is still the second team after the first has been clicked.
  const open = page.getByRole('switch', {disabled: false})
  await open.nth(0).click()
  await open.nth(1).click()
  // Two teams mean two calls, and the single failure hits the first of them, so one add is refused
  // and the other goes through.
  await control.fail({code: 'scgeneric', method})
  await button(page, 'Add to 2 teams').click()
  await button(page, 'Add to team').click()
  await expect(page.getByText('viktor to...')).toBeHidden()
  // For teams A and B the calls are A (refused), B (done), A (again). The gap in the pattern skips
  // B, and the rest must be exactly one call equal to the first; asking B again would make it
  // longer.
  const [first, , ...again] = await control.calls(method)
  expect(again).toEqual([first])
})

test('a contact is followed from the feed at the second try, and greeted at once', async ({
  control,
  page,
}) => {
  await page.goto('/')
  await control.fail({code: 'scgeneric', method: 'zarnith.1.identify3.identify3FollowUser'})
  await button(page, 'Follow').click()
  await expect(text(page, 'Failed to follow')).toBeVisible()
  // The place of Wave is measured before the follow, because the tap below goes to this spot and
  // not to wherever the button is by then. Without a box the tap would fall on (10, 10) and greet
  // nobody.
  const {x = 0, y = 0} = (await button(page, 'Wave').boundingBox()) ?? {}
  await button(page, 'Follow').click()
  await expect(button(page, 'Following')).toBeVisible()
  // A bare tap at coordinates doesn't wait or search as click does, so it succeeds only if Wave
  // has kept its place while the row changed.
  await page.touchscreen.tap(x + 10, y + 10)
  await expect(page.getByText('Waved')).toBeVisible()
})

test('the feed is pulled down, and brings two notices of one moment', async ({control, page}) => {
  const method = 'zarnith.1.home.homeGetScreen'
  // Playwright's touchscreen can only tap. A drag needs single touch events, sent through the
  // DevTools protocol, which ties this test to Chromium.
  const finger = await page.context().newCDPSession(page)
  const pull = async () => {
    await finger.send('Input.dispatchTouchEvent', {touchPoints: [{x: 200, y: 120}], type: 'touchStart'})
    // The finger goes down from 120 to 300 in three steps and stays on the glass while the
    // progress bar is awaited. It is lifted only afterwards, with the empty list of points that a
    // touchEnd requires.
    for (const y of [160, 220, 300])
      await finger.send('Input.dispatchTouchEvent', {touchPoints: [{x: 200, y}], type: 'touchMove'})
    await expect(page.getByRole('progressbar')).toBeVisible()
    await finger.send('Input.dispatchTouchEvent', {touchPoints: [], type: 'touchEnd'})
  }
  await page.goto('/')
  await expect(text(page, 'wanda followed you.')).toBeVisible()
  // Set only after the first feed is on the screen, so that it is the pulled reload that fails.
  await control.fail({code: 'scgeneric', method, times: 0})
  await pull()
  await expect(text(page, /^Couldn't load your news/)).toBeVisible()
  await control.allow(method)

  // Both notices have the same followTime and type and differ only in the username. A list that
  // told its entries apart by time alone would lose one of them.
  const items = ['oskar', 'quinn'].map(username => ({
    badged: true,
    data: {
      people: {followed: {followTime: 1000, user: {username}}, t: HomeScreenPeopleNotificationType.followed},
      t: HomeScreenItemType.people,
    },
  }))
  await control.answer(method, {followSuggestions: [], items})
  await pull()
  // An array given to toHaveText demands exactly these elements in this order, so wanda's notice
  // from the first load must be gone too.
  await expect(text(page, /^\w+ followed you\.$/)).toHaveText(['oskar followed you.', 'quinn followed you.'])
})

test('what a profile could not load is missed aloud, and comes at the second try', async ({
  control,
  page,
}) => {
  await page.goto('/')
  await button(page, 'Switch account').click()
  const methods = ['zarnith.1.user.listTrackersUnverified', 'zarnith.1.user.proofSuggestions'] as const
  // Both requests keep failing until they are allowed, so the message can't vanish through a
  // reload before Retry is clicked.
  for (const method of methods) await control.fail({code: 'scgeneric', desc: 'Not now', method, times: 0})
  await button(page, 'View/Edit profile').click()
  await expect(shown(page, "Couldn't load all of the profile. Not now.")).toBeVisible()
  // A part that has failed must stop waiting: the error takes the place of the loading text and
  // doesn't stand beside it.
  await expect(shown(page, 'Loading...')).toBeHidden()
  for (const method of methods) await control.allow(method)
  await button(page, 'Retry').click()
  await expect(button(page, 'Add more identities')).toBeVisible()
  await expect(shown(page, /^Followers \(\d+\)$/)).toBeVisible()
})

test('the teams to feature say when they have failed to load', async ({control, page}) => {
  const failure = {code: 'scgeneric', method: 'zarnith.1.teams.teamListUnverified', times: 0} as const
  // The one object serves for both failures and for the allow at the end, so that they can't come
  // to name different methods.
  await control.fail({...failure, desc: 'No list'})
  await page.goto('/')
  await untilStarted(control)
  await button(page, 'Switch account').click()
  await button(page, 'View/Edit profile').click()
  await button(page, 'Edit featured teams').click()
  await expect(shown(page, "Couldn't load your teams. No list.")).toBeVisible()
  // The new description replaces the old one while the request still fails. Seeing it proves that
  // Retry has asked again and that the message isn't left over from the first try.
  await control.fail({...failure, desc: 'Not yet'})
  await button(page, 'Retry').click()
  await expect(shown(page, /Not yet/)).toBeVisible()
  await control.allow(failure.method)
  await button(page, 'Retry').click()
  // Saving fails independently of the list, so this is set once the list may load. It is spent by
  // the first click on Feature.
  await control.fail({
    code: 'scgeneric',
    desc: 'Not this one',
    method: 'zarnith.1.teams.setTeamMemberShowcase',
  })
  await button(page, 'Feature').click()
  await expect(shown(page, 'Not saved. Not this one.')).toBeVisible()
  await button(page, 'Feature').click()
  await expect(button(page, 'Featured')).toBeVisible()
  // A count of zero also rules out a message that is still in the page but not visible.
  await expect(page.getByText('Not saved.')).toHaveCount(0)
})
