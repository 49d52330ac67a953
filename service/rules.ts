import {refusal, type Status} from './error'

/** What the control door has asked for since the last reset, and what it can ask about. */
export class Rules {
  readonly calls: Array<{method: string; params: unknown}> = []
  /** Results that take the place of the service's own. */
  readonly answers = new Map<string, unknown>()
  readonly delays = new Map<string, number>()
  readonly #failures = new Map<string, {desc: string; left: number; status: Status}>()

  /** The next calls of the method fail; with 0 times, all of them. */
  fail(method: string, status: Status, desc: string, times: number) {
    this.#failures.set(method, {desc, left: times || Number.POSITIVE_INFINITY, status})
  }

  /** Holds a call up, and refuses it if it is to fail. */
  async apply(method: string) {
    const ms = this.delays.get(method)
    if (ms) await new Promise(resolve => setTimeout(resolve, ms))
    const failure = this.#failures.get(method)
    if (!failure) return
    failure.left--
    if (!failure.left) this.#failures.delete(method)
    throw refusal(failure.status, failure.desc)
  }
}
