/*
 * Tests `useLoad` inside a Provider, with a store through which a new connection can be announced.
 * `draw` hands out the open loads together with `connect`; the tests settle the loads by index and
 * check the hook's result after each step. Every `draw` makes its own store, so a handshake in one
 * test doesn't reach another.
 */
import {act, renderHook} from '@testing-library/react-native'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'
import {makeStore} from '@/app/store'
import {createDaemonHandshake} from '@/constants/actions/config'
import {useLoad} from './use-load'

const draw = () => {
  const loads: Array<{fail: (error: Error) => void; succeed: (data: string) => void}> = []
  // The push runs while the promise is being built, so an entry is there as soon as the hook has
  // called the loader.
  const load = () => new Promise<string>((succeed, fail) => loads.push({fail, succeed}))
  const {store} = makeStore()
  const wrapper = ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>
  const connect = () =>
    act(() => void store.dispatch(createDaemonHandshake({firstTimeConnecting: false, version: 2})))
  return {
    ...renderHook((key: string) => useLoad(load, key), {initialProps: 'acme', wrapper}),
    connect,
    loads,
  }
}

test('only the newest answer shows, and never that of another key', async () => {
  const {loads, rerender, result} = draw()
  await act(async () => loads[0]?.succeed('of acme'))
  act(() => void result.current.reload())
  expect(result.current).toMatchObject({data: 'of acme', loading: true})

  rerender('beta')
  await act(async () => loads[1]?.succeed('of acme, late'))
  // Data is kept over a reload only if its key equals the new one, so acme's is gone before beta
  // has answered.
  expect(result.current).toMatchObject({data: undefined, loading: true})
  await act(async () => loads[2]?.succeed('of beta'))
  expect(result.current).toMatchObject({data: 'of beta', loading: false})

  act(() => void result.current.reload())
  act(() => void result.current.reload())
  await act(async () => loads[4]?.succeed('newer'))
  await act(async () => loads[3]?.succeed('older'))
  expect(result.current.data).toBe('newer')
})

test('a failure ends the wait, and stands until the next try', async () => {
  const {loads, result} = draw()
  await act(async () => loads[0]?.fail(new Error('No.')))
  expect(result.current).toMatchObject({error: new Error('No.'), loading: false})
  // `reload` sets a state without `error` before it first awaits, so a plain `act` is enough to
  // see the failure gone.
  act(() => void result.current.reload())
  expect(result.current).toMatchObject({error: undefined, loading: true})
})

test('what has been loaded is loaded anew with each new connection', async () => {
  const {connect, loads, result} = draw()
  await act(async () => loads[0]?.succeed('of yesterday'))
  connect()
  // The key is still 'acme', so the old data stays in view while loads[1], which no `reload` in
  // this test asked for, is open.
  expect(result.current).toMatchObject({data: 'of yesterday', loading: true})
  await act(async () => loads[1]?.succeed('of today'))
  expect(result.current).toMatchObject({data: 'of today', loading: false})
})
