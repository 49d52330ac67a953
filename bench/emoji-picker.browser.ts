import groups from '@/common-adapters/emoji/emoji.json'
import {chunk} from '@/util/lists'
import {createService} from '../service/service'
import {busyTime, phoneTime} from './chromium'
import {compareTimes} from './compare'
import {openAndScroll} from './open-and-scroll'
import {runMeasurement} from './run'

const word = 'smiling'
const emojis = Object.values(groups)
  .flat()
  .map(line => line.slice(0, line.indexOf(' ')))

const measure = async () => {
  const page = await openAndScroll({
    approach: async page => {
      await page.getByRole('tab', {name: 'Chat'}).tap()
      await page.getByText('bob', {exact: true}).first().tap()
      return {
        closer: page.getByText('Cancel'),
        opener: page.getByLabel('Add an emoji'),
        row: page.getByText('😀').first(),
      }
    },
    bare: {height: 42, rows: chunk(emojis, 9).map(row => [row.join(' ')])},
    frames: 70,
    name: 'the emoji picker',
    service: createService(),
  })

  const times: Array<number> = []
  for (let round = 0; round < 9; round++) {
    await busyTime(page, () => page.getByRole('textbox', {name: 'Search'}).fill(''))
    times.push((await phoneTime(page, () => page.keyboard.type(word, {delay: 150}))) / word.length)
  }
  compareTimes({
    baseline: [1000 / 60],
    limit: 1,
    name: 'A letter of the emoji search, beside one frame',
    work: times,
  })
}

runMeasurement(measure)
