import {createInstallerRan} from '@/constants/actions/config'
import {makeEngine} from '@/engine'
import type {Transport} from '@/engine/transport'
import {makeStore} from './store'

/** Starts everything but the screens. Another transport than the phone's is for tests. */
export const start = (transport?: Transport) => {
  // The engine comes first, so that its channel opens while the store and the listeners are made.
  const engine = makeEngine(action => store.dispatch(action), transport)
  const {initListeners, store} = makeStore()
  initListeners()
  engine.listenersAreReady()
  store.dispatch(createInstallerRan())
  return store
}
