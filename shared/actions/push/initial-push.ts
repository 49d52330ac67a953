import type {StartupDetails} from '@/constants/config'
import {normalizePush} from '@/constants/normalize-push'
import {androidGetInitialBundleFromNotification} from '@/engine/native-module'
import {dispatchAll, type ListenerApi} from '@/util/listener'
import {neverThrowPromiseFunc, timeoutPromise} from '@/util/promises'
import {untilScreens} from '../until-screens'
import {noticeAction} from './notices'

/**
 * What the notification is about that the app was opened with, if that is quickly known. Else the start goes
 * on, and it counts as tapped when it comes.
 */
export const getStartupDetailsFromInitialPush = async (
  api: ListenerApi
): Promise<Partial<StartupDetails> | undefined> => {
  const reading = neverThrowPromiseFunc(androidGetInitialBundleFromNotification)
  const early = await Promise.race([reading.then(raw => ({raw})), timeoutPromise(10)])
  if (!early) {
    api.fork(async () => {
      const [raw] = await Promise.all([reading, untilScreens(api)])
      dispatchAll(api.dispatch, noticeAction({...raw, userInteraction: true}))
    })
    return undefined
  }
  const notice = normalizePush(early.raw)
  if (notice?.type === 'follow') return {startupFollowUser: notice.username}
  return notice && 'unboxPayload' in notice
    ? {startupConversation: notice.conversationIDKey, startupPushPayload: notice.unboxPayload}
    : undefined
}
