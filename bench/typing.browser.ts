import type {Page} from '@playwright/test'
import {createService} from '../service/service'
import {busyTime, openClient, ownWork} from './chromium'
import {compareTimes} from './compare'

const rounds = 8
/** In ms. */
const frame = 1000 / 60
const sentence = 'The quick brown fox jumps over the lazy dog. '

/** Notes what else on the page changes from now on than the text field. */
const watchTheRest = (page: Page) =>
  page.evaluate(() => {
    const changed: Array<string> = []
    new MutationObserver(changes => {
      for (const {target} of changes)
        if (!(target instanceof HTMLTextAreaElement)) changed.push(target.textContent ?? '')
    }).observe(document.body, {attributes: true, characterData: true, childList: true, subtree: true})
    Object.assign(window, {changed})
  })

const measure = async () => {
  const page = await openClient(createService({world: 'signed-in'}))
  await page.getByRole('tab', {name: 'Chat'}).tap()
  await page.getByText('bob', {exact: true}).first().tap()
  const banner = page.getByText('End-to-end encrypted.', {exact: true})
  await banner.waitFor()
  await banner.waitFor({state: 'hidden'})

  // The first letter brings the button that sends.
  await page.getByRole('textbox').fill('I')
  await watchTheRest(page)
  const times: Array<number> = []
  for (let round = 0; round < rounds; round++) {
    const time = await busyTime(page, () => page.keyboard.type(sentence, {delay: 50}), ownWork)
    times.push(time / sentence.length)
    await page.getByRole('textbox').fill('I')
  }
  const changed = await page.evaluate(() => Object(window).changed)
  if (changed.length > 0) throw new Error(`Typing redraws more than the input: ${changed}`)
  compareTimes({
    baseline: [frame],
    limit: 1,
    name: 'The work on a typed letter, beside one frame',
    work: times,
  })
  process.exit()
}

measure().catch((error: unknown) => {
  console.error(error)
  process.exit(1)
})
