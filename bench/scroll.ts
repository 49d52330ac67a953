import {setTimeout as delay} from 'node:timers/promises'
import type {Page} from '@playwright/test'
import {busyTime} from './chromium'
import {compareTimes, fastest, measureByTurns} from './compare'

const passes = 7

/** The innermost element that scrolls through hundreds of rows or more. */
const findList = (page: Page) =>
  page.evaluateHandle(() =>
    [...document.querySelectorAll('div')].findLast(
      ({clientHeight, scrollHeight}) => clientHeight > 0 && clientHeight < 1000 && scrollHeight > 8000
    )
  )

/** A flick through some two hundred rows, from the top. */
const scroll = async (page: Page, frames = 150) => {
  const list = await findList(page)
  await list.evaluate(element => element?.scrollTo(0, 0))
  await delay(1000)
  return busyTime(page, () =>
    list.evaluate(async (element, count) => {
      for (let frame = 0; frame < count; frame++) {
        await new Promise(requestAnimationFrame)
        element?.scrollBy(0, 100)
      }
    }, frames)
  )
}

/** Compares a list that is open in the client with a bare one. */
export const compareScrolling = async (client: Page, list: Page, name: string, frames?: number) => {
  const times = await measureByTurns(
    {baseline: () => scroll(list, frames), work: () => scroll(client, frames)},
    passes
  )
  compareTimes({
    baseline: fastest(times.baseline),
    limit: 2,
    name: `Scrolling through ${name}, beside a bare list of the texts`,
    work: fastest(times.work),
  })
}
