/*
 * Waits a minute after being spawned, asks the service for update information and puts the verdict
 * into the store. A failed call is logged and dispatches nothing, so whatever status the store
 * holds stays as it is.
 */
import {createUpdateCriticalCheckStatus} from '@/constants/actions/config'
import {configGetUpdateInfo2RpcPromise, UpdateInfoStatus2} from '@/constants/protocol/zarnith1'
import logger from '@/engine/logger'
import {type ListenerApi, spawn} from '@/util/listener'

const check = async ({delay, dispatch}: ListenerApi) => {
  await delay(60_000)
  try {
    const {critical, status, suggested} = await configGetUpdateInfo2RpcPromise({})
    // A status other than these two is reported as 'ok' with an empty message, whatever texts came
    // along with it.
    const isKnown = status === UpdateInfoStatus2.critical || status === UpdateInfoStatus2.suggested
    const message = (status === UpdateInfoStatus2.critical ? critical : suggested)?.message ?? ''
    dispatch(
      createUpdateCriticalCheckStatus(
        isKnown ? {message, status: UpdateInfoStatus2[status]} : {message: '', status: 'ok'}
      )
    )
  } catch (error) {
    logger.warn("Can't call critical check", error)
  }
}

/** Asks once, when the start is over, whether this version may still be used. */
export const initOutOfDateCheck = () => spawn(check, 'criticalOutOfDateCheck')
