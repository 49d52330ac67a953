import {act, renderHook} from '@testing-library/react-native'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'
import {makeStore} from '@/app/store'
import logger from '@/engine/logger'
import {useSetting} from './use-setting'

const draw = () => {
  const saves: Array<{fail: (error: Error) => void; succeed: () => void; value: string}> = []
  const save = (value: string) => new Promise<void>((succeed, fail) => saves.push({fail, succeed, value}))
  const {store} = makeStore()
  const wrapper = ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>
  const hook = renderHook((stored: string) => useSetting(stored, save), {initialProps: 'reader', wrapper})
  return {...hook, choose: (value: string) => act(() => hook.result.current.set(value)), saves, store}
}

test('one save runs at a time, and the last choice wins, also when it is the stored one', async () => {
  const {choose, rerender, result, saves} = draw()
  for (const role of ['writer', 'admin', 'reader']) choose(role)
  expect(saves).toHaveLength(1)
  rerender('writer')
  await act(async () => saves[0]?.succeed())
  expect(result.current).toMatchObject({saving: true, value: 'reader'})
  await act(async () => saves[1]?.succeed())
  expect(saves.map(({value}) => value)).toEqual(['writer', 'reader'])
  // The store has not heard of it yet.
  expect(result.current).toMatchObject({saving: false, value: 'reader'})
  rerender('reader')
  rerender('writer')
  expect(result.current.value).toBe('writer')
})

test('a refused choice goes back and says so, also once its screen has gone', async () => {
  jest.spyOn(logger, 'error').mockImplementation()
  const {choose, result, saves, store, unmount} = draw()
  choose('admin')
  await act(async () => saves[0]?.fail(new Error('No.')))
  expect(result.current).toMatchObject({error: new Error('No.'), saving: false, value: 'reader'})
  expect(store.getState().config.globalError).toBeUndefined()

  choose('owner')
  expect(result.current.error).toBeUndefined()
  unmount()
  await act(async () => saves[1]?.fail(new Error('Never.')))
  expect(store.getState().config.globalError).toEqual(new Error('Never.'))
})
