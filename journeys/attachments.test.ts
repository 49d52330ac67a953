/*
 * Sends pictures and videos, opens attachments large, saves them and plays them, with failures
 * along the way. `pick` feeds the browser's file chooser, and `save` works from the menu of the
 * picture that is open. Failures of service methods come from `control`, while `page.route` spoils
 * the plain HTTP requests that carry file contents. Playback is read from the video element itself
 * and polled, because it changes without any click.
 */
import type {Locator, Page} from '@playwright/test'
import {readPicture} from '../service/seed/files'
import {pressBackKey} from './back-key'
import {goBack, inThread, openConversation, openFromInbox} from './conversations'
import {openHome} from './files'
import {button, shown, tap} from './finders'
import {expect, test} from './fixture'
import {openLink, putAway} from './phone'

const pick = async (page: Page, source: string, files: Parameters<Page['setInputFiles']>[1]) => {
  await button(page, 'Add a photo or video').click()
  // Not awaited yet: the next click opens the chooser, and a wait begun after that click could
  // miss the event.
  const chooser = page.waitForEvent('filechooser')
  await page.getByText(source).click()
  await (await chooser).setFiles(files)
}

const save = async (page: Page) => {
  await button(page, 'More actions').click()
  await page.getByRole('menuitem', {name: 'Save'}).click()
}

test('pictures get their captions, go up, and can be seen large and saved', async ({control, page}) => {
  await openConversation(page, 'bob')
  const pictures = ['harbour.png', 'kingfisher.png', 'ferry-map.png'].map(name => ({
    buffer: Buffer.from(readPicture(name).content),
    mimeType: 'image/png',
    name,
  }))
  await pick(page, 'Photo from library', pictures)
  const caption = page.getByPlaceholder('Add a caption...')
  await caption.fill('The harbour')
  await button(page, 'Next').click()
  // Each picture has a caption of its own, so the second one starts empty.
  await expect(caption).toHaveValue('')
  await openLink(page, 'zarnith://profile/show/bob')
  // The link would leave the unsent pictures behind. Staying must keep both the place in the row
  // and the captions.
  await tap(page, 'Stay')
  // Back steps from the second picture to the first instead of closing the whole selection.
  await pressBackKey(page)
  await expect(caption).toHaveValue('The harbour')
  // Two steps, from the first picture past the second to the third, which leaves the second
  // without a caption.
  await button(page, 'Next').click()
  await button(page, 'Next').click()
  await caption.fill('The lines')
  // `press` focuses the field again, so this covers a return to it. Enter then has to add a line,
  // giving "The lines\nin summer", and not send.
  await caption.blur()
  await caption.press('Enter')
  await caption.pressSequentially('in summer')
  await expect(caption).toHaveValue('The lines\nin summer')
  await expect(button(page, 'Send All')).toBeVisible()
  // Held so that all three uploads stand still together and can be counted. Otherwise a quick one
  // might finish before the check.
  await control.hold('chat.1.remote.postRemote')
  await button(page, 'Send').click()
  await expect(page.getByText('Uploading', {exact: true})).toHaveCount(3)
  await control.allow('chat.1.remote.postRemote')
  await expect(page.getByText('Uploading', {exact: true})).toHaveCount(0)
  await expect(inThread(page, 'The harbour')).toBeAttached()
  await expect(inThread(page, 'The lines in summer')).toBeVisible()

  await button(page, 'Image from mobile').click()
  await expect(page.getByText('All media')).toBeVisible()
  await expect(page.getByRole('img', {name: 'Image from mobile'})).toBeVisible()
  await save(page)
  await expect(page.getByText('Saved')).toBeVisible()
  await page.getByText('Close').click()
  await expect(page.getByText('All media')).toBeHidden()
})

const harbour = {
  buffer: Buffer.from(readPicture('harbour.png').content),
  mimeType: 'image/png',
  name: 'a.png',
}

test('a picture that was not sent no longer seems to go up, and can be sent again', async ({
  control,
  page,
}) => {
  await openConversation(page, 'bob')
  await control.fail({code: 'scapinetworkerror', method: 'chat.1.remote.postRemote'})
  await pick(page, 'Photo from library', harbour)
  await button(page, 'Send').click()
  await expect(page.getByText('Retry')).toBeVisible()
  // A failed picture must not go on looking busy beside its Retry.
  await expect(page.getByText('Uploading', {exact: true})).toBeHidden()
  await button(page, 'Image from mobile').click()
  await expect(page.getByText('This message was not sent.')).toBeVisible()
  await page.getByText('Close').click()

  await page.getByText('Retry').click()
  // After the retry the same picture opens again, and saving it shows that it is a usable
  // attachment.
  await button(page, 'Image from mobile').click()
  await save(page)
  await expect(page.getByText('Saved')).toBeVisible()
})

test('a reply to an exploding picture leads from the full screen to the input', async ({page}) => {
  await openConversation(page, 'bob')
  await button(page, 'Make messages explode').click()
  await page.getByText('5 minutes').click()
  await page.getByText('Done', {exact: true}).click()
  await pick(page, 'Photo from library', harbour)
  await button(page, 'Send').click()
  await expect(button(page, 'Exploding message')).toBeVisible()
  await button(page, 'Image from mobile').click()
  await button(page, 'More actions').click()
  await page.getByRole('menuitem', {name: 'Reply'}).click()
  // Replying has to close the full screen as well, or the input with its quote would stay covered.
  await expect(page.getByText('All media')).toBeHidden()
  await expect(page.getByText('Replying to:')).toBeVisible()
})

test('a save that fails says so, and can be tried again', async ({page}) => {
  await openFromInbox(page, 'ines')
  await button(page, 'Image from mobile').click()
  // Only the first request is refused, with status 507. The retry passes this route by and gets
  // the real answer.
  await page.route('**/device-files?*', route => route.fulfill({body: 'No room left', status: 507}), {
    times: 1,
  })
  await save(page)
  const retry = page.getByRole('link', {name: 'Retry'}).last()
  await expect(retry).toBeVisible()
  // The pattern is anchored to match the whole text, so neither a success nor a running download
  // may stand beside the retry.
  await expect(page.getByText(/^(Saved|Downloading)$/)).toHaveCount(0)
  await retry.click()
  await expect(page.getByText('Saved')).toBeVisible()
  await expect(page.getByText('Retry')).toHaveCount(0)
})

test('a picture that can’t be read is no endless spinner', async ({page}) => {
  // With no limit on the number of times, repeated attempts to load the picture fail as well.
  await page.route('**/attachment?*', route => route.abort())
  await openFromInbox(page, 'ines')
  await button(page, 'Image from mobile').click()
  await expect(page.getByText("Can't load this picture.")).toBeVisible()
})

const isPaused = (player: Locator) => player.evaluate(({paused}: HTMLVideoElement) => paused)

/**
 * The clip lasts about two seconds and would soon pause by itself. Looping rules that out, so a
 * pause seen later has another cause than the end of the clip.
 */
const playWithoutEnd = (player: Locator) =>
  player.evaluate((video: HTMLVideoElement) => {
    video.loop = true
    return video.play()
  })

test('a video that is sent plays in the thread, stands at its start afterwards, and gives way to the next', async ({
  page,
}) => {
  await openConversation(page, 'bob')
  const sendVideo = async () => {
    await pick(page, 'Video from library', 'service/seed/files/gull.mp4')
    await button(page, 'Send').click()
  }
  await sendVideo()
  await page.getByText('00:02').click()
  const player = page.locator('video').first()
  // Position 0 and paused also describe a video that never started. `played` has at least one
  // range only after playback, which tells the two apart.
  const progress = () =>
    player.evaluate(({currentTime, paused, played}: HTMLVideoElement) => ({
      currentTime,
      hasPlayed: played.length > 0,
      paused,
    }))
  await expect.poll(progress).toEqual({currentTime: 0, hasPlayed: true, paused: true})
  await sendVideo()
  await playWithoutEnd(player)
  // The click needs a single match, so the first video must no longer show its length when the
  // second one is started.
  await page.getByText('00:02').click()
  await expect.poll(() => isPaused(player)).toBe(true)
})

test('a video falls silent when its page is covered, and when the app is put away', async ({page}) => {
  await openHome(page, 'Photos')
  await shown(page, 'gull').click()
  const player = page.locator('video')
  await playWithoutEnd(player)
  await openLink(page, 'zarnith://profile/show/bob')
  await expect.poll(() => isPaused(player)).toBe(true)
  await goBack(page)
  // Coming back does not count as playing, so the video is started again before the second case,
  // putting the app away.
  await playWithoutEnd(player)
  await putAway(page)
  await expect.poll(() => isPaused(player)).toBe(true)
})

test('a voice message plays, and a file that fails to come can be asked for again', async ({
  control,
  page,
}) => {
  await openFromInbox(page, 'grace, henrik')
  await control.fail({code: 'scapinetworkerror', method: 'chat.1.remote.downloadAttachment'})
  await page.getByText('mooring-permit.signed.tarnwrap').click()
  // Begun before the retry is clicked, for the same reason as the wait for the file chooser.
  const download = page.waitForEvent('download')
  await page.getByText('Retry').click()
  expect((await download).suggestedFilename()).toBe('mooring-permit.signed.tarnwrap')
  await expect(page.getByText(/Failed to download/)).toHaveCount(0)

  await button(page, 'Play').click()
  // The time moves while the message plays, so 00:00, 00:01 and 00:02 are all accepted.
  await expect(page.getByText(/^00:0[0-2]$/)).toBeVisible()
})
