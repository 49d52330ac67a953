/*
 * Runs `useDialogCall` against a real store, with calls that stay open until the test settles
 * them. `call` files the two ends of its promise in `calls`, whether the dialog makes the call
 * itself or dispatches an action whose listener does. The index in `calls` is thus the order in
 * which calls were made, and a test decides which succeeds or fails, and whether the dialog is
 * still there by then.
 */
import {act, renderHook} from '@testing-library/react-native'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'
import {listenToWish} from '@/actions/wishes'
import {makeStore} from '@/app/store'
import {createInstallerRan} from '@/constants/actions/config'
import {createPopStack} from '@/constants/actions/route-tree'
import logger from '@/engine/logger'
import {holdPage, untilNothingIsHeld} from '@/router-v2/navigation'
import {useDialogCall} from './use-dialog-call'

let calls: Array<{fail: (error: Error) => void; succeed: () => void}>
const call = () => new Promise<void>((succeed, fail) => calls.push({fail, succeed}))

const openDialog = (submitCall: Parameters<typeof useDialogCall>[0]) => {
  calls = []
  const close = jest.fn()
  const {store} = makeStore()
  // The listener uses the same `call`, so both ways of submitting can be checked through `calls`.
  listenToWish('config:installerRan', call)
  const wrapper = ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>
  return {...renderHook(() => useDialogCall(submitCall, close), {wrapper}), close, store}
}

test.each([
  ['made by the dialog', call],
  ['made by a listener', () => createInstallerRan()],
])('a dialog stays while its call, %s, is under way or has failed', async (_, submitCall) => {
  jest.spyOn(logger, 'error').mockImplementation()
  const {close, result, store} = openDialog(submitCall)
  const submit = () => act(() => result.current.submit())

  submit()
  // Dropped, because the hook is busy from the first submit on, before any answer.
  submit()
  expect(calls).toHaveLength(1)
  expect(result.current).toMatchObject({error: undefined, waiting: true})
  // The same call, made elsewhere.
  store.dispatch(createInstallerRan())
  // This is the listener's call, not the dialog's. Its success must not end the dialog's waiting.
  await act(async () => calls[1]?.succeed())
  expect(result.current.waiting).toBe(true)

  await act(async () => calls[0]?.fail(new Error('No.')))
  expect(result.current).toMatchObject({error: new Error('No.'), waiting: false})
  // The dialog is still there to show the error itself, so nothing goes above the screens.
  expect(store.getState().config.globalError).toBeUndefined()
  submit()
  expect(result.current).toMatchObject({error: undefined, waiting: true})
  expect(close).not.toHaveBeenCalled()
  await act(async () => calls[2]?.succeed())
  // After a success the hook stays busy, so this makes no fourth call and `close` runs once.
  submit()
  expect(close).toHaveBeenCalledTimes(1)
  expect(calls).toHaveLength(3)
})

test('a dialog that was left closes nothing when its call succeeds', async () => {
  const {close, result, unmount} = openDialog(call)
  act(() => result.current.submit())
  unmount()
  // `succeed` returns early once the component is gone, so a late answer can't close whatever page
  // is open by then.
  await act(async () => calls[0]?.succeed())
  expect(close).not.toHaveBeenCalled()
})

test('a failure that no dialog shows any more is shown above every screen', async () => {
  jest.spyOn(logger, 'error').mockImplementation()
  const {result, store, unmount} = openDialog(() => createInstallerRan())
  act(() => result.current.submit())
  unmount()
  await act(async () => calls[0]?.fail(new Error('Too late.')))
  // The dialog can't show it any more, and the user is still the one who asked, so it goes to
  // `globalError`.
  expect(store.getState().config.globalError?.message).toBe('Too late.')
  // Dispatched without the hook: here the failure reaches `globalError` with no dialog involved at
  // all.
  store.dispatch(createInstallerRan())
  await act(async () => calls[1]?.fail(new Error('No dialog.')))
  expect(store.getState().config.globalError?.message).toBe('No dialog.')
})

test('an action that nobody listens to is no success', async () => {
  const {close, result} = openDialog(() => createPopStack())
  // `openDialog` registers a listener for another action only, so this one fails instead of
  // passing for done.
  await act(async () => result.current.submit())
  expect(result.current.error?.message).toBe('Nothing listens to route-tree:popStack')
  expect(close).not.toHaveBeenCalled()
})

test('a failure is told above every screen when a link has waited for the dialog', async () => {
  jest.spyOn(logger, 'error').mockImplementation()
  const {result, store} = openDialog(call)
  act(() => result.current.submit())
  const release = holdPage()
  // The dialog stays mounted, but something now waits for it to go, so its own error may not be
  // read.
  const waiting = untilNothingIsHeld()
  await act(async () => calls[0]?.fail(new Error('No.')))
  expect(store.getState().config.globalError).toEqual(new Error('No.'))
  release()
  await waiting
})
