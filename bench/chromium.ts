import {setTimeout as delay} from 'node:timers/promises'
import {type CDPSession, chromium, type Locator, type Page} from '@playwright/test'
import {buildSync} from 'esbuild'
import {browserBuild} from '../scripts/browser-build'
import {findChromium} from '../scripts/chromium'
import {root} from '../scripts/expo'
import {exportClient} from '../scripts/export-client'
import {serve} from '../service/http/server'
import type {Service} from '../service/service'
import type {BareList} from './bare-list'
import {serveSmallestApp} from './serve-smallest-app'
import {stopWatchingTraffic} from './traffic'

const slowdown = 4
const phone = {deviceScaleFactor: 2, hasTouch: true, isMobile: true, viewport: {height: 840, width: 412}}

const newPage = async () => {
  const browser = await chromium.launch({executablePath: findChromium()})
  return browser.newPage(phone)
}

const openAddress = async (address: string) => {
  const page = await newPage()
  await page.goto(address)
  await stopWatchingTraffic(page)
  return page
}

/** The client, talking to this service. */
export const openClient = async (service: Service) => {
  await exportClient('web')
  const {port} = await serve(service, {port: 0})
  return openAddress(`http://localhost:${port}`)
}

/** An app with nothing to type in but a plain field. */
export const openSmallestApp = async () => openAddress(await serveSmallestApp())

/** A page that `bench/<name>.tsx` fills. What it is given, it finds in the window. */
export const openPage = async (name: string, given: object = {}) => {
  const outfile = `${root}/dist/bench/${name}.js`
  buildSync({
    ...browserBuild,
    define: {...browserBuild.define, global: 'window', 'process.env': '{}'},
    entryPoints: [`${root}/bench/${name}.tsx`],
    jsx: 'automatic',
    minify: true,
    outfile,
  })
  const page = await newPage()
  await page.setContent(
    '<meta name="viewport" content="width=device-width"><body style="margin: 0"><div id="root" style="display: flex; height: 100vh">'
  )
  await page.evaluate(values => {
    Object.assign(window, values)
  }, given)
  await page.addScriptTag({path: outfile})
  return page
}

/** In seconds of work between two looks. */
const atRest = 0.0025

/** A page with nothing but a list of plain texts, which a tap on "Open" shows and one on "Close" takes away. */
export const openBareList = (bareList: BareList) => openPage('bare-list', {bareList})

/** Runs an action with the processor as much slower as a phone's is. */
export const slowly = async <Result>(page: Page, action: (session: CDPSession) => Promise<Result>) => {
  const session = await page.context().newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', {rate: slowdown})
  const result = await action(session)
  await session.send('Emulation.setCPUThrottlingRate', {rate: 1})
  await session.detach()
  return result
}

const busySeconds = async (session: CDPSession) => {
  const {metrics} = await session.send('Performance.getMetrics')
  return metrics.find(({name}) => name === 'TaskDuration')?.value ?? 0
}

/**
 * How long the page's main thread works on an action and on all that comes of it, in ms. For a ratio the processor
 * needn't be slowed down, which is done so unevenly that one round may take five times as long as the next.
 */
export const busyTime = async (page: Page, action: () => Promise<unknown>) => {
  const session = await page.context().newCDPSession(page)
  await session.send('Performance.enable', {timeDomain: 'threadTicks'})
  const started = await busySeconds(session)
  await action()
  let last: number
  let now = started
  do {
    await delay(300)
    last = now
    now = await busySeconds(session)
  } while (now - last > atRest)
  await session.detach()
  return (now - started) * 1000
}

/** The work that a tap causes. The search for its place runs on the page's main thread too, so it comes first. */
export const timeTap = async (target: Locator) => {
  await target.tap({trial: true})
  const box = await target.boundingBox()
  if (!box) throw new Error(`There is no ${target} to tap.`)
  const page = target.page()
  await busyTime(page, async () => {})
  return busyTime(page, () => page.touchscreen.tap(box.x + box.width / 2, box.y + box.height / 2))
}
