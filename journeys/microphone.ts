import type {Page} from '@playwright/test'
import {button} from './finders'

/** Keeps what the page gets of the microphone. With a prompt it gets that from `answerPrompt`. */
export const watchMicrophone = (page: Page, {hasPrompt = false} = {}) =>
  page.addInitScript(isAsked => {
    const {mediaDevices} = navigator
    const ask = mediaDevices.getUserMedia.bind(mediaDevices)
    const tracks: Array<MediaStreamTrack> = []
    Object.assign(window, {tracks})
    mediaDevices.getUserMedia = async wish => {
      if (isAsked) await new Promise(answerPrompt => Object.assign(window, {answerPrompt}))
      const stream = await ask(wish)
      tracks.push(...stream.getTracks())
      return stream
    }
    const {start} = MediaRecorder.prototype
    MediaRecorder.prototype.start = function (...slice) {
      start.apply(this, slice)
      Object.assign(window, {recorder: this, since: Date.now()})
    }
  }, hasPrompt)

export const answerPrompt = (page: Page) => page.evaluate(() => Object(window).answerPrompt())

/** On a busy machine the recording begins long after the counter. */
export const recorded = (page: Page) =>
  page.waitForFunction(() => {
    const {recorder, since} = Object(window)
    return recorder?.state === 'recording' && Date.now() - since > 2000
  })

/** Puts the finger on the microphone for so long, and slides it. */
export const hold = async (page: Page, until: (page: Page) => Promise<unknown>, [right, down] = [0, 0]) => {
  const {x = 0, y = 0} = (await button(page, 'Record audio').boundingBox()) ?? {}
  await button(page, 'Record audio').hover()
  await page.mouse.down()
  await until(page)
  await page.mouse.move(x + 18 + right, y + 18 + down, {steps: 5})
  await page.mouse.up()
}
