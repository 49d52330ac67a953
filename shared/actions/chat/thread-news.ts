import type {ConversationIDKey} from '@/constants/chat'
import type {RootState} from '@/reducers'
import {dispatchAll, type ListenerApi, type ListenerResult} from '@/util/listener'

interface AwaitedPage {
  conversationIDKey: ConversationIDKey
  /** What has happened to the thread since the page was asked for. */
  news: Array<(state: RootState) => ListenerResult>
}

const awaited = new Set<AwaitedPage>()

/** Changes a thread by what has happened to it, now and in each page that is on its way. */
export const tellThread = <Result extends ListenerResult>(
  state: RootState,
  conversationIDKey: ConversationIDKey,
  change: (state: RootState) => Result
) => {
  for (const page of awaited) if (page.conversationIDKey === conversationIDKey) page.news.push(change)
  return change(state)
}

export const awaitPage = (conversationIDKey: ConversationIDKey) => {
  const page: AwaitedPage = {conversationIDKey, news: []}
  awaited.add(page)
  return page
}

/** The page may have been written down before any of it. */
export const repeatNews = ({news}: AwaitedPage, {dispatch, getState}: ListenerApi) => {
  for (const change of news) dispatchAll(dispatch, change(getState()))
}

export const endPage = (page: AwaitedPage) => {
  awaited.delete(page)
}

/** Their calls will never end. */
export const forgetPages = () => awaited.clear()
