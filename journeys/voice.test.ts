/*
 * Playwright journeys for recording, sending and playing voice messages in a conversation. The
 * gestures come from `hold`, which presses the record button, waits for the given condition and
 * may move by an offset before it lets go. Two results are checked again and again: whether the
 * microphone tracks have ended, and how many attachments the service was asked to post.
 * `watchMicrophone` comes first in the tests that check the tracks, because the check reads what
 * is gathered on the window. The last test runs without the permission that the group before it
 * grants.
 */
import type {Page} from '@playwright/test'
import type {Control} from './control'
import {conversationWith, goBack, inThread, openConversation, rowOf} from './conversations'
import {button, menuItem} from './finders'
import {expect, test} from './fixture'
import {answerPrompt, hold, recorded, watchMicrophone} from './microphone'

/**
 * The set folds the states of the tracks into distinct values: two ended tracks give ['ended'],
 * one live track adds 'live' and fails. No track at all gives an empty list, which fails too, so
 * this also proves that the microphone was opened.
 */
const expectMicrophoneOff = (page: Page) =>
  expect
    .poll(() =>
      page.evaluate(() => [
        ...new Set(Object(window).tracks.map((track: MediaStreamTrack) => track.readyState)),
      ])
    )
    .toEqual(['ended'])

const counted = (page: Page) => page.getByText('00:01', {exact: true}).waitFor()

const posts = (control: Control) => control.calls('chat.1.local.postFileAttachmentLocalNonblock')

/**
 * Waits for the playback to run out by itself: Pause has to appear, the time has to read 00:00,
 * and Pause has to go again without a click.
 */
const play = async (page: Page) => {
  await button(page, 'Play').click()
  await expect(button(page, 'Pause')).toBeVisible()
  await expect(page.getByText('00:00', {exact: true})).toBeVisible()
  await expect(button(page, 'Pause')).toBeHidden()
}

test.describe('with the microphone allowed', () => {
  test.use({permissions: ['microphone']})

  test('a tap tells how to record, a slide to the left cancels, and a hold sends', async ({
    control,
    page,
  }) => {
    await watchMicrophone(page)
    await openConversation(page, 'bob')
    await button(page, 'Record audio').click()
    await expect(page.getByText('Hold to record audio.')).toBeVisible()
    await hold(page, counted, [-150, 0])
    await expectMicrophoneOff(page)
    await hold(page, recorded)
    // The count covers the cancelled recording as well: had the slide of 150 to the left posted
    // something, there would be two.
    await expect.poll(() => posts(control)).toHaveLength(1)
    await expectMicrophoneOff(page)
    await play(page)
  })

  test('a locked recording is stopped, listened to and sent', async ({control, page}) => {
    await watchMicrophone(page)
    await openConversation(page, 'bob')
    await hold(page, recorded, [0, -130])
    await button(page, 'Stop recording').click()
    await expectMicrophoneOff(page)
    await play(page)
    // Stopping and listening must not post anything; the one post is expected after Send.
    expect(await posts(control)).toEqual([])
    await button(page, 'Send').click()
    await expect.poll(() => posts(control)).toHaveLength(1)
    await expect(button(page, 'Discard the recording')).toBeHidden()
    await button(page, 'Play').waitFor()

    await button(page, 'Conversation info').click()
    await page.getByRole('tab', {name: 'Attachments'}).click()
    await button(page, 'Voice message').click()
    await play(page)
  })

  test('a locked recording stops when its conversation is covered or left, and waits there', async ({
    control,
    page,
  }) => {
    await watchMicrophone(page)
    await openConversation(page, 'bob')
    await hold(page, recorded, [0, -130])
    await goBack(page)
    await expectMicrophoneOff(page)
    await rowOf(page, 'carol').click()
    await expect(page.getByPlaceholder('Message @carol')).toBeVisible()
    await hold(page, recorded, [0, -130])
    // Here the conversation is covered by its info page, while bob's above was left by going back.
    // Both have to end the microphone.
    await button(page, 'Conversation info').click()
    await expectMicrophoneOff(page)
    await button(page, 'Done').click()
    await button(page, 'Discard the recording').click()
    await expect(button(page, 'Discard the recording')).toBeHidden()
    await goBack(page)
    await rowOf(page, 'bob').click()
    // Carol's recording was discarded just before, so bob's still being there shows that the two
    // are kept apart.
    await expect(button(page, 'Discard the recording')).toBeVisible()

    const bob = await conversationWith(control, 'bob')
    const savedPlace = async () =>
      JSON.stringify((await control.calls()).findLast(({params}) => Object(params).path === 'ui.routeState2'))
    // The reload has to open bob's conversation again, so it must wait until the saved route names
    // it.
    await expect.poll(savedPlace).toContain(bob)
    await page.reload()
    // The delay keeps the button down for 800 ms, which makes the click a long press that opens
    // the message menu.
    await inThread(page, 'Reading it after lunch.').click({delay: 800})
    await menuItem(page, 'Edit').click()
    await expect(page.getByPlaceholder('Edit your message')).toHaveValue('Reading it after lunch.')
    // Editing takes the recording's place for the time being. Cancelling the edit has to bring it
    // back, or there would be no Send for it below.
    await expect(button(page, 'Discard the recording')).toBeHidden()
    await button(page, 'Cancel').click()
    await button(page, 'Send').click()
    await expect.poll(() => posts(control)).toHaveLength(1)
  })

  test('a touch that the system takes away ends the recording and its overlay', async ({control, page}) => {
    await watchMicrophone(page)
    await openConversation(page, 'bob')
    const {x = 0, y = 0} = (await button(page, 'Record audio').boundingBox()) ?? {}
    // Playwright's own touchscreen offers taps but no cancelled touch, so the events are sent
    // through the DevTools protocol, which works in Chromium browsers only.
    const session = await page.context().newCDPSession(page)
    await session.send('Input.dispatchTouchEvent', {
      touchPoints: [{x: x + 18, y: y + 18}],
      type: 'touchStart',
    })
    await recorded(page)
    // A cancelled touch carries no points, unlike the start above, which puts one 18 pixels inside
    // the button's corner.
    await session.send('Input.dispatchTouchEvent', {touchPoints: [], type: 'touchCancel'})
    await expectMicrophoneOff(page)
    await expect(page.getByLabel('Send the recording')).toHaveCount(0)
    await expect(page.getByText('Slide to cancel')).toBeHidden()
    expect(await posts(control)).toEqual([])
  })

  test('a finger that is lifted before the microphone is there leaves it off', async ({control, page}) => {
    await watchMicrophone(page, {hasPrompt: true})
    await openConversation(page, 'bob')
    await hold(page, counted)
    // The answer comes after the finger is up, so the track that then arrives has to be ended at
    // once.
    await answerPrompt(page)
    await expectMicrophoneOff(page)
    expect(await posts(control)).toEqual([])
  })
})

test('without the microphone the user is told where to allow it', async ({page}) => {
  await openConversation(page, 'bob')
  await button(page, 'Record audio').hover()
  // The button stays down to the end of the test: the explanation must show, and the recording
  // overlay must be gone, without a release.
  await page.mouse.down()
  await expect(
    page.getByText(
      'Failed to access audio. Please allow Zarnith to access the microphone in the phone settings.'
    )
  ).toBeVisible()
  await expect(page.getByText('View App Settings')).toBeVisible()
  await expect(page.getByText('Slide to cancel')).toBeHidden()
})
