import {type Browser, chromium} from '@playwright/test'
import {findChromium} from '../scripts/chromium'
import {exportClient} from '../scripts/export-client'
import {serve} from '../service/http/server'
import {createService} from '../service/service'
import {compareTimes, fastest, measureByTurns, median} from './compare'
import {runMeasurement} from './run'
import {serveSmallestApp} from './serve-smallest-app'

const rounds = 12

/** In every new window Chromium would load its address bar's own pages, at the same time as ours. */
const withoutAddressBar = '--disable-features=WebUIOmniboxPopup,WebUIOmniboxAimPopup,WebUIOmniboxFullPopup'

const tabs = '//*[@role="tab"][@aria-selected="true"]'
/** Of the People tab, once its feed is there. */
const feed = '//*[text()="Consider following..."]'

/** How long after the page was opened such an element is there, in ms. */
const timeTo = async (element: string, browser: Browser, address: string) => {
  const page = await browser.newPage()
  await page.goto(address)
  const shown = await page.waitForFunction(
    path =>
      document.evaluate(path, document, null, XPathResult.BOOLEAN_TYPE).booleanValue && performance.now(),
    element
  )
  const time = Number(await shown.jsonValue())
  await page.close()
  return time
}

const measure = async () => {
  await exportClient('web')
  const {port} = await serve(createService(), {port: 0})
  const addresses = {baseline: await serveSmallestApp(), work: `http://localhost:${port}`}

  const browser = await chromium.launch({args: [withoutAddressBar], executablePath: findChromium()})
  const times = await measureByTurns(
    {
      baseline: () => timeTo(tabs, browser, addresses.baseline),
      work: () => timeTo(tabs, browser, addresses.work),
    },
    rounds
  )
  const fullTimes: Array<number> = []
  while (fullTimes.length < rounds) fullTimes.push(await timeTo(feed, browser, addresses.work))
  await browser.close()
  compareTimes({
    baseline: fastest(times.baseline),
    limit: 1.8,
    name: 'From opening the page to its tabs',
    work: fastest(times.work),
  })
  console.log(`  and to the first full screen: ${median(fastest(fullTimes)).toFixed(0)} ms`)
}

runMeasurement(measure)
