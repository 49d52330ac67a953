import type {Dispatch, Middleware} from '@reduxjs/toolkit'
import {isAction} from '@/constants/actions'
import {createGlobalError} from '@/constants/actions/config'
import {convertToError} from '@/engine/errors'
import logger from '@/engine/logger'
import type {RootState} from '@/reducers'
import type {Action} from '@/util/action'

/** Turns an exception during dispatch into the global error banner, once for a run of the same. */
export const errorCatching: Middleware<object, RootState, Dispatch<Action>> = store => {
  let reported: string | undefined
  return next => action => {
    // With the banner closed, the same failure is news again.
    if (isAction(action) && action.type === 'config:globalError' && !action.payload.globalError) {
      reported = undefined
    }
    try {
      return next(action)
    } catch (thrown) {
      // The service may send what can't be read. That is lost, and the user can do nothing about it.
      if (isAction(action) && action.type.startsWith('engine-gen:')) {
        logger.error(`Lost ${action.type}:`, thrown)
        return undefined
      }
      const globalError = convertToError(thrown)
      if (globalError.message === reported) return undefined
      reported = globalError.message
      logger.warn('Caught a middleware exception')
      logger.debug('Caught a middleware exception', thrown)
      store.dispatch(createGlobalError({globalError}))
      return undefined
    }
  }
}
