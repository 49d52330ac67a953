import {configToggleRuntimeStatsRpcPromise} from '@/constants/protocol/zarnith1'
import logger from '@/engine/logger'
import {listenAction} from '@/util/listener'

/** The figures come as notices, until they are switched off again. */
export const initRuntimeStats = () => {
  listenAction('config:toggleRuntimeStats', async () => {
    try {
      await configToggleRuntimeStatsRpcPromise()
    } catch (error) {
      logger.warn('error toggling runtime stats', error)
    }
  })
}
