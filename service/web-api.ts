import {refusal} from './error'
import type {Caller, Handlers} from './handlers'
import type {World} from './world'

/** What the web server does at each of its addresses. The answer becomes the JSON of its body. */
export type Endpoints = Readonly<
  Record<string, (args: ReadonlyMap<string, string>, world: World, caller: Caller) => object | undefined>
>

interface Request {
  args: ReadonlyArray<{key: string; value: string}>
  endpoint: string
  JSONPayload?: Request['args']
}

const answerFrom =
  (endpoints: Endpoints) =>
  ({args, endpoint, JSONPayload = []}: Request, world: World, caller: Caller) => {
    const handler = Object.hasOwn(endpoints, endpoint) && endpoints[endpoint]
    if (!handler) throw refusal('scnotfound', `There is no endpoint ${endpoint}.`)
    const pairs = new Map([...args, ...JSONPayload].map(({key, value}) => [key, value]))
    return {body: JSON.stringify({status: {code: 0}, ...handler(pairs, world, caller)})}
  }

/** The calls by which the client reaches the web server. */
export const webApi = (endpoints: Endpoints, deletions: Endpoints): Handlers => ({
  'zarnith.1.apiserver.delete': answerFrom(deletions),
  'zarnith.1.apiserver.getWithSession': answerFrom(endpoints),
  'zarnith.1.apiserver.post': answerFrom(endpoints),
  'zarnith.1.apiserver.postJSON': answerFrom(endpoints),
})
