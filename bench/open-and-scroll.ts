import type {Page} from '@playwright/test'
import type {BareList} from './bare-list'
import {busyTime, openBareList} from './chromium'
import {compareTimes, measureByTurns} from './compare'
import {scroll} from './scroll'

interface LongList {
  bare: BareList
  close: () => Promise<void>
  /** How far it can be scrolled, in frames. */
  frames?: number
  name: string
  open: () => Promise<void>
  page: Page
}

/** Measures a list of the client beside a bare one, and leaves it open. */
export const openAndScroll = async ({bare, close, frames, name, open, page}: LongList) => {
  const list = await openBareList(bare)
  const opening = await measureByTurns(
    {
      baseline: async () => {
        const time = await busyTime(list, () => list.getByText('Open').tap())
        await list.getByText('Close').tap()
        return time
      },
      work: async () => {
        const time = await busyTime(page, open)
        await close()
        return time
      },
    },
    5
  )
  compareTimes({...opening, limit: 2, name: `Opening ${name}, beside a bare list of the rows`})
  await list.getByText('Open').tap()
  await open()
  const scrolling = await measureByTurns(
    {baseline: () => scroll(list, frames), work: () => scroll(page, frames)},
    5
  )
  compareTimes({...scrolling, limit: 2, name: `Scrolling through ${name}, beside a bare list of the rows`})
}
