/*
 * Walks through folders as alice and checks that lists, filters, names, deletions, sharing,
 * syncing and conflicts follow what the user and others do. The page is driven by the helpers for
 * files and finders, while control changes the world behind it: other users' folders, failing
 * calls, dropped connections and pushed notices. A test that needs the large world resets to it
 * before it opens the app. Waits on a visible row or on a count of calls keep a check from passing
 * before the change it is about has arrived.
 */
import {pathToRPCPath} from '@/constants/fs/rpc-paths'
import {OpenFlags} from '@/constants/protocol/zarnith1/enums'
import {pressBackKey} from './back-key'
import type {Control} from './control'
import {goBack, hold, openConversation, say} from './conversations'
import {choose, home, openFiles, openHome} from './files'
import {box, button, menuItem, shown, tab} from './finders'
import {expect, test} from './fixture'

/**
 * Opening a path with the directory flag creates a folder. The call goes to the service in the
 * name of the given user and not through the page, so the client sees it as a change from
 * elsewhere. The path doubles as the operation's ID, which keeps IDs apart as long as a test makes
 * each folder once.
 */
const makeFolder = (control: Control, as: string, path: string) =>
  control.act(as, 'zarnith.1.SimpleFS.simpleFSOpen', {
    dest: pathToRPCPath(path),
    flags: OpenFlags.directory,
    opID: path,
  })

test('folders stand before files, and a filter narrows them until it is cancelled', async ({
  control,
  page,
}) => {
  // Some computers write the umlaut as two characters.
  await makeFolder(control, 'alice', `${home}/Mu\u0308ll`)
  await openHome(page)
  // The pattern is anchored and leaves out the umlaut folder. Given a list, toHaveText checks
  // number and order alike: two folders by name, then three files by name.
  await expect(
    page.getByText(/^(Photos|Documents|cat|notes|by-the-reeds)$/).filter({visible: true})
  ).toHaveText(['Documents', 'Photos', 'by-the-reeds', 'cat', 'notes'])
  await button(page, 'Filter').click()
  const field = page.getByPlaceholder('Filter')
  await expect(field).toBeFocused()
  await shown(page, 'Cancel').click()
  await expect(field).toBeHidden()
  await button(page, 'Filter').click()
  await field.fill('zzz')
  await expect(shown(page, 'Sorry, no folder or file was found.')).toBeVisible()
  await shown(page, 'Cancel').click()
  await expect(shown(page, 'Photos')).toBeVisible()

  await button(page, 'Filter').click()
  // Here the umlaut is a single character, while the folder's name has a u and a combining mark.
  // The filter must treat them as equal, and ignore case as well.
  await field.fill('m\u00fcl')
  await expect(shown(page, 'Photos')).toBeHidden()
  await expect(shown(page, 'Mu\u0308ll')).toBeVisible()
  await field.fill('DOC')
  await expect(shown(page, 'Mu\u0308ll')).toBeHidden()
  await shown(page, 'Documents').click()
  await expect(shown(page, 'Taxes')).toBeVisible()
  // Photos does not match DOC, so its return shows that opening a folder from the filtered list
  // has ended the filter.
  await goBack(page)
  await expect(shown(page, 'Photos')).toBeVisible()

  await button(page, 'Filter').click()
  await field.fill('zzz')
  // With a filter open, the back key closes the filter and stays in the folder.
  await pressBackKey(page)
  await expect(shown(page, 'Photos')).toBeVisible()
})

test('a filter begins at the top, and outlasts a look at another tab, where it leaves the back key alone', async ({
  control,
  page,
}) => {
  await control.reset('large')
  await openHome(page, 'Sightings')
  // The wheel turns whatever lies under the pointer, so the pointer must be over the list first.
  await page.mouse.move(200, 600)
  await page.mouse.wheel(0, 3000)
  await expect(shown(page, 'sighting-1050')).toBeInViewport()
  await button(page, 'Filter').click()
  const field = page.getByPlaceholder('Filter')
  await field.fill('sighting-1')
  // The list stood near row 1050. Unless the filter begins at the top, its first match would be
  // out of view.
  await expect(shown(page, 'sighting-1')).toBeInViewport()

  await tab(page, 'Chat').click()
  await shown(page, 'carol').click()
  // An open conversation covers the tab bar. The back key pressed next must close that
  // conversation and not reach the filter in the other tab.
  await expect(tab(page, 'Files')).toBeHidden()
  await pressBackKey(page)
  await tab(page, 'Files').click()
  await expect(field).toHaveValue('sighting-1')
  // The name sighting-2 does not contain sighting-1, so its absence means that the filter still
  // works and not just that its text is kept.
  await expect(shown(page, 'sighting-2')).toBeHidden()
  await pressBackKey(page)
  await expect(field).toBeHidden()
})

test('a new folder and a new name keep their row until the name can be used', async ({page}) => {
  await openHome(page)
  const name = page.getByRole('textbox', {name: 'Name'})
  await choose(page, undefined, 'New folder')
  await expect(name).toBeFocused()
  // A slash parts the steps of a path and cannot be in a name, so the row stays open and offers
  // Retry.
  await name.fill('a/b')
  await button(page, 'Create').click()
  await expect(button(page, 'Retry')).toBeVisible()
  await name.fill('Plans')
  await name.press('Enter')
  await expect(name).toBeHidden()

  await choose(page, 'Plans', 'Rename')
  await name.fill('Photos')
  await button(page, 'Save').click()
  const reason = shown(page, '"Photos" already exists.')
  await expect(reason).toBeVisible()
  // Equal widths mean that the reason is shown in full. A text cut off at the edge would have a
  // greater scroll width.
  expect(await reason.evaluate(text => text.scrollWidth - text.clientWidth)).toBe(0)
  await name.fill('Voyages')
  // After a failure the button reads Retry instead of Save, and it takes the name as it now stands
  // in the field.
  await button(page, 'Retry').click()
  await expect(shown(page, 'Voyages')).toBeVisible()
  await expect(shown(page, 'Plans')).toBeHidden()
})

test('a new name that is scrolled away and near again is kept, and leaves the list alone', async ({
  control,
  page,
}) => {
  await control.reset('large')
  await openHome(page, 'Sightings')
  const name = page.getByRole('textbox', {name: 'Name'})
  await choose(page, 'sighting-1', 'Rename')
  await expect(name).toBeFocused()
  await name.fill('gulls.txt')
  await page.mouse.move(200, 600)
  // A busy browser may drop the wheel's first turn.
  await expect(async () => {
    await page.mouse.wheel(0, 3000)
    await expect(name).toBeHidden({timeout: 3000})
  }).toPass()
  // After 3000 pixels down, 2400 up leave the list 600 from its start: near enough for the row to
  // be drawn again, but still above the view.
  await page.mouse.wheel(0, -2400)
  await expect(name).toHaveValue('gulls.txt')
  // A field that took the focus again on being drawn would pull the list back to itself.
  await expect(name).not.toBeInViewport()
})

test('a row goes when it is deleted, and stays with a word when it is not', async ({control, page}) => {
  await openHome(page)
  // One failure is enough: the first deletion is refused, and the second goes through.
  await control.fail({
    code: 'scgeneric',
    desc: 'In use',
    method: 'zarnith.1.SimpleFS.simpleFSRemove',
    times: 1,
  })
  await choose(page, 'notes', 'Delete')
  await button(page, 'Yes, delete').click()
  const reason = shown(page, 'Couldn\'t delete "notes.txt". In use.')
  await expect(reason).toBeVisible()
  await shown(page, 'Documents').click()
  await expect(shown(page, 'Taxes')).toBeVisible()
  // The reason belongs to the row, so it is out of sight in another folder and there again on the
  // way back.
  await expect(reason).toBeHidden()
  await goBack(page)
  await expect(reason).toBeVisible()
  await choose(page, 'notes', 'Delete')
  await button(page, 'Yes, delete').click()
  await expect(shown(page, 'Photos')).toBeVisible()
  await expect(shown(page, 'notes')).toBeHidden()
  await expect(reason).toBeHidden()
})

test('a folder that fails to load can be tried again, and follows changes after a reconnection', async ({
  control,
  page,
}) => {
  const method = 'zarnith.1.SimpleFS.simpleFSListRecursiveToDepth'
  await control.fail({code: 'scgeneric', method, times: 0})
  await openFiles(page, 'private', 'alice')
  await expect(button(page, 'Retry')).toBeVisible()
  await control.allow(method)
  await button(page, 'Retry').click()
  await expect(shown(page, 'Photos')).toBeVisible()

  await control.drop()
  // This folder may be made while the client is still away, so it appears only if the client reads
  // the list again. The next one shows that changes are followed after that, too.
  await makeFolder(control, 'alice', `${home}/Meanwhile`)
  await expect(shown(page, 'Meanwhile')).toBeVisible()
  await makeFolder(control, 'alice', `${home}/Afterwards`)
  await expect(shown(page, 'Afterwards')).toBeVisible()
})

test('a reconnection leaves the reader where they are', async ({control, page}) => {
  await control.reset('large')
  await openHome(page, 'Sightings')
  await page.mouse.move(200, 600)
  await page.mouse.wheel(0, 3000)
  const row = shown(page, 'sighting-1050')
  await expect(row).toBeInViewport()
  const subscriptions = async () => (await control.calls('zarnith.1.SimpleFS.simpleFSSubscribePath')).length
  const before = await subscriptions()
  await control.drop()
  // A new subscription is the sign that the client is back. Without this wait, the row would be
  // found in view before anything had happened to it.
  await expect.poll(subscriptions).toBeGreaterThan(before)
  await expect(row).toBeInViewport()
})

test('the top-level folders can be tried again where they are missed', async ({control, page}) => {
  const method = 'zarnith.1.SimpleFS.simpleFSListFavorites'
  await control.fail({code: 'scgeneric', method, times: 0})
  await openFiles(page)
  const failure = page.getByText(/^Couldn't load your folders/)
  // The call still fails, so trying again must leave the message in place.
  await button(page, 'Retry').click()
  await expect(failure).toBeVisible()

  // Inside private the message about all folders gives way to the screen's own Retry. Once that
  // succeeds, the message is gone from the top level as well.
  await shown(page, 'private').click()
  await expect(failure).toBeHidden()
  await expect(button(page, 'Retry')).toBeVisible()
  await control.allow(method)
  await button(page, 'Retry').click()
  await expect(shown(page, 'alice')).toBeVisible()

  await goBack(page)
  await expect(shown(page, 'Recent folders')).toBeVisible()
  await expect(failure).toBeHidden()
})

for (const call of ['simpleFSSubscribePath', 'simpleFSList'] as const)
  test(`a folder that has missed a change for a refused ${call} catches up`, async ({control, page}) => {
    await openFiles(page, 'private', 'alice')
    await expect(shown(page, 'Photos')).toBeVisible()
    // Set after the parent has loaded and before Documents opens. Neither refused call keeps the
    // first listing from showing, so Taxes appears in both cases, and the trouble comes to light
    // with the next change.
    await control.fail({code: 'scgeneric', method: `zarnith.1.SimpleFS.${call}`, times: 0})
    await shown(page, 'Documents').click()
    await expect(shown(page, 'Taxes')).toBeVisible()
    await makeFolder(control, 'alice', `${home}/Documents/Meanwhile`)
    const failure = shown(page, /^Couldn't load this folder/)
    await expect(failure).toBeVisible()

    await control.allow(`zarnith.1.SimpleFS.${call}`)
    await button(page, 'Retry').click()
    await expect(shown(page, 'Meanwhile')).toBeVisible()
    await expect(failure).toBeHidden()
    // Catching up once is not enough: a second change shows that the folder is being followed
    // again.
    await makeFolder(control, 'alice', `${home}/Documents/Afterwards`)
    await expect(shown(page, 'Afterwards')).toBeVisible()
  })

test('a path in a chat tells what is there, and one without access leads to its parent', async ({
  control,
  page,
}) => {
  // Alice is a member of the first folder and not of the second.
  const [ours, his] = ['/zarnith/private/alice,bob', '/zarnith/private/bob']
  await openConversation(page, 'bob')
  await say(control, 'bob', `See ${ours} and ${his} too`)
  // Holding the path tells what it contains, while a plain click, as on the other path below, goes
  // there.
  await hold(shown(page, ours))
  await expect(shown(page, '1 Folder, 2 Files')).toBeVisible()
  await pressBackKey(page)
  await shown(page, his).click()
  await expect(shown(page, "You don't have access to this folder or file.")).toBeVisible()
  await button(page, 'Go to parent folder').click()
  // The parent is the list of private folders, where alice,carol stands.
  await expect(shown(page, 'alice,carol')).toBeVisible()
})

test('a folder that somebody shares is new until it is opened, and can be ignored until the user writes into it', async ({
  control,
  page,
}) => {
  await openFiles(page, 'private')
  // Made while the list is open, so the mark has to appear without a reload.
  await makeFolder(control, 'dave', '/zarnith/private/alice,dave/Charts')
  await expect(shown(page, /^new$/i)).toBeVisible()
  await shown(page, 'alice,dave').click()
  await expect(shown(page, 'Charts')).toBeVisible()
  await goBack(page)
  await expect(shown(page, 'alice,carol')).toBeVisible()
  await expect(shown(page, /^new$/i)).toBeHidden()
  await choose(page, 'alice,dave', 'Ignore this folder')
  await expect(shown(page, 'alice,dave')).toBeHidden()
  // Alice's own writing brings an ignored folder back into the list.
  await makeFolder(control, 'alice', '/zarnith/private/alice,dave/Tides')
  await expect(shown(page, 'alice,dave')).toBeVisible()
})

test('a folder is synced at once, and unsynced after a question', async ({page}) => {
  await openHome(page)
  const toggle = box(page, 'Sync on this device')
  await toggle.click()
  await expect(toggle).toBeChecked()
  // The second click does not switch syncing off but asks first. The toggle changes after the
  // answer.
  await toggle.click()
  await expect(shown(page, 'Unsync this folder now?')).toBeVisible()
  await menuItem(page, 'Yes, unsync').click()
  await expect(toggle).not.toBeChecked()
})

test('a conflict is resolved from deep within its folder', async ({control, page}) => {
  const tlf = '/zarnith/private/alice,carol'
  await makeFolder(control, 'carol', `${tlf}/Cakes`)
  // Starts one level below the folder in conflict, to show that the notice is there as well.
  await openFiles(page, 'private', 'alice,carol', 'Cakes')
  await expect(shown(page, 'This folder is empty.')).toBeVisible()
  await shown(page, /Resolve conflict/).click()
  await shown(page, /Open conflicted copy/).click()
  await shown(page, /Delete this conflict view/).click()
  await expect(shown(page, 'Changes that are only in this copy will be lost.')).toBeVisible()
  await menuItem(page, 'Yes, delete').click()
  // The deleted copy was the folder on view, so its screen now has nothing to show.
  await expect(shown(page, "This file or folder doesn't exist.")).toBeVisible()
  const calls = (await control.calls()).filter(({method}) => method.includes('Conflict'))
  // Exactly two calls are allowed, as the lists must be of equal length. The first names the whole
  // folder and not Cakes, from where it was started. The second names the copy, whose name ends in
  // digits, spaces or hyphens and a bracket.
  expect(calls.map(({params}) => params)).toMatchObject([
    {path: pathToRPCPath(tlf)},
    {path: {znfs: {path: expect.stringMatching(/conflicted copy [\d-]+\)$/)}}},
  ])
})

test('Files warns when there is little storage space left, until that is closed', async ({control, page}) => {
  // 100 * 2 ** 20 is 104857600 bytes, which the warning words as 100 MB.
  const threshold = 100 * 2 ** 20
  await control.act('alice', 'zarnith.1.SimpleFS.simpleFSSetNotificationThreshold', {threshold})
  await openHome(page)
  // The 1000 bytes left are far below the threshold. The notice is pushed, so the test does not
  // depend on the real disk.
  const status = {
    localDiskBytesAvailable: 1000,
    outOfSyncSpace: false,
    prefetchProgress: {bytesFetched: 0, bytesTotal: 0, endEstimate: 0, start: 0},
  }
  await control.push('zarnith.1.NotifyFS.FSOverallSyncStatusChanged', {status})
  const warning = shown(page, 'You have less than 100 MB of storage space left.')
  await expect(warning).toBeVisible()
  await button(page, 'Close').click()
  await expect(warning).toBeHidden()
})
