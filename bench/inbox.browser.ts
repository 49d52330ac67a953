import {setTimeout as delay} from 'node:timers/promises'
import type {Page} from '@playwright/test'
import {nameOf, snippetOf, timeOf} from '../service/chat/inbox-items'
import {createService} from '../service/service'
import {busyTime, openBareList, openClient} from './chromium'
import {compareTimes, measureByTurns} from './compare'

/** The innermost element that scrolls through thousands of rows. */
const findList = (page: Page) =>
  page.evaluateHandle(() =>
    [...document.querySelectorAll('div')].findLast(
      ({clientHeight, scrollHeight}) => clientHeight > 0 && clientHeight < 1000 && scrollHeight > 100_000
    )
  )

/** A flick through some two hundred rows, from the top. */
const scroll = async (page: Page) => {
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

const measure = async () => {
  const service = createService({world: 'large'})
  const {world} = service
  world.chat.listed = Number.POSITIVE_INFINITY
  const rows = [...world.chat.conversations.values()]
    .filter(({team}) => !team)
    .map(conversation => [
      nameOf(conversation),
      snippetOf(world, conversation, 'alice').text,
      new Date(timeOf(conversation)).toLocaleDateString('en', {day: 'numeric', month: 'short'}),
    ])
  const list = await openBareList({height: 64, rows})
  await list.getByText('Open').tap()
  const client = await openClient(service)
  await client.getByRole('tab', {name: 'Chat'}).tap()
  await client.getByRole('button', {name: /^\+\d+ more/}).tap()
  await client.getByRole('button', {name: 'Big teams'}).waitFor()

  const times = await measureByTurns({baseline: () => scroll(list), work: () => scroll(client)}, 7)
  compareTimes({
    ...times,
    limit: 2,
    name: `Scrolling through an inbox of ${rows.length} conversations, beside a bare list of their texts`,
  })
  process.exit()
}

measure().catch((error: unknown) => {
  console.error(error)
  process.exit(1)
})
