/*
 * Goes through the settings screens and checks that they show what is stored, that a refused
 * change is told and can be made again, and that nothing is saved unseen. The service is steered
 * through control: fail and allow decide how a request ends, act does something as alice outside
 * the page, and calls lists what was asked. Many tests open a screen a second time, because only a
 * fresh look tells a stored value from one that is merely displayed. Changes to the simulated
 * phone go through init scripts, which apply from the next page load.
 */
import {UnfurlMode} from '@/constants/protocol/chat1/enums'
import {ProxyType} from '@/constants/protocol/zarnith1/enums'
import {pressBackKey} from './back-key'
import {untilStarted} from './connection'
import {goBack, hold, rowOf, send} from './conversations'
import {box, button, buttons, openTab, tab} from './finders'
import {expect, test} from './fixture'
import {openSetting} from './more-tab'
import {putAway, takeUpAgain} from './phone'

test('who may write to me is shown as it was saved, and can’t be saved unseen', async ({control, page}) => {
  await control.fail({code: 'scgeneric', method: 'zarnith.1.account.userGetContactSettings'})
  await openSetting(page, 'Chat')
  const save = buttons(page, 'Save').first()
  await expect(page.getByText('Unable to load contact settings, please try again.')).toBeVisible()
  // Before the settings have been read, the form has nothing true to show, and saving it could
  // overwrite what is stored.
  await expect(save).toBeDisabled()
  await button(page, 'Retry').click()

  await box(page, 'Only let someone').click()
  await box(page, "They're in one of these teams").click()
  const team = page.getByRole('switch', {name: 'lantern'}).first()
  // The teams begin turned on, so this click takes lantern out. That is why it is the unchecked
  // one below, while bookclub is still checked.
  await team.click()
  await expect(page.getByText('Not saved yet')).toBeVisible()
  await save.click()
  await expect(page.getByText('Saved', {exact: true})).toBeVisible()
  await expect(save).toBeDisabled()

  // The new team appears after the save and was not part of it. It must be shown as off, although
  // teams are on when the restriction is first chosen.
  await control.act('alice', 'zarnith.1.teams.teamCreate', {joinSubteam: false, name: 'newcomers'})
  await openSetting(page, 'Chat')
  await expect(box(page, "They're in one of these teams")).toBeChecked()
  await expect(team).not.toBeChecked()
  await expect(box(page, 'bookclub')).toBeChecked()
  await expect(box(page, 'newcomers')).not.toBeChecked()
})

test('what the other phone has saved meanwhile is not undone', async ({control, page}) => {
  const restriction = box(page, 'Only let someone')
  await openSetting(page, 'Chat')
  await expect(restriction).toBeEnabled()
  await putAway(page)
  // The change is made while the page is hidden, so only reading the settings again on return can
  // bring it to the screen.
  await control.act('alice', 'zarnith.1.account.userSetContactSettings', {
    settings: {allowFolloweeDegrees: 1, allowGoodTeams: false, enabled: true},
  })
  await takeUpAgain(page)
  await expect(restriction).toBeChecked()

  await putAway(page)
  await control.fail({code: 'scapinetworkerror', method: 'zarnith.1.account.userGetContactSettings'})
  await takeUpAgain(page)
  await expect(page.getByText('Unable to load contact settings, please try again.')).toBeVisible()
  // After a failed reading the last known values stay visible, but Save is disabled, since they
  // may be out of date.
  await expect(restriction).toBeChecked()
  await expect(buttons(page, 'Save').first()).toBeDisabled()
})

test('a refused choice of link previews can be saved again', async ({control, page}) => {
  const whitelist = ['maps.example', 'news.example']
  await control.act('alice', 'chat.1.local.saveUnfurlSettings', {mode: UnfurlMode.whitelisted, whitelist})
  await control.fail({code: 'scgeneric', method: 'chat.1.local.saveUnfurlSettings'})
  await openSetting(page, 'Chat')
  const save = button(page, 'Save')
  await buttons(page, 'Remove').first().click()
  await page.getByRole('radio', {name: 'Never'}).click()
  await save.click()
  await expect(page.getByText('Unable to save link preview settings, please try again.')).toBeVisible()
  await save.click()
  await expect(page.getByText('Saved', {exact: true})).toBeVisible()
  // Both edits must outlive the refusal: the mode is now never, and of the two sites the first was
  // removed, which leaves news.example.
  expect(await control.act('alice', 'chat.1.local.getUnfurlSettings', undefined)).toEqual({
    mode: UnfurlMode.never,
    whitelist: ['news.example'],
  })
})

test('settings that lie open show what was answered in a chat meanwhile', async ({page}) => {
  const choice = (name: string) => page.getByRole('radio', {name})
  await openSetting(page, 'Chat')
  await expect(choice('Only for some websites')).toBeChecked()
  // Going to another tab leaves the settings screen open beneath, so it has to take over the
  // answer given in the chat without being loaded anew.
  await tab(page, 'Chat').click()
  await rowOf(page, 'bob').click()
  await page.getByPlaceholder('Message @bob').fill('https://coast.example/news/summer-ferries')
  await send(page)
  await page.getByText('Never, for any site').click()
  await expect(page.getByText('Would you like to post a preview?')).toBeHidden()
  await goBack(page)
  await tab(page, 'More').click()
  await expect(choice('Never')).toBeChecked()
  // A value that came from elsewhere is no edit of the user, so there is nothing to save.
  await expect(button(page, 'Save')).toBeDisabled()
})

// Each entry names the settings row to open, the label of the box and the method that saves it.
// The method must not be called by merely opening the screen, or it would use up the failure and
// spoil the count of two. The labels form the titles, so they have to differ.
for (const [row, label, method] of [
  ['Notifications', 'There is news about Zarnith', 'zarnith.1.apiserver.postJSON'],
  ['Chat', "Show others when you're typing", 'chat.1.local.setGlobalAppNotificationSettingsLocal'],
  ['Advanced', 'Always stay logged in', 'zarnith.1.config.setRememberPassphrase'],
  ['Advanced', 'Enable account lockdown mode', 'zarnith.1.account.setLockdownMode'],
  ['Display', 'Allow animated emoji', 'chat.1.local.toggleEmojiAnimations'],
  ['Files', 'Warn when low on storage space', 'zarnith.1.SimpleFS.simpleFSSetNotificationThreshold'],
  ['Files', 'Sync files over mobile network', 'zarnith.1.SimpleFS.simpleFSSetSyncOnCellular'],
] as const)
  test(`"${label}" goes back when it is refused, and is kept when it is not`, async ({control, page}) => {
    await control.fail({code: 'scgeneric', desc: 'not now', method})
    await openSetting(page, row)
    const setting = box(page, label)
    await expect(setting).toBeEnabled()
    // The state is read and not assumed, so the test works for boxes that begin on as well as for
    // those that begin off.
    const checked = await setting.isChecked()
    await setting.click()
    await expect(page.getByText('Not now.')).toBeVisible()
    await expect(setting).toBeChecked({checked})
    // Being refused must not cost the focus, or keyboard users would have to find the box again.
    await expect(setting).toBeFocused()

    await setting.click()
    // The refused call counts too, which makes two. Waiting for the second keeps the screen from
    // being opened again before the change was sent.
    await expect.poll(() => control.calls(method)).toHaveLength(2)
    await openSetting(page, row)
    await expect(setting).toBeEnabled()
    await expect(setting).toBeChecked({checked: !checked})
  })

test('staying logged in doesn’t depend on what the servers say of lockdown', async ({control, page}) => {
  // The failure lasts, and the other box of the same screen must become usable in spite of it.
  await control.fail({code: 'scapinetworkerror', method: 'zarnith.1.account.getLockdownMode', times: 0})
  await openSetting(page, 'Advanced')
  await expect(page.getByText("Couldn't load the lockdown mode.")).toBeVisible()
  await expect(box(page, 'Always stay logged in')).toBeEnabled()
})

test('the screen protector shows only what the phone has taken', async ({page}) => {
  await openSetting(page, 'Screen protector')
  // The flag is set in the page that is already open. If Zn were absent, the assignment would go
  // to an object that is thrown away, and the expected refusal would not come.
  await page.evaluate(() => Object.assign(globalThis.Zn ?? {}, {failsNextSecureFlag: true}))
  const protector = box(page, 'Disable App switcher preview and screenshots')
  await protector.click()
  await expect(page.getByText('Your phone has not taken the change.')).toBeVisible()
  await expect(protector).not.toBeChecked()
  await protector.click()
  // Opened anew, the screen has to show the accepted change, so it was more than the look of the
  // box.
  await openSetting(page, 'Screen protector')
  await expect(protector).toBeChecked()
})

test('a chosen theme holds at once, after a restart, and against the system’s', async ({page}) => {
  await openSetting(page, 'Display')
  // Measures the colour of the text at each call, so the same function serves before and after a
  // change of theme.
  const ink = () => page.getByText('Appearance').evaluate(text => getComputedStyle(text).color)
  const light = await ink()
  await page.getByRole('radio', {name: 'Dark'}).click()
  await expect.poll(ink).not.toBe(light)
  await openSetting(page, 'Display')
  expect(await ink()).not.toBe(light)

  // The system now asks for dark, so returning to the first colour proves that the choice of Light
  // wins.
  await page.emulateMedia({colorScheme: 'dark'})
  await page.getByRole('radio', {name: 'Light'}).click()
  await expect.poll(ink).toBe(light)
})

test('a proxy needs a host and a port, and interception is never on unseen', async ({control, page}) => {
  const saved = () => control.act('alice', 'zarnith.1.config.getProxyData', undefined)
  await openSetting(page, 'Advanced')
  const save = button(page, 'Save Proxy Settings')
  const interception = box(page, 'Allow TLS Interception')
  await page.getByRole('radio', {name: 'SOCKS5'}).click()
  await save.click()
  await expect(page.getByText('Please enter the address of the proxy.')).toBeVisible()
  // The space at the end must be dropped: the saved address has none.
  await page.getByLabel('Proxy Address').fill('fe80::1 ')
  await page.getByLabel('Proxy Port').fill('70000')
  await save.click()
  await expect(page.getByText('The port must be a number from 1 to 65535.')).toBeVisible()
  await page.getByLabel('Proxy Port').fill('1080')
  await interception.click()
  await button(page, 'Yes, I am sure').click()
  await save.click()
  // Host and port are stored as one text, and this host has colons itself. Turning the stored
  // value back into fe80::1 and 1080 only works by splitting at the last colon, which the next
  // visit to the screen checks. Allowed interception is stored the other way round, as
  // certPinning: false.
  await expect
    .poll(saved)
    .toEqual({addressWithPort: 'fe80::1:1080', certPinning: false, proxyType: ProxyType.socks})
  await expect(page.getByText('Not saved yet')).toBeHidden()

  await openSetting(page, 'Advanced')
  await expect(page.getByLabel('Proxy Address')).toHaveValue('fe80::1')
  await page.getByRole('radio', {name: 'No proxy'}).click()
  // No click on Save comes before this: choosing no proxy is stored at once.
  await expect.poll(saved).toMatchObject({proxyType: ProxyType.noProxy})
  await interception.click()
  await save.click()
  await expect.poll(saved).toMatchObject({certPinning: true})
  // Interception stays in sight without a proxy for as long as it is allowed. It disappears only
  // after it has been turned off and saved.
  await expect(interception).toBeHidden()
})

test('an error leads to the feedback, whose text outlives a failed send', async ({control, page}) => {
  // Both failures are used up by one call each: the first leads to the link to the feedback, the
  // second refuses the first sending.
  await control.fail({code: 'scgeneric', method: 'zarnith.1.SimpleFS.simpleFSSetDebugLevel'})
  await control.fail({code: 'scgeneric', method: 'zarnith.1.config.logSend'})
  await openSetting(page, 'Advanced')
  await button(page, 'Enable Detailed Logging').click()
  await button(page, 'Please tell us').click()
  const text = page.getByLabel('Your feedback')
  await text.fill('The logs won’t come.')
  await button(page, 'Send').click()
  await expect(page.getByText('Could not send log')).toBeVisible()
  await expect(text).toHaveValue('The logs won’t come.')

  // Seven taps on the label switch to full logs, which the recorded call below shows as
  // sendMaxBytes.
  for (let tap = 0; tap < 7; tap++) await page.getByText('Include your logs').click()
  await expect(page.getByText('next send will include full logs')).toBeVisible()
  await button(page, 'Send').click()
  await expect(page.getByText('Thanks! Your feedback was sent.')).toBeVisible()
  await expect(text).toHaveValue('')
  // The refused sending is in the list too, so the last entry is the one to look at.
  expect((await control.calls('zarnith.1.config.logSend')).at(-1)).toMatchObject({
    params: {feedback: 'The logs won’t come.', sendLogs: true, sendMaxBytes: true},
  })
  // The logs may say enough.
  await button(page, 'Send').click()
  // The field was emptied by the successful sending, and an empty text can be sent as well:
  // refused, sent with text and sent without make three.
  await expect.poll(() => control.calls('zarnith.1.config.logSend')).toHaveLength(3)
})

test('what is new is marked until it has been looked at', async ({control, page}) => {
  // Sets the last version that was seen, so that the number of marks doesn't depend on earlier
  // visits. Exactly one release then counts as new.
  await control.act('alice', 'zarnith.1.brenik.updateCategory', {
    body: '5.4.0',
    category: 'whatsNewLastSeenVersion',
    dtime: {offset: 0, time: 0},
  })
  await openSetting(page, 'Zarnith FM 87.7')
  const dots = page.getByRole('img', {exact: true, name: 'New'})
  await expect(dots).toHaveCount(1)
  // Leaving by Back is what makes the news count as seen. While the screen is open for the first
  // time, the mark stays.
  await pressBackKey(page)
  await button(page, 'Zarnith FM 87.7').click()
  await expect(page.getByText('Previous releases')).toBeVisible()
  await expect(dots).toHaveCount(0)
})

test('what is new is left for the next user to look at', async ({control, page}) => {
  await openSetting(page, 'Zarnith FM 87.7')
  await untilStarted(control)
  await hold(tab(page, 'People'))
  await expect(page.getByText('Previous releases')).toBeHidden()
  await tab(page, 'More').click()
  await button(page, 'Zarnith FM 87.7').click()
  await expect(page.getByRole('img', {exact: true, name: 'New'}).first()).toBeVisible()
  // Leaving by a long press on the tab must not record anything, unlike Back in the test before.
  expect(await control.calls('zarnith.1.brenik.updateCategory')).toEqual([])
})

test('a contact who is a user is offered to follow after the import, and not after the next one', async ({
  page,
}) => {
  // An init script runs before the page's own code at each load, so it must be added before the
  // screen is opened for the app to find this contact.
  await page.addInitScript(() => {
    const emails = [{address: 'dave@iyer.example', id: '1', label: 'home'}]
    globalThis.simulatedPhone = {contacts: [{emails, id: '1', name: 'Dave from the club', phones: []}]}
  })
  await openSetting(page, 'Import phone contacts')
  await button(page, 'Import phone contacts').click()
  await expect(page.getByText('Dave from the club')).toBeVisible()
  await button(page, 'Follow back').click()
  await expect(button(page, 'Following')).toBeVisible()
  await page.getByText('Done').click()
  await button(page, 'Remove contacts').click()
  await button(page, 'Import phone contacts').click()
  // The second import finds the same contact, who is followed by now, so there is nobody left to
  // offer.
  await expect(page.getByText('You follow all of them.')).toBeVisible()
})

test('whoever follows a contact and waves beside it greets that one, and not the next', async ({
  control,
  page,
}) => {
  // Two people are needed: with dave alone, no next row could move up and receive the tap.
  const resolved = ['dave', 'erin'].map(username => ({
    assertion: username,
    component: {label: ''},
    contactName: '',
    displayLabel: '',
    displayName: username,
    username,
  }))
  await control.answer('zarnith.1.contacts.saveContactList', {newlyResolved: null, resolved})
  await openSetting(page, 'Import phone contacts')
  await button(page, 'Import phone contacts').click()
  // Remembers where dave's Wave is before he is followed. If his row then left the list, erin's
  // button would be at this spot and she would be greeted instead.
  const {x = 0, y = 0} = (await buttons(page, 'Wave').first().boundingBox()) ?? {}
  await buttons(page, 'Follow').first().click()
  await expect(button(page, 'Following')).toBeVisible()
  await page.touchscreen.tap(x + 10, y + 10)
  await expect(page.getByText('Waved')).toBeVisible()
  // The conversation must be with dave, and the array allows no second one.
  expect(await control.calls('chat.1.local.newConversationLocal')).toMatchObject([
    {params: {tlfName: 'alice,dave'}},
  ])
})

test('contacts are imported, and can be removed after the permission has gone', async ({page}) => {
  await openSetting(page, 'Import phone contacts')
  await button(page, 'Import phone contacts').click()
  await expect(page.getByText('Woot! Some of your contacts are already on Zarnith.')).toBeVisible()
  await page.getByText('Done').click()
  await expect(page.getByText('You imported 3 contacts.')).toBeVisible()

  // This doesn't touch the running page. The permission is gone from the next load on, while the
  // contacts imported before are still stored.
  await page.addInitScript(() => {
    globalThis.simulatedPhone = {permissions: {contacts: 'denied'}}
  })
  await openSetting(page, 'Phone contacts')
  await expect(page.getByText('Contact importing is paused')).toBeVisible()
  await button(page, 'Remove contacts').click()
  // Removal works without the permission, but a new import doesn't, so its button is disabled.
  await expect(button(page, 'Import phone contacts')).toBeDisabled()
})

test('a refused import and a refused removal say so, and can be tried again', async ({control, page}) => {
  const method = 'zarnith.1.contacts.saveContactList'
  // Importing and removing both go through this method, so one helper can refuse either. The
  // failure lasts until allow, so a repeated request fails too.
  const refuse = () => control.fail({code: 'scgeneric', desc: 'Not now', method, times: 0})
  const book = 'You imported 3 contacts.'
  await openTab(page, 'More')
  // The start says that there are none.
  await expect.poll(() => control.calls(method)).not.toEqual([])
  // The first click opens the screen from its row in the list, and the second presses the button
  // of the same name there. The failure is set in between.
  await button(page, 'Import phone contacts').click()
  await refuse()
  await button(page, 'Import phone contacts').click()
  await expect(page.getByText('There was an error importing your contacts.')).toBeVisible()
  await expect(page.getByText('are being synced')).toBeHidden()
  await control.allow(method)
  await page.getByText('Try again').click()
  await page.getByText('Done').click()
  await expect(page.getByText(book)).toBeVisible()

  await refuse()
  await button(page, 'Remove contacts').click()
  await expect(page.getByText('Your contacts could not be removed.')).toBeVisible()
  // A refused removal must not empty the display: the three contacts are still stored, and the
  // screen goes on saying so until the second try succeeds.
  await expect(page.getByText(book)).toBeVisible()
  await control.allow(method)
  await button(page, 'Remove contacts').click()
  await expect(page.getByText(book)).toBeHidden()
  await expect(button(page, 'Import phone contacts')).toBeEnabled()
})
