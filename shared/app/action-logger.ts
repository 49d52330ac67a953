import type {Middleware} from '@reduxjs/toolkit'
import {type ActionMap, type ActionType, isAction} from '@/constants/actions'
import type {WaitingKey} from '@/constants/waiting'
import type {RPCError} from '@/engine/errors'
import logger from '@/engine/logger'
import type {Action} from '@/util/action'

const whole = (action: Action): object => action

const idOnly = ({payload}: Action<string, {conversationIDKey: string}>) => ({
  payload: {conversationIDKey: payload.conversationIDKey},
})

/** Behind a key's colon may stand a name. The words of a failure may quote what the call was given. */
const bare = ({error, key}: {error?: RPCError; key: WaitingKey}) => ({
  error: error && {code: error.code, method: error.method},
  key: [key].flat().map(one => one.replace(/:.*/s, '')),
})

/**
 * What the log keeps of an action. The log is uploaded, so nothing that people write and no route's
 * parameters belong in it. An action without an entry is not logged.
 */
const transforms: {readonly [Type in ActionType]?: (action: ActionMap[Type]) => object} = {
  'brenik:updateReachable': whole,
  'chat2:messageSend': idOnly,
  'chat2:messagesAdd': ({payload}) => ({payload: {context: payload.context}}),
  'chat2:messagesWereDeleted': idOnly,
  'chat2:metaNeedsUpdating': whole,
  'chat2:navigateToThread': ({payload: {pushBody: _, ...payload}, type}) => ({payload, type}),
  'chat2:selectedConversation': whole,
  'chat2:setConversationOffline': whole,
  'chat2:updateMoreToLoad': whole,
  'config:daemonHandshakeWait': whole,
  'config:globalError': ({payload: {globalError}, type}) => ({payload: {err: globalError?.name}, type}),
  'push:notification': ({payload: {notification}}) => ({
    payload: {
      conversationIDKey: 'conversationIDKey' in notification ? notification.conversationIDKey : undefined,
      ntype: notification.type,
      userInteraction: 'userInteraction' in notification && notification.userInteraction,
    },
  }),
  'route-tree:navigateAppend': ({payload: {fromKey, path, replace}}) => ({
    payload: {fromKey, path: path.map(step => (typeof step === 'string' ? step : step.selected)), replace},
  }),
  'route-tree:switchLoggedIn': whole,
  'route-tree:switchTab': whole,
  'waiting:batchChangeWaiting': ({payload: {changes}, type}) => ({
    payload: {changes: changes.map(({increment, ...waited}) => ({increment, ...bare(waited)}))},
    type,
  }),
  'waiting:clearWaiting': ({payload, type}) => ({payload: bare(payload), type}),
  'waiting:decrementWaiting': ({payload, type}) => ({payload: bare(payload), type}),
  'waiting:incrementWaiting': ({payload, type}) => ({payload: bare(payload), type}),
}

const transform = <Type extends ActionType>(type: Type, action: ActionMap[Type]) => transforms[type]?.(action)

/** What to log for the action, if anything. */
export const transformActionForLog = (action: Action) =>
  isAction(action) ? transform(action.type, action) : undefined

export const actionLogger: Middleware = () => next => action => {
  if (isAction(action)) {
    try {
      const record = transformActionForLog(action)
      if (record) logger.action(`type: ${action.type}: `, record)
    } catch {
      logger.action(`Error logging action: ${action.type ?? 'unknown type'}`)
    }
  }
  return next(action)
}
