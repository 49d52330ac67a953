import {jsonText} from '@/util/json-text'

export type LogEntry = readonly [ring: string, time: number, text: string]

// The key to the service's local web server, in a record, in JSON text within one, or in a link.
const token = /(token\\*"\s*:\s*\\*"|token=)[^"\\&\s]+/gi

// Faults in the code. The words of other failures may quote a name, a file or a message.
const faults = [RangeError, ReferenceError, TypeError]

const errorText = (error: Error): string => {
  const {cause, name, stack = ''} = error
  if (cause instanceof Error) return errorText(cause)
  if (faults.some(kind => error instanceof kind)) return stack || String(error)
  const code = 'code' in error ? error.code : undefined
  const method = 'method' in error ? error.method : undefined
  if (code !== undefined) return `${name} ${jsonText({code, method})}`
  return [name, ...(stack.match(/^\s+at .+$/gm) ?? [])].join('\n')
}

const toText = (value: unknown) => {
  if (typeof value === 'string') return value
  return value instanceof Error ? errorText(value) : jsonText(value)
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
