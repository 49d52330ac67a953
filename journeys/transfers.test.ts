/*
 * Playwright journeys that move files between the app and the phone's side of the browser: an
 * upload, downloads, a save and a share. The `control` fixture holds, fails or lets through the
 * service call behind a transfer, so the tests can look at the screen while it is under way. What
 * the app hands over is gathered by a listener set up at the start of a test, and the list is
 * compared at the end. The home page is opened before each test.
 */
import {readFile} from 'node:fs/promises'
import type {Page} from '@playwright/test'
import {readPicture} from '../service/seed/files'
import {choose, openHome, upload} from './files'
import {button, menuItem, shown} from './finders'
import {expect, test} from './fixture'

const photo = {buffer: Buffer.from(readPicture('gull.png').content), mimeType: 'image/png', name: 'gull.png'}
const download = 'zarnith.1.remote.downloadFile'

/** What has left the app for the phone, by name. */
const handedOn = (page: Page) => {
  // The array is returned empty and filled later by the listener, so call this before the action
  // whose downloads are to be counted.
  const names: string[] = []
  page.on('download', file => names.push(file.suggestedFilename()))
  return names
}

test.beforeEach(({page}) => openHome(page))

test('a photo goes up, gets another name and comes down again, byte for byte and once', async ({page}) => {
  const names = handedOn(page)
  // Looked for from the start, because it slides away at once.
  const done = page.waitForFunction(() => document.body.textContent.includes('Done!'))
  await upload(page, photo)
  await expect(shown(page, 'Encrypting and uploading 1 files...')).toBeVisible()
  await done
  await choose(page, 'gull', 'Rename')
  await page.getByRole('textbox', {name: 'Name'}).fill('tern.png')
  await button(page, 'Save').click()

  // The wait is set up before the menu is used, because an event that fires earlier would be
  // missed.
  const arriving = page.waitForEvent('download')
  await choose(page, 'tern', 'Download')
  await expect(button(page, 'Dismiss download')).toBeVisible()
  expect(photo.buffer.equals(await readFile(await (await arriving).path()))).toBe(true)
  await expect(button(page, 'Dismiss download')).toBeHidden()
  // The comparison takes in the whole list, so a second hand-over of the same file would fail
  // here.
  expect(names).toEqual(['tern.png'])
})

test('an upload that fails keeps a row that says so', async ({control, page}) => {
  await control.fail({code: 'scgeneric', method: 'zarnith.1.remote.uploadFile', times: 1})
  await upload(page, photo)
  await expect(shown(page, /Upload has failed/)).toBeVisible()
  await shown(page, 'Dismiss').click()
  await expect(shown(page, 'gull')).toBeHidden()
})

test('a download that is cancelled or fails is not handed on', async ({control, page}) => {
  const names = handedOn(page)
  await control.hold(download)
  await choose(page, 'cat', 'Download')
  await expect(shown(page, 'Downloading...')).toBeVisible()
  await button(page, 'Cancel download').click()
  await expect(page.getByRole('button', {name: /^(Cancel|Dismiss) download/})).toBeHidden()
  await control.allow(download)

  // Both the download of "notes" and the later save of "cat" have to meet this failure, which is
  // why it isn't limited to one call.
  await control.fail({code: 'scgeneric', desc: 'The line is down', method: download, times: 0})
  await choose(page, 'notes', 'Download')
  await expect(shown(page, /The line is down/)).toBeVisible()
  await button(page, 'Dismiss download').click()
  await choose(page, 'cat', 'Save')
  await expect(shown(page, 'Couldn\'t save "cat.png". The line is down.')).toBeVisible()
  await expect(menuItem(page, 'Save')).toBeHidden()
  expect(names).toEqual([])
})

test('sharing takes the place of saving, and only its end closes the menu', async ({control, page}) => {
  const names = handedOn(page)
  await control.hold(download)
  await choose(page, 'cat', 'Save', 'Share...', 'Send to another app')
  await expect(menuItem(page, 'Send to another app')).toBeVisible()
  await control.allow(download)
  await expect(menuItem(page, 'Send to another app')).toBeHidden()
  // A nested array must match in length too, so exactly one shared file is expected, with its
  // other properties left open.
  await expect
    .poll(() => page.evaluate(() => globalThis.Zn))
    .toMatchObject({shared: [{mimeType: 'image/png'}]})
  await expect.poll(() => names).toEqual(['cat.png'])
})
