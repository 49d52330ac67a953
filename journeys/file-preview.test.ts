/*
 * Opens single files from alice's home folder, a picture, a text and a symlink, and judges them by
 * what the page then shows. Requests for file addresses are counted or broken in the browser,
 * while calls to the service are made to fail, counted or cut off through the control fixture.
 * Where requests are counted, the listener is in place before the file is opened, so that the
 * first fetch is not missed.
 */
import {pathToRPCPath} from '@/constants/fs/rpc-paths'
import {send} from './conversations'
import {home, openHome} from './files'
import {button, menuItem, shown} from './finders'
import {expect, test} from './fixture'

test('a picture whose address fails twice is shown, and closing it leads back to its folder', async ({
  page,
}) => {
  const addresses = new Set<string>()
  await page.route('**/file?*', route => {
    // The set counts different addresses, not requests. The first two are aborted at sizes 1 and
    // 2, and the third gets through, so the picture appears only if each new attempt asks for a
    // new address.
    addresses.add(route.request().url())
    return addresses.size < 3 ? route.abort() : route.continue()
  })
  await openHome(page, 'cat')
  // A natural width of 640 means that the picture has been decoded. An img element alone would
  // also be there after a failed load.
  await expect(page.locator('img[src*="/file?"]')).toHaveJSProperty('naturalWidth', 640)
  expect(addresses.size).toBe(3)
  await shown(page, 'Close').click()
  await expect(shown(page, 'Photos')).toBeVisible()
})

test('a text is read, and deleted from its own screen', async ({page}) => {
  await openHome(page, 'notes')
  await expect(page.frameLocator('iframe').getByText('Bring the long lens')).toBeVisible()
  await button(page, 'More actions').click()
  await menuItem(page, 'Delete').click()
  await expect(shown(page, 'Are you sure you want to delete "notes.txt"?')).toBeVisible()
  await button(page, 'Yes, delete').click()
  await expect(shown(page, 'Photos')).toBeVisible()
  // Checked after Photos is on view, since a list that has not loaded would hide the name as well.
  await expect(shown(page, 'notes')).toBeHidden()
})

test('a picture is sent on to a conversation', async ({page}) => {
  await openHome(page, 'cat')
  await expect(shown(page, 'Close')).toBeVisible()
  await button(page, 'More actions').click()
  await menuItem(page, 'Share...').click()
  await menuItem(page, 'Attach in another conversation').click()
  await shown(page, 'bob').click()
  await page.getByPlaceholder('Add a caption...').fill('Our new lodger')
  // The preview below may match the same selector, so the last picture is the one beside the
  // caption.
  await expect(page.locator('img[src*="/file?"]').last()).toHaveJSProperty('naturalWidth', 640)
  await send(page)
  await expect(shown(page, 'Our new lodger')).toBeVisible()
  await expect(page.locator('img[src*="/attachment?"]').last()).toHaveJSProperty('naturalWidth', 640)
})

test('a file that fails to load says so each time, and is shown at last', async ({control, page}) => {
  const method = 'zarnith.1.SimpleFS.simpleFSGetGUIFileContext'
  // This failure outlasts the first try and the first Retry, until allow lifts it.
  await control.fail({code: 'scgeneric', desc: 'No key', method, times: 0})
  await openHome(page, 'notes')
  await button(page, 'Retry').click()
  await expect(button(page, 'Retry')).toBeVisible()
  await control.allow(method)
  await button(page, 'Retry').click()
  await expect(page.frameLocator('iframe').getByText('Bring the long lens')).toBeVisible()

  const path = pathToRPCPath(`${home}/notes.txt`)
  // The file is removed by a direct call, not through the page, so the open screen has to learn of
  // it by itself.
  await control.act('alice', 'zarnith.1.SimpleFS.simpleFSRemove', {opID: 'elsewhere', path, recursive: false})
  await expect(shown(page, "This file or folder doesn't exist.")).toBeVisible()
})

test('a reconnection does not fetch an open text anew', async ({control, page}) => {
  let fetched = 0
  page.on('request', request => {
    if (request.url().includes('/file?')) fetched++
  })
  await openHome(page, 'notes')
  await expect(page.frameLocator('iframe').getByText('Bring the long lens')).toBeVisible()
  const method = 'zarnith.1.SimpleFS.simpleFSGetGUIFileContext'
  const addresses = async () => (await control.calls(method)).length
  const before = await addresses()
  await control.drop()
  // More calls than before the drop show that the client is back and has asked for the address
  // again. Without this wait, the count below could be read before the reconnection had any
  // effect.
  await expect.poll(addresses).toBeGreaterThan(before)
  await expect(page.frameLocator('iframe').getByText('Bring the long lens')).toBeVisible()
  expect(fetched).toBe(1)
})

test('a symlink shows what it is', async ({page}) => {
  await openHome(page, 'latest-count')
  await expect(shown(page, 'This is a symlink.')).toBeVisible()
  await expect(button(page, 'Download')).toBeHidden()
})
