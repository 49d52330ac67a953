/*
 * Drives listeners through a real store: a test makes one, registers handlers, dispatches actions
 * and compares what was noted in `seen` or in the state. Timers are fake, so promises and delays
 * move on when a test advances the clock. The handlers of `setUp` note navigation actions, which
 * shows what other listeners had dispatched and in which order.
 */
import {makeStore} from '@/app/store'
import {
  createClearModals,
  createNavigateUp,
  createPopStack,
  createSwitchTab,
} from '@/constants/actions/route-tree'
import {createIncrementWaiting} from '@/constants/actions/waiting'
import logger from '@/engine/logger'
import type {Action} from './action'
import {globalFailure} from './global-failure'
import {type ListenerApi, listenAction, spawn, UserFailure} from './listener'

const setUp = () => {
  // Has to come before any `listenAction`: making a store puts an empty listener map in place, and
  // handlers registered earlier would stay with the former store.
  const {initListeners, store} = makeStore()
  const seen: Array<string> = []
  listenAction(
    ['route-tree:navigateUp', 'route-tree:clearModals', 'route-tree:popStack'],
    (_state, {type}) => {
      // In braces, since the number that `push` returns would otherwise be dispatched as the
      // listener's result.
      seen.push(type)
    }
  )
  return {initListeners, seen, store}
}

beforeEach(() => {
  jest.useFakeTimers()
})

test('listeners see the new state, start in order, and what they return is dispatched in order', async () => {
  const {seen, store} = setUp()
  listenAction('waiting:incrementWaiting', ({waiting}) => {
    seen.push(`first sees ${waiting.counts.get('a')}`)
    return [false, createClearModals(), null, createPopStack()]
  })
  listenAction('waiting:incrementWaiting', async () => {
    seen.push('second')
    await Promise.resolve()
    return createNavigateUp()
  })
  store.dispatch(createIncrementWaiting({key: 'a'}))
  // "second" precedes the actions of the first listener because all listeners start before any
  // result is dispatched.
  const atOnce = ['first sees 1', 'second', 'route-tree:clearModals', 'route-tree:popStack']
  expect(seen).toEqual(atOnce)
  await jest.advanceTimersByTimeAsync(0)
  expect(seen).toEqual([...atOnce, 'route-tree:navigateUp'])
})

test('a failing listener is logged and stops nobody else', async () => {
  const error = jest.spyOn(logger, 'error').mockImplementation()
  const {seen, store} = setUp()
  listenAction('route-tree:setParams', () => {
    throw new Error('at once')
  })
  listenAction('route-tree:setParams', async () => {
    throw new Error('later')
  })
  listenAction('route-tree:setParams', () => createPopStack())
  store.dispatch({payload: {}, type: 'route-tree:setParams'})
  await jest.advanceTimersByTimeAsync(0)
  expect(seen).toEqual(['route-tree:popStack'])
  // The throw at once is logged during the dispatch, the rejection only in a later microtask,
  // hence this order.
  expect(error.mock.calls.map(([, thrown]) => thrown)).toEqual([new Error('at once'), new Error('later')])
})

test('take waits for the next matching action, and dispatch works after the listener is done', async () => {
  const {seen, store} = setUp()
  let kept: ListenerApi | undefined
  listenAction('route-tree:switchTab', async (_state, _action, api) => {
    kept = api
    // Waiting takers are offered an action before its listeners start, so the second switch ends
    // the first run's wait and then starts a run with a wait of its own.
    const [{payload}] = await api.take(action => action.type === 'route-tree:switchTab')
    seen.push(payload.tab)
  })
  store.dispatch(createSwitchTab({tab: 'tabs.chatTab'}))
  store.dispatch(createSwitchTab({tab: 'tabs.fsTab'}))
  await jest.advanceTimersByTimeAsync(0)
  // The second run still waits: it does not see the action that started it.
  expect(seen).toEqual(['tabs.fsTab'])
  kept?.dispatch(createPopStack())
  expect(seen).toEqual(['tabs.fsTab', 'route-tree:popStack'])
})

test('a cancelled fork goes no further, another one finishes', async () => {
  const {seen, store} = setUp()
  listenAction('route-tree:switchTab', (_state, _action, api) => {
    const after = (made: Action) => (inner: ListenerApi) => inner.delay(500).then(() => inner.dispatch(made))
    api.fork(after(createPopStack()))
    // Its timer still fires at 500 ms, but the delay never resolves once the fork is cancelled.
    api.fork(after(createNavigateUp())).cancel()
  })
  store.dispatch(createSwitchTab({tab: 'tabs.chatTab'}))
  await jest.advanceTimersByTimeAsync(499)
  expect(seen).toEqual([])
  await jest.advanceTimersByTimeAsync(1)
  expect(seen).toEqual(['route-tree:popStack'])
})

test('a success takes away what is still said of the same having failed', async () => {
  const {store} = setUp()
  let isRefused = true
  listenAction('route-tree:switchTab', async () => {
    const error = new Error('Not now')
    if (isRefused) throw new UserFailure(error, () => globalFailure(error))
  })
  const toldAfter = async (tab: 'tabs.chatTab' | 'tabs.fsTab') => {
    // Made anew each time, so a success matches the failed action by content, not by identity.
    store.dispatch(createSwitchTab({tab}))
    await jest.advanceTimersByTimeAsync(0)
    return store.getState().config.globalError?.message
  }
  expect(await toldAfter('tabs.chatTab')).toBe('Not now')
  isRefused = false
  // This success is for another tab, so the message about the chat tab stays.
  expect(await toldAfter('tabs.fsTab')).toBe('Not now')
  expect(await toldAfter('tabs.chatTab')).toBeUndefined()
})

test('a spawned task starts when every area listens', () => {
  const {initListeners} = setUp()
  const task = jest.fn()
  spawn(task, 'test')
  // `spawn` has only registered a listener for `config:initListenerLoops` so far.
  expect(task).not.toHaveBeenCalled()
  initListeners()
  expect(task).toHaveBeenCalledTimes(1)
})
