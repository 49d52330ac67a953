/*
 * Blocks and reports people from a message, a profile and a group, then tries the swiped rows of
 * the inbox and the warning before a deceptive link. Results are checked twice where the page
 * alone can't prove them: `control.act` calls a service method as a named user, and
 * `control.calls` lists the requests that were made. Calls are held or failed before the click
 * that triggers them, so the state in between can be seen.
 */
import type {Page} from '@playwright/test'
import {ConversationMembersType, TopicType} from '@/constants/protocol/chat1/enums'
import {TLFIdentifyBehavior, TLFVisibility} from '@/constants/protocol/zarnith1/enums'
import {goBack, hold, inThread, openConversation, openFromInbox, rowOf, say} from './conversations'
import {box, button, menuItem, openTab, tab} from './finders'
import {expect, test} from './fixture'
import {openLink} from './phone'

test('somebody is blocked and reported once, although the first try fails', async ({control, page}) => {
  await openConversation(page, 'bob')
  // Keeping the button down for 800 ms makes this a long press, which opens the message's menu.
  await inThread(page, 'You are the best. Coffee at four?').click({delay: 800})
  await page.getByText('Block user').click()
  for (const name of ['Block bob', 'Hide bob from your followers'])
    await expect(page.getByRole('switch', {name})).toBeChecked()
  await page.getByText('Report bob to Zarnith admins').click()
  await page.getByRole('radio', {name: 'Spam'}).click()
  await control.fail({code: 'scapinetworkerror', method: 'zarnith.1.user.setUserBlocks'})
  await page.getByRole('button', {name: 'Finish'}).click()
  await expect(page.getByText('You are offline.')).toBeVisible()
  // The second press sends the choices as they stand: the form must survive the failure with its
  // switches and the reason.
  await page.getByRole('button', {name: 'Finish'}).click()

  await expect(page.getByRole('button', {name: 'Search your chats'})).toBeVisible()
  await expect(page.getByText('Coffee at four?')).toHaveCount(0)
  expect(await control.act('alice', 'zarnith.1.user.getUserBlocks', {usernames: ['bob']})).toEqual([
    {chatBlocked: true, followBlocked: true, username: 'bob'},
  ])
  // An array matches only at equal length, so this also proves that pressing Finish twice produced
  // a single report.
  expect(await control.calls('zarnith.1.user.reportUser')).toMatchObject([
    {params: {includeTranscript: true, reason: 'Spam', username: 'bob'}},
  ])
})

test('a report from a team waits until it can be read, and goes as it was chosen', async ({
  control,
  page,
}) => {
  // Held so that the form opens before it knows the present blocks. Finish has to stay disabled
  // until then.
  await control.hold('zarnith.1.user.getUserBlocks')
  await openFromInbox(page, 'gauges')
  await hold(inThread(page, 'So that was the spring tide on Tuesday: a gull.'))
  await menuItem(page, 'Report user').click()
  await expect(button(page, 'Finish')).toBeDisabled()
  await control.allow('zarnith.1.user.getUserBlocks')
  const transcript = box(page, 'Include the transcript')
  await expect(transcript).toBeChecked()
  await transcript.click()
  await control.hold('zarnith.1.user.reportUser')
  await button(page, 'Finish').click()
  await expect(button(page, 'Finish')).toBeDisabled()
  // The report is already on its way with the transcript left out. This click must change nothing,
  // or the box would show something other than what was sent.
  await transcript.click()
  await expect(transcript).not.toBeChecked()
  expect(await control.calls('zarnith.1.user.reportUser')).toMatchObject([
    {params: {includeTranscript: false}},
  ])
})

test('the conversation of somebody who was blocked comes back when the block ends', async ({page}) => {
  await openConversation(page, 'bob')
  await inThread(page, 'You are the best. Coffee at four?').click({delay: 800})
  await page.getByText('Block user').click()
  await button(page, 'Finish').click()
  await expect(page.getByText('Coffee at four?')).toHaveCount(0)
  await openLink(page, 'zarnith://profile/show/bob')
  await button(page, 'Manage blocking').click()
  await box(page, 'Block bob').click()
  await button(page, 'Finish').click()
  // The thread has to return to the inbox by itself, with its last message, once the block is
  // lifted.
  await tab(page, 'Chat').click()
  await expect(page.getByText('Coffee at four?')).toBeVisible()
})

test('“Block” on a profile has the block ready, and “Manage blocking” ends it', async ({control, page}) => {
  const isBlocked = async () => {
    const blocks = await control.act('alice', 'zarnith.1.user.getUserBlocks', {usernames: ['bob']})
    // Without a list this gives undefined, which passes neither as true nor as false, so a missing
    // answer can't look like "not blocked".
    return blocks?.some(({chatBlocked}) => chatBlocked)
  }
  await openTab(page, 'People')
  await openLink(page, 'zarnith://profile/show/bob')
  await button(page, 'More actions').click()
  await menuItem(page, 'Block').click()
  // Finish is pressed without touching a box, so the block can only come from what the menu entry
  // had ready.
  await button(page, 'Finish').click()
  await button(page, 'Manage blocking').click()
  expect(await isBlocked()).toBe(true)
  await box(page, 'Block bob').click()
  await button(page, 'Finish').click()
  // Waiting for the button to go ensures that the page has taken in the change before the service
  // is asked.
  await expect(button(page, 'Manage blocking')).toBeHidden()
  expect(await isBlocked()).toBe(false)
})

test('a stranger is blocked without leaving the friend in the same conversation', async ({control, page}) => {
  const identifyBehavior = TLFIdentifyBehavior.chatGui
  // Mateo starts the group and writes in it below, so that the conversation reaches alice from
  // somebody else.
  const {conv} = await control.act('mateo', 'chat.1.local.newConversationLocal', {
    identifyBehavior,
    membersType: ConversationMembersType.impteamnative,
    tlfName: 'mateo,alice,viktor',
    tlfVisibility: TLFVisibility.private,
    topicType: TopicType.chat,
  })
  await control.act('mateo', 'chat.1.local.postTextNonblock', {
    body: 'Hello, you two',
    clientPrev: 0,
    conversationID: conv.info.id,
    identifyBehavior,
    outboxID: null,
    tlfName: '',
    tlfPublic: false,
  })
  // The inbox names the others and leaves out alice. The space after the comma is optional, and
  // the first match is taken because the name may stand in several places.
  const group = page.getByText(/^mateo, ?viktor$/).first()
  await openTab(page, 'Chat')
  await group.click()
  await button(page, 'Block').click()
  await expect(box(page, 'Block mateo')).toBeChecked()
  // Switches off leaving, so that only mateo is blocked and the group with viktor remains in the
  // inbox.
  await box(page, 'Leave and block this conversation').click()
  await button(page, 'Finish').click()
  await expect(button(page, 'Finish')).toBeHidden()
  await expect(button(page, 'Block')).toBeHidden()
  await goBack(page)
  await expect(group).toBeVisible()
})

test('an offer to block somebody calls them no stranger once the user follows them', async ({page}) => {
  const stranger = page.getByText("You don't follow nils.")
  await openConversation(page, 'nils')
  await expect(stranger).toBeVisible()
  await button(page, 'View profile').click()
  await button(page, 'Follow back').click()
  await expect(button(page, 'Following')).toBeVisible()
  await goBack(page)
  // Checked before the absence below: it shows that the offer is back on screen, so the missing
  // sentence isn't just a page still loading.
  await expect(button(page, 'Block')).toBeVisible()
  await expect(stranger).toBeHidden()
})

/** Its speed decides, so that the finger brings its own clock: a busy machine would slow it down. */
const swipe = async (page: Page, person: string) => {
  // A row without a box gives y = 0, which would put the finger at the top edge of the page.
  const {y = 0} = (await rowOf(page, person).boundingBox()) ?? {}
  // Playwright's own touchscreen only taps, so the drag goes through the DevTools protocol, which
  // needs Chromium.
  const session = await page.context().newCDPSession(page)
  const start = Date.now() / 1000
  // Events lie 10 ms apart by their own timestamps. The finger goes from x = 300 at step 0 to 120
  // at step 9, thus 180 pixels in 90 ms, and step 10 lifts it with an empty list of points.
  for (let step = 0; step <= 10; step++)
    await session.send('Input.dispatchTouchEvent', {
      timestamp: start + step / 100,
      touchPoints: step < 10 ? [{x: 300 - 20 * step, y}] : [],
      type: step === 0 ? 'touchStart' : step < 10 ? 'touchMove' : 'touchEnd',
    })
}

test('a row that is swiped can be muted and hidden, and only one is open', async ({page}) => {
  // `exact` matters here, since "Mute" would otherwise match "Unmute" too.
  const action = (name: string) => page.getByRole('button', {exact: true, name}).filter({visible: true})
  await openTab(page, 'Chat')
  await swipe(page, 'bob')
  await action('Mute').click()
  // Looks at the viewport because a closed row may keep its buttons in the page, merely out of
  // sight.
  await expect(action('Unmute')).not.toBeInViewport()
  await swipe(page, 'bob')
  await expect(action('Unmute')).toBeInViewport()
  // Opening carol's row has to close bob's.
  await swipe(page, 'carol')
  await expect(action('Unmute')).not.toBeInViewport()
  await action('Hide').first().click()
  await expect(page.getByText('the printed version by the 14th')).toHaveCount(0)
})

test('a look-alike link opens only after a warning', async ({control, page}) => {
  await say(control, 'bob', 'https://bücher.example')
  await openConversation(page, 'bob')
  await page.getByRole('link', {name: 'bücher.example'}).last().click()
  // The address is shown in its encoded form, where the ü can't be mistaken for a plain u.
  await expect(page.getByText(/actually points to .*xn--bcher-kva\.example/)).toBeVisible()
  // Begun before the click, so that the new browser page can't open unnoticed.
  const opened = page.context().waitForEvent('page')
  await page.getByRole('button', {name: 'Yes, open in browser'}).click()
  await opened
  await expect(page.getByText('Open URL?')).toBeHidden()
})
