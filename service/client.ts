import type {IncomingCalls, IncomingMethod} from '@/constants/protocol/wire'
import {type AnswerFrame, encodeFrame, type WireError} from '@/engine/frames'
import {refusal, ServiceError} from './error'

type Params<M extends IncomingMethod> = IncomingCalls[M]['params']
type Answer<M extends IncomingMethod> = IncomingCalls[M]['answer']

/** Client and service share one table of calls, so an answer is taken for what the table says. */
const isAnswer = <M extends IncomingMethod>(_method: M, _answer: unknown): _answer is Answer<M> => true

/** A connected client, as the service talks to it. */
export class Client {
  #lastID = 0
  readonly #open = new Map<number, (answer?: AnswerFrame) => void>()
  readonly #send: (text: string) => void

  constructor(send: (text: string) => void) {
    this.#send = send
  }

  /** For whatever the client only takes notice of. With a session, it belongs to that long call of the client. */
  call(method: string, params: unknown, session?: number) {
    const id = ++this.#lastID
    this.#send(encodeFrame({id, kind: 'call', method, params, session}))
    return id
  }

  /** For what the client answers itself, however long its user takes. Its refusal is thrown. */
  async answerTo(method: string, params: unknown, session?: number) {
    const answer = await new Promise<AnswerFrame | undefined>(resolve => {
      this.#open.set(this.call(method, params, session), resolve)
    })
    if (!answer) throw refusal('sccanceled', 'The client has gone.')
    if (answer.error) throw new ServiceError(answer.error)
    return answer.result
  }

  async ask<M extends IncomingMethod>(method: M, params: Params<M>, session: number): Promise<Answer<M>> {
    const answer = await this.answerTo(method, params, session)
    if (!isAnswer(method, answer)) throw refusal('scgeneric', `That is no answer to "${method}".`)
    return answer
  }

  /** The client has answered a call of ours. */
  answered(frame: AnswerFrame) {
    this.#open.get(frame.id)?.(frame)
    this.#open.delete(frame.id)
  }

  /** Answers a call of the client's. */
  answer(id: number, {error, result}: {error?: WireError; result?: unknown}) {
    this.#send(encodeFrame({error, id, kind: 'answer', result}))
  }

  end() {
    for (const resolve of this.#open.values()) resolve()
    this.#open.clear()
  }
}
