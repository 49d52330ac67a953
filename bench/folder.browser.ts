import {createService} from '../service/service'
import {openClient} from './chromium'
import {openAndScroll} from './open-and-scroll'
import {runMeasurement} from './run'

const measure = async () => {
  const page = await openClient(createService({world: 'large'}))
  const text = (words: string) => page.getByText(words, {exact: true}).filter({visible: true})
  await page.getByRole('tab', {name: 'Files'}).tap()
  await text('private').tap()
  await text('Recent folders').waitFor({state: 'hidden'})
  await text('alice').tap()
  await openAndScroll({
    bare: {height: 56, rows: Array.from({length: 10_000}, (_, index) => [`sighting-${index + 1}.txt`])},
    close: async () => {
      await page.getByRole('button', {exact: true, name: 'Back'}).tap()
      await text('Photos').waitFor()
    },
    name: 'a folder of 10,000 files',
    opener: text('Sightings'),
    row: text('sighting-1'),
  })
}

runMeasurement(measure)
