import type {Page} from '@playwright/test'
import {keyToConversationID} from '@/constants/chat/ids'
import {TLFIdentifyBehavior} from '@/constants/protocol/zarnith1/enums'
import {between} from '../service/chat/conversations'
import {textOf} from '../service/chat/messages'
import {createService} from '../service/service'
import {busyTime, openBareList, openClient} from './chromium'
import {compareTimes, measureByTurns} from './compare'

const measure = async () => {
  const service = createService({world: 'signed-in'})
  const talk = between(service.world, ['alice', 'kofi'])
  if (!talk) throw new Error('Nobody talks with kofi.')
  // Brings him to the top of the inbox.
  await service.act('kofi', 'chat.1.local.postTextNonblock', {
    body: 'Are you there?',
    clientPrev: 0,
    conversationID: keyToConversationID(talk.id),
    identifyBehavior: TLFIdentifyBehavior.chatGui,
    tlfName: '',
    tlfPublic: false,
  })
  const texts = talk.messages.map(({body}) => textOf(body))
  const list = await openBareList({rows: texts.map(text => [text]), startsAtEnd: true})
  const client = await openClient(service)
  await client.getByRole('tab', {name: 'Chat'}).tap()

  const open = async (page: Page, name: string) => {
    const time = await busyTime(page, () => page.getByText(name, {exact: true}).first().tap())
    await page
      .getByText(texts.at(-2) ?? '', {exact: true})
      .last()
      .waitFor()
    return time
  }
  const openList = async () => {
    const time = await open(list, 'Open')
    await list.getByText('Close').tap()
    return time
  }
  const openThread = async () => {
    const time = await open(client, 'kofi')
    await client.getByRole('button', {exact: true, name: 'Back'}).tap()
    await client.getByRole('tab', {name: 'Chat'}).waitFor()
    return time
  }
  const times = await measureByTurns({baseline: openList, work: openThread}, 10)
  compareTimes({
    ...times,
    limit: 2,
    name: `Opening a thread of ${texts.length} messages, beside a bare list of their texts`,
  })
  process.exit()
}

measure().catch((error: unknown) => {
  console.error(error)
  process.exit(1)
})
