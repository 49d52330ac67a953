import {createNavigateToInbox} from '@/constants/actions/chat'
import {createPersistRoute} from '@/constants/actions/config'
import {
  type ConversationIDKey,
  getMeta,
  getOpenThread,
  isValidConversationIDKey,
  waitingKeyThreadLoad,
} from '@/constants/chat'
import {configGuiGetValueRpcPromise, configGuiSetValueRpcPromise} from '@/constants/protocol/zarnith1'
import {type PhoneTab, phoneTabs} from '@/constants/tabs'
import {anyErrors} from '@/constants/waiting'
import {isErrorTransient} from '@/engine/errors'
import logger from '@/engine/logger'
import type {RootState} from '@/reducers'
import {getRouteParamsFromRoute, getTab, getVisiblePath} from '@/router-v2/navigation'
import {listenAction} from '@/util/listener'
import {neverThrowPromiseFunc} from '@/util/promises'
import {until} from '../until'

const path = 'ui.routeState2'

interface SavedRoute {
  param: {selectedConversationIDKey?: ConversationIDKey}
  routeName: PhoneTab
}

const save = (text: string) => configGuiSetValueRpcPromise({path, value: {isNull: false, s: text}})

/** The tab and the conversation on view. Whoever has just blocked a conversation starts with neither. */
const describeRoute = (isKept: boolean): SavedRoute => {
  if (!isKept) return {param: {}, routeName: 'tabs.peopleTab'}
  const thread = getVisiblePath().find(({name}) => name === 'chatConversation')
  return {
    param: {
      selectedConversationIDKey: getRouteParamsFromRoute(thread, 'chatConversation')?.conversationIDKey,
    },
    routeName: getTab() ?? 'tabs.peopleTab',
  }
}

/** Keeps with the service where the user is, for the next start. */
export const initSavedRoute = () => {
  let saved = ''

  listenAction('route-tree:onNavChanged', async (_state, _action, {delay}) => {
    await delay(1000)
    return createPersistRoute({path: getVisiblePath()})
  })
  listenAction('config:persistRoute', async (_state, {payload}) => {
    const text = JSON.stringify(describeRoute(payload.path !== undefined))
    if (text === saved) return
    await save(text)
    saved = text
  })

  // Its error would be the first thing to see at every start.
  listenAction('config:setNavigator', async ({config}, _action, api) => {
    const {startupConversation, startupWasFromPush} = config
    const isOpen = () => getOpenThread() === startupConversation
    const hasFailed = () => isUnreadable(api.getState(), startupConversation)
    const isRead = () => api.getState().chat2.moreToLoadMap.has(startupConversation)
    if (!isValidConversationIDKey(startupConversation) || startupWasFromPush) return
    await until(
      api,
      () => !isOpen() || isRead() || hasFailed(),
      'chat2:metaReceivedError',
      'chat2:updateMoreToLoad',
      'route-tree:onNavChanged',
      'waiting:decrementWaiting'
    )
    return isOpen() && hasFailed() && createNavigateToInbox()
  })
}

/** What has only been cut off is loaded again by itself, and keys that are missing are worth asking for. */
const isUnreadable = (state: RootState, conversationIDKey: ConversationIDKey) => {
  const {rekeyers, trustedState} = getMeta(state, conversationIDKey)
  const error = anyErrors(state, waitingKeyThreadLoad(conversationIDKey))
  return rekeyers.size === 0 && (trustedState === 'error' || (!!error && !isErrorTransient(error)))
}

const parseRoute = (text: string) => {
  try {
    const {param, routeName} = JSON.parse(text)
    const conversation = param?.selectedConversationIDKey
    return {
      startupConversation: typeof conversation === 'string' ? conversation : undefined,
      startupTab: phoneTabs.find(tab => tab === routeName),
    }
  } catch {
    logger.info('initialState: routeState parseFail')
    return {}
  }
}

/** Each saved route is good for one start, so that a screen that breaks the app can't do it again. */
export const takeSavedRoute = async () => {
  const value = await neverThrowPromiseFunc(() => configGuiGetValueRpcPromise({path}))
  neverThrowPromiseFunc(() => save(''))
  return value?.s ? parseRoute(value.s) : undefined
}
