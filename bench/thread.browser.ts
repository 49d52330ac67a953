import type {Page} from '@playwright/test'
import {MessageType} from '@/constants/protocol/chat1/enums'
import {between} from '../service/chat/conversations'
import {textOf} from '../service/chat/messages'
import type {Message} from '../service/chat/state'
import {createService} from '../service/service'
import {busyTime, openBareList, openClient, timeTap} from './chromium'
import {compareTimes, measureByTurns, openings} from './compare'
import {runMeasurement} from './run'
import {compareScrolling} from './scroll'

const hour = 60 * 60 * 1000

/** Makes a busy thread of a talk: reactions, countdowns, quotes and notices among its texts. */
const mix = (messages: ReadonlyArray<Message>) => {
  for (const message of messages) {
    const {body, id, time} = message
    if (id % 5 === 0) message.reactions = new Map([[':+1:', new Map([['kofi', time]])]])
    if (id % 7 === 0) message.explodes = {at: Date.now() + id * hour}
    else if (id % 11 === 0) message.replyTo = id - 1
    else if (id % 13 === 0)
      message.body = {headline: {headline: textOf(body)}, messageType: MessageType.headline}
  }
}

const prepare = async (isMixed: boolean) => {
  const service = createService({world: 'signed-in'})
  const {messages = []} = between(service.world, ['alice', 'kofi']) ?? {}
  // Brings him to the top of the inbox.
  for (const message of messages.slice(-1)) message.time = Date.now()
  if (isMixed) mix(messages)
  const client = await openClient(service)
  await client.getByRole('tab', {name: 'Chat'}).tap()
  return {client, texts: messages.map(({body}) => textOf(body))}
}

type Thread = Awaited<ReturnType<typeof prepare>>

const tap = (page: Page, name: string) => page.getByText(name, {exact: true}).first().tap()

const measureOpening = async ({client, texts}: Thread, kind: string) => {
  const list = await openBareList({rows: texts.map(text => [text]), startsAtEnd: true})
  const open = async (page: Page, name: string) => {
    const time = await timeTap(page.getByText(name, {exact: true}).first())
    await page
      .getByText(texts.at(-2) ?? '', {exact: true})
      .last()
      .waitFor()
    return time
  }
  const openList = async () => {
    const time = await open(list, 'Open')
    await tap(list, 'Close')
    return time
  }
  const openThread = async () => {
    const time = await open(client, 'kofi')
    await client.getByRole('button', {exact: true, name: 'Back'}).tap()
    await client.getByRole('tab', {name: 'Chat'}).waitFor()
    return time
  }
  compareTimes({
    ...(await measureByTurns({baseline: openList, work: openThread}, openings)),
    limit: 3,
    name: `Opening a thread of ${texts.length} ${kind}, beside a bare list of their texts`,
  })
}

const measureScrolling = async ({client, texts}: Thread, kind: string) => {
  // About as high as the thread's rows, so that as many go by.
  const list = await openBareList({height: 70, rows: texts.map(text => [text])})
  await tap(list, 'Open')
  await tap(client, 'kofi')
  await client.mouse.move(200, 400)
  const beginning = client.getByText('This conversation is end-to-end encrypted.')
  while (!(await beginning.isVisible())) await busyTime(client, () => client.mouse.wheel(0, -5000))
  await compareScrolling(client, list, `${texts.length} ${kind}`)
}

const measure = async () => {
  await measureOpening(await prepare(false), 'texts')
  const mixed = await prepare(true)
  await measureOpening(mixed, 'messages of mixed kinds')
  await measureScrolling(mixed, 'messages of mixed kinds')
}

runMeasurement(measure)
