import {createPersistRoute} from '@/constants/actions/config'
import type {ConversationIDKey} from '@/constants/chat/ids'
import {configGuiGetValueRpcPromise, configGuiSetValueRpcPromise} from '@/constants/protocol/zarnith1'
import {type PhoneTab, phoneTabs} from '@/constants/tabs'
import logger from '@/engine/logger'
import {getRouteParamsFromRoute, getTab, getVisiblePath} from '@/router-v2/navigation'
import {listenAction} from '@/util/listener'
import {neverThrowPromiseFunc} from '@/util/promises'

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
