/*
 * Measures opening and scrolling the emoji picker beside a bare list of the same emojis, then
 * typing into its search beside a plain field.
 */
import groups from '@/common-adapters/emoji/emoji.json'
import {chunk} from '@/util/lists'
import {createService} from '../service/service'
import {keysBesidePlainField} from './compare-keys'
import {openAndScroll} from './open-and-scroll'
import {runMeasurement} from './run'

/**
 * Each line starts with the emoji itself, and the first space ends it.
 */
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

  // `openAndScroll` leaves the picker open, so its search field is there to type in.
  const compareKeys = await keysBesidePlainField()
  await compareKeys(page.getByRole('textbox', {name: 'Search'}), {
    delay: 150,
    keys: 'smiling',
    limit: 3,
    name: 'A letter of the emoji search',
  })
}

runMeasurement(measure)
