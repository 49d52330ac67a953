/*
 * Runs `useSetting` together with a real `useLoad`, against a service whose answers the test gives
 * by hand. Saves and loads are recorded in two lists, so a test can check what was sent and settle
 * each call when it likes. The stored value comes from the load, and a successful save starts
 * another one, so most cases go from a choice to its save and on to the reload.
 */
import {act, renderHook} from '@testing-library/react-native'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'
import {makeStore} from '@/app/store'
import logger from '@/engine/logger'
import {useLoad} from './use-load'
import {useSetting} from './use-setting'

/**
 * `value` is what a save was asked to store; loads leave it undefined.
 */
interface Call {
  fail: (error: Error) => void
  succeed: (value: string) => void
  value?: string
}

/** A service that answers when the test wants it to. */
const draw = async () => {
  const saves: Array<Call> = []
  const loads: Array<Call> = []
  const call = (calls: Array<Call>, value?: string) =>
    new Promise<string>((succeed, fail) => calls.push({fail, succeed, value}))
  const {store} = makeStore()
  const wrapper = ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>
  const hook = renderHook(
    () => {
      const load = useLoad(() => call(loads))
      return {...useSetting(load.data, value => call(saves, value), load), retry: load.reload}
    },
    {wrapper}
  )
  // Settles the newest call. Answering `saves` twice reaches two different calls if the first
  // answer has started another save.
  const answer = (calls: Array<Call>, value = '') => act(async () => calls.at(-1)?.succeed(value))
  // The first load is answered before a test gets the hook, so each begins with 'reader' stored.
  await answer(loads, 'reader')
  return {
    ...hook,
    answer,
    choose: (value: string) => act(() => hook.result.current.set(value)),
    loads,
    saves,
    store,
  }
}

test('one save runs at a time, and the last choice wins, also when it is the stored one', async () => {
  const {answer, choose, result, saves} = await draw()
  // 'writer' is sent at once; 'admin' and 'reader' merely replace what is wanted. When 'writer'
  // has been saved, 'reader' differs from it and is sent, though it equals the loaded value,
  // because the service now holds 'writer'. 'admin' is never sent.
  for (const role of ['writer', 'admin', 'reader']) choose(role)
  expect(saves).toHaveLength(1)
  await answer(saves)
  expect(result.current).toMatchObject({saving: true, value: 'reader'})
  await answer(saves)
  expect(saves.map(({value}) => value)).toEqual(['writer', 'reader'])
  expect(result.current).toMatchObject({saving: false, value: 'reader'})
})

test('a saved choice shows until it is known what the service holds now', async () => {
  jest.spyOn(logger, 'error').mockImplementation()
  const {answer, choose, loads, result, saves} = await draw()
  choose('writer')
  await answer(saves)
  // This is the reload that the save started. Since it failed, the loaded value is still the old
  // 'reader', and dropping the choice would show that.
  await act(async () => loads.at(-1)?.fail(new Error('No.')))
  expect(result.current).toMatchObject({saving: false, value: 'writer'})
  // Somebody has changed it back, so nothing differs from before.
  await act(async () => void result.current.retry())
  await answer(loads, 'reader')
  expect(result.current.value).toBe('reader')
})

test('a refused choice goes back and says so, also once its screen has gone', async () => {
  jest.spyOn(logger, 'error').mockImplementation()
  const {choose, result, saves, store, unmount} = await draw()
  choose('admin')
  await act(async () => saves[0]?.fail(new Error('No.')))
  expect(result.current).toMatchObject({error: new Error('No.'), saving: false, value: 'reader'})
  // While the screen is there, the hook's own `error` carries the failure. After the unmount below
  // nobody could see it there, so it goes to the store.
  expect(store.getState().config.globalError).toBeUndefined()

  choose('owner')
  expect(result.current.error).toBeUndefined()
  unmount()
  await act(async () => saves[1]?.fail(new Error('Never.')))
  expect(store.getState().config.globalError).toEqual(new Error('Never.'))
})
