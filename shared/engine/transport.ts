/** What happens to the channel. `closed` also reports an attempt that never got as far as `opened`. */
export interface TransportEvents {
  opened: () => void
  received: (text: string) => void
  closed: () => void
}

/** The engine's channel to the service. */
export interface Transport {
  /** Begins to open a channel that takes its time. It has nothing to report within the current task. */
  prepare?: () => void
  start: (events: TransportEvents) => void
  /** Closes what is left of the channel and opens it again. */
  reset: () => void
  send: (text: string) => void
}

const EOF = -1

/** The codes of failures that come from the channel, not from the service, and their texts. */
export const errors: {EOF: number; msg: Readonly<Record<number, string>>} = {
  EOF,
  msg: {[EOF]: 'The connection to the service was lost.'},
}

const firstRetry = 250
const lastRetry = 5000

/**
 * Opens the channel and comes back after every loss, a little later each time it fails. Returns what opens a new
 * one at once, in place of one that is open or of that pause.
 */
export const keepOpen = (transport: Transport, events: TransportEvents) => {
  let retry = firstRetry
  let isOpen = false
  let pause: ReturnType<typeof setTimeout> | undefined
  const reopen = () => {
    // An attempt under way is left its time.
    if (!isOpen && pause === undefined) return
    clearTimeout(pause)
    pause = undefined
    transport.reset()
  }
  transport.start({
    closed: () => {
      isOpen = false
      pause = setTimeout(reopen, retry)
      retry = Math.min(retry * 2, lastRetry)
      events.closed()
    },
    opened: () => {
      isOpen = true
      retry = firstRetry
      events.opened()
    },
    received: events.received,
  })
  return reopen
}
