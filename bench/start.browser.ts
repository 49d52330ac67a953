import {readFile} from 'node:fs/promises'
import {createServer} from 'node:http'
import {extname, join} from 'node:path'
import {type Browser, chromium} from '@playwright/test'
import {findChromium} from '../scripts/chromium'
import {root} from '../scripts/expo'
import {exportClient, runExport} from '../scripts/export-client'
import {serve} from '../service/http/server'
import {createService} from '../service/service'
import {compareTimes, measureByTurns} from './compare'
import {runMeasurement} from './run'

const rounds = 12

/** Whatever else the machine does can only make a start slower. */
const fastest = (times: ReadonlyArray<number>) => [...times].sort((a, b) => a - b).slice(0, rounds / 3)

const serveFolder = (folder: string) =>
  new Promise<string>(resolve => {
    const server = createServer(async ({url = '/'}, response) => {
      const file = extname(url) ? url : 'index.html'
      response.setHeader('content-type', file.endsWith('.js') ? 'text/javascript' : 'text/html')
      response.end(await readFile(join(folder, file)).catch(() => ''))
    })
    server.listen(0, '127.0.0.1', () => {
      const address = server.address()
      if (address && typeof address === 'object') resolve(`http://localhost:${address.port}`)
    })
  })

/** How long after the page was opened its tabs are there, in ms. */
const timeToTabs = async (browser: Browser, address: string) => {
  const page = await browser.newPage()
  await page.goto(address)
  const shown = await page.waitForFunction(
    () => document.querySelector('[role=tab][aria-selected=true]') && performance.now()
  )
  const time = Number(await shown.jsonValue())
  await page.close()
  return time
}

const measure = async () => {
  const smallestApp = join(root, 'dist/smallest-app')
  await exportClient('web')
  await runExport('web', smallestApp, join(root, 'bench/smallest-app'))
  const {port} = await serve(createService(), {port: 0})
  const addresses = {baseline: await serveFolder(smallestApp), work: `http://localhost:${port}`}

  const browser = await chromium.launch({executablePath: findChromium()})
  const times = await measureByTurns(
    {
      baseline: () => timeToTabs(browser, addresses.baseline),
      work: () => timeToTabs(browser, addresses.work),
    },
    rounds
  )
  await browser.close()
  compareTimes({
    baseline: fastest(times.baseline),
    limit: 1.5,
    name: 'From opening the page to its tabs',
    work: fastest(times.work),
  })
}

runMeasurement(measure)
