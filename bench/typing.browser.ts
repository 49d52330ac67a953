import type {Page} from '@playwright/test'
import {TeamRole} from '@/constants/protocol/zarnith1/enums'
import {idOf} from '../service/id'
import {createService} from '../service/service'
import {teamNamed} from '../service/teams/state'
import type {World} from '../service/world'
import {openClient} from './chromium'
import {keysBesidePlainField} from './compare-keys'
import {runMeasurement} from './run'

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
  const compareKeys = await keysBesidePlainField()
  await page.getByRole('tab', {name: 'Chat'}).tap()
  await page.getByText(/^\+\d+ more$/).tap()
  await open(page, 'bookclub')

  const field = page.getByRole('textbox')
  await field.fill('@kofi10')
  await page.getByRole('menuitem').first().waitFor()
  for (const [list, start, keys] of [
    ['5,000 people', '@', forthAndBack('kofi1', 'mateo', 'carol', 'henrik')],
    ['emoji', ':sm', forthAndBack('iling', 'all', 'oking', 'irk', 'iley')],
  ] as const) {
    await compareKeys(field, {keys, limit: 2.6, name: `A typed letter with the list of ${list} open`, start})
    // The rows follow when the typing pauses, in frames of their own.
    await compareKeys(field, {
      delay: 300,
      keys: keys.slice(0, 10),
      limit: 4.8,
      name: `A letter, a pause and the new rows of the list of ${list}`,
      start,
    })
  }

  // The first letter brings the button that sends.
  await field.fill('I')
  await page.getByRole('menu').waitFor({state: 'detached'})
  await watchTheRest(page)
  await compareKeys(field, {keys: sentence, limit: 2.3, name: 'A typed letter', start: 'I'})
  const changed = await page.evaluate(() => Object(window).changed)
  if (changed.length > 0) throw new Error(`Typing redraws more than the input: ${changed}`)
}

runMeasurement(measure)
