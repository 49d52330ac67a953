import {globalFailure} from '@/util/global-failure'
import {type ListenerResult, UserFailure} from '@/util/listener'

/** For a listener to return: a failure is shown above every screen, unless a dialog waits to show it. */
export const orGlobalError = async (attempt: () => Promise<ListenerResult>): Promise<ListenerResult> => {
  try {
    return await attempt()
  } catch (error) {
    throw new UserFailure(error, () => globalFailure(error))
  }
}
