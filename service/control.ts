import * as chat from '@/constants/protocol/chat1'
import * as stellar from '@/constants/protocol/stellar1'
import * as zarnith from '@/constants/protocol/zarnith1'
import {isStatus, refusal, ServiceError} from './error'
import {isRecord} from './record'
import {isWorldName} from './seed'
import type {Service} from './service'

type Details = Record<string, unknown>

const wrong = (problem: string) => refusal('scinputerror', problem)

const record = (value: unknown): Details => {
  if (isRecord(value)) return value
  throw wrong(`Not a record: ${JSON.stringify(value)}`)
}
const text = (details: Details, field: string) => {
  const value = details[field]
  if (typeof value === 'string') return value
  throw wrong(`"${field}" must be a text.`)
}
const number = (details: Details, field: string, otherwise?: number) => {
  const value = details[field] ?? otherwise
  if (typeof value === 'number') return value
  throw wrong(`"${field}" must be a number.`)
}

const calls: ReadonlySet<string> = new Set(
  [chat, stellar, zarnith]
    .flatMap(stubs => Object.values(stubs))
    .flatMap(stub => ('method' in stub ? [stub.method] : []))
)

/** A call of the client, or of the service to its own servers. A misspelt one would never happen. */
const method = (details: Details) => {
  const name = text(details, 'method')
  if (calls.has(name) || name.includes('.remote.')) return name
  throw wrong(`There is no call "${name}".`)
}

/** The calls that the client answers also when they belong to no call of its own. */
const answered = new Set([
  'chat.1.chatUi.chatWatchPosition',
  'zarnith.1.rekeyUI.delegateRekeyUI',
  'zarnith.1.secretUi.getPassphrase',
])

/** In the order in which they are carried out when one command holds several. */
const orders: Record<string, (service: Service, value: unknown) => unknown> = {
  reset: (service, name) => {
    if (!isWorldName(name)) throw wrong(`There is no world ${JSON.stringify(name)}.`)
    service.reset(name)
  },
  /** The next calls of a method fail; with 0 times, all until it is allowed. */
  fail: ({rules}, value) => {
    const details = record(value)
    const code = details['code']
    if (!isStatus(code)) throw wrong(`There is no status ${JSON.stringify(code)}.`)
    const desc = details['desc'] === undefined ? code : text(details, 'desc')
    rules.fail(method(details), code, desc, number(details, 'times', 1))
  },
  /** The calls of a method are carried out at once, and answered when it is allowed. */
  hold: ({rules}, value) => rules.hold(method(record(value))),
  /** Ends what makes all calls of a method fail or wait. */
  allow: ({rules}, value) => rules.allow(method(record(value))),
  /** Takes the place of the service's own answer to a method until the next reset. */
  answer: ({rules}, value) => {
    const details = record(value)
    rules.answers.set(method(details), details['result'])
  },
  /** Makes a call on another person's phone. */
  act: async (service, value) => {
    const details = record(value)
    return {result: await service.act(text(details, 'as'), text(details, 'method'), details['params'])}
  },
  push: async (service, value) => {
    const details = record(value)
    const name = text(details, 'method')
    const {params} = details
    await service.hasClient()
    if (!answered.has(name)) return service.tell(name, params)
    try {
      return {answer: await service.client.answerTo(name, params)}
    } catch (error) {
      if (error instanceof ServiceError) return {error: error.wire}
      throw error
    }
  },
  drop: service => service.drop(),
  calls: ({rules}) => ({calls: rules.calls}),
}

/** What tests and developers may ask of a running service. */
export const control = async (service: Service, command: unknown) => {
  const asked = record(command)
  for (const name of Object.keys(asked))
    if (!Object.hasOwn(orders, name)) throw wrong(`There is no "${name}".`)
  const reply: Details = {}
  for (const [name, carryOut] of Object.entries(orders))
    if (name in asked && asked[name] !== false) Object.assign(reply, await carryOut(service, asked[name]))
  // Whoever asks for the calls alone gets the bare list.
  return Object.keys(asked).join() === 'calls' ? (reply['calls'] ?? reply) : reply
}
