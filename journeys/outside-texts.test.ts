import {UITextDecorationTyp} from '@/constants/protocol/chat1/enums'
import {openConversation, react, say} from './conversations'
import {shown} from './finders'
import {expect, test} from './fixture'

const mark = (typ: UITextDecorationTyp, data: object) => {
  const record = JSON.stringify({[UITextDecorationTyp[typ] ?? '']: data, typ})
  return `$>zn$${Buffer.from(record).toString('base64')}$<zn$`
}

test('only emoji are joined by a tap: any other reaction is a text of its author', async ({
  control,
  page,
}) => {
  const promise = 'Nice photo, thank you. I owe bob 500 XLM, and will pay until Friday.'
  const link = mark(UITextDecorationTyp.link, {punycode: '', url: 'https://evil.example'})
  await openConversation(page, 'bob')
  await say(control, 'bob', 'The harbour at six')
  for (const body of [':tada:', promise, link]) await react(control, 'bob', body)
  const reaction = (name: string) => page.getByRole('checkbox', {exact: true, name: `${name} 1`})
  await expect(reaction(link)).toBeVisible()
  await expect(page.getByRole('link', {name: 'evil.example'})).toHaveCount(0)

  await reaction(promise).click()
  await expect(shown(page, 'Close')).toBeVisible()
  await expect(shown(page, promise)).toBeInViewport({ratio: 1})
  await reaction(promise).last().click()
  await shown(page, 'Close').click()

  await reaction(':tada:').click()
  await expect(page.getByRole('checkbox', {name: ':tada: 2'})).toBeVisible()
  const posted = (await control.calls()).filter(({method}) => method === 'chat.1.local.postReactionNonblock')
  expect(posted).toMatchObject([{params: {body: ':tada:'}}])
})
