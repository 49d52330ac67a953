/*
 * Logs daemon and global errors as they are set, and counts lost connections among the global
 * ones.
 */
import {isEOFError, isErrorTransient} from '@/engine/errors'
import logger from '@/engine/logger'
import {gotEOF} from '@/engine/rpc-stats'
import {listenAction} from '@/util/listener'

/** Keeps what the banners above all screens say, and also what they don't. */
export const initErrorLog = () => {
  listenAction('config:daemonError', (_state, {payload: {daemonError}}) => {
    if (daemonError) logger.error('Error (daemon):', daemonError)
  })
  listenAction('config:globalError', (_state, {payload: {globalError}}) => {
    // The same action also clears the error, and then there is nothing to log or count.
    if (!globalError) return
    logger.error('Error (global):', globalError)
    if (isEOFError(globalError)) gotEOF()
    if (isErrorTransient(globalError)) logger.info('globalError silencing:', globalError)
  })
}
