import type {CDPSession, Page} from '@playwright/test'

interface Innards {
  _connection: {toImpl: (page: Page) => {delegate: {_mainFrameSession: {_client: CDPSession}}}}
}

const hasInnards = (page: Page): page is Page & Innards => '_connection' in page

/**
 * Playwright has the page copy out all its traffic, on the main thread: for a long answer of the service that
 * takes about as long as reading it. It has no switch for this.
 */
export const stopWatchingTraffic = async (page: Page) => {
  if (!hasInnards(page)) throw new Error('Playwright has changed.')
  await page._connection.toImpl(page).delegate._mainFrameSession._client.send('Network.disable')
}
