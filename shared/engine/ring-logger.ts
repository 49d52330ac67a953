import {jsonText} from '@/util/json-text'

export type LogEntry = readonly [ring: string, time: number, text: string]

// The key to the service's local web server, in a record, in JSON text within one, or in a link.
const token = /(token\\*"\s*:\s*\\*"|token=)[^"\\&\s]+/gi

const toText = (value: unknown) => {
  if (typeof value === 'string') return value
  const json = jsonText(value)
  if (!(value instanceof Error)) return json
  return json === '{}' ? (value.stack ?? String(value)) : `${value} ${json}`
}

/** Keeps the newest entries of one level. */
export class RingLogger {
  readonly #name: string
  readonly #capacity: number
  #entries: Array<LogEntry> = []
  #oldest = 0

  constructor(name: string, capacity: number) {
    this.#name = name
    this.#capacity = capacity
  }

  log(...values: ReadonlyArray<unknown>) {
    if (!this.#capacity) return
    // As text at once: records change later, and keeping them would hold on to their memory.
    const text = values
      .map(toText)
      .join(' ')
      .replace(token, '$1…')
      .replace(/\s*\n\s*/g, ' ')
    const entry: LogEntry = [this.#name, Date.now(), text]
    if (this.#entries.length < this.#capacity) {
      this.#entries.push(entry)
    } else {
      this.#entries[this.#oldest] = entry
      this.#oldest = (this.#oldest + 1) % this.#capacity
    }
  }

  /** The entries, oldest first. */
  dump(): ReadonlyArray<LogEntry> {
    return [...this.#entries.slice(this.#oldest), ...this.#entries.slice(0, this.#oldest)]
  }

  forget(entries: ReadonlySet<LogEntry>) {
    this.#entries = this.dump().filter(entry => !entries.has(entry))
    this.#oldest = 0
  }
}
