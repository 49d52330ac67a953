import {EventEmitter, once} from 'node:events'
import {timeoutPromise} from '@/util/promises'
import {refusal, type Status} from './error'

/** A rule for each method that holds for some of its calls; with 0 times, for all of them. */
class ForSomeCalls<Rule> {
  readonly #rules = new Map<string, {left: number; rule: Rule}>()

  set(method: string, rule: Rule, times: number) {
    this.#rules.set(method, {left: times || Number.POSITIVE_INFINITY, rule})
  }

  take(method: string) {
    const entry = this.#rules.get(method)
    if (entry && !--entry.left) this.#rules.delete(method)
    return entry?.rule
  }

  /** What is to happen to a certain number of calls only, still does. */
  endLasting(method: string) {
    if (this.#rules.get(method)?.left === Number.POSITIVE_INFINITY) this.#rules.delete(method)
  }
}

/** What the control door has asked for since the last reset, and what it can ask about. */
export class Rules {
  readonly calls: Array<{method: string; params: unknown}> = []
  /** Results that take the place of the service's own. */
  readonly answers = new Map<string, unknown>()
  readonly delays = new Map<string, number>()
  readonly #failures = new ForSomeCalls<{desc: string; status: Status}>()
  readonly #holds = new ForSomeCalls<() => Promise<unknown>>()
  readonly #allowed = new EventEmitter()

  fail(method: string, status: Status, desc: string, times: number) {
    this.#failures.set(method, {desc, status}, times)
  }

  /** Answers come late: after a time, or once the method is allowed. */
  hold(method: string, ms?: number, times = 0) {
    const allowed = once(this.#allowed, method)
    this.#holds.set(method, () => (ms === undefined ? allowed : timeoutPromise(ms)), times)
  }

  /** Of a call whose answer is to come late: what it waits for. */
  held(method: string) {
    return this.#holds.take(method)?.()
  }

  /** Ends what makes all calls fail or wait, and lets go what is held. */
  allow(method: string) {
    this.#failures.endLasting(method)
    this.#holds.endLasting(method)
    this.#allowed.emit(method)
  }

  /** Holds a call up, and refuses it if it is to fail. */
  async apply(method: string) {
    const ms = this.delays.get(method)
    if (ms) await timeoutPromise(ms)
    const failure = this.#failures.take(method)
    if (failure) throw refusal(failure.status, failure.desc)
  }
}
