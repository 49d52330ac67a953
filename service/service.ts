import type {Calls, IncomingCalls, IncomingMethod, Method} from '@/constants/protocol/wire'
import {type CallFrame, decodeFrame} from '@/engine/frames'
import {handlers} from './areas'
import {Client} from './client'
import {refusal, ServiceError} from './error'
import type {Caller, Handlers} from './handlers'
import {greet} from './login/session'
import {Rules} from './rules'
import {createWorld, type WorldName} from './seed'
import type {World} from './world'

/** The service's side of a connection, as its peer holds it. */
interface Pipe {
  send: (text: string) => void
  close: () => void
}

interface Peer {
  receive: (text: string) => void
  /** The service has ended the connection. */
  closed: () => void
  /** Host and port at which the peer reaches the service, when it does so over HTTP. */
  address?: string
}

const isMethod = (name: string): name is Method => Object.hasOwn(handlers, name)

/** Client and service share one table of calls, so a record is taken for what the table says. */
const areParams = <M extends Method>(_method: M, params: unknown): params is Calls[M]['params'] =>
  typeof params === 'object' || params === undefined

const handle = <M extends Method>(method: M, params: unknown, world: World, caller: Caller) => {
  const handler: Handlers[M] = handlers[method]
  if (!handler || !areParams(method, params)) throw refusal('scgeneric', `"${method}" takes a record.`)
  return handler(params, world, caller)
}

const run = (method: string, params: unknown, world: World, caller: Caller) => {
  if (isMethod(method)) return handle(method, params, world, caller)
  throw refusal('scgeneric', `The development service has no "${method}".`)
}

/** What somebody else's phone says when it is asked whether its user is sure. */
const sureAnswers: {readonly [M in IncomingMethod]?: IncomingCalls[M]['answer']} = {
  'zarnith.1.teamsUi.confirmRootTeamDelete': true,
  'zarnith.1.teamsUi.confirmSubteamDelete': true,
}

export class Service {
  rules = new Rules()
  world: World
  /** With what ends each client's connection. */
  readonly #clients = new Map<Client, () => void>()

  constructor(name: WorldName) {
    this.world = this.#create(name)
  }

  #create(name: WorldName) {
    const {rules} = this
    let seen = 0
    const lasts = () => rules === this.rules
    return createWorld(name, {
      later: (ms, task) => {
        setTimeout(() => lasts() && task(), ms).unref()
      },
      push: (method, params) => {
        if (!lasts()) return false
        this.tell(method, params)
        return this.#clients.size > 0
      },
      recentCalls: () => {
        const recent = rules.calls.slice(seen).map(({method}) => method)
        seen = rules.calls.length
        return recent
      },
      server: method => {
        const done = rules.apply(method)
        const held = rules.held(method)
        return held ? done.finally(() => held) : done
      },
    })
  }

  /** Data arrives in order on both sides, and never within the call that has sent it. */
  connect({address, closed, receive}: Peer): Pipe {
    let open = true
    const inTurn = (task: () => void) => {
      Promise.resolve().then(() => open && task())
    }
    const client = new Client(text => inTurn(() => receive(text)))
    const close = () => {
      open = false
      this.#clients.delete(client)
      client.end()
    }
    this.#clients.set(client, () =>
      inTurn(() => {
        close()
        closed()
      })
    )
    if (address) this.world.address = address
    greet(this.world)
    return {close, send: text => inTurn(() => this.#receive(client, text))}
  }

  #receive(client: Client, text: string) {
    try {
      const frame = decodeFrame(text)
      if (frame.kind === 'answer') client.answered(frame)
      else this.#answer(client, frame)
    } catch (error) {
      console.error('Cannot read what the client has sent:', error)
    }
  }

  /** Closes all connections; the clients come back by themselves. */
  drop() {
    for (const close of this.#clients.values()) close()
  }

  /** Begins anew. Whoever was signed in is signed out first, so that the client forgets the old world. */
  reset(name: WorldName) {
    if (this.world.username) this.world.push('zarnith.1.NotifySession.loggedOut', undefined)
    this.drop()
    this.rules = new Rules()
    this.world = this.#create(name)
  }

  tell(method: string, params: unknown) {
    for (const client of this.#clients.keys()) client.call(method, params)
  }

  /** After a reset or a drop the client takes a moment to come back. */
  async hasClient() {
    for (let tries = 0; !this.#clients.size && tries < 100; tries++)
      await new Promise(resolve => setTimeout(resolve, 50))
    return this.client
  }

  /** The one that has connected last. */
  get client() {
    const client = [...this.#clients.keys()].at(-1)
    if (!client) throw refusal('scnotfound', 'No client is connected.')
    return client
  }

  /** What another person's phone would call. The signed-in client hears of the changes as of all others. */
  async act(me: string, method: string, params: unknown) {
    if (!this.world.users.has(me)) throw refusal('scnotfound', `There is no user ${me}.`)
    return run(method, params, this.world, {
      ask: async asked => {
        const answer = sureAnswers[asked]
        if (answer === undefined) throw refusal('scinputcanceled', `Nobody is there to answer "${asked}".`)
        return answer
      },
      me,
      tell: () => {},
    })
  }

  async #answer(client: Client, {id, method, params}: CallFrame) {
    const {rules, world} = this
    // Somebody else may be signed in by the time at which the call is carried out.
    const {username} = world
    const held = rules.held(method)
    // Written down at once, since the records may change while they are held.
    const send = <Sent>(record: Sent, deliver: (record: Sent) => void) => {
      if (!held) return deliver(record)
      const copy = structuredClone(record)
      held.then(() => deliver(copy))
    }
    const caller: Caller = {
      ask: async (asked, details) => {
        if (held) await held
        return client.ask(asked, details, id)
      },
      get me() {
        if (!username) throw refusal('scnosession', 'Nobody is signed in.')
        return username
      },
      tell: (told, details) => send(details, late => client.call(told, late, id)),
    }
    rules.calls.push({method, params})
    try {
      await rules.apply(method)
      const result = rules.answers.has(method)
        ? rules.answers.get(method)
        : await run(method, params, world, caller)
      send(result, late => client.answer(id, {result: late}))
    } catch (error) {
      if (!(error instanceof ServiceError)) console.error(`${method} failed:`, error)
      const {wire} = error instanceof ServiceError ? error : refusal('scgeneric', `${method}: ${error}`)
      send(wire, late => client.answer(id, {error: late}))
    }
  }
}

export const createService = ({world = 'signed-in'}: {world?: WorldName} = {}) => new Service(world)
