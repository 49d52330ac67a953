import type {ConfigCalls, ConfigIncoming} from './calls/config'

/** A call of the client: what it sends and what comes back. */
export interface Call<Params = undefined, Result = undefined> {
  params: Params
  result: Result
}

/** A call of the service into the client; `answer` is what the client gives back, where it does. */
export interface Incoming<Params = undefined, Answer = undefined> {
  params: Params
  answer: Answer
}

/** Every call that the client makes, by its wire method. */
export interface Calls extends ConfigCalls {}

/** Every call that the service makes into the client, by its wire method. */
export interface IncomingCalls extends ConfigIncoming {}

export type Method = keyof Calls
export type IncomingMethod = keyof IncomingCalls
