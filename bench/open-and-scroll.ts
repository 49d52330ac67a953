import type {Locator} from '@playwright/test'
import type {BareList} from './bare-list'
import {openBareList, timeTap} from './chromium'
import {compareTimes, measureByTurns} from './compare'
import {scroll} from './scroll'

interface LongList {
  bare: BareList
  close: () => Promise<void>
  /** How far it can be scrolled, in frames. */
  frames?: number
  name: string
  opener: Locator
  /** Is there once the list is open. */
  row: Locator
}

/** Measures a list of the client beside a bare one, and leaves it open. */
export const openAndScroll = async ({bare, close, frames, name, opener, row}: LongList) => {
  const page = opener.page()
  const list = await openBareList(bare)
  const opening = await measureByTurns(
    {
      baseline: async () => {
        const time = await timeTap(list.getByText('Open'))
        await list.getByText('Close').tap()
        return time
      },
      work: async () => {
        const time = await timeTap(opener)
        await row.waitFor()
        await close()
        return time
      },
    },
    9
  )
  compareTimes({...opening, limit: 2, name: `Opening ${name}, beside a bare list of the rows`})
  await list.getByText('Open').tap()
  await opener.tap()
  await row.waitFor()
  const scrolling = await measureByTurns(
    {baseline: () => scroll(list, frames), work: () => scroll(page, frames)},
    5
  )
  compareTimes({...scrolling, limit: 2, name: `Scrolling through ${name}, beside a bare list of the rows`})
}
