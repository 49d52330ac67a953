import {setTimeout as delay} from 'node:timers/promises'
import type {Page} from '@playwright/test'
import {busyTime} from './chromium'

/** The innermost element that scrolls through hundreds of rows. */
const findList = (page: Page) =>
  page.evaluateHandle(() =>
    [...document.querySelectorAll('div')].findLast(
      ({clientHeight, scrollHeight}) => clientHeight > 0 && clientHeight < 1000 && scrollHeight > 15_000
    )
  )

/** A flick through some two hundred rows, from the top. */
export const scroll = async (page: Page) => {
  const list = await findList(page)
  await list.evaluate(element => element?.scrollTo(0, 0))
  await delay(1000)
  return busyTime(page, () =>
    list.evaluate(async element => {
      for (let frame = 0; frame < 150; frame++) {
        await new Promise(requestAnimationFrame)
        element?.scrollBy(0, 100)
      }
    })
  )
}
