/*
 * Measures opening and scrolling a folder of 10,000 files in the client, beside a bare list of as
 * many names, with the service's answer timed apart.
 */
import {createService} from '../service/service'
import {openAndScroll} from './open-and-scroll'
import {runMeasurement} from './run'

const measure = async () => {
  await openAndScroll({
    answerIsApart: true,
    approach: async page => {
      const text = (words: string) => page.getByText(words, {exact: true}).filter({visible: true})
      await page.getByRole('tab', {name: 'Files'}).tap()
      await text('private').tap()
      // Waits for the screen with the recent folders to go, so that "alice" is looked for on the
      // next one.
      await text('Recent folders').waitFor({state: 'hidden'})
      await text('alice').tap()
      return {
        closer: page.getByRole('button', {exact: true, name: 'Back'}),
        opener: text('Sightings'),
        row: text('sighting-1'),
      }
    },
    bare: {height: 56, rows: Array.from({length: 10_000}, (_, index) => [`sighting-${index + 1}.txt`])},
    name: 'a folder of 10,000 files',
    service: createService({world: 'large'}),
  })
}

runMeasurement(measure)
