import type {Page} from '@playwright/test'
import {TeamRole} from '@/constants/protocol/zarnith1/enums'
import {idOf} from '../service/id'
import {createService} from '../service/service'
import {teamNamed} from '../service/teams/state'
import type {World} from '../service/world'
import {openClient, phoneTime} from './chromium'
import {compareTimes} from './compare'
import {runMeasurement} from './run'

const rounds = 5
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

/** The work on each key, round by round. Every round begins with the same text in the input. */
const timeKeys = async (page: Page, start: string, keys: ReadonlyArray<string>, delay = 50) => {
  const times: Array<number> = []
  const press = async () => {
    for (const key of keys) await page.keyboard.press(key, {delay})
  }
  for (let round = 0; round < rounds; round++) {
    await page.getByRole('textbox').fill(start)
    times.push((await phoneTime(page, press)) / keys.length)
  }
  return times
}

const report = (name: string, work: ReadonlyArray<number>, limit = 1) =>
  compareTimes({baseline: [frame], limit, name: `${name}, beside one frame`, work})

/** The rows follow when the typing pauses, in frames of their own. */
const timeList = async (page: Page, name: string, start: string, keys: ReadonlyArray<string>) => {
  report(`A typed letter with ${name} open`, await timeKeys(page, start, keys))
  report(
    `A letter, a pause and the new rows of ${name}`,
    await timeKeys(page, start, keys.slice(0, 10), 300),
    4
  )
}

/** Lets a team grow to 5,000, with names that are found by the same letters as real ones. */
const enlarge = (world: World, teamname: string) => {
  const team = teamNamed(world, teamname)
  const models = [...world.users.values()]
  for (let number = 0; team && team.members.size < 5000; number++)
    for (const model of models.slice(0, 5000 - team.members.size)) {
      const username = `${model.username}${number}`
      world.users.set(username, {...model, uid: idOf(username), username})
      team.members.set(username, {joined: Date.now(), role: TeamRole.writer})
    }
}

const open = async (page: Page, name: string) => {
  await page.getByText(name, {exact: true}).first().tap()
  const banner = page.getByText('End-to-end encrypted.', {exact: true})
  await banner.waitFor()
  await banner.waitFor({state: 'hidden'})
}

/** Types each word and takes it back, so that the list changes with every key and stays open. */
const forthAndBack = (...words: ReadonlyArray<string>) =>
  words.flatMap(word => [...word, ...Array.from(word, () => 'Backspace')])

const measure = async () => {
  const service = createService({world: 'signed-in'})
  enlarge(service.world, 'bookclub')
  const page = await openClient(service)
  await page.getByRole('tab', {name: 'Chat'}).tap()
  await page.getByText(/^\+\d+ more$/).tap()
  await open(page, 'bookclub')

  await page.getByRole('textbox').fill('@kofi10')
  await page.getByRole('menuitem').first().waitFor()
  await timeList(page, 'the list of 5,000 people', '@', forthAndBack('kofi1', 'mateo', 'carol', 'henrik'))
  await timeList(page, 'the list of emoji', ':sm', forthAndBack('iling', 'all', 'oking', 'irk', 'iley'))

  // The first letter brings the button that sends.
  await page.getByRole('textbox').fill('I')
  await page.getByRole('menu').waitFor({state: 'detached'})
  await watchTheRest(page)
  const times = await timeKeys(page, 'I', [...sentence])
  const changed = await page.evaluate(() => Object(window).changed)
  if (changed.length > 0) throw new Error(`Typing redraws more than the input: ${changed}`)
  report('The work on a typed letter', times)
}

runMeasurement(measure)
