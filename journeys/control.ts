import type {Calls, IncomingCalls, IncomingMethod, Method} from '@/constants/protocol/wire'
import {fromWireText, toWireText} from '@/engine/wire-text'

/** Also a call of the service to its own servers. */
type AnyMethod = Method | `${'chat' | 'zarnith'}.1.remote.${string}`

interface Failure {
  method: AnyMethod
  /** The status by its name. */
  code: string
  desc?: string
  /** 0: until the method is allowed. */
  times?: number
}

/** What a test may tell the development service behind the client's back. */
export const controlOf = (address: string) => {
  const order = async (body: object) => {
    const response = await fetch(`${address}/control`, {body: toWireText(body), method: 'POST'})
    const answer = fromWireText(await response.text())
    if (!response.ok) throw new Error(`The service refuses ${JSON.stringify(body)}: ${answer.error}`)
    return answer
  }
  return {
    /** Makes a call on another person's phone. */
    act: async <M extends Method>(as: string, method: M, params: Calls[M]['params']) => {
      const {result}: {result: Calls[M]['result']} = await order({act: {as, method, params}})
      return result
    },
    /** From now on the method's calls succeed, and those that are held get their answers. */
    allow: (method: AnyMethod) => order({allow: {method}}),
    /** Answers the method's calls in the service's place, until the next reset. */
    answer: <M extends Method>(method: M, result: Calls[M]['result']) => order({answer: {method, result}}),
    /** The calls that the client has made since the last reset, all or those of a method. */
    calls: async (method?: Method) => {
      const calls: ReadonlyArray<{method: Method; params: unknown}> = await order({calls: true})
      return method ? calls.filter(call => call.method === method) : calls
    },
    /** Closes the connection; the client comes back by itself. */
    drop: () => order({drop: true}),
    fail: (failure: Failure) => order({fail: failure}),
    /** The method's calls are carried out at once, and answered when it is allowed. */
    hold: (method: AnyMethod) => order({hold: {method}}),
    /** Calls the client, and returns its answer where it gives one. */
    push: async <M extends IncomingMethod>(method: M, params: IncomingCalls[M]['params']) => {
      const {answer}: {answer?: IncomingCalls[M]['answer']} = await order({push: {method, params}})
      return answer
    },
    reset: (world: 'empty' | 'first-start' | 'large' | 'signed-in' | 'signed-out') => order({reset: world}),
  }
}

export type Control = ReturnType<typeof controlOf>
