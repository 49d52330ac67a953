/*
 * Builds the Redux store and hands it out together with a function that starts the listeners. The
 * two are separate because the engine has to exist before the listeners do, while the engine
 * itself dispatches to this store.
 */
import {combineReducers, configureStore, Tuple} from '@reduxjs/toolkit'
import {initListeners} from '@/actions'
import {createInitListenerLoops} from '@/constants/actions/config'
import {reducers} from '@/reducers'
import {enableActionLogging} from '@/util/debug-flags'
import {listenerMiddleware} from '@/util/listener'
import {actionLogger} from './action-logger'
import {errorCatching} from './error-catching'

export const makeStore = () => {
  const store = configureStore({
    devTools: false,
    // This list replaces the toolkit's default middleware, thunks included. The first entry is the
    // outermost, so errorCatching sits closer to the reducers than the listeners do.
    middleware: () =>
      new Tuple(listenerMiddleware.middleware, errorCatching, ...(enableActionLogging ? [actionLogger] : [])),
    reducer: combineReducers(reducers),
  })
  return {
    /** Needs the engine, which some listeners ask to hand them calls of the service. */
    initListeners: () => {
      // Registered before the dispatch, or they would miss the action.
      initListeners()
      store.dispatch(createInitListenerLoops())
    },
    store,
  }
}
