/*
 * Compares scrolling the whole inbox in the client with scrolling a bare list that shows the same
 * names, snippets and dates.
 */
import {nameOf, snippetOf, timeOf} from '../service/chat/inbox-items'
import {createService} from '../service/service'
import {openBareList, openClient} from './chromium'
import {runMeasurement} from './run'
import {compareScrolling} from './scroll'

const measure = async () => {
  const service = createService({world: 'large'})
  const {world} = service
  world.chat.listed = Number.POSITIVE_INFINITY
  // Conversations of teams are left out; the rest become rows of three texts, the last a date such
  // as "Nov 14".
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
  // Matches whatever number the button shows, as in "+25 more".
  await client.getByRole('button', {name: /^\+\d+ more/}).tap()
  await client.getByRole('button', {name: 'Big teams'}).waitFor()

  await compareScrolling(client, list, `an inbox of ${rows.length} conversations`)
}

runMeasurement(measure)
