import type {Locator, Page} from '@playwright/test'
import type {Service} from '../service/service'
import {watchAnswers} from './answers'
import type {BareList} from './bare-list'
import {busyTime, openBareList, openClient, timeTap} from './chromium'
import {compareTimes, measureByTurns, median} from './compare'
import {scroll} from './scroll'

interface Controls {
  closer: Locator
  opener: Locator
  /** Is there once the list is open. */
  row: Locator
}

interface LongList {
  /** Leads from the first screen to the one that opens the list. */
  approach: (page: Page) => Promise<Controls>
  bare: BareList
  /** How far it can be scrolled, in frames. */
  frames?: number
  name: string
  service: Service
}

/** Measures a list of the client beside a bare one, both with their texts at hand, and leaves it open. */
export const openAndScroll = async ({approach, bare, frames, name, service}: LongList) => {
  const answers = watchAnswers(service)
  const page = await openClient(service)
  const {closer, opener, row} = await approach(page)
  const list = await openBareList(bare)
  const open = async () => {
    await opener.tap()
    await row.waitFor()
  }
  await open()
  await closer.tap()

  const refreshes: Array<number> = []
  const opening = await measureByTurns(
    {
      baseline: async () => {
        const time = await timeTap(list.getByText('Open'))
        await list.getByText('Close').tap()
        return time
      },
      work: async () => {
        answers.hold()
        const time = await timeTap(opener)
        await row.waitFor()
        let isRefreshed = false
        const refresh = await busyTime(page, async () => {
          isRefreshed = answers.release()
        })
        if (isRefreshed) refreshes.push(refresh)
        await closer.tap()
        return time
      },
    },
    15
  )
  compareTimes({...opening, limit: 2, name: `Opening ${name} from the store, beside a bare list of the rows`})
  if (refreshes.length > 0) {
    const whole = (median(opening.work) + median(refreshes)) / median(opening.baseline)
    console.log(`  and with all that the service then answers: ${whole.toFixed(1)} times`)
  }

  await list.getByText('Open').tap()
  await open()
  const scrolling = await measureByTurns(
    {baseline: () => scroll(list, frames), work: () => scroll(page, frames)},
    5
  )
  compareTimes({...scrolling, limit: 2, name: `Scrolling through ${name}, beside a bare list of the rows`})
  return page
}
