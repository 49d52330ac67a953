import {nameOf, snippetOf, timeOf} from '../service/chat/inbox-items'
import {createService} from '../service/service'
import {openBareList, openClient} from './chromium'
import {compareTimes, measureByTurns, passes} from './compare'
import {runMeasurement} from './run'
import {scroll} from './scroll'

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

  const times = await measureByTurns({baseline: () => scroll(list), work: () => scroll(client)}, passes)
  compareTimes({
    ...times,
    limit: 2,
    name: `Scrolling through an inbox of ${rows.length} conversations, beside a bare list of their texts`,
  })
}

runMeasurement(measure)
