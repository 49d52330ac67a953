import type {Locator, Page} from '@playwright/test'
import type {Service} from '../service/service'
import {watchAnswers} from './answers'
import type {BareList} from './bare-list'
import {busyTime, openBareList, openClient, timeTap} from './chromium'
import {compareTimes, measureByTurns, median, openings} from './compare'
import {compareScrolling} from './scroll'

interface Controls {
  closer: Locator
  opener: Locator
  /** Is there once the list is open. */
  row: Locator
}

interface LongList {
  /** The way of the service's answer to the store has a limit of its own, and is not part of the opening. */
  answerIsApart?: boolean
  /** Leads from the first screen to the one that opens the list. */
  approach: (page: Page) => Promise<Controls>
  bare: BareList
  /** How far it can be scrolled, in frames. */
  frames?: number
  name: string
  service: Service
}

/**
 * Measures a list of the client beside a bare one, and leaves it open. An opening counts with all that the service
 * answers to it.
 */
export const openAndScroll = async ({answerIsApart, approach, bare, frames, name, service}: LongList) => {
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

  const wholeTimes: Array<number> = []
  const opening = await measureByTurns(
    {
      baseline: async () => {
        const time = await timeTap(list.getByText('Open'))
        await list.getByText('Close').tap()
        return time
      },
      work: async () => {
        if (answerIsApart) answers.hold()
        const time = await timeTap(opener)
        await row.waitFor()
        if (answerIsApart) wholeTimes.push(time + (await busyTime(page, async () => answers.release())))
        await closer.tap()
        return time
      },
    },
    openings
  )
  compareTimes({...opening, limit: 3, name: `Opening ${name}, beside a bare list of the rows`})
  if (answerIsApart) {
    const whole = median(wholeTimes) / median(opening.baseline)
    console.log(`  and with the service's answer, which is left out above: ${whole.toFixed(1)} times`)
  }

  await list.getByText('Open').tap()
  await open()
  await compareScrolling(page, list, name, frames)
  return page
}
