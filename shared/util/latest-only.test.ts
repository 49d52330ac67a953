/*
 * Plays out races between loads by keeping the `resolve` and `reject` of each call in a list, so
 * that answers can arrive in any order. The first test runs `latestOnly` through a real store and
 * listener; the second calls `newestSoFar` directly and looks at what its promises give.
 */
import {makeStore} from '@/app/store'
import {createSetDefaultUsername} from '@/constants/actions/config'
import {createSwitchTab} from '@/constants/actions/route-tree'
import type {PhoneTab} from '@/constants/tabs'
import logger from '@/engine/logger'
import {latestOnly, newestSoFar} from './latest-only'
import {finished, listenAction} from './listener'

test('an older answer under the same key is dropped, and the end and the error of each are its own', async () => {
  jest.spyOn(logger, 'error').mockImplementation()
  const {store} = makeStore()
  const latest = latestOnly<PhoneTab>()
  const calls: Array<{answer: (username: string) => void; fail: (error: Error) => void}> = []
  const read = () => new Promise<string>((answer, fail) => calls.push({answer, fail}))
  listenAction('route-tree:switchTab', (_state, {payload: {tab}}, api) =>
    latest(api, async () => createSetDefaultUsername({username: await read()}), tab)
  )
  const ask = (tab: PhoneTab) => finished(store.dispatch(createSwitchTab({tab})))
  const stored = () => store.getState().config.defaultUsername

  const [older, newer, other] = [ask('tabs.chatTab'), ask('tabs.chatTab'), ask('tabs.fsTab')]
  calls[1]?.answer('newer')
  await newer
  calls[0]?.answer('older')
  // A cancelled task still has to settle its promise, or this would wait forever.
  await older
  expect(stored()).toBe('newer')
  calls[2]?.fail(new Error('No.'))
  await expect(other).rejects.toThrow('No.')
})

test('what keeps changing shows meanwhile, but nothing that is older than what is there', async () => {
  const newest = newestSoFar()
  const calls: Array<{answer: (result: undefined | []) => void; fail: (error: Error) => void}> = []
  const ask = () => newest(() => new Promise((answer, fail) => calls.push({answer, fail})))
  // The loads are numbered 1 to 6 under one key. Once 2 has answered, 1 is dropped, but the
  // failure of 3 is newer and gets through.
  const loads = [ask(), ask(), ask(), ask(), ask(), ask()]
  calls[1]?.answer([])
  expect(await loads[1]).toEqual([])
  calls[0]?.answer([])
  expect(await loads[0]).toBeUndefined()
  calls[2]?.fail(new Error('No.'))
  await expect(loads[2]).rejects.toThrow('No.')
  // An empty result isn't recorded, so the mark stays at 2 and load 5 still shows. That moves the
  // mark to 5, and the failure of 4 is then swallowed.
  calls[5]?.answer(undefined)
  await loads[5]
  calls[4]?.answer([])
  expect(await loads[4]).toEqual([])
  calls[3]?.fail(new Error('No.'))
  expect(await loads[3]).toBeUndefined()
})
