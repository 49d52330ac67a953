import {openPage, slowly} from './chromium'
import {runMeasurement} from './run'

const throws = 8
/** In pixels a second, as fast as a finger throws a list. */
const speed = 6000

const measure = async () => {
  const page = await openPage('long-list')
  await page.getByText('Person 0', {exact: true}).waitFor()
  await slowly(page, async session => {
    for (let thrown = 0; thrown < throws; thrown++)
      await session.send('Input.synthesizeScrollGesture', {
        gestureSourceType: 'mouse',
        speed,
        x: 200,
        y: 700,
        yDistance: -speed / 2,
      })
  })
  const {empty, frames} = await page.evaluate(() => window.seen)
  // On a single core now and then one is.
  console.log(`Throwing a list of 10,000 rows: ${empty} of ${frames} frames were empty, one in twenty may be`)
  process.exit(frames > throws && empty <= frames / 20 ? 0 : 1)
}

runMeasurement(measure)
