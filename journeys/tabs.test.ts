/*
 * Covers where the app opens and what survives a restart, a lost connection or a change of theme.
 * The place is kept by the service as a JSON string under ui.routeState2, so leaveAt writes it
 * there before the page loads, and the first test waits until the app has saved its own. The other
 * tests start from such a place, or from a service that refuses to answer.
 */
import type {Page} from '@playwright/test'
import {UpdateInfoStatus2} from '@/constants/protocol/zarnith1/enums'
import type {Control} from './control'
import {conversationWith} from './conversations'
import {shown} from './finders'
import {expect, test} from './fixture'
import {startWith} from './phone'

const tab = (page: Page, name: string) => page.getByRole('tab', {exact: true, name})
const isChosen = (page: Page, name: string) =>
  expect(tab(page, name)).toHaveAttribute('aria-selected', 'true')

/** Leaves the app in a place, as its last run would have done. */
const leaveAt = (control: Control, route: string) =>
  control.act('alice', 'zarnith.1.config.guiSetValue', {
    path: 'ui.routeState2',
    value: {isNull: false, s: route},
  })

const leaveInThread = async (control: Control) => {
  // The saved place names the conversation by its key, which has to be fetched first.
  const selectedConversationIDKey = await conversationWith(control, 'bob')
  await leaveAt(control, JSON.stringify({param: {selectedConversationIDKey}, routeName: 'tabs.chatTab'}))
}

test('every tab opens, and the last one is there after a restart', async ({control, page}) => {
  await page.goto('/')
  // "Files" comes last, so that the place after the restart can't be mistaken for "People", where
  // the app opens by default.
  for (const name of ['People', 'Chat', 'Teams', 'More', 'Files']) {
    await tab(page, name).click()
    await isChosen(page, name)
  }
  const saved = async () => JSON.stringify(await control.calls()).includes('tabs.fsTab')
  // A reload before the place has been saved would bring back an earlier one.
  await expect.poll(saved).toBe(true)
  await page.reload()
  await isChosen(page, 'Files')
})

test('what is half written outlives a change of theme and a lost connection', async ({control, page}) => {
  await leaveInThread(control)
  await page.goto('/')
  const back = page.getByRole('button', {name: 'Back'})
  await expect(back).toBeVisible()
  await expect(tab(page, 'Chat')).toBeHidden()
  const message = page.getByPlaceholder('Message @bob')
  await message.fill('Coffee at')

  await page.emulateMedia({colorScheme: 'dark'})
  await control.drop()
  // The first call belongs to the start. The second shows that the app has connected again, and
  // only then does the text that is still there prove anything.
  await expect.poll(() => control.calls('zarnith.1.config.getBootstrapStatus')).toHaveLength(2)
  await expect(message).toHaveValue('Coffee at')

  await back.click()
  await isChosen(page, 'Chat')
})

test('a double tap on Skip leaves the conversation below the prompt alone', async ({control, page}) => {
  await leaveInThread(control)
  await startWith(page, {permissions: {notifications: 'denied'}})
  // The place is measured once, before the first tap takes the prompt away, so that both taps hit
  // the same point.
  const {height = 0, width = 0, x = 0, y = 0} = (await shown(page, 'Skip').boundingBox()) ?? {}
  // The button for the conversation's details stands in the same place.
  for (const _ of ['once', 'twice']) await page.touchscreen.tap(x + width / 2, y + height / 2)
  // A click waits until nothing covers the input, so it would fail if the second tap had opened
  // the details.
  await page.getByPlaceholder('Message @bob').click()
})

test('a saved place that makes no sense leads to the people', async ({control, page}) => {
  // The JSON breaks off after the colon and can't be parsed.
  await leaveAt(control, '{"routeName":')
  await page.goto('/')
  await isChosen(page, 'People')
})

test('a version that is too old says so above everything, and though it can’t start', async ({
  control,
  page,
}) => {
  await control.fail({code: 'scgeneric', method: 'zarnith.1.config.getBootstrapStatus', times: 0})
  await control.answer('zarnith.1.config.getUpdateInfo2', {
    critical: {message: 'Please update before **Friday**.'},
    status: UpdateInfoStatus2.critical,
  })
  // The clock is replaced before the page loads, so that the app's timers run on it. A minute then
  // passes at once in runFor.
  await page.clock.install()
  await page.goto('/')
  await expect(page.getByText("(Can't tell who is signed in)")).toBeVisible()
  await page.clock.runFor(60_000)
  await expect(page.getByText('Your version of Zarnith is critically out of date!')).toBeVisible()
  await expect(page.getByText('Friday')).toBeVisible()
})
