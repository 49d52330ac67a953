import {createGlobalError} from '@/constants/actions/config'
import {convertToError} from '@/engine/errors'
import type {ListenerResult} from '@/util/listener'

/** For what the user has asked for on no screen that could show the failure. */
export const orGlobalError = async (attempt: () => Promise<ListenerResult>): Promise<ListenerResult> => {
  try {
    return await attempt()
  } catch (error) {
    return createGlobalError({globalError: convertToError(error)})
  }
}
