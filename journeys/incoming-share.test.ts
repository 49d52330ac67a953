/*
 * Shares texts and files into the app as a phone would, and follows them into a chat or into
 * Files. A share arrives either while the app runs, through share, or together with its start,
 * through startWith. File shares need their contents in place first, which sharedFile sees to. The
 * tests also check what must not happen: sending unasked, saving where it isn't allowed,
 * overwriting, or offering an old file again.
 */
import type {Page} from '@playwright/test'
import {hold, inThread, openConversation, send} from './conversations'
import {button, shown} from './finders'
import {expect, test} from './fixture'
import {share, start, startWith} from './phone'

/**
 * Puts the file on the device and returns the share that points to it. The path holds a space and
 * slashes, so it is encoded for the query.
 */
const sharedFile = async (page: Page) => {
  const localPath = '/zarnith/cache/shared/tide tables.txt'
  await page.request.put(`/device-files?path=${encodeURIComponent(localPath)}`, {
    data: 'High water at six',
    headers: {'content-type': 'text/plain'},
  })
  return {localPath}
}

test('a shared text ends up in the input, unsent', async ({control, page}) => {
  await start(page)
  await share(page, {text: 'Look at this'})
  for (const text of ['1 text snippet', 'Share to...']) await expect(shown(page, text)).toBeVisible()
  await expect(button(page, 'Save in Files')).toBeHidden()
  await button(page, 'bob').click()
  await expect(page.getByPlaceholder('Message @bob')).toHaveValue('Look at this')
  // The text in the input is only a draft; no call to post it may have gone out.
  expect(await control.calls('chat.1.local.postTextNonblock')).toEqual([])
})

test('an edit waits above the input while a shared text, or another edit, takes its place', async ({
  page,
}) => {
  const input = await openConversation(page, 'bob')
  const editor = page.getByPlaceholder('Edit your message')
  // The editor normally opens with the message itself. The second argument is for a message whose
  // edit was begun before and should come back as it was left.
  const edit = async (message: string, written = message) => {
    await hold(inThread(page, message))
    await page.getByRole('menuitem', {exact: true, name: 'Edit'}).click()
    await expect(editor).toHaveValue(written)
  }
  await edit('Reading it after lunch.')
  await editor.fill('Reading it tonight.')
  // Editing the same message again resumes its draft, so there is no other edit left to wait.
  await edit('Reading it after lunch.', 'Reading it tonight.')
  await expect(page.getByText('Edit again')).toBeHidden()
  await share(page, {text: 'Look at this'})
  await button(page, 'bob').click()
  await expect(input).toHaveValue('Look at this')
  await page.getByText('Edit again').click()
  await expect(editor).toHaveValue('Reading it tonight.')
  // A second edit sets the first one aside. Going back to the first drops the second, which was
  // never changed, so nothing waits afterwards.
  await edit('Read it. One comment about the name of a variable, otherwise ship it.')
  await page.getByText('Edit again').click()
  await expect(editor).toHaveValue('Reading it tonight.')
  await expect(page.getByText('Edit again')).toBeHidden()
  // Cancelling the edit uncovers the shared text, which was kept underneath all along.
  await button(page, 'Cancel').click()
  await expect(input).toHaveValue('Look at this')
})

test('a file that opens the app is saved in Files', async ({page}) => {
  await startWith(page, {initialShare: await sharedFile(page)})
  await expect(shown(page, 'tide tables')).toBeVisible()
  await button(page, 'Save in Files').click()
  for (const name of ['private', 'alice', 'Save here']) await shown(page, name).click()
  await expect(shown(page, 'Share to...')).toBeHidden()
  await shown(page, 'tide tables').click()
  await expect(page.frameLocator('iframe').getByText('High water at six')).toBeVisible()
})

test('a shared file is saved only where it may be written, and never over another', async ({page}) => {
  const tap = async (...names: string[]) => {
    for (const name of names) await shown(page, name).click()
  }
  await start(page)
  await share(page, await sharedFile(page))
  await tap('Save in Files', 'dave#alice')
  // The folder's contents are awaited first; otherwise the missing button might only mean that
  // nothing has loaded.
  await expect(shown(page, 'reading-list')).toBeVisible()
  await expect(shown(page, 'Save here')).toBeHidden()
  await tap('Back')
  await expect(shown(page, 'reading-list')).toBeHidden()
  await tap('public', 'alice')
  await expect(shown(page, /can be viewed by everyone/)).toBeVisible()
  // "Save here" would come to stand where that was closed.
  await expect(button(page, 'Close')).toBeHidden()
  await tap('Back')
  await expect(shown(page, 'about-me')).toBeHidden()
  // The first Back left public/alice for public; this one returns to the top, from where the path
  // goes down to the team.
  await tap('Back', 'team', 'lantern', 'Save here')
  await expect(shown(page, 'Save in...')).toBeHidden()
  for (const name of ['Minutes', 'tide tables']) await expect(shown(page, name)).toBeVisible()

  await share(page, await sharedFile(page))
  // The same name in the same folder now meets the copy saved above and must be refused.
  await tap('Save in Files', 'team', 'lantern', 'Save here')
  await expect(shown(page, /Couldn't copy "tide tables.txt".*already exists/)).toBeVisible()
})

test('a shared file is sent to a chat, and not offered again for a share that is empty', async ({page}) => {
  await start(page)
  await share(page, await sharedFile(page))
  await button(page, 'bob').click()
  await page.getByPlaceholder('Add a caption...').fill('For Saturday')
  await send(page)
  await expect(page.getByPlaceholder('Message @bob')).toBeVisible()
  await expect(shown(page, 'For Saturday')).toBeVisible()

  // This share carries neither text nor file. The file sent just before must not stand in for it.
  await share(page, {})
  await expect(shown(page, 'The shared item could not be read.')).toBeVisible()
  await expect(shown(page, 'Share to...')).toBeHidden()
})
