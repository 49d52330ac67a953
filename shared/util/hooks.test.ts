/*
 * Renders the hooks in a bare component and checks what they do across new renders and after
 * unmounting, when late taps and answers must have no effect.
 */
import {act, renderHook} from '@testing-library/react-native'
import {useDepChangeEffect, useRPC, useSafeCallback} from './hooks'

test('a safe callback calls the latest function, and none once the screen is gone', () => {
  const calls: Array<string> = []
  const {rerender, result, unmount} = renderHook<(what: string) => void, {screen: string}>(
    ({screen}) => useSafeCallback(what => calls.push(`${what} ${screen}`)),
    {initialProps: {screen: 'old'}}
  )
  const first = result.current
  rerender({screen: 'new'})
  // The identity must hold although `run` is a new closure in each render; the calls below go
  // through the function from the first render, yet report "new".
  expect(result.current).toBe(first)
  first('tap')
  first('again')
  unmount()
  first('late')
  expect(calls).toEqual(['tap new', 'again new'])
})

test('an effect on changes leaves out the first render', () => {
  const effect = jest.fn()
  const {rerender} = renderHook<void, {value: number}>(({value}) => useDepChangeEffect(effect, [value]), {
    initialProps: {value: 1},
  })
  rerender({value: 1})
  expect(effect).not.toHaveBeenCalled()
  rerender({value: 2})
  expect(effect).toHaveBeenCalledTimes(1)
})

test.each<[string, (n: number) => Promise<string>, boolean, Array<string>]>([
  ['succeeds', async n => `got ${n}`, false, ['got 3']],
  ['fails', () => Promise.reject(new Error('offline')), false, ['failed: offline']],
  ['comes too late', async n => `got ${n}`, true, []],
])('a call that %s', async (_how, stub, gone, expected) => {
  const seen: Array<string> = []
  const {result, unmount} = renderHook(() => useRPC(stub))
  const call = result.current(
    [3],
    text => seen.push(text),
    error => seen.push(`failed: ${error.message}`)
  )
  // The stub's promise may be settled by now, but the code behind its `await` runs only after this
  // synchronous unmount, so the answer finds the screen gone.
  if (gone) unmount()
  await act(() => call)
  expect(seen).toEqual(expected)
})
