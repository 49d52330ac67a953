/*
 * Lets a test talk to the service directly over its wire. Each frame the service sends is decoded:
 * an answer settles a call waiting in the Client, while a call from the service is recorded and,
 * if the test supplied a function for it, answered. The Client and the connection refer to each
 * other, so both are reached through callbacks.
 */
import {isIncomingMethod} from '@/constants/protocol/incoming-methods'
import type {Calls, IncomingCalls, IncomingMethod, Method} from '@/constants/protocol/wire'
import {decodeFrame} from '@/engine/frames'
import {Client} from './client'
import type {Service} from './service'

type Answers = {
  [M in IncomingMethod]?: (params: IncomingCalls[M]['params']) => IncomingCalls[M]['answer']
}

/**
 * Checks nothing at run time: it returns true whatever the result is, and only narrows unknown to
 * the method's type.
 */
const isResult = <M extends Method>(_method: M, _result: unknown): _result is Calls[M]['result'] => true
const isParams = <M extends IncomingMethod>(
  _method: M,
  _params: unknown
): _params is IncomingCalls[M]['params'] => true

/** A client without a client: calls the service over its wire and keeps what it hears. */
export const connect = (service: Service, answers: Answers = {}) => {
  const heard: Array<{method: string; params: unknown}> = []
  // The arrow looks up pipe only when something is sent, so nothing may be sent before
  // service.connect has returned.
  const line = new Client(text => pipe.send(text))
  let closed = false
  const pipe = service.connect({
    address: 'localhost:8080',
    closed: () => {
      closed = true
      line.end()
    },
    receive: text => {
      const frame = decodeFrame(text)
      if (frame.kind === 'answer') {
        line.answered(frame)
        return
      }
      // Recorded before any answer is made, so heard also holds calls that no test function
      // answers.
      heard.push({method: frame.method, params: frame.params})
      if (isIncomingMethod(frame.method)) answer(frame.id, frame.method, frame.params)
    },
  })
  const answer = <M extends IncomingMethod>(id: number, method: M, params: unknown) => {
    const make: Answers[M] = answers[method]
    if (make && isParams(method, params)) line.answer(id, {result: make(params)})
  }
  return {
    call: async <M extends Method>(method: M, params: Calls[M]['params']): Promise<Calls[M]['result']> => {
      const result = await line.answerTo(method, params)
      if (isResult(method, result)) return result
      throw new Error('unreachable')
    },
    heard,
    isClosed: () => closed,
    /** What the service has told with a method, oldest first. */
    told: <M extends IncomingMethod>(method: M) =>
      heard.flatMap(({method: name, params}) =>
        name === method && isParams(method, params) ? [params] : []
      ),
  }
}
