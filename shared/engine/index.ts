import {engineGenAction} from '@/constants/actions/engine-gen'
import {doneOnceGone, madeOnce, meansGone} from '@/constants/made-once'
import {callsOfNoUser, callsOutlivingUser} from '@/constants/outlives-user'
import {isIncomingMethod} from '@/constants/protocol/incoming-methods'
import type {IncomingMethod} from '@/constants/protocol/wire'
import {StatusCode} from '@/constants/protocol/zarnith1/status-code'
import {anyWaiting} from '@/constants/waiting'
import {dispatchAll, isPromise, type ListenerApi} from '@/util/listener'
import {getEngine, initEngine, initEngineListener} from './accessors'
import {countCall} from './call-waiting'
import {convertToError, convertToRPCError, cutOffError, type RPCError} from './errors'
import {type AnswerFrame, type CallFrame, decodeFrame, encodeFrame, forgetLongTexts} from './frames'
import logger from './logger'
import {nativeTransport} from './native-transport'
import {gotStat} from './rpc-stats'
import {keepOpen, type Transport} from './transport'
import type {
  CustomResponseIncomingCallMap,
  EngineListener,
  IncomingCallMap,
  RpcEngine,
  RpcResponse,
} from './types'

/** Takes the service's calls that carry the id of a call or session of ours. */
interface Route {
  /** Of the listener that made the call. What the service has to say to it ends with it. */
  api?: ListenerApi
  incomingCallMap?: IncomingCallMap
  customResponseIncomingCallMap?: CustomResponseIncomingCallMap
  /** Tells that the service waits for the user; returns what to call once it has its answer. */
  ask?: () => () => void
}

interface Call extends Route {
  method: string
  params: unknown
  end: (error: RPCError | undefined, result?: unknown) => void
  stopWaiting: () => void
  /** The connection was lost before the first answer, or the user has left. */
  isLastTry?: boolean
}

/** How long a call waits for a lost connection before it fails. */
const patience = 10_000

/** The service is taken at its word that a method carries what is declared for it. */
const asDeclared = <Declared>(value: unknown) => value as Declared

/** Carries every call between the program and the service. */
class Engine implements RpcEngine {
  readonly #transport: Transport
  readonly #calls = new Map<number, Call>()
  readonly #sessions = new Map<number, Route>()
  /** Names calls and sessions alike, since the service's calls carry the id of either. */
  #lastID = 0
  /** The methods that a listener answers. */
  readonly #customResponses = new Set<string>()
  /** What to send once there is a connection and its user is known, by the id of the call. */
  readonly #held = new Map<number, string>()
  /** Not known before the first attempt. */
  #connected: boolean | undefined
  /** After a loss somebody else may be signed in, in whose name calls would be carried out. */
  #isUserKnown = false
  /** Counts the connections: an answer is good only on the one that its call came by. */
  #connection = 0
  #reopen = () => {}

  constructor(
    readonly _dispatch: RpcEngine['_dispatch'],
    transport: Transport
  ) {
    this.#transport = transport
    transport.prepare?.()
  }

  readonly _rpcOutgoing: RpcEngine['_rpcOutgoing'] = ({method, params, callback, waitingKey}) => {
    const count = countCall(waitingKey, this._dispatch)
    this.#start({
      end: (error, result) => {
        count.end(error)
        if (error) callback(error)
        else callback(undefined, asDeclared(result))
      },
      method,
      params,
      stopWaiting: count.end,
    })
  }

  /** Runs a long call. */
  readonly listen: EngineListener = ({method, params, waitingKey, ...maps}, api) =>
    new Promise((resolve, reject) => {
      const count = countCall(waitingKey, this._dispatch, key => anyWaiting(api.getState(), ...[key].flat()))
      // Nobody waits for a call whose listener has ended, however long the service takes.
      const callOff = api.onEnd(count.end)
      this.#start({
        ...maps,
        api,
        ask: count.ask,
        end: (error, result) => {
          callOff()
          count.end(error)
          if (error) reject(error)
          else resolve(asDeclared(result))
        },
        method,
        params,
        stopWaiting: count.end,
      })
    })

  readonly abandonCalls = () => {
    forgetLongTexts()
    for (const [id, call] of [...this.#calls]) {
      const outlivesUser = callsOutlivingUser.has(call.method)
      call.isLastTry = true
      // Who is signed in now, for one, is asked in nobody's name.
      if (outlivesUser && callsOfNoUser.has(call.method)) continue
      const wasHeld = this.#held.delete(id)
      if (outlivesUser) {
        // Its answer may outlive the user, but it must not be made for the next.
        if (wasHeld) this.#end(id, cutOffError(call.method))
        continue
      }
      // One that has gone out stays known, or what the service says to it would be taken for a notice.
      if (wasHeld) this.#calls.delete(id)
      call.end = () => {}
      call.stopWaiting()
    }
  }

  readonly registerCustomResponse = (method: IncomingMethod) => {
    this.#customResponses.add(method)
  }

  readonly createSession: RpcEngine['createSession'] = ({incomingCallMap}) => {
    const id = ++this.#lastID
    this.#sessions.set(id, {incomingCallMap})
    return {id}
  }

  readonly listenersAreReady = () => {
    this.#reopen = keepOpen(this.#transport, {
      closed: () => this.#closed(),
      opened: () => this.#opened(),
      received: text => {
        try {
          const frame = decodeFrame(text)
          if (frame.kind === 'call') this.#takeCall(frame)
          else this.#takeAnswer(frame)
        } catch (error) {
          logger.error('Lost a message of the service:', error)
        }
      },
    })
  }

  readonly connectNow = () => this.#reopen()

  readonly canSend = () => !!this.#connected && this.#isUserKnown

  readonly sendHeldCalls = () => {
    if (!this.#connected) return
    this.#isUserKnown = true
    for (const text of this.#held.values()) this.#transport.send(text)
    this.#held.clear()
  }

  #opened() {
    this.#connected = true
    this.#connection++
    // Nothing has been shown yet, so no call can be meant for anybody in particular.
    if (this.#connection === 1) this.sendHeldCalls()
    this._dispatch({payload: undefined, type: 'engine-gen:connected'})
  }

  #closed() {
    const wasConnected = this.#connected
    if (wasConnected === false) return
    this.#connected = false
    this.#isUserKnown = false
    // The calls from before the first connection go on waiting for it.
    if (wasConnected) for (const [id, call] of [...this.#calls]) this.#cutOff(id, call)
    this.#sessions.clear()
    this._dispatch({payload: undefined, type: 'engine-gen:disconnected'})
  }

  /** Nobody knows whether the service has carried it out, unless it has never been sent. */
  #cutOff(id: number, call: Call) {
    const wasHeld = this.#held.delete(id)
    const {api, isLastTry, method} = call
    if (isLastTry || madeOnce.has(method) || callsOfNoUser.has(method) || api?.isLive() === false) {
      this.#end(id, cutOffError(method, !wasHeld && madeOnce.has(method)))
      return
    }
    this.#calls.delete(id)
    this.#start({...call, isLastTry: true})
  }

  #start(call: Call) {
    const {method, params} = call
    gotStat(method, false)
    const id = ++this.#lastID
    this.#calls.set(id, call)
    let text: string
    try {
      text = encodeFrame({id, kind: 'call', method, params})
    } catch (error) {
      const {message} = convertToError(error)
      this.#end(id, convertToRPCError({code: StatusCode.scgeneric, desc: message}, method))
      return
    }
    if (this.canSend() || (this.#connected && callsOfNoUser.has(method))) {
      this.#transport.send(text)
      return
    }
    this.#held.set(id, text)
    // The first attempt may take its time. Once it has failed a user waits, and can try again.
    if (this.#connected !== undefined)
      setTimeout(() => {
        if (this.#held.delete(id)) this.#end(id, cutOffError(method))
      }, patience)
  }

  #end(id: number, error: RPCError | undefined, result?: unknown) {
    const call = this.#calls.get(id)
    this.#calls.delete(id)
    call?.end(error, result)
  }

  #takeAnswer({id, error, result}: AnswerFrame) {
    const call = this.#calls.get(id)
    if (!call) return logger.warn(`The service answered call ${id}, which has ended`)
    const isDone = !error || (call.isLastTry && doneOnceGone.has(call.method) && meansGone(error.code))
    this.#end(id, isDone ? undefined : convertToRPCError(error, call.method), result)
  }

  #takeCall({id, method, params, session = 0}: CallFrame) {
    gotStat(method, true)
    const route = this.#calls.get(session) ?? this.#sessions.get(session)
    const known = isIncomingMethod(method) ? method : undefined
    const prompt = known && route?.customResponseIncomingCallMap?.[known]
    const handler = known && route?.incomingCallMap?.[known]
    const isRegistered = this.#customResponses.has(method)
    const isAnsweredByProgram = prompt || (!handler && isRegistered)
    const response = this.#respondTo(id, prompt && route?.ask?.())
    const record = params ?? {}

    const api = prompt || handler ? route?.api : undefined

    const handle = () => {
      if (api && !api.isLive()) return prompt && response.error()
      if (prompt) return prompt(asDeclared(record), response)
      if (handler) return handler(asDeclared(record))
      if (!known) logger.warn(`The service calls ${method}, which nothing here knows`)
      return engineGenAction(method, record, isRegistered ? response : undefined)
    }
    const fail = (error: unknown) => {
      logger.error(`The handler of ${method} failed:`, error)
      // Otherwise the service would wait for ever, and the user with it.
      if (isAnsweredByProgram)
        response.error({code: StatusCode.scgeneric, desc: convertToError(error).message})
    }

    try {
      const result = handle()
      if (isPromise(result)) result.catch(fail)
      else dispatchAll(api?.dispatch ?? this._dispatch, result)
    } catch (error) {
      fail(error)
    }
    if (!isAnsweredByProgram) response.result()
  }

  /** Only the first answer counts, and only while the connection lasts. */
  #respondTo(id: number, answered = () => {}): RpcResponse {
    const connection = this.#connection
    let isOpen = true
    const answer = (outcome: Pick<AnswerFrame, 'error' | 'result'>) => {
      if (!isOpen || !this.#connected || connection !== this.#connection) return
      const text = encodeFrame({id, kind: 'answer', ...outcome})
      isOpen = false
      answered()
      this.#transport.send(text)
    }
    return {
      error: (error = {code: StatusCode.scinputcanceled, desc: 'Input canceled'}) => answer({error}),
      result: result => answer({result}),
    }
  }
}

/** Makes the one engine and hands it to everyone who asks. Another transport than the phone's is for tests. */
export const makeEngine = (dispatch: RpcEngine['_dispatch'], transport: Transport = nativeTransport) => {
  const engine = new Engine(dispatch, transport)
  initEngine(engine)
  initEngineListener(engine.listen)
  return engine
}

export {getEngine}
