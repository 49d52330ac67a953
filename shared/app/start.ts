import {createInstallerRan} from '@/constants/actions/config'
import {makeEngine} from '@/engine'
import type {Transport} from '@/engine/transport'
import {makeStore} from './store'

/** Starts everything but the screens. Another transport than the phone's is for tests. */
export const start = (transport?: Transport) => {
  const {initListeners, store} = makeStore()
  const engine = makeEngine(store.dispatch, transport)
  initListeners()
  engine.listenersAreReady()
  store.dispatch(createInstallerRan())
  return store
}
