import type {Page} from '@playwright/test'
import {createService} from '../service/service'
import {teamNamed} from '../service/teams/state'
import {busyTime, openBareList, openClient} from './chromium'
import {compareTimes, measureByTurns} from './compare'
import {scroll} from './scroll'

const measure = async () => {
  const service = createService({world: 'large'})
  const names = [...(teamNamed(service.world, 'allaboard')?.members.keys() ?? [])]
  const list = await openBareList({height: 56, rows: names.map(name => [name])})
  const client = await openClient(service)
  await client.getByRole('tab', {name: 'Teams'}).tap()

  const open = async (page: Page, label: string) => {
    const opener = await page.getByText(label, {exact: true}).first().elementHandle()
    return busyTime(page, async () => {
      await opener?.tap()
      await page.getByText(names[1] ?? '', {exact: true}).waitFor()
    })
  }
  const opening = await measureByTurns(
    {
      baseline: async () => {
        const time = await open(list, 'Open')
        await list.getByText('Close').tap()
        return time
      },
      work: async () => {
        const time = await open(client, 'allaboard')
        await client.getByRole('button', {exact: true, name: 'Back'}).tap()
        await client.getByRole('button', {name: 'Create a team'}).waitFor()
        return time
      },
    },
    7
  )
  const subject = `a team of ${names.length}, beside a bare list of their names`
  compareTimes({...opening, limit: 2, name: `Opening ${subject}`})

  await open(list, 'Open')
  await open(client, 'allaboard')
  const scrolling = await measureByTurns({baseline: () => scroll(list), work: () => scroll(client)}, 5)
  compareTimes({...scrolling, limit: 2, name: `Scrolling through ${subject}`})
  process.exit()
}

measure().catch((error: unknown) => {
  console.error(error)
  process.exit(1)
})
