/*
 * Tests the inbox with conversations from the service and with made-up layouts pushed straight to
 * the page. openInbox waits until the rows have settled, which the tests that measure or watch
 * rows rely on. Several tests set the height of the window, because which bars appear depends on
 * what fits on the screen. The rest cover search, failed loading, a row that can't be drawn, and
 * times that go out of date.
 */
import type {Locator, Page} from '@playwright/test'
import {goBack, openConversation, rowOf, say} from './conversations'
import {openTab} from './finders'
import {expect, test} from './fixture'

/**
 * Builds the pushed layout as JSON: one big team with a label and two channels, and listed small
 * conversations named friend1 onwards. The total may exceed the number listed, which tells the
 * page that there are more to ask for.
 */
const layout = (listed: number, total: number) =>
  JSON.stringify({
    bigTeams: [
      {label: {id: 'ac', name: 'acme'}, state: 1},
      ...['general', 'random'].map((channelname, index) => ({
        channel: {channelname, convID: `b${index}`, isMuted: false, teamname: 'acme'},
        state: 2,
      })),
    ],
    smallTeams: Array.from({length: listed}, (_, index) => ({
      convID: `a${index}`,
      isMuted: false,
      isTeam: false,
      name: `friend${index + 1}`,
      snippet: 'Hello',
      snippetDecoration: 0,
      time: Date.now(),
    })),
    totalSmallTeams: total,
  })

const openInbox = async (page: Page) => {
  await openTab(page, 'Chat')
  await expect(page.getByText('Coffee at four?')).toBeVisible()
  // Rows still being decrypted would change later and be mistaken for an effect of the test.
  await expect(page.getByText('DECRYPTING...')).toHaveCount(0)
}

/**
 * A row without a box gives NaN, and any comparison with NaN is false, so a poll goes on until the
 * row has a place.
 */
const placeOf = async (row: Locator) => (await row.boundingBox())?.y ?? Number.NaN

/** Notes which rows change what they show; those that only move don't. */
const watchRows = (page: Page) =>
  page.evaluateHandle(() => {
    // This set lives in the page and the caller gets a handle to it, so rows added later are seen
    // when the handle is evaluated.
    const changed = new Set<Element>()
    new MutationObserver(changes => {
      for (const {target} of changes) {
        // A change of characters is reported on the text node, which has no closest, so its parent
        // is taken. Moving a row is reported on the container around it, which lies in no button
        // and is therefore not noted.
        const element = target instanceof Element ? target : target.parentElement
        const row = element?.closest('button')
        if (row) changed.add(row)
      }
    }).observe(document.body, {characterData: true, childList: true, subtree: true})
    return changed
  })

test('the inbox grows as the user asks for more', async ({control, page}) => {
  await openInbox(page)
  // Of 12 conversations 7 are listed and 5 shown at first, so 12 - 5 gives +7 more. After the
  // press all 7 listed are shown and 12 - 7 leaves +5 more; the next press has to fetch, which
  // brings in kofi.
  await control.push('chat.1.chatUi.chatInboxLayout', {layout: layout(7, 12)})

  const friends = page.getByText(/^friend/)
  await expect(friends).toHaveCount(5)
  await expect(page.getByRole('button', {exact: true, name: 'acme'})).toBeVisible()
  await expect(page.getByRole('button', {name: '# random'})).toBeVisible()
  await page.getByRole('button', {name: '+7 more'}).click()
  await expect(friends).toHaveCount(7)
  await page.getByRole('button', {name: '+5 more'}).click()
  await expect(page.getByText('kofi', {exact: true})).toBeVisible()
})

test('a bar leads down to the big teams, and another to the news in their channels', async ({page}) => {
  await page.setViewportSize({height: 540, width: 412})
  await openInbox(page)
  const bigTeams = page.getByRole('button', {name: /^Big teams/})
  const news = page.getByRole('button', {name: '1 unread message'})
  await expect(news).toBeVisible()
  // The longer list pushes the big teams down, so the bar to them takes the place of the one to
  // the unread channel.
  await page.getByRole('button', {name: /^\+\d+ more/}).click()
  await expect(bigTeams).toBeVisible()
  await expect(news).toBeHidden()
  await bigTeams.click()
  await news.click()
  await expect(page.getByRole('button', {name: '# general Unread'})).toBeInViewport()
  await expect(news).toBeHidden()
})

test('the way down is there, too, where the first few conversations fill the screen', async ({page}) => {
  await page.setViewportSize({height: 400, width: 412})
  await openInbox(page)
  await page.getByRole('button', {name: /^Big teams/}).click()
  await expect(page.getByRole('button', {name: '# general Unread'})).toBeInViewport()
})

test('the inbox leads to a team, and to joining or making one', async ({page}) => {
  await page.setViewportSize({height: 1200, width: 412})
  await openInbox(page)
  await rowOf(page, 'tideclub').click()
  await expect(page.getByRole('tab', {name: 'Members'})).toBeVisible()
  await goBack(page)
  await page.getByRole('button', {name: 'Join a team'}).click()
  await expect(page.getByPlaceholder('Token or team name')).toBeVisible()
  await page.getByText('Cancel').click()
  await page.getByRole('button', {name: 'Create a team'}).click()
  await expect(page.getByText('What do you need a team for?')).toBeVisible()
})

test('a new message brings its row to the top, and touches no other', async ({control, page}) => {
  await openInbox(page)
  const changed = await watchRows(page)
  await say(control, 'dave', 'Lunch?')
  const row = page.getByRole('button').filter({hasText: 'Lunch?'})
  // carol's row serves as the mark to pass: the new row has to end up above it, and the poll
  // allows for the time it takes to move.
  const top = await placeOf(page.getByRole('button', {name: 'carol'}))
  await expect.poll(() => placeOf(row)).toBeLessThan(top)
  // Exactly one noted row means that no other was drawn anew.
  expect(await changed.evaluate(rows => [...rows].map(({textContent}) => textContent))).toEqual([
    expect.stringContaining('Lunch?'),
  ])
})

test('what the user looks for is found in names and in messages', async ({page}) => {
  await openInbox(page)
  await page.getByRole('button', {name: 'Search your chats'}).click()
  await expect(page.getByText('Unread')).toBeVisible()
  // Nothing is clicked before typing, so the search field must already have the focus.
  await page.keyboard.type('kofi')
  await expect(page.getByText('Messages')).toBeVisible()
  await page.getByRole('button', {name: 'kofi'}).first().click()
  await page.getByRole('button', {name: 'Back'}).click()
  await expect(page.getByText('Coffee at four?')).toBeVisible()
})

test('an inbox that can not be loaded says so, and tries again', async ({control, page}) => {
  const method = 'chat.1.local.requestInboxLayout'
  await control.fail({code: 'scgeneric', method, times: 0})
  await openTab(page, 'Chat')
  const retry = page.getByRole('button', {name: 'Try again'})
  await expect(retry).toBeVisible()
  // The start asks, and so does the page.
  await expect.poll(() => control.calls(method)).toHaveLength(2)
  // Both refused calls have been counted by now; the refusal is lifted before the retry, so the
  // press can succeed.
  await control.allow(method)
  await retry.click()
  await expect(page.getByText('Coffee at four?')).toBeVisible()
})

test('an inbox of which a row can not be drawn comes back with other rows', async ({control, page}) => {
  await openInbox(page)
  const rows = layout(1, 1)
  // Dates end at 8.64e15 milliseconds, so 1e20 is valid JSON but makes an invalid date. The layout
  // has a single row, hence one replacement is enough.
  const noDate = rows.replace(/"time":\d+/, '"time":1e20')
  await control.push('chat.1.chatUi.chatInboxLayout', {layout: noDate})
  await expect(page.getByText('Something went wrong...')).toBeVisible()
  await control.push('chat.1.chatUi.chatInboxLayout', {layout: rows})
  await expect(page.getByText('friend1')).toBeVisible()
})

test('what was said today no longer reads so when the day is over', async ({control, page}) => {
  // The clock is replaced before the conversation opens, so that timers set from then on obey
  // fastForward.
  await page.clock.install()
  await say(control, 'bob', 'Or five?')
  await openConversation(page, 'bob')
  // In the thread, and in the inbox below it.
  const today = page.getByText(/^\d+:\d\d\s[AP]M$/)
  await expect(today.last()).toBeVisible()
  // A full day later, a bare time such as 4:05 PM must be gone from both places. The pattern's \s
  // also accepts the narrow space that some locales' data puts before AM or PM.
  await page.clock.fastForward('24:00:00')
  await expect(today).toHaveCount(0)
})
