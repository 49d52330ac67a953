import {SHOULD_AUTOBATCH} from '@reduxjs/toolkit'
import type {IncomingCalls, IncomingMethod} from '@/constants/protocol/wire'
import type {RpcResponse} from '@/engine/types'
import type {Action} from '@/util/action'
import {upperFirst} from '@/util/words'

/** 'chat.1.chatUi.chatWatchPosition' becomes 'engine-gen:chat1ChatUiChatWatchPosition'. */
type EngineGenType<Method extends string> =
  Method extends `${infer Protocol}.${infer Version}.${infer Interface}.${infer Name}`
    ? `engine-gen:${Protocol}${Version}${Capitalize<Interface>}${Capitalize<Name>}`
    : never

interface EngineGenPayload<Method extends IncomingMethod> {
  readonly params: IncomingCalls[Method]['params']
  /** There only for the methods that a listener answers. */
  readonly response?: RpcResponse<IncomingCalls[Method]['answer']>
}

/** The service's calls that belong to no call of ours, as actions. */
export type EngineGenActions = {
  [Method in IncomingMethod as EngineGenType<Method>]: Action<EngineGenType<Method>, EngineGenPayload<Method>>
} & {
  'engine-gen:connected': Action<'engine-gen:connected', undefined>
  'engine-gen:disconnected': Action<'engine-gen:disconnected', undefined>
}

/** These come by the dozen. The store takes each at once, and tells the screens once a frame. */
const bursts: ReadonlySet<string> = new Set<IncomingMethod>([
  'zarnith.1.identify3Ui.identify3Summary',
  'zarnith.1.identify3Ui.identify3UpdateRow',
  'zarnith.1.identify3Ui.identify3UpdateUserCard',
])

/** The action for a call that no handler claims. The service may be newer and call what we don't know. */
export const engineGenAction = (method: string, params: unknown, response?: RpcResponse): Action => {
  const [protocol = '', version = '', ...names] = method.split('.')
  return {
    ...(bursts.has(method) && {meta: {[SHOULD_AUTOBATCH]: true}}),
    payload: response ? {params, response} : {params},
    type: `engine-gen:${protocol}${version}${names.map(upperFirst).join('')}`,
  }
}
