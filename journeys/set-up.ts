import {findChromium} from '../scripts/chromium'
import {exportClient} from '../scripts/export-client'

/** The workers find the browser through the environment, which they take over from here. */
export default async () => {
  const chromium = findChromium()
  if (!chromium)
    throw new Error('The journeys need Chromium: install it, or set CHROMIUM_PATH to the program.')
  process.env['CHROMIUM_PATH'] = chromium
  await exportClient('web')
}
