import type {Locator} from '@playwright/test'
import {busyTime, openSmallestApp} from './chromium'
import {compareTimes, measureByTurns} from './compare'

const rounds = 5

interface Typing {
  /** Between two keys, in ms. */
  delay?: number
  keys: Iterable<string>
  limit: number
  name: string
  /** What stands in the field before each round. */
  start?: string
}

/** Measures the work on each key that is typed into a field of the client, beside a field that has nothing to do. */
export const keysBesidePlainField = async () => {
  const plain = (await openSmallestApp()).getByRole('textbox')
  return async (field: Locator, {delay = 50, keys, limit, name, start = ''}: Typing) => {
    const pressed = [...keys]
    const timeKeys = async (into: Locator) => {
      const page = into.page()
      await busyTime(page, () => into.fill(start))
      const time = await busyTime(page, async () => {
        for (const key of pressed) await page.keyboard.press(key, {delay})
      })
      return time / pressed.length
    }
    const times = await measureByTurns({baseline: () => timeKeys(plain), work: () => timeKeys(field)}, rounds)
    compareTimes({...times, limit, name: `${name}, beside one in a plain field`})
  }
}
