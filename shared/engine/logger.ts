import {configAppendGUILogsRpcPromise} from '@/constants/protocol/zarnith1'
import {requestIdleCallback} from '@/util/idle-callback'
import {type LogEntry, RingLogger} from './ring-logger'

type Values = ReadonlyArray<unknown>
/** An entry that is ready for the service, its time as ISO 8601 text. */
type LogLine = readonly [ring: string, time: string, text: string]

/** Keeps what the client logs in memory and hands it to the service, whose own logs take it in. */
class AggregateLoggerImpl {
  readonly #rings = {
    action: new RingLogger('Action', 200),
    debug: new RingLogger('Debug', 0),
    error: new RingLogger('Error', 10000),
    info: new RingLogger('Info', 1000),
    warn: new RingLogger('Warn', 10000),
  }

  readonly error = (...values: Values) => this.#rings.error.log(...values)
  readonly warn = (...values: Values) => this.#rings.warn.log(...values)
  readonly info = (...values: Values) => this.#rings.info.log(...values)
  readonly action = (...values: Values) => this.#rings.action.log(...values)
  readonly debug = (...values: Values) => this.#rings.debug.log(...values)

  readonly localError = (...values: Values) => console.error(...values)
  readonly localWarn = (...values: Values) => console.warn(...values)
  /** Silent on a phone. */
  readonly localLog = (..._values: Values) => {}

  readonly periodTime = 60_000
  readonly periodLoggers = [this.#rings.action, this.#rings.error, this.#rings.info, this.#rings.warn]
  readonly allLoggers = [
    this.#rings.action,
    this.#rings.debug,
    this.#rings.error,
    this.#rings.info,
    this.#rings.warn,
  ]
  #timer: ReturnType<typeof setTimeout> | undefined

  /** Uploads the log once, a while from now. */
  resetPeriodic() {
    clearTimeout(this.#timer)
    this.#timer = setTimeout(() => {
      requestIdleCallback(() => this.dump(true).catch(() => {}), {timeout: this.periodTime})
    }, this.periodTime)
  }

  /** Uploads what was logged since the last upload that worked. */
  readonly dump = async (periodOnly = false) => {
    const rings = periodOnly ? this.periodLoggers : this.allLoggers
    const entries: ReadonlyArray<LogEntry> = rings.flatMap(ring => ring.dump()).sort((a, b) => a[1] - b[1])
    await this.sendLogsToService(
      entries.map(([ring, time, text]) => [ring, new Date(time).toISOString(), text])
    )
    const sent = new Set(entries)
    for (const ring of rings) ring.forget(sent)
  }

  async sendLogsToService(lines: ReadonlyArray<LogLine>) {
    if (lines.length)
      await configAppendGUILogsRpcPromise({content: `${lines.map(line => line.join(',')).join('\n')}\n`})
  }
}

const logger = new AggregateLoggerImpl()
export default logger
