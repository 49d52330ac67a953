import type {StartupDetails} from '@/constants/config'
import {androidGetInitialBundleFromNotification} from '@/engine/native-module'
import {timeoutPromise} from '@/util/promises'

const textOf = (value: unknown) => (typeof value === 'string' ? value : '')

/** What the notification is about that the app was opened with, if that is quickly known. */
export const getStartupDetailsFromInitialPush = async (): Promise<Partial<StartupDetails> | undefined> => {
  const notice = await Promise.race([androidGetInitialBundleFromNotification(), timeoutPromise(10)])
  const {c, convID, m, type, username}: Record<string, unknown> = {...notice}
  if (type === 'follow' && textOf(username)) return {startupFollowUser: textOf(username)}
  const isMessage = type === 'chat.newmessage' || type === 'chat.newmessageSilent_2'
  const startupConversation = textOf(type === 'chat.newmessage' ? convID : c)
  return isMessage && startupConversation ? {startupConversation, startupPushPayload: textOf(m)} : undefined
}
