/*
 * Taps the two buttons of the `long-word` page by turns and compares how long the main thread is
 * busy after each.
 */
import {busyTime, openPage} from './chromium'
import {compareTimes, measureByTurns} from './compare'
import {runMeasurement} from './run'

const measure = async () => {
  const page = await openPage('long-word')
  const draw = (name: string) => () => busyTime(page, () => page.getByText(name, {exact: true}).tap())
  compareTimes({
    ...(await measureByTurns({baseline: draw('Words'), work: draw('Word')}, 5)),
    limit: 2,
    name: 'Drawing one word of 20,000 capitals, beside as many in short words',
  })
}

runMeasurement(measure)
