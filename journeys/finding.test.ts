/*
 * Follows a user who looks for messages or people: within one thread, among all chats, and when
 * choosing whom to forward or share to. Messages that have to be found are either in the world at
 * the start or spoken by another user through control, which also makes the service's searches
 * fail or wait. Most steps wait for a visible sign, such as a hit counter, before the next one,
 * because results arrive after the typing.
 */
import type {Page} from '@playwright/test'
import {pressBackKey} from './back-key'
import {goBack, inThread, openConversation, rowOf, say} from './conversations'
import {openTab} from './finders'
import {expect, test} from './fixture'
import {openLink, share, start} from './phone'

/**
 * A string matches any part of a button's name, whatever its case. The last match is taken because
 * screens below the one on view may hold the same button.
 */
const press = (page: Page, name: string | RegExp) => page.getByRole('button', {name}).last().click()
const searchInbox = 'chat.1.local.searchInbox'

test('the thread is searched from hit to hit, and what was written waits', async ({control, page}) => {
  const input = await openConversation(page, 'bob')
  // This is never sent. It has to be in the input again once the search is cancelled.
  await input.fill('later')
  await press(page, 'Search this conversation')
  await expect(input).toBeHidden()
  // Enter starts the search, so the same words can be searched twice in a row, as is done with
  // zebra below.
  const search = async (words: string) => {
    await page.getByPlaceholder('Search...').fill(words)
    await page.keyboard.press('Enter')
  }
  await search('tile')
  await expect(page.getByText('1 of 5')).toBeVisible()
  await press(page, 'Older result')
  await expect(page.getByText('2 of 5')).toBeVisible()
  // The hits form a ring: from 2 of 5 the first press leads to 1, and the second goes past the
  // newest to 5.
  await press(page, 'Newer result')
  await press(page, 'Newer result')
  await expect(page.getByText('5 of 5')).toBeVisible()
  await expect(page.getByText('Are you still up for reviewing')).toBeInViewport()

  // The failure is used up by one search, so the second zebra reaches the service and finds
  // nothing.
  await control.fail({code: 'scgeneric', method: searchInbox})
  await search('zebra')
  await expect(page.getByText('Search failed')).toBeVisible()
  // A failed search must not be passed off as one without hits.
  await expect(page.getByText('No results')).toBeHidden()
  await search('zebra')
  await expect(page.getByText('No results')).toBeVisible()
  await page.getByText('Cancel').click()
  await expect(input).toHaveValue('later')
})

test('what comes after a search that has ended near the last message is seen', async ({control, page}) => {
  // Installed before the app loads, so that the app's timers belong to the clock that runFor moves
  // on below.
  await page.clock.install()
  await page.setViewportSize({height: 915, width: 412})
  await openConversation(page, 'bob')
  await press(page, 'Search this conversation')
  await page.getByPlaceholder('Search...').fill('tile')
  await page.keyboard.press('Enter')
  await expect(page.getByText('1 of 5')).toBeVisible()
  // From hit 1 this wraps round to hit 5, far enough up for the jump button to appear. Older
  // result then wraps back to hit 1, near the last message.
  await press(page, 'Newer result')
  await expect(page.getByText('Jump to recent messages')).toBeVisible()
  await press(page, 'Older result')
  await expect(inThread(page, 'Reading it after lunch.')).toBeInViewport()
  // The thread jumps a moment later, and nothing shows that it has.
  await page.clock.runFor(200)
  await page.getByText('Cancel').click()
  // With a ratio of 1 the whole message must be in view, not just an edge of it.
  await expect(inThread(page, 'You are the best. Coffee at four?')).toBeInViewport({ratio: 1})
  await say(control, 'bob', 'Or five?')
  await expect(inThread(page, 'Or five?')).toBeInViewport({ratio: 1})
})

test('a long message that is folded is shown whole when it holds a hit', async ({control, page}) => {
  await openConversation(page, 'bob')
  // One line of Hay, 250 of hay and one of needle make 252 lines, with the hit on the very last,
  // where folding would hide it.
  await say(control, 'bob', `Hay${'\nhay'.repeat(250)}\nneedle`)
  await expect(inThread(page, 'Show more')).toBeVisible()
  await press(page, 'Search this conversation')
  await page.getByPlaceholder('Search...').fill('needle')
  await page.keyboard.press('Enter')
  // The s flag lets the dot cross line breaks, so one element must hold both the first line and
  // the last.
  await expect(page.getByText(/^Hay.*needle$/s).last()).toBeVisible()
})

test('a conversation that has just been made can be searched', async ({page}) => {
  await start(page)
  await openLink(page, 'zarnith://chat/bob,carol,erin')
  await expect(page.getByPlaceholder('Message group')).toBeVisible()
  await press(page, 'Search this conversation')
  await expect(page.getByPlaceholder('Search...')).toBeFocused()
  await pressBackKey(page)
  await expect(page.getByPlaceholder('Message group')).toBeVisible()
})

test('a hit among all messages opens its thread at the words, and the results wait', async ({
  control,
  page,
}) => {
  // Both messages contain lunch, which gives the 2 results and the 1 of 2 below.
  await say(control, 'dave', 'Lunch at noon?')
  await say(control, 'dave', 'Or a late lunch')
  await openTab(page, 'Chat')
  await press(page, 'Search your chats')
  await expect(page.getByText('Suggested teams')).toBeVisible()
  await control.fail({code: 'scgeneric', method: searchInbox})
  // Here the search follows the typing without Enter. Each step types different words, so each
  // starts a search of its own: the first fails, the second finds nothing, the third finds both
  // messages.
  await page.getByRole('textbox').fill('lunc')
  await expect(page.getByText('Search failed, please try again')).toBeVisible()
  await page.getByRole('textbox').fill('lunchbreak')
  await expect(page.getByText('No results were found')).toBeVisible()
  await page.getByRole('textbox').fill('lunch')
  await expect(page.getByText('Messages', {exact: true})).toBeVisible()
  // A count of zero is stricter than hidden: the words may not be in the page at all.
  await expect(page.getByText('Open teams')).toHaveCount(0)
  await press(page, /dave.*2 results/)
  await expect(page.getByPlaceholder('Search...')).toHaveValue('lunch')
  await expect(page.getByText('1 of 2')).toBeVisible()
  await goBack(page)
  await expect(page.getByRole('button', {name: /dave.*2 results/})).toBeVisible()
  // Pressing the heading folds its results away.
  await press(page, 'Messages')
  await expect(page.getByText('2 results')).toHaveCount(0)
  await pressBackKey(page)
  await expect(page.getByRole('button', {name: 'Search your chats'})).toBeVisible()
})

test('a picture is forwarded with a caption, and a forward that fails says so where the user is', async ({
  control,
  page,
}) => {
  const forward = async (title: string, person: string, caption: string) => {
    // Holding the button down for 800 ms makes this a long press, which opens the message's menu
    // instead of following a plain click.
    await inThread(page, title).click({delay: 800})
    await page.getByText('Forward').click()
    await page.getByRole('textbox', {name: 'Search chats and teams...'}).fill(person)
    await page.getByRole('button', {exact: true, name: person}).click()
    await expect(page.getByText(`To ${person}`)).toBeVisible()
    await page.getByPlaceholder('Add a caption...').fill(caption)
    await press(page, 'Send')
    // The forward ends in the chosen person's conversation. Waiting for its input lets the next
    // forward start from there.
    await expect(page.getByPlaceholder(`Message @${person}`)).toBeVisible()
  }
  await openTab(page, 'Chat')
  await press(page, /^\+\d+ more/)
  await rowOf(page, 'ines').click()
  await forward("Grandpa's boat is the one in front", 'jun', 'Our harbour')
  await control.fail({code: 'scgeneric', desc: 'not now', method: 'chat.1.local.forwardMessageNonblock'})
  // Our harbour is the caption given a moment ago, so this forwards the copy that now stands in
  // jun's thread.
  await forward('Our harbour', 'lena', 'Ours, too')
  await expect(page.getByText('Failed to forward the message. Not now.').last()).toBeVisible()
  // The caption of a failed forward is not lost but put into the input of the conversation it was
  // meant for.
  await expect(page.getByPlaceholder('Message @lena')).toHaveValue('Ours, too')
})

test('nobody is chosen who has come under the finger during a tap', async ({control, page}) => {
  await start(page)
  await share(page, {text: 'Look at this'})
  const search = page.getByRole('textbox', {name: 'Search chats...'})
  await search.fill('carol')
  const row = page.getByRole('button', {exact: true, name: 'carol'})
  await expect(row).toBeVisible()
  const method = 'chat.1.local.simpleSearchInboxConvNames'
  // While the answer is held back, the row for carol stays on view although dave has been typed.
  await control.hold(method)
  await search.fill('dave')
  // The call for dave must have reached the service before the press, or an earlier answer could
  // be the one that is let go.
  await expect.poll(async () => (await control.calls(method)).at(-1)).toMatchObject({params: {query: 'dave'}})
  // The press and the release are made apart, so that the list can change between them: down on
  // carol, up on dave.
  await row.hover()
  await page.mouse.down()
  await control.allow(method)
  await expect(page.getByRole('button', {exact: true, name: 'dave'})).toBeVisible()
  await page.mouse.up()
  // The search still takes words and finds carol, so the release has not led on to dave.
  await search.fill('carol')
  await expect(row).toBeVisible()
})
