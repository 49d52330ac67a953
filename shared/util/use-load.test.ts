/*
 * Plays the service for `useLoad`: each call of the loader stays open until the test settles it,
 * so answers can arrive in whatever order a case needs. `loads` keeps both ends of every promise
 * in the order of the calls, beginning with the one made on mounting; a reload or a new key adds
 * the next. After each step the tests look at what the hook returns.
 */
import {act, renderHook} from '@testing-library/react-native'
import {RPCError} from '@/engine/errors'
import {errors} from '@/engine/transport'
import {useLoad} from './use-load'

const draw = () => {
  const loads: Array<{fail: (error: Error) => void; succeed: (data: string) => void}> = []
  const load = () => new Promise<string>((succeed, fail) => loads.push({fail, succeed}))
  return {...renderHook((key: string) => useLoad(load, key), {initialProps: 'acme'}), loads}
}

test('only the newest answer shows, and never that of another key', async () => {
  const {loads, rerender, result} = draw()
  await act(async () => loads[0]?.succeed('of acme'))
  act(() => void result.current.reload())
  expect(result.current).toMatchObject({data: 'of acme', loading: true})

  rerender('beta')
  // Mounting was load number 1, the reload 2, and the new key has started 3. This answer belongs
  // to 2, which is no longer `newest`, so it is dropped instead of showing under beta.
  await act(async () => loads[1]?.succeed('of acme, late'))
  expect(result.current).toMatchObject({data: undefined, loading: true})
  await act(async () => loads[2]?.succeed('of beta'))
  expect(result.current).toMatchObject({data: 'of beta', loading: false})

  act(() => void result.current.reload())
  act(() => void result.current.reload())
  // Numbers 4 and 5 are both open here. 5 is `newest` and gets shown; 4 answers afterwards, no
  // longer matches, and changes nothing.
  await act(async () => loads[4]?.succeed('newer'))
  await act(async () => loads[3]?.succeed('older'))
  expect(result.current.data).toBe('newer')
})

test('a failure ends the wait, and stands until the next try', async () => {
  const {loads, result} = draw()
  await act(async () => loads[0]?.fail(new Error('No.')))
  expect(result.current).toMatchObject({error: new Error('No.'), loading: false})
  act(() => void result.current.reload())
  expect(result.current).toMatchObject({error: undefined, loading: true})
})

test('what a lost connection cuts off is loaded with the next, and fails if that is lost as well', async () => {
  const lost = new RPCError(errors.msg[errors.EOF] ?? '', errors.EOF)
  const {loads, result} = draw()
  await act(async () => loads[0]?.fail(lost))
  expect(result.current).toMatchObject({error: undefined, loading: true})
  await act(async () => loads[1]?.succeed('after all'))
  expect(result.current).toMatchObject({data: 'after all', loading: false})

  act(() => void result.current.reload())
  for (const cut of [2, 3]) await act(async () => loads[cut]?.fail(lost))
  expect(result.current).toMatchObject({error: lost, loading: false})
  expect(loads).toHaveLength(4)
})
